import { getDocumentAsync } from 'expo-document-picker';
import { ImageManipulator, SaveFormat } from 'expo-image-manipulator';
import {
  getCameraPermissionsAsync,
  launchCameraAsync,
  launchImageLibraryAsync,
  requestCameraPermissionsAsync,
} from 'expo-image-picker';
import type { ImagePickerAsset, ImagePickerResult } from 'expo-image-picker';
import { Linking } from 'react-native';
import { extractFilename } from '../../Utils/text';
import { sizeOf } from '../files';
import type { PickedFile } from '../files';

/** Each gives nothing when the customer changes their mind. */

/** In pixels. */
interface PhotoSize {
  width: number;
  height: number;
}

/** A page of A4 can be read as in print, whichever way it was held. */
const PAGE: PhotoSize = { width: 3508, height: 3508 };

/** Phones take far larger photos than the bank needs, and some in formats that it can't open. */
async function shrink({ uri, width, height }: ImagePickerAsset, most: PhotoSize): Promise<string> {
  const scale = Math.min(1, most.width / width, most.height / height);
  const photo = ImageManipulator.manipulate(uri);
  if (scale < 1) photo.resize({ width: Math.round(width * scale), height: Math.round(height * scale) });
  const image = await photo.renderAsync();
  return (await image.saveAsync({ format: SaveFormat.JPEG, compress: 0.8 })).uri;
}

async function toFile({ assets }: ImagePickerResult, most = PAGE): Promise<PickedFile | undefined> {
  const [photo] = assets ?? [];
  if (!photo) return undefined;
  const name = photo.fileName || extractFilename(photo.uri);
  const uri = await shrink(photo, most);
  return { uri, name: `${name.replace(/\.\w+$/, '')}.jpg`, mimeType: 'image/jpeg', size: await sizeOf(uri) };
}

/** Whoever has refused for good can only change it in the phone's settings. */
async function mayUseCamera(): Promise<boolean> {
  const { granted, canAskAgain } = await getCameraPermissionsAsync();
  if (granted || canAskAgain) return granted || (await requestCameraPermissionsAsync()).granted;
  await Linking.openSettings();
  return false;
}

export const takePhoto = async (most?: PhotoSize): Promise<PickedFile | undefined> =>
  (await mayUseCamera()) ? toFile(await launchCameraAsync(), most) : undefined;

export const choosePhoto = async (): Promise<PickedFile | undefined> => toFile(await launchImageLibraryAsync());

/** `types` may end in "/*". Some phones offer others all the same. */
export async function chooseFile(types: string[]): Promise<PickedFile | undefined> {
  const [file] = (await getDocumentAsync({ type: types, base64: false })).assets ?? [];
  if (!file) return undefined;
  const { uri, name, mimeType } = file;
  // Some Android apps that offer files don't tell their size.
  return { uri, name, mimeType, size: file.size ?? (await sizeOf(uri)) };
}
