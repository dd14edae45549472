import { useState } from 'react';
import { StepNotDone } from '../../../Components/StepFlow';
import type { PickedFile } from '../../../Services/files';
import { sendProof } from '../ProfileEdit/proof';
import { archiveName } from './identityDocument';
import { identityDocumentEdit, texts } from './identityDocumentEdit';

type Side = 'front' | 'rear';

/** The two sides of the new document. They are uploaded when the customer confirms. */
export function useSides(onPicked: () => void) {
  const [asked, setAsked] = useState<Side>();
  const [files, setFiles] = useState<Partial<Record<Side, PickedFile>>>({});
  /** What is uploaded already: a retry doesn't send it again. */
  const [sent, setSent] = useState<Partial<Record<Side, { file: PickedFile; type: string; id: string }>>>({});
  const at = useState<'form' | 'upload' | 'summary'>('form');
  const [, goTo] = at;

  async function send(side: Side, documentType: string): Promise<string> {
    const file = files[side];
    const known = sent[side];
    if (known && known.file === file && known.type === documentType) return known.id;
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
    asked,
    at,
    restart: () => goTo('form'),
    ask: () => {
      setAsked('front');
      throw new StepNotDone();
    },
    close: () => setAsked(undefined),
    take(file: PickedFile) {
      const side = asked ?? 'front';
      setFiles({ ...files, [side]: file });
      onPicked();
      if (side === 'front') setAsked('rear');
      else goTo('summary');
    },
    /** Resolves to the rear's name in the archive: the bank wants only that one in the change. */
    async sendAll(documentType: string): Promise<string> {
      await send('front', documentType);
      return send('rear', documentType);
    },
  };
}
