import { getDocumentAsync } from 'expo-document-picker';
import {
  getCameraPermissionsAsync,
  launchCameraAsync,
  launchImageLibraryAsync,
  requestCameraPermissionsAsync,
} from 'expo-image-picker';
import type { ImagePickerResult } from 'expo-image-picker';
import { Linking } from 'react-native';
import { extractFilename } from '../../Utils/text';
import type { PickedFile } from '../files';

/** Each gives nothing when the customer changes their mind. */

function toFile({ assets }: ImagePickerResult): PickedFile | undefined {
  const [photo] = assets ?? [];
  if (!photo) return undefined;
  const { uri, fileName, mimeType, fileSize } = photo;
  return { uri, name: fileName || extractFilename(uri), mimeType: mimeType ?? 'image/jpeg', size: fileSize };
}

/** Whoever has refused for good can only change it in the phone's settings. */
async function mayUseCamera(): Promise<boolean> {
  const { granted, canAskAgain } = await getCameraPermissionsAsync();
  if (granted || canAskAgain) return granted || (await requestCameraPermissionsAsync()).granted;
  await Linking.openSettings();
  return false;
}

export const takePhoto = async (): Promise<PickedFile | undefined> =>
  (await mayUseCamera()) ? toFile(await launchCameraAsync({ quality: 0.7 })) : undefined;

export const choosePhoto = async (): Promise<PickedFile | undefined> => toFile(await launchImageLibraryAsync());

/** `types` may end in "/*". Some phones offer others all the same. */
export async function chooseFile(types: string[]): Promise<PickedFile | undefined> {
  const [file] = (await getDocumentAsync({ type: types, base64: false })).assets ?? [];
  return file && { uri: file.uri, name: file.name, mimeType: file.mimeType, size: file.size };
}
