import { useState } from 'react';
import { StepNotDone } from '../../../Components/StepFlow';
import type { PickedFile } from '../../../Services/files';
import { sendProof } from '../ProfileEdit/proof';
import { archiveName } from './identityDocument';
import { identityDocumentEdit, texts } from './identityDocumentEdit';

type Side = 'front' | 'rear';

/** Holds the files of the new document's front and rear. They are uploaded only when the customer confirms. */
export function useSides(onPicked: () => void) {
  const [requestedSide, setRequestedSide] = useState<Side>();
  const [files, setFiles] = useState<Partial<Record<Side, PickedFile>>>({});
  /** The sides that are already uploaded. A retry doesn't send them again. */
  const [sent, setSent] = useState<Partial<Record<Side, { file: PickedFile; type: string; id: string }>>>({});
  const at = useState<'form' | 'upload' | 'summary'>('form');
  const [, goTo] = at;

  async function send(side: Side, documentType: string): Promise<string> {
    const file = files[side];
    const uploaded = sent[side];
    if (uploaded && uploaded.file === file && uploaded.type === documentType) return uploaded.id;
    const { page, log } = identityDocumentEdit;
    const at = { page, step_number: 2, step_name: texts.sides[side].step };
    const named = file && { ...file, name: archiveName(file.name) };
    const id =
      named &&
      (await sendProof({ file: named, documentType, of: 'identity', log: `${log}: prepareEdit upload image`, at }));
    if (!file || !id) throw new StepNotDone();
    setSent((now) => ({ ...now, [side]: { file, type: documentType, id } }));
    return id;
  }

  return {
    requestedSide,
    at,
    restart: () => goTo('form'),
    requestFront: () => {
      setRequestedSide('front');
      throw new StepNotDone();
    },
    close: () => setRequestedSide(undefined),
    addFile(file: PickedFile) {
      const side = requestedSide ?? 'front';
      setFiles({ ...files, [side]: file });
      onPicked();
      if (side === 'front') setRequestedSide('rear');
      else goTo('summary');
    },
    /**
     * Uploads both sides. Resolves to the rear's name in the archive, because the change request must contain only that
     * one.
     */
    async sendAll(documentType: string): Promise<string> {
      await send('front', documentType);
      return send('rear', documentType);
    },
  };
}
