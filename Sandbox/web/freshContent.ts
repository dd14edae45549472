import { watch } from 'node:fs';
import { join, sep } from 'node:path';
import { editions } from '../content';

const folder = join(__dirname, '../content');

function replaceDocuments(): void {
  for (const file of Object.keys(require.cache)) if (file.startsWith(folder + sep)) delete require.cache[file];
  const fresh = require('../content') as { editions: typeof editions };
  for (const [edition, documents] of Object.entries(editions)) Object.assign(documents, fresh.editions[edition]);
}

/** Gives the running bank the content documents as they are now. Its sessions and balances stay. */
export function watchContent(onChange: () => void) {
  let due: ReturnType<typeof setTimeout>;
  return watch(folder, { recursive: true }, () => {
    clearTimeout(due);
    // Editors write a file in several steps.
    due = setTimeout(() => {
      try {
        replaceDocuments();
        onChange();
      } catch (error) {
        process.stderr.write(`${String(error)}\n`);
      }
    }, 100);
  });
}
