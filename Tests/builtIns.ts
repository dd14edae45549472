import { missing } from './builtIns.json';

// Phones run the app in an engine that lacks some built-ins of Node.js. Tests run without these, too, so that they fail
// where the app would fail on a phone.

/** Node.js itself reads uploads with it. */
const needed = 'Blob.prototype.stream';

/** What all typed arrays inherit from. It has no name of its own. */
const TypedArray = Object.getPrototypeOf(Int8Array);

for (const path of missing.filter((one) => one !== needed)) {
  const names = path.split('.');
  const last = names.pop() ?? '';
  const owner = names.reduce<any>(
    (object, name) => (name === '%TypedArray%' ? TypedArray : object?.[name]),
    globalThis,
  );
  if (owner) delete owner[last];
}

jest.requireActual('../App/Device/builtIns');
