import type { TextInput } from 'react-native';

/**
 * Puts the changed text into the field before React does. Browsers then move the cursor to the end, so this moves it
 * back: otherwise a customer who types ’ in the middle of a name would go on at its end.
 */
export function keepCursor(input: TextInput | null, text: string): void {
  const field = input as unknown as HTMLInputElement;
  // E-mail fields have no selection.
  if (field.value === text || field.selectionEnd === null) return;
  const cursor = Math.max(0, text.length - (field.value.length - field.selectionEnd));
  field.value = text;
  field.setSelectionRange(cursor, cursor);
}

/**
 * Whether the keyboard is still composing a word, as Android's keyboards do. If the app changes such a word, the browser
 * types it again behind the changed one: "D’A" would become "D'D'A".
 */
export const isComposing = (): boolean => (globalThis.event as InputEvent | undefined)?.isComposing === true;
