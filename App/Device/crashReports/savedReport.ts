import { File, Paths } from 'expo-file-system';

const file = () => new File(Paths.document, 'crash.json');

/** Writes the crash report synchronously, because the app may end right after this call. */
export const saveReport = (text: string): void => file().write(text);

export function takeSavedReport(): string | null {
  const savedFile = file();
  if (!savedFile.exists) return null;
  const text = savedFile.textSync();
  savedFile.delete();
  return text;
}
