import { mkdirSync, mkdtempSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { splitSharedFile } from './pieces';
import type { Pieces } from './pieces';

const place = '/_expo/static/js/web/';
const folder = mkdtempSync(join(tmpdir(), 'pieces-'));
const read = (address: string) => readFileSync(join(folder, address), 'utf8');

afterAll(() => rmSync(folder, { recursive: true }));

/** A module in Metro's output format. With a size of 3000 it is large enough for a shared file of its own. */
const module = (id: number, list: string, size = 10) =>
  `__d(function(g,r,i,a,m,e,d){"${Array.from({ length: size }, (_, at) => (at * id * 7919).toString(36)).join('')}";r(d[0])(d[1],d.paths)},${id},${list});\n`;

const late = (paths: object) => JSON.stringify({ 0: 1, 1: 22, paths });

const build = {
  'index.js': module(1, '[]') + module(2, late({})) + '__r(2);',
  'login.js': module(10, '[1,20]'),
  'messages.js': module(11, '[20,21]'),
  'offers.js': module(12, '[21,24]'),
  '__common.js':
    module(20, '[1]', 3000) + module(21, '[23]', 3000) + module(22, '[24]') + module(23, '[]') + module(24, '[]'),
};

const modulesOf = (code: string) => Array.from(code.matchAll(/\},(\d+),/g), ([, id]) => Number(id));

test('each lazily loaded bundle comes with the shared modules that it needs, and no others', () => {
  mkdirSync(join(folder, place), { recursive: true });
  for (const [name, code] of Object.entries(build)) writeFileSync(join(folder, place, name), code);
  writeFileSync(join(folder, 'index.html'), `<script src="${place}__common.js" defer></script>`);

  splitSharedFile(folder);

  const { files, downloads }: Pieces = JSON.parse(/id="pieces">(.*)<\/script>/.exec(read('index.html'))?.[1] ?? '');
  const needed = (address: string) =>
    (downloads[address] ?? []).flatMap((at) => modulesOf(read(files[at] ?? ''))).toSorted((a, b) => a - b);
  expect(needed(`${place}login.js`)).toEqual([20]);
  expect(needed(`${place}messages.js`)).toEqual([20, 21, 23]);
  expect(needed(`${place}offers.js`)).toEqual([21, 23, 24]);
  // index.js loads module 22 lazily, but without an address: the module's number becomes the address.
  expect(read(`${place}index.js`)).toContain('"paths":{"22":"22"}');
  expect(needed('22')).toEqual([22, 24]);
});
