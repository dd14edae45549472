import { spawnSync } from 'node:child_process';
import { readdirSync } from 'node:fs';

// Runs the given journey files, or all of them. Node.js accepts options like --test-name-pattern only before the files.

const isTest = (path: string) => path.endsWith('.test.ts');

const given = process.argv.slice(2);
const files = given.filter(isTest);
const all = () =>
  readdirSync('Journeys')
    .filter(isTest)
    .map((name) => `Journeys/${name}`);

const options = ['--import', 'tsx', '--test', '--test-concurrency=2', ...given.filter((one) => !isTest(one))];
const { status } = spawnSync(process.execPath, [...options, ...(files.length > 0 ? files : all())], {
  stdio: 'inherit',
});
process.exitCode = status ?? 1;
