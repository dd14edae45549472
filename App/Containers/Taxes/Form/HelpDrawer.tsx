import { MessageDrawer } from '../../../Components/MessageDrawer';
import type { PageName } from '../../../Services/tracking';
import { PaperPicture } from '../../Payments/PaperPicture';
import type { PaperForm } from '../../Payments/PaperPicture';

interface HelpDrawerProps {
  /** The key of the field to explain. Undefined closes the drawer. */
  about?: string;
  help: Record<string, { title: string; text: string }>;
  papers: PaperForm[];
  onClose: () => void;
  trackingPath: PageName;
}

export function HelpDrawer({ about = '', help, papers, onClose, trackingPath }: HelpDrawerProps) {
  const { title = '', text = '' } = help[about] ?? {};
  const paper = papers.find(({ rows }) => rows.flat().some(([key]) => key === about));
  return (
    <MessageDrawer
      visible={!!title}
      onClose={onClose}
      title={title}
      picture={paper && <PaperPicture {...paper} marked={about} />}
      texts={[text]}
      button="Ok, ho capito"
      trackingPath={trackingPath}
      pageNameSuffix="tooltip"
    />
  );
}
