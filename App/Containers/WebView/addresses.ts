import { toWebAddress, withoutQuery } from '../../Utils/webAddress';

const forOtherApps = ['tel:', 'mailto:', 'sms:'];

/** What becomes of an address that a page leads to. */
export function judgeLoad(address: string): 'load' | 'loadSafely' | 'download' | 'otherApp' | 'refuse' {
  const [scheme = ''] = /^[a-z][a-z\d+.-]*:/i.exec(address.trim()) ?? [];
  if (forOtherApps.includes(scheme.toLowerCase())) return 'otherApp';
  const page = toWebAddress(address);
  if (!page) return 'refuse';
  if (/\.pdf$/i.test(withoutQuery(page))) return 'download';
  return scheme.toLowerCase() === 'http:' && page.startsWith('https:') ? 'loadSafely' : 'load';
}

/** A file is called what its address calls it, but nothing in that name can lead out of a folder. */
export function pdfNameOf(address: string): string {
  let name = withoutQuery(address).split('/').at(-1) ?? '';
  try {
    name = decodeURIComponent(name);
  } catch {
    // As it stands, then.
  }
  const safe = name
    .replace(/\.pdf/i, '')
    .replace(/[^\p{L}\p{N} ._-]/gu, '')
    .replace(/^[. ]+/, '');
  return safe.slice(0, 80).trim() || 'documento';
}

/** How a signature on the bank's pages has ended: the last one's address says so. */
export function signatureOf(address: string): string | undefined {
  const [query = ''] = (address.split('?')[1] ?? '').split('#', 1);
  return new URLSearchParams(query).get('signatureCompleted') || undefined;
}
