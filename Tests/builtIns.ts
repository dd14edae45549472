import { missing } from './builtIns.json';

// Phones run the app in an engine that lacks some built-ins of Node.js. Tests run without these, too, so that they fail
// where the app would fail on a phone.

/** Node.js itself reads uploads with it. */
const needed = 'Blob.prototype.stream';

for (const path of missing) {
  const names = path.split('.');
  const [name = ''] = names.splice(-1);
  const start = names[0] === '%TypedArray%' ? Object.getPrototypeOf(Int8Array) : globalThis;
  const owner = names.filter((one) => one !== '%TypedArray%').reduce((object, one) => object?.[one], start);
  if (owner && path !== needed) delete owner[name];
}

jest.requireActual('../App/Device/builtIns');
