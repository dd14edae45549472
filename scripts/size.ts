import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { gzipSync } from 'node:zlib';
import { chromium } from 'playwright-core';
import type { BrowserContext } from 'playwright-core';
import { findBrowser } from '../Journeys/browser';
import { activateToken, enter } from '../Journeys/steps';
import { startServer } from '../Sandbox/server';
import { emptyApp, ensureBuild } from '../Sandbox/web/build';
import { readFolder } from '../Sandbox/web/files';

/**
 * Weighs and times three moments of a customer who has been here before, beside an empty app with the same navigation and
 * store: the first page, the login form, the home.
 */

/** The first page may weigh at most this many times what the empty app weighs. */
const MOST = 1.25;

/** What may come with the login form, in kB. */
const MOST_FOR_LOGIN = 200;

/** Times jump on a busy machine: the middle one of these counts. */
const ROUNDS = 7;

/** As slow as a cheap phone. */
const SLOWED = 4;

/** Milliseconds without a download after which the page has all that it wants. */
const REST = 300;

interface Moment {
  /** Compressed kB of JavaScript that came meanwhile. */
  size: number;
  /** Milliseconds since the customer asked for it. */
  time: number;
}

const weigh = (code: string) => gzipSync(code).length / 1000;

/** Hands out the empty app. */
async function startEmptyApp() {
  const files = readFolder(await ensureBuild(console.log, emptyApp));
  const server = createServer((request, response) => {
    const path = request.url === '/' ? '/index.html' : (request.url ?? '');
    if (!files.send(path, request, response)) response.writeHead(404).end();
  });
  await new Promise<void>((resolve) => server.listen(0, resolve));
  return { url: `http://localhost:${(server.address() as AddressInfo).port}`, close: () => server.close() };
}

/** Opens a page that measures how long the customer waits for a text, and what comes along. */
async function open(context: BrowserContext, url: string) {
  const page = await context.newPage();
  const session = await context.newCDPSession(page);
  await session.send('Emulation.setCPUThrottlingRate', { rate: SLOWED });
  // Each time is like the first one after an update.
  await session.send('Network.setCacheDisabled', { cacheDisabled: true });
  let scripts: Promise<string>[] = [];
  page.on('response', (answer) => {
    if (answer.request().resourceType() === 'script') scripts.push(answer.text());
  });

  /** The page itself looks for the text before each picture that it draws. */
  async function waitFor(text: string): Promise<Moment> {
    const shown = await page.waitForFunction(`document.getElementById('root')?.textContent.includes('${text}')
      && performance.now() - (globalThis.pressed ?? 0)`);
    const codes = await Promise.all(scripts);
    scripts = [];
    return { time: Number(await shown.jsonValue()), size: codes.reduce((sum, code) => sum + weigh(code), 0) };
  }

  /** What comes by itself until then is nothing that the customer waits for. */
  async function press(name: string) {
    for (let known = -1; known < scripts.length; await page.waitForTimeout(REST)) known = scripts.length;
    scripts = [];
    await page.getByRole('button', { name, disabled: false }).evaluate((button) => {
      Object.assign(globalThis, { pressed: performance.now() });
      button.dispatchEvent(new MouseEvent('click', { bubbles: true }));
    });
  }

  await page.goto(url, { waitUntil: 'commit' });
  return { page, waitFor, press, close: () => page.close() };
}

/** Leaves the browser as it is after a customer's first visit: their phone then signs by itself. */
async function comeOnce(context: BrowserContext, { url, bank }: Awaited<ReturnType<typeof startServer>>) {
  const page = await context.newPage();
  const refuse = page.getByRole('button', { name: 'Rifiuta tutti' });
  await page.addLocatorHandler(refuse, () => refuse.click());
  await page.goto(url);
  await enter(page, 'giulia.conti');
  await activateToken(page, bank);
  await page.getByText('Conto Corrente').first().waitFor();
  await page.close();
}

const middle = (values: number[]) => values.toSorted((a, b) => a - b)[Math.floor(values.length / 2)] ?? 0;

async function main() {
  const empty = await startEmptyApp();
  const server = await startServer({ settings: { browserBiometrics: false } });
  const browser = await chromium.launch({ executablePath: findBrowser() });
  const context = await browser.newContext({ viewport: { width: 390, height: 844 } });
  await comeOnce(context, server);

  const seen = { 'Empty app': [], 'First page': [], 'Login form': [], Home: [] } as Record<string, Moment[]>;
  const note = (name: string, moment: Moment) => seen[name]?.push(moment);
  for (let round = 0; round < ROUNDS; round += 1) {
    // In turns: what else the machine does then touches both.
    const nothing = await open(context, empty.url);
    note('Empty app', await nothing.waitFor('Entra'));
    await nothing.close();

    const app = await open(context, server.url);
    note('First page', await app.waitFor('Entra'));
    await app.press('Entra');
    note('Login form', await app.waitFor('Password'));
    await app.page.getByRole('textbox', { name: 'Password' }).fill('Segreta1');
    await app.press('Entra');
    note('Home', await app.waitFor('Conto Corrente'));
    await app.close();
  }
  await browser.close();
  server.close();
  empty.close();

  const moments = Object.entries(seen).map(([name, all]) => ({
    name,
    size: middle(all.map(({ size }) => size)),
    time: middle(all.map(({ time }) => time)),
  }));
  const [nothing, first, login] = moments;
  if (!nothing || !first || !login) return;
  const column = (value: number, unit: string, than: number) =>
    `${value.toFixed(0).padStart(6)} ${unit} ${(value / than).toFixed(2).padStart(5)}`;
  console.log('              JavaScript more     Time until it shows, each beside the empty app');
  for (const { name, size, time } of moments) {
    console.log(`${name.padEnd(12)}${column(size, 'kB', nothing.size)}  ${column(time, 'ms', nothing.time)}`);
  }
  const problems = [
    first.size > MOST * nothing.size && `The first page weighs more than ${MOST} times the empty app.`,
    login.size > MOST_FOR_LOGIN && `The login form brings more than ${MOST_FOR_LOGIN} kB.`,
  ].filter(Boolean);
  for (const problem of problems) console.error(problem);
  process.exitCode = problems.length > 0 ? 1 : 0;
}

void main();
