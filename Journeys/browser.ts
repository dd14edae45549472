import { existsSync } from 'node:fs';
import { delimiter, join } from 'node:path';

export function findBrowser(): string {
  const names = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable'];
  const folders: string[] = process.env.PATH?.split(delimiter) ?? [];
  const found = [
    process.env.BROWSER_PATH ?? '',
    ...folders.flatMap((folder) => names.map((name) => join(folder, name))),
    '/Applications/Google Chrome.app/Contents/MacOS/Google Chrome',
  ].find((path) => path && existsSync(path));
  if (!found) throw new Error('Journeys need Chromium or Chrome: install it, or name it in BROWSER_PATH');
  return found;
}
