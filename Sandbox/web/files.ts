import { readdirSync, readFileSync } from 'node:fs';
import type { IncomingMessage, ServerResponse } from 'node:http';
import { extname, join, relative, sep } from 'node:path';
import { brotliCompressSync, constants, gzipSync } from 'node:zlib';

const types: Record<string, string> = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript; charset=utf-8',
  '.css': 'text/css; charset=utf-8',
  '.json': 'application/json; charset=utf-8',
  '.svg': 'image/svg+xml',
  '.png': 'image/png',
  '.jpg': 'image/jpeg',
  '.webp': 'image/webp',
  '.ico': 'image/x-icon',
  '.ttf': 'font/ttf',
  '.woff2': 'font/woff2',
  '.wasm': 'application/wasm',
};

const typeOf = (path: string) => types[extname(path)] ?? 'application/octet-stream';

const isCompressedFormat = (path: string) => /\.(png|jpg|webp|woff2)$/.test(path);

type Coding = 'br' | 'gzip';

const compressors: Record<Coding, (body: Buffer) => Buffer> = {
  br: (body) => brotliCompressSync(body, { params: { [constants.BROTLI_PARAM_QUALITY]: 6 } }),
  gzip: (body) => gzipSync(body),
};

/** Reads all files into memory, so that pages which are already open keep working when the folder is rebuilt. */
export function readFolder(folder: string) {
  const files = new Map<string, Buffer>();
  const read = (inside: string) => {
    for (const entry of readdirSync(inside, { withFileTypes: true })) {
      const path = join(inside, entry.name);
      if (entry.isDirectory()) read(path);
      else files.set(`/${relative(folder, path).split(sep).join('/')}`, readFileSync(path));
    }
  };
  read(folder);
  const compressed = new Map<string, Buffer>();

  return {
    text: (path: string) => files.get(path)?.toString() ?? '',

    /** Sends the file. Returns false, without answering the request, if the file doesn't exist. */
    send(path: string, request: IncomingMessage, response: ServerResponse): boolean {
      const body = files.get(path);
      if (!body) return false;
      // A file with a content hash in its name never changes, so browsers may keep it.
      const forever = /[.-][\da-f]{32}[.@]/.test(path);
      const headers: Record<string, string> = {
        'content-type': typeOf(path),
        'cache-control': forever ? 'public, max-age=31536000, immutable' : 'no-cache',
        vary: 'accept-encoding',
      };
      const accepted = String(request.headers['accept-encoding'] ?? '');
      const coding = (['br', 'gzip'] as const).find((name) => accepted.includes(name));
      if (!coding || isCompressedFormat(path)) {
        response.writeHead(200, headers).end(body);
        return true;
      }
      const key = `${coding} ${path}`;
      const smallBody = compressed.get(key) ?? compressors[coding](body);
      compressed.set(key, smallBody);
      response.writeHead(200, { ...headers, 'content-encoding': coding }).end(smallBody);
      return true;
    },
  };
}

export type Files = ReturnType<typeof readFolder>;
