import { File, Paths } from 'expo-file-system';

const file = () => new File(Paths.document, 'crash.json');

/** Done when it returns: right after it the app may be gone. */
export const saveReport = (text: string): void => file().write(text);

export function takeSavedReport(): string | null {
  const note = file();
  if (!note.exists) return null;
  const text = note.textSync();
  note.delete();
  return text;
}
