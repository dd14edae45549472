import { useState } from 'react';
import { StepNotDone } from '../../../Components/StepFlow';
import type { PickedFile } from '../../../Services/files';
import { sendProof } from '../ProfileEdit/proof';
import { archiveName } from './identityDocument';
import { identityDocumentEdit, texts } from './identityDocumentEdit';

type Side = 'front' | 'rear';

/** The two sides of the new document. Nothing is sent before the customer confirms. */
export function useSides(onPicked: () => void) {
  const [asked, setAsked] = useState<Side>();
  const [files, setFiles] = useState<Partial<Record<Side, PickedFile>>>({});
  /** What the archive has already taken: another try doesn't send it again. */
  const [sent, setSent] = useState<Partial<Record<Side, { file: PickedFile; type: string; id: string }>>>({});
  const [forcedStep, setForcedStep] = useState<number>();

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
    ask: () => setAsked('front'),
    close: () => setAsked(undefined),
    take(file: PickedFile) {
      const side = asked ?? 'front';
      setFiles({ ...files, [side]: file });
      onPicked();
      if (side === 'front') setAsked('rear');
      else setForcedStep(2);
    },
    forcedStep,
    resetStep: () => setForcedStep(undefined),
    /** Front first. Gives the name under which the change mentions them, which is the rear's. */
    async sendAll(documentType: string): Promise<string> {
      await send('front', documentType);
      return send('rear', documentType);
    },
  };
}
