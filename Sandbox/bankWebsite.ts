import { html } from './answers';
import type { BankAnswer, Call } from './bank';

/** Titles of the pages on the bank's website, by a segment of their path. */
const pageTitles: Record<string, string> = {
  'customer-acquisition': 'Richiesta di un nuovo prodotto',
  'digital-bank-customer-login': 'Area Clienti',
  store: 'La pagina dell’app nello store',
  assistenza: 'Assistenza',
  privacy: 'Informativa privacy',
  richieste: 'Le tue richieste in corso',
  trasparenza: 'Trasparenza',
  'customer-area': 'Area Clienti',
  'rate-payment': 'Pagamento della rata',
  'card-request': 'Richiesta della carta',
  'web-loan-request': 'Richiesta del prestito',
  ondeva: 'Configura la tua polizza',
  'private-area': 'Area privata',
  'tracking-bd': 'La tua richiesta in corso',
  signature: 'Firma digitale',
  'zynera-club': 'Zynera Club',
  documenti: 'Documenti',
};

const toTitle = (segment: string) => {
  const text = segment
    .replace(/\.\w+$/, '')
    .replaceAll(/[-_]/g, ' ')
    .trim();
  return text.charAt(0).toUpperCase() + text.slice(1);
};

/** Stands in for a page of the bank's real website: shows only the page's title. Undefined: not a page request. */
export function webPage({ method, path, headers }: Call): BankAnswer | undefined {
  const isVisit = method === 'GET' && headers.accept?.includes('text/html');
  if (!isVisit || path.startsWith('/content/')) return undefined;
  const segments = path.split('/').filter(Boolean);
  const known = segments.findLast((segment) => Object.hasOwn(pageTitles, segment));
  const name = known ? pageTitles[known] : toTitle(segments.at(-1) ?? '');
  // Phones open such links in the app automatically. In a browser tab the page needs a link to the app.
  const isOwnTab = headers['sec-fetch-dest'] === 'document';
  const way = isOwnTab ? `<p><a href="/?link=${encodeURI(path.slice(1))}">Apri nell’app</a></p>` : '';
  return html(200, name || 'Zynera', `<p>Qui il cliente trova questo servizio sul sito della banca.</p>${way}`);
}
