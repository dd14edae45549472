import { spawn } from 'node:child_process';
import { existsSync, readdirSync, renameSync, rmSync, statSync } from 'node:fs';
import { join } from 'node:path';

/** The browser build of the app, made anew when something that it is made of has changed. */

export const root = join(__dirname, '../..');
const built = join(root, 'dist/web');

const sources = [
  'App',
  'public',
  'index.ts',
  'app.config.ts',
  'babel.config.js',
  'metro.config.js',
  'package-lock.json',
];

function newest(path: string): number {
  if (!existsSync(path)) return 0;
  const entry = statSync(path);
  if (!entry.isDirectory()) return /\.test\.\w+$/.test(path) ? 0 : entry.mtimeMs;
  return Math.max(0, ...readdirSync(path).map((name) => newest(join(path, name))));
}

const isFresh = () => {
  const page = join(built, 'index.html');
  return existsSync(page) && statSync(page).mtimeMs > Math.max(...sources.map((path) => newest(join(root, path))));
};

const quiet = { EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1' };

/** Runs Expo's command line in a project's folder; gives the running process. */
export const expo = (args: string[], settings: Record<string, string> = {}, project = root) =>
  spawn(process.execPath, [join(root, 'node_modules/expo/bin/cli'), ...args], {
    cwd: project,
    env: { ...process.env, ...quiet, ...settings },
    stdio: ['ignore', 'pipe', 'pipe'],
  });

/** Builds for the browser. */
export async function build(folder: string, project = root): Promise<void> {
  // Into a folder of its own first: somebody may be reading the old one.
  const next = `${folder}-${process.pid}`;
  const run = expo(['export', '--platform', 'web', '--output-dir', next], { CI: '1' }, project);
  let output = '';
  for (const stream of [run.stdout, run.stderr]) stream.on('data', (text) => (output += text));
  const code = await new Promise((resolve) => run.on('close', resolve));
  if (code !== 0) {
    rmSync(next, { recursive: true, force: true });
    throw new Error(`The browser build failed.\n${output}`);
  }
  try {
    rmSync(folder, { recursive: true, force: true });
    renameSync(next, folder);
  } catch (error) {
    // Another start has built it at the same time: theirs is as good.
    rmSync(next, { recursive: true, force: true });
    if (!existsSync(join(folder, 'index.html'))) throw error;
  }
}

/** Gives the folder that holds the app's build; `tell` hears why it takes a while. */
export async function ensureBuild(tell: (text: string) => void): Promise<string> {
  if (!isFresh()) {
    tell('Preparo l’app per il browser: la prima volta serve circa un minuto…');
    await build(built);
  }
  return built;
}
