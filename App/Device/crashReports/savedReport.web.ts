const KEY = 'crash';

export const saveReport = (text: string): void => localStorage.setItem(KEY, text);

export function takeSavedReport(): string | null {
  const text = localStorage.getItem(KEY);
  localStorage.removeItem(KEY);
  return text;
}
