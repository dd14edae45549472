import type { Call } from './bank';

interface Part {
  name: string;
  filename?: string;
  type?: string;
  /** The file's bytes, one character for each byte. */
  content: string;
}

/** Splits the body of a file upload (multipart/form-data) into its parts. */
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
