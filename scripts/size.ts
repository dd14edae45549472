import { join } from 'node:path';
import { gzipSync } from 'node:zlib';
import { chromium } from 'playwright-core';
import { findBrowser } from '../Journeys/browser';
import { startServer } from '../Sandbox/server';
import { build, root } from '../Sandbox/web/build';
import { readFolder } from '../Sandbox/web/files';

/** The first screen may weigh at most this many times what an empty app weighs. */
const MOST = 1.25;

const weigh = (code: string) => gzipSync(code).length / 1000;
const sum = (weights: number[]) => weights.reduce((all, one) => all + one, 0);

/** What an app with the same navigation and store loads before it can do anything. */
async function weighEmptyApp(): Promise<number> {
  const folder = join(root, '.cache/empty-app');
  await build(folder, join(__dirname, 'emptyApp'));
  const files = readFolder(folder);
  const scripts = files.text('/index.html').matchAll(/<script src="([^"]+)"/g);
  return sum(Array.from(scripts, ([, path = '']) => weigh(files.text(path))));
}

/** What a browser has loaded when the first screen shows to somebody who has been here before. */
async function weighFirstScreen(): Promise<number> {
  const server = await startServer();
  const browser = await chromium.launch({ executablePath: findBrowser() });
  const page = await browser.newPage();
  await page.goto(server.url);
  await page.getByRole('button', { name: 'Rifiuta tutti' }).click();
  const scripts: Promise<string>[] = [];
  page.on('response', (answer) => {
    // What is only fetched ahead is none of these.
    if (answer.request().resourceType() === 'script') scripts.push(answer.text());
  });
  await page.reload();
  await page.getByRole('button', { name: 'Entra' }).waitFor();
  const weight = sum((await Promise.all(scripts)).map(weigh));
  await browser.close();
  server.close();
  return weight;
}

async function main() {
  const empty = await weighEmptyApp();
  const first = await weighFirstScreen();
  const times = first / empty;
  console.log(`Empty app     ${empty.toFixed(0)} kB of compressed JavaScript`);
  console.log(`First screen  ${first.toFixed(0)} kB, ${times.toFixed(2)} times that; at most ${MOST}`);
  process.exitCode = times > MOST ? 1 : 0;
}

void main();
