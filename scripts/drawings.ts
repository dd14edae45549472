import { mkdirSync, readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { chromium } from 'playwright-core';
import { lineWidth, marks } from '../App/Components/ZynLogo/marks';
import { Palette } from '../App/Theme/palette';
import { findBrowser } from '../Journeys/browser';

/**
 * Converts SVG drawings to PNG files: the content service's pictures, because phones can't show SVG images, and the
 * icons of both editions. Run it after changing a drawing: `node --import tsx scripts/drawings.ts`
 */
const content = join(__dirname, '../Sandbox/content');
const phones = join(__dirname, '../Phones');

interface Picture {
  path: string;
  drawing: string;
  width: number;
  height: number;
  scale: number;
}

function contentPicture(name: string, ending = '', repaint = (drawing: string) => drawing): Picture {
  const drawing = repaint(readFileSync(join(content, 'drawings', `${name}.svg`), 'utf8'));
  const [, width, height] = /viewBox="0 0 (\d+) (\d+)"/.exec(drawing) ?? [];
  const path = join(content, 'pictures', `${name}${ending}.png`);
  return { path, drawing, width: Number(width), height: Number(height), scale: 2 };
}

const trivexColors: Record<string, string> = {
  '#e1f2ec': '#ffe8c7',
  '#b8e2d0': '#ffd699',
  '#44a1a0': '#ffa003',
  '#059881': '#ed2628',
  '#1a8162': '#cb0202',
  '#0d5c63': '#8c0a14',
};

const inTrivexColors = (drawing: string) => drawing.replace(/#\w{6}/g, (color) => trivexColors[color] ?? color);

/**
 * Creates an edition's icons. `icon` fills the whole square, because iPhones round its corners themselves. `mark` is
 * transparent, with an empty border that Android cuts off. `tab` is the icon for browser tabs.
 */
function phonePictures(edition: keyof typeof marks): Picture[] {
  const { ground, lines, accent } = marks[edition];
  const draw = (name: string, board: string, background = '', side = 1024) => ({
    path: join(phones, edition, `${name}.png`),
    drawing: `<svg xmlns="http://www.w3.org/2000/svg" viewBox="${board}" fill="none" stroke-width="${lineWidth}"
      stroke-linecap="round" stroke-linejoin="round">${background}<path d="${lines}" stroke="${Palette.ink.white}"/><path
      d="${accent}" stroke="${Palette.ink.yellow}"/></svg>`,
    width: side,
    height: side,
    scale: 1,
  });
  return [
    draw('icon', '0 0 60 60', `<path d="M0 0h60v60H0z" fill="${ground}"/>`),
    draw('mark', '-15 -15 90 90'),
    draw('tab', '0 0 60 60', `<rect width="60" height="60" rx="16" fill="${ground}"/>`, 48),
  ];
}

async function draw(pictures: Picture[]) {
  const browser = await chromium.launch({ executablePath: findBrowser() });
  for (const { path, drawing, width, height, scale } of pictures) {
    const page = await browser.newPage({ deviceScaleFactor: scale, viewport: { width, height } });
    await page.setContent(`<style>body { margin: 0 } svg { display: block }</style>${drawing}`);
    mkdirSync(join(path, '..'), { recursive: true });
    await page.screenshot({ path, omitBackground: true });
    await page.close();
  }
  await browser.close();
}

void draw([
  ...readdirSync(join(content, 'drawings')).map((file) => contentPicture(file.replace('.svg', ''))),
  ...['tutto-in-mano', 'piccoli-progetti', 'firma-col-telefono'].map((name) =>
    contentPicture(name, '-trivex', inTrivexColors),
  ),
  ...phonePictures('Zynera'),
  ...phonePictures('Trivex'),
]);
