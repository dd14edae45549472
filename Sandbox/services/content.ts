import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { html, json } from '../answers';
import { addressOf } from '../bankAddress';
import type { Module, OpenService } from '../bank';
import { editions } from '../content';

/**
 * In the content documents, "bank:" stands for the bank's own address. A document that depends on the bank's data is a
 * function. `npm run dev` replaces changed documents in `documents`, so each request looks its document up again.
 */
const answerWith =
  (documents: Record<string, unknown>, path: string): OpenService =>
  (call, bank) => {
    const found = documents[path];
    const document = typeof found === 'function' ? found(bank) : found;
    return json(JSON.parse(JSON.stringify(document).replaceAll('"bank:', `"${addressOf(call)}`)));
  };

const picture: OpenService = (call) => {
  const [name = ''] = call.rest;
  if (!/^[\w-]+\.png$/.test(name)) return html(404, 'Immagine non trovata');
  try {
    const body = readFileSync(join(__dirname, '../content/pictures', name));
    return { status: 200, headers: { 'content-type': 'image/png', 'cache-control': 'max-age=3600' }, body };
  } catch {
    return html(404, 'Immagine non trovata');
  }
};

export const content: Module = {
  open: {
    ...Object.fromEntries(
      Object.entries(editions).flatMap(([folder, documents]) =>
        Object.keys(documents).map((path) => [`GET ${folder}${path}`, answerWith(documents, path)]),
      ),
    ),
    'GET /aemapp/*': picture,
  },
};
