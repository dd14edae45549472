const KEY = 'crash';

export const writeNote = (text: string): void => localStorage.setItem(KEY, text);

export function takeNote(): string | null {
  const text = localStorage.getItem(KEY);
  localStorage.removeItem(KEY);
  return text;
}
