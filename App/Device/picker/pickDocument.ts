import { getDocumentAsync } from 'expo-document-picker';
import type { DocumentPickerAsset } from 'expo-document-picker';

export const pickDocument = async (types: string[]): Promise<DocumentPickerAsset | undefined> =>
  (await getDocumentAsync({ type: types, base64: false })).assets?.[0];
