import { execFile } from 'node:child_process';
import { promisify } from 'node:util';

const files = [
  'calendar',
  'cardState',
  'coversPage',
  'dates',
  'dayChoice',
  'documentUpload',
  'insurance',
  'mandates',
  'movementRows',
  'periods',
  'productLookup',
  'productState',
  'revocation',
];

// A day must stay the same day wherever the phone is. The zone is fixed when a process starts, so each gets its own.
test.concurrent.each(['Europe/Rome', 'America/New_York', 'Asia/Tokyo'])(
  'the rules of dates hold in %s',
  async (TZ) => {
    const paths = files.map((name) => `App/Utils/${name}.test.ts`);
    const options = ['--selectProjects', 'rules', '--runInBand', '--runTestsByPath', ...paths];
    await promisify(execFile)(process.execPath, [require.resolve('jest/bin/jest'), ...options], {
      env: { ...process.env, TZ },
    });
  },
  60_000,
);
