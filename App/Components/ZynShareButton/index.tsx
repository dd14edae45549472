import { ZynButton } from '../ZynButton';
import { shareText } from './shareText';

export const ZynShareButton = ({ text, message }: { text: string; message: string }) => (
  <ZynButton buttonType="secondary" icon="icon-share" text={text} onPress={() => void shareText(message)} />
);
