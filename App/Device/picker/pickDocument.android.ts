import { getDocumentAsync } from 'expo-document-picker';
import type { DocumentPickerAsset } from 'expo-document-picker';
import { File, Paths } from 'expo-file-system';
import { createGUID } from '../../Utils/identifiers';

/**
 * Copies the file as the picker itself would. But the picker copies on the main thread, which freezes the app while a
 * file downloads from the cloud.
 */
export async function pickDocument(types: string[]): Promise<DocumentPickerAsset | undefined> {
  const [file] = (await getDocumentAsync({ type: types, base64: false, copyToCacheDirectory: false })).assets ?? [];
  if (!file) return undefined;
  const original = new File(file.uri);
  // The upload derives the file's type from the extension.
  const copy = new File(Paths.cache, `${createGUID()}.${file.mimeType?.split('/')[1]}`);
  await original.copy(copy);
  // If another app streams the file through a pipe, `copy` succeeds but copies nothing.
  if (!copy.size) copy.write(await original.bytes());
  return { ...file, uri: copy.uri };
}
