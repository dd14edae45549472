import { existsSync, readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';

const containers = join(__dirname, '../Containers');
const files = readdirSync(containers, { recursive: true, encoding: 'utf8' })
  .filter((file) => /(^|[/\\])routes\.ts$/.test(file))
  .map((file) => file.replaceAll('\\', '/').replace(/\.ts$/, ''));

test("every area's screens are in the navigators", () => {
  const known = readFileSync(join(__dirname, 'tables.ts'), 'utf8');
  expect(files.length).toBeGreaterThan(0);
  expect(files.filter((file) => !known.includes(`'../Containers/${file}'`))).toEqual([]);
});

test('every area with screens behind the login opens them in its routes.test.tsx', () => {
  const areas = files
    .filter((file) => /\bAuth\b/.test(readFileSync(join(containers, `${file}.ts`), 'utf8')))
    .map((file) => file.replace(/\/.*/, ''));
  expect(areas.filter((area) => !existsSync(join(containers, area, 'routes.test.tsx')))).toEqual([]);
});
