import { copyText } from '../Services/copyText';
import { ZynIconButton } from './ZynIconButton';

export const CopyButton = ({ label, text }: { label: string; text: string }) => (
  <ZynIconButton name="icon-copy" label={label} onPress={() => void copyText(text)} />
);
