import type { Call } from './bank';

interface Part {
  name: string;
  filename?: string;
  type?: string;
  /** One character for each byte. */
  content: string;
}

/** Takes apart the body of an upload. */
export function partsOf({ headers, text }: Call): Part[] {
  const boundary = /boundary="?([^";]+)/.exec(headers['content-type'] ?? '')?.[1];
  if (!boundary) return [];
  const pieces = text.split(`--${boundary}`).slice(1, -1);
  return pieces.map((piece) => {
    const end = piece.indexOf('\r\n\r\n');
    const head = piece.slice(0, end);
    return {
      name: /\bname="([^"]*)"/.exec(head)?.[1] ?? '',
      filename: /\bfilename="([^"]*)"/.exec(head)?.[1],
      type: /content-type: *([^\r]+)/i.exec(head)?.[1],
      content: piece.slice(end + 4, -2),
    };
  });
}
