import { readdirSync } from 'node:fs';

// The layers of the app from top to bottom: each uses only those below it.
const layers = ['Navigation', 'Containers', 'Components', 'Services', 'Store', 'Device', 'Theme', 'Utils|Models'];

const areas = readdirSync('App/Containers', { withFileTypes: true })
  .filter((entry) => entry.isDirectory())
  .map((entry) => entry.name);

const forbid = (names, message) => ({
  'no-restricted-imports': ['error', { patterns: [{ regex: `^(\\.\\./)+(${names.join('|')})(/|$)`, message }] }],
});

const layerRules = layers.slice(1).map((layer, index) => ({
  files: layer.split('|').map((name) => `App/${name}/**`),
  rules: forbid(['Gallery', ...layers.slice(0, index + 1)], 'This belongs to a higher layer: move what you need down.'),
}));

/** The areas that all others may use. Each of them uses only those before it. */
const shared = ['Products', 'Promotions', 'Movements', 'ProductServices', 'Payments'];

const usableFrom = (area) => (shared.includes(area) ? shared.slice(0, shared.indexOf(area) + 1) : [...shared, area]);

const areaRules = areas.map((area) => ({
  files: [`App/Containers/${area}/**`],
  rules: forbid(
    ['Gallery', 'Navigation', ...areas.filter((other) => !usableFrom(area).includes(other))],
    `An area uses other areas only if they are shared and come before it (${shared.join(', ')}): move what both need there.`,
  ),
}));

export default {
  plugins: ['typescript', 'react', 'import', 'unicorn', 'oxc'],
  categories: { correctness: 'error' },
  ignorePatterns: ['node_modules', 'dist', '.expo', '.cache', 'android', 'ios'],
  rules: {
    'import/no-cycle': ['error', { ignoreTypes: false }],
    'react/rules-of-hooks': 'error',
    'react/incompatible-library': 'error',
    'react/exhaustive-deps': 'error',
    'react/react-in-jsx-scope': 'off',
    'typescript/no-explicit-any': 'error',
    'no-console': 'error',
    'no-unused-vars': ['error', { argsIgnorePattern: '^_', varsIgnorePattern: '^_' }],
  },
  overrides: [
    ...layerRules,
    ...areaRules,
    {
      files: ['Sandbox/**'],
      rules: {
        ...forbid(
          [`App/(Gallery|${layers.slice(0, -1).join('|')})`],
          'The bank knows nothing of the app but its Models and Utils.',
        ),
        // The bank and its services import each other's types.
        'import/no-cycle': ['error', { ignoreTypes: true }],
      },
    },
    { files: ['Sandbox/server.ts', 'scripts/**', 'Journeys/**'], rules: { 'no-console': 'off' } },
    { files: ['**/*.test.ts', '**/*.test.tsx', 'Tests/**'], rules: { 'typescript/no-explicit-any': 'off' } },
  ],
};
