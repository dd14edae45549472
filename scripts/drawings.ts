import { mkdirSync, readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { chromium } from 'playwright-core';
import { findBrowser } from '../Journeys/browser';

/**
 * Makes the content service's pictures from its drawings: phones show no SVG in a picture's place. Run it after changing
 * one: `node --import tsx scripts/drawings.ts`
 */
const content = join(__dirname, '../Sandbox/content');
const SCALE = 2;

async function draw() {
  const browser = await chromium.launch({ executablePath: findBrowser() });
  const page = await browser.newPage({ deviceScaleFactor: SCALE });
  mkdirSync(join(content, 'pictures'), { recursive: true });
  for (const name of readdirSync(join(content, 'drawings'))) {
    const drawing = readFileSync(join(content, 'drawings', name), 'utf8');
    const [, width, height] = /viewBox="0 0 (\d+) (\d+)"/.exec(drawing) ?? [];
    await page.setViewportSize({ width: Number(width), height: Number(height) });
    await page.setContent(`<style>body { margin: 0 } svg { display: block }</style>${drawing}`);
    await page.screenshot({ path: join(content, 'pictures', name.replace('.svg', '.png')), omitBackground: true });
  }
  await browser.close();
}

void draw();
