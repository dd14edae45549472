import { watch } from 'node:fs';
import { join, sep } from 'node:path';
import { editions } from '../content';

const folder = join(__dirname, '../content');

function replaceDocuments(): void {
  for (const file of Object.keys(require.cache)) if (file.startsWith(folder + sep)) delete require.cache[file];
  const fresh = require('../content') as { editions: typeof editions };
  for (const [edition, documents] of Object.entries(editions)) Object.assign(documents, fresh.editions[edition]);
}

/** Reloads the content documents when their files change. The bank keeps running with its sessions and balances. */
export function watchContent(onChange: () => void) {
  let timer: ReturnType<typeof setTimeout>;
  return watch(folder, { recursive: true }, () => {
    clearTimeout(timer);
    // Wait 100 ms: editors write a file in several steps.
    timer = setTimeout(() => {
      try {
        replaceDocuments();
        onChange();
      } catch (error) {
        process.stderr.write(`${String(error)}\n`);
      }
    }, 100);
  });
}
