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

/** Finds the first free port from `port` upwards. On a port in use, another project's Metro might answer. */
export async function findFreePort(port: number): Promise<number> {
  return (await isFree(port)) ? port : findFreePort(port + 1);
}

/**
 * Starts Metro, which rebuilds the app after each change of the code. The sandbox's server forwards requests to Metro,
 * so browsers and phones reach the app and the bank at one address.
 */
export function startMetro(address: string, port: number) {
  const run = expo(['start', '--port', String(port)], {
    EXPO_PACKAGER_PROXY_URL: address,
    EXPO_PUBLIC_BASE_URL: address,
  });
  createInterface(run.stdout).on('line', (line) => {
    // Hide the line with Metro's own address: an app opened there can't reach the bank.
    if (!line.startsWith('Waiting on')) process.stdout.write(`${line}\n`);
  });
  run.stderr.pipe(process.stderr);

  const commandSockets = new Set<Socket>();

  const forward = (request: IncomingMessage, headers = request.headers) =>
    http.request({ host: '127.0.0.1', port, path: request.url, method: request.method, headers });

  return {
    stop: () => run.kill(),

    async ready(): Promise<void> {
      while (run.exitCode === null && run.signalCode === null) {
        const answer = await fetch(`http://127.0.0.1:${port}/status`).catch(() => undefined);
        if (answer?.ok) return;
        await new Promise((resolve) => setTimeout(resolve, 250));
      }
      throw new Error('Metro did not start');
    },

    async page(): Promise<string> {
      const answer = await fetch(`http://127.0.0.1:${port}/`);
      return answer.text();
    },

    pass(request: IncomingMessage, response: ServerResponse): void {
      const forwarded = forward(request);
      forwarded.on('response', (answer) => {
        response.writeHead(answer.statusCode ?? 502, answer.headers);
        answer.pipe(response);
      });
      forwarded.on('error', () => response.writeHead(503).end('Metro si sta avviando: riprova tra poco.'));
      request.pipe(forwarded);
    },

    /** Forwards a WebSocket connection to Metro, which sends code changes to the open app. */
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
        commandSockets.add(socket);
        socket.on('close', () => commandSockets.delete(socket));
      }
    },

    /** Reloads the app in all connected browsers and phones, like the "r" key in Metro's terminal. */
    reload(): void {
      const command = Buffer.from('{"version":2,"method":"reload"}');
      // A WebSocket frame: 0x81 for a complete text message, the text's length, the text.
      for (const socket of commandSockets) socket.write(Buffer.from([0x81, command.length, ...command]));
    },
  };
}
