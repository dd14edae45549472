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

// Measures the JavaScript size and loading time of the first page, the login form and the home, for a returning
// customer. Compares them with an empty app that has the same navigation and store libraries.

/** The largest allowed size of the first page's JavaScript, as a multiple of the empty app's. */
const MAX_SIZE_RATIO = 1.25;

/** The most JavaScript that the login form may load in addition, in kB. */
const MAX_LOGIN_SIZE = 200;

/** How often each page is measured. The median counts, because times vary on a busy computer. */
const ROUNDS = 7;

/** Slows the processor down by this factor, to imitate a cheap phone. */
const CPU_SLOWDOWN = 4;

/** The page counts as loaded after this time without a new download, in ms. */
const QUIET_TIME = 300;

interface Measurement {
  /** The JavaScript loaded since the previous step, compressed, in kB. */
  size: number;
  /** The time until the text appears, in ms, from the press of a button or from the page's opening. */
  time: number;
}

const compressedSize = (code: string) => gzipSync(code).length / 1000;

async function startEmptyApp() {
  const files = readFolder(await ensureBuild(console.log, emptyApp));
  const server = createServer((request, response) => {
    const path = request.url === '/' ? '/index.html' : (request.url ?? '');
    if (!files.send(path, request, response)) response.writeHead(404).end();
  });
  await new Promise<void>((resolve) => server.listen(0, resolve));
  return { url: `http://localhost:${(server.address() as AddressInfo).port}`, close: () => server.close() };
}

/** Opens a page that measures how long the customer waits for a text, and how much JavaScript loads until then. */
async function open(context: BrowserContext, url: string) {
  const page = await context.newPage();
  const session = await context.newCDPSession(page);
  await session.send('Emulation.setCPUThrottlingRate', { rate: CPU_SLOWDOWN });
  // Without the cache, each visit loads everything, as after an update of the app.
  await session.send('Network.setCacheDisabled', { cacheDisabled: true });
  let scripts: Promise<string>[] = [];
  page.on('response', (answer) => {
    if (answer.request().resourceType() === 'script') scripts.push(answer.text());
  });

  /** Waits for a text. The check runs inside the page before each frame, so the measured time is exact. */
  async function waitFor(text: string): Promise<Measurement> {
    const shown = await page.waitForFunction(`document.getElementById('root')?.textContent.includes('${text}')
      && performance.now() - (globalThis.pressed ?? 0)`);
    const codes = await Promise.all(scripts);
    scripts = [];
    return { time: Number(await shown.jsonValue()), size: codes.reduce((sum, code) => sum + compressedSize(code), 0) };
  }

  /** Waits until the page has loaded, then presses a button. Only later downloads count for the next measurement. */
  async function press(name: string) {
    for (let known = -1; known < scripts.length; await page.waitForTimeout(QUIET_TIME)) known = scripts.length;
    scripts = [];
    await page.getByRole('button', { name, disabled: false }).evaluate((button) => {
      Object.assign(globalThis, { pressed: performance.now() });
      button.dispatchEvent(new MouseEvent('click', { bubbles: true }));
    });
  }

  await page.goto(url, { waitUntil: 'commit' });
  return { page, waitFor, press, close: () => page.close() };
}

/** Logs a customer in for the first time and activates the token, so that later logins need no SMS code. */
async function visitFirstTime(context: BrowserContext, { url, bank }: Awaited<ReturnType<typeof startServer>>) {
  const page = await context.newPage();
  const refuse = page.getByRole('button', { name: 'Rifiuta tutti' });
  await page.addLocatorHandler(refuse, () => refuse.click());
  await page.goto(url);
  await enter(page, 'giulia.conti');
  await activateToken(page, bank);
  await page.getByText('Conto Corrente').first().waitFor();
  await page.close();
}

const median = (values: number[]) => values.toSorted((a, b) => a - b)[Math.floor(values.length / 2)] ?? 0;

async function main() {
  const empty = await startEmptyApp();
  const server = await startServer({ settings: { browserBiometrics: false } });
  const browser = await chromium.launch({ executablePath: findBrowser() });
  const context = await browser.newContext({ viewport: { width: 390, height: 844 } });
  await visitFirstTime(context, server);

  const measured = { 'Empty app': [], 'First page': [], 'Login form': [], Home: [] } as Record<string, Measurement[]>;
  const record = (name: string, measurement: Measurement) => measured[name]?.push(measurement);
  for (let round = 0; round < ROUNDS; round += 1) {
    // Measures both apps in each round, so that other work on the computer slows both down.
    const nothing = await open(context, empty.url);
    record('Empty app', await nothing.waitFor('Entra'));
    await nothing.close();

    const app = await open(context, server.url);
    record('First page', await app.waitFor('Entra'));
    await app.press('Entra');
    record('Login form', await app.waitFor('Password'));
    await app.page.getByRole('textbox', { name: 'Password' }).fill('Segreta1');
    await app.press('Entra');
    record('Home', await app.waitFor('Conto Corrente'));
    await app.close();
  }
  await browser.close();
  server.close();
  empty.close();

  const results = Object.entries(measured).map(([name, all]) => ({
    name,
    size: median(all.map(({ size }) => size)),
    time: median(all.map(({ time }) => time)),
  }));
  const [nothing, first, login] = results;
  if (!nothing || !first || !login) return;
  const column = (value: number, unit: string, reference: number) =>
    `${value.toFixed(0).padStart(6)} ${unit} ${(value / reference).toFixed(2).padStart(5)}`;
  console.log('              JavaScript more     Time until it shows, each beside the empty app');
  for (const { name, size, time } of results) {
    console.log(`${name.padEnd(12)}${column(size, 'kB', nothing.size)}  ${column(time, 'ms', nothing.time)}`);
  }
  const problems = [
    first.size > MAX_SIZE_RATIO * nothing.size &&
      `The first page weighs more than ${MAX_SIZE_RATIO} times the empty app.`,
    login.size > MAX_LOGIN_SIZE && `The login form brings more than ${MAX_LOGIN_SIZE} kB.`,
  ].filter(Boolean);
  for (const problem of problems) console.error(problem);
  process.exitCode = problems.length > 0 ? 1 : 0;
}

void main();
