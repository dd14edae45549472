import { useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import type { PickedFile } from '../../Device/files';
import { chooseFile, choosePhoto, takePhoto } from '../../Device/picker';
import { showMessage } from '../../Services/feedback';
import { writeLog } from '../../Services/logging';
import { useSelector } from '../../Store';
import { feedbackSelectors } from '../../Store/feedbackSlice';
import { Space } from '../../Theme';
import { DrawerHeading } from '../DrawerHeading';
import { ZynButton } from '../ZynButton';
import type { ZynButtonProps } from '../ZynButton';
import { ZynDrawer } from '../ZynDrawer';
import { ZynText } from '../ZynText';

interface ZynUploadDocumentDrawerProps {
  visible: boolean;
  onClose: () => void;
  /** Gets the document once the drawer has been told to close. One that is too large never comes. */
  onFile: (file: PickedFile) => void;
  drawerTitle: string;
  drawerText: string;
  hasPhotoButton?: boolean;
  hasGalleryButton?: boolean;
  hasGenericFileButtonButton?: boolean;
  buttonPhotoText?: string;
  buttonGalleryText?: string;
  buttonGenericFileText?: string;
  /** The only kind of file that will do, such as "application/pdf"; otherwise PDF and any picture. */
  genericFileMimeType?: string;
  genericFileWrongTypeMessage?: string;
  /** The largest photo in pixels; without them a page that can be read. */
  maxWidthPhotoSize?: number;
  maxHeightPhotoSize?: number;
}

const MAX_BYTES = 10_000_000;

/** Whether a picked file is of one of the types, which may end in "/*". */
const validateMimeTypeOfDocumentPicker = (types: string[], { mimeType }: Pick<PickedFile, 'mimeType'>) =>
  types.some(
    (type) => type === '*/*' || (type.endsWith('/*') ? mimeType?.startsWith(type.slice(0, -1)) : type === mimeType),
  );

/** Where the customer takes a document from: the camera, the photos, the files. */
export function ZynUploadDocumentDrawer(props: ZynUploadDocumentDrawerProps) {
  const { visible, onClose, onFile, hasPhotoButton = true, hasGalleryButton = true } = props;
  const { genericFileMimeType, genericFileWrongTypeMessage } = props;
  const types = genericFileMimeType ? [genericFileMimeType] : ['application/pdf', 'image/*'];
  const isLoading = useSelector(feedbackSelectors.getIsLoadingApi);
  const [isPicking, setIsPicking] = useState(false);
  const picking = useRef(false);

  async function take(pick: () => Promise<PickedFile | undefined>, allowed = ['*/*']): Promise<void> {
    if (picking.current) return;
    picking.current = true;
    setIsPicking(true);
    const file = await pick().catch((error) => {
      writeLog('ERROR', 'ZynUploadDocumentDrawer: the picker failed', error);
      return undefined;
    });
    picking.current = false;
    setIsPicking(false);
    // The customer has cancelled, and may want to take the document from elsewhere.
    if (!file) return;
    onClose();
    if (!validateMimeTypeOfDocumentPicker(allowed, file)) {
      showMessage('error', genericFileWrongTypeMessage ?? 'È possibile caricare solo file in formato pdf');
    } else if ((file.size ?? 0) > MAX_BYTES) showMessage('error', 'Dimensione file eccessiva');
    else if (file.size) onFile(file);
  }

  const { maxWidthPhotoSize: width, maxHeightPhotoSize: height } = props;
  const most = width && height ? { width, height } : undefined;
  const button: ZynButtonProps = { buttonType: 'primary', isLoading: isLoading || isPicking };
  return (
    <ZynDrawer visible={visible} onClose={onClose} childrenStyle={styles.content}>
      <DrawerHeading title={props.drawerTitle} onPress={onClose} />
      <ZynText>{props.drawerText}</ZynText>
      {hasPhotoButton && (
        <ZynButton
          {...button}
          icon="icon-photo"
          text={props.buttonPhotoText ?? 'Scatta foto'}
          onPress={() => void take(() => takePhoto(most))}
        />
      )}
      {hasGalleryButton && (
        <ZynButton
          {...button}
          icon="icon-upload"
          text={props.buttonGalleryText ?? 'Carica documento'}
          onPress={() => void take(choosePhoto)}
        />
      )}
      {props.hasGenericFileButtonButton && (
        <ZynButton
          {...button}
          icon="icon-upload"
          text={props.buttonGenericFileText ?? 'Carica documento'}
          onPress={() => void take(() => chooseFile(types), types)}
        />
      )}
    </ZynDrawer>
  );
}

const styles = StyleSheet.create({
  content: { gap: 15, paddingHorizontal: Space.page, paddingBottom: Space.page },
});
