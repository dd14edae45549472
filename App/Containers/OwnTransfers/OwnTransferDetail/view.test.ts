import { choicesFor, stateOf } from './view';

const chosen = (status: string, kind: Parameters<typeof choicesFor>[1]) =>
  Object.entries(choicesFor({ operationTransferStatus: status as 'BOOKED' }, kind))
    .filter(([, can]) => can)
    .map(([name]) => name);

test.each<[string, Parameters<typeof choicesFor>[1], string[]]>([
  ['BOOKED', 'once', ['canDelete', 'canRepeat', 'canChange']],
  ['EXECUTED', 'once', ['canRepeat']],
  ['REFUSED', 'once', ['canRepeat']],
  ['RUNNING', 'once', []],
  ['DELETED', 'once', []],
  ['BOOKED', 'deposit', ['canDelete']],
  ['EXECUTED', 'deposit', []],
  ['RUNNING', 'recurring', ['canDelete']],
  ['DELETED', 'recurring', ['canDelete']],
])('the possible actions for the state %s, %s', (status, kind, expected) => {
  expect(chosen(status, kind)).toEqual(expected);
});

test.each([
  ['RUNNING', true, 'Attivo'],
  ['RUNNING', false, 'In esecuzione'],
  ['REVERSAL', false, undefined],
] as const)('the text for the state %s, recurring %s: %s', (operationTransferStatus, isRecurring, text) => {
  expect(stateOf({ operationTransferStatus }, isRecurring).text).toBe(text);
});
