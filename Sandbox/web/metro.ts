import http from 'node:http';
import type { IncomingMessage, ServerResponse } from 'node:http';
import net from 'node:net';
import type { Socket } from 'node:net';
import { createInterface } from 'node:readline';
import { expo } from './build';

const isFree = (port: number) =>
  new Promise<boolean>((resolve) => {
    const probe = net.createServer();
    probe.once('error', () => resolve(false)).listen(port, () => probe.close(() => resolve(true)));
  });

/** From this one on. Another project's Metro would answer as if it were ours. */
export async function findFreePort(port: number): Promise<number> {
  return (await isFree(port)) ? port : findFreePort(port + 1);
}

/**
 * Metro stands behind the sandbox's server, so that app and bank share one address and changes show at once. Phones
 * reach it the same way.
 */
export function startMetro(address: string, port: number) {
  const run = expo(['start', '--port', String(port)], {
    EXPO_PACKAGER_PROXY_URL: address,
    EXPO_PUBLIC_BASE_URL: address,
  });
  createInterface(run.stdout).on('line', (line) => {
    // Metro's own address: there the app has no bank.
    if (!line.startsWith('Waiting on')) process.stdout.write(`${line}\n`);
  });
  run.stderr.pipe(process.stderr);

  /** Browsers and phones that listen for Metro's commands. */
  const listeners = new Set<Socket>();

  const ask = (request: IncomingMessage, headers = request.headers) =>
    http.request({ host: '127.0.0.1', port, path: request.url, method: request.method, headers });

  return {
    stop: () => run.kill(),

    async ready(): Promise<void> {
      while (run.exitCode === null) {
        const answer = await fetch(`http://127.0.0.1:${port}/status`).catch(() => undefined);
        if (answer?.ok) return;
        await new Promise((resolve) => setTimeout(resolve, 250));
      }
      throw new Error('Metro did not start');
    },

    /** The page as Metro makes it now. */
    async page(): Promise<string> {
      const answer = await fetch(`http://127.0.0.1:${port}/`);
      return answer.text();
    },

    pass(request: IncomingMessage, response: ServerResponse): void {
      const asked = ask(request);
      asked.on('response', (answer) => {
        response.writeHead(answer.statusCode ?? 502, answer.headers);
        answer.pipe(response);
      });
      asked.on('error', () => response.writeHead(503).end('Metro si sta avviando: riprova tra poco.'));
      request.pipe(asked);
    },

    /** Live changes travel over a socket. */
    connect(request: IncomingMessage, socket: Socket, head: Buffer): void {
      const metro = net.connect(port, '127.0.0.1', () => {
        const headers = request.rawHeaders.reduce((text, part, at) => text + part + (at % 2 ? '\r\n' : ': '), '');
        metro.write(`${request.method} ${request.url} HTTP/1.1\r\n${headers}\r\n`);
        metro.write(head);
        socket.pipe(metro).pipe(socket);
      });
      metro.on('error', () => socket.destroy());
      socket.on('error', () => metro.destroy());
      if (request.url?.startsWith('/message')) {
        listeners.add(socket);
        socket.on('close', () => listeners.delete(socket));
      }
    },

    /** Reloads the app wherever it is open, with the command that Metro's own "r" key sends. */
    reload(): void {
      const command = Buffer.from('{"version":2,"method":"reload"}');
      // A WebSocket frame: "whole text", its length, the text.
      for (const socket of listeners) socket.write(Buffer.from([0x81, command.length, ...command]));
    },
  };
}
