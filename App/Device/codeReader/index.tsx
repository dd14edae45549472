import { CameraView, useCameraPermissions } from 'expo-camera';
import type { BarcodeType } from 'expo-camera';
import { StyleSheet } from 'react-native';
import './decoder';

const everyKind: BarcodeType[] = [
  'aztec',
  'codabar',
  'code39',
  'code93',
  'code128',
  'datamatrix',
  'ean8',
  'ean13',
  'itf14',
  'pdf417',
  'qr',
  'upc_a',
  'upc_e',
];

/** The picture of the back camera. It tells the text of every code that it sees, again and again while it is in view. */
export const CodeReader = ({ onRead }: { onRead: (text: string) => void }) => (
  <CameraView
    style={StyleSheet.absoluteFill}
    facing="back"
    mute
    barcodeScannerSettings={{ barcodeTypes: everyKind }}
    onBarcodeScanned={({ data }) => onRead(data)}
  />
);

interface CameraAccess {
  /** Nothing while the phone hasn't said. */
  isGranted: boolean | undefined;
  /** The customer has refused for good: only the phone's settings can change it. */
  isBlocked: boolean;
  ask: () => Promise<boolean>;
}

/** Whether the app may look through the camera. */
export function useCameraAccess(): CameraAccess {
  const [permission, request] = useCameraPermissions();
  return {
    isGranted: permission?.granted,
    isBlocked: !!permission && !permission.granted && !permission.canAskAgain,
    ask: async () => (await request()).granted,
  };
}
