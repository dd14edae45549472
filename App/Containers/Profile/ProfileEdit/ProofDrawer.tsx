import { ZynUploadDocumentDrawer } from '../../../Components/ZynUploadDocumentDrawer';
import type { PickedFile } from '../../../Services/files';

interface ProofDrawerProps {
  visible: boolean;
  onClose: () => void;
  title: string;
  text: string;
  onFile: (file: PickedFile) => void;
}

export const ProofDrawer = ({ title, text, ...drawer }: ProofDrawerProps) => (
  <ZynUploadDocumentDrawer
    {...drawer}
    drawerTitle={title}
    drawerText={text}
    hasGalleryButton={false}
    hasGenericFileButtonButton
    genericFileMimeType="application/pdf"
    genericFileWrongTypeMessage="È possibile caricare solo file in formato pdf"
    maxWidthPhotoSize={1400}
    maxHeightPhotoSize={1400}
  />
);
