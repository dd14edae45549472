import { BankFailure } from '../../Models/bank';
import { judge, judgeFailure } from './outcome';
import type { Answer } from './outcome';
import { createRun } from './run';
import type { Way } from './run';

const OK = { data: { messageResponse: { code: 'OK' } } };
const silence = new BankFailure('noAnswer');

test.each<[string, Answer<unknown>, string]>([
  ['the word for success', OK, 'done'],
  ['data without a word', { data: { receipt: 7 } }, 'done'],
  ['no errors, and nothing to tell', { data: null, errors: null }, 'done'],
  ['a servlet with something to return', { objReturn: [], returnCodeList: ['0'], returnDescList: [] }, 'done'],
  ['nothing: the session has expired', undefined, 'refused'],
  ['errors beside the data', { ...OK, errors: [{ errorCode: 'F001' }] }, 'refused'],
  ['another word', { data: { messageResponse: { code: 'KO' } } }, 'refused'],
  ['the partner bank kept silent', { data: null, errors: [{ errorCode: '015GTTMO_001' }] }, 'unknown'],
  ['no envelope', {}, 'unknown'],
])('an execute call answered with %s', (_, answer, kind) => {
  expect(judge(answer).kind).toBe(kind);
});

test('a service may say success in its own way', () => {
  const isDone = ({ esito }: { esito?: number }) => esito === 0;
  expect(judge({ data: { esito: 0 } }, isDone).kind).toBe('done');
  expect(judge({ data: { esito: 1 } }, isDone).kind).toBe('refused');
  expect(judge({ data: null }, isDone).kind).toBe('refused');
});

test.each<[string, unknown, string]>([
  ['the bank says no', new BankFailure('refused', { errors: [{ errorCode: 'F001' }] }), 'refused'],
  ['no answer came', silence, 'unknown'],
  ['something else answered', new BankFailure('malformed'), 'unknown'],
  ['the app stumbled over the answer', new TypeError(), 'unknown'],
])('an execute call that fails because %s', (_, failure, kind) => {
  expect(judgeFailure(failure).kind).toBe(kind);
});

interface Script {
  way?: Way;
  /** What the execute calls answer, one after the other; "OK" when there are no more. */
  executes?: (Answer<unknown> | Error)[];
  /** How often reading the product fails. */
  blind?: number;
  acts: ((run: ReturnType<typeof play>['run']) => unknown)[];
}

/** Lets a customer act, and writes down what the bank hears of it. */
function play({ way = 'signature', executes = [], blind = 0 }: Omit<Script, 'acts'>) {
  const heard: string[] = [];
  let prepared = 0;
  const run = createRun({
    way: () => way,
    prepare: async (amount: number) => {
      heard.push(`prepare ${amount}`);
      prepared += 1;
      return { data: { correlationId: `#${prepared}` } };
    },
    prove: async (_, given?: string) => (given === 'wrong' ? undefined : 'proof'),
    execute: async ({ input, correlationId }) => {
      heard.push(`execute ${input} ${correlationId}`);
      const answer = executes.length > 0 ? executes.shift() : OK;
      if (answer instanceof Error) throw answer;
      return answer;
    },
    refresh: async () => {
      heard.push('read');
      blind -= 1;
      if (blind >= 0) throw silence;
    },
  });
  return { run, heard };
}

const start = (amount: number) => (run: ReturnType<typeof play>['run']) => run.start(amount);
const confirm = (run: ReturnType<typeof play>['run']) => run.confirm('right');
const mistype = (run: ReturnType<typeof play>['run']) => run.confirm('wrong');
const cancel = (run: ReturnType<typeof play>['run']) => run.cancel();
/** Quicker than the bank. */
const twice = (act: Script['acts'][number]) => (run: ReturnType<typeof play>['run']) =>
  Promise.all([act(run), act(run)]);

const refusal = { data: { messageResponse: { code: 'KO' } } };

test.each<[string, Script, string[]]>([
  [
    'double taps count once',
    { acts: [twice(start(10)), twice(confirm), confirm] },
    ['prepare 10', 'execute 10 #1', 'read'],
  ],
  [
    'a wrong password sends nothing, and can be typed again',
    { acts: [start(10), mistype, confirm] },
    ['prepare 10', 'execute 10 #1', 'read'],
  ],
  [
    'whoever gives up confirms nothing, and finds the operation as it was',
    { acts: [start(10), cancel, confirm, start(10)] },
    ['prepare 10'],
  ],
  [
    'whoever asks for a code again gets a new one',
    { way: 'code', acts: [start(10), cancel, start(10)] },
    ['prepare 10', 'prepare 10'],
  ],
  [
    'a changed value is prepared again, and nothing else is executed',
    { acts: [start(10), cancel, start(20), confirm] },
    ['prepare 10', 'prepare 20', 'execute 20 #2', 'read'],
  ],
  [
    'what was prepared for the summary is what is executed',
    { acts: [(run) => run.prepare(10), start(10), confirm] },
    ['prepare 10', 'execute 10 #1', 'read'],
  ],
  [
    'after a refusal the next attempt is a new operation',
    { executes: [refusal], acts: [start(10), confirm, start(10), confirm] },
    ['prepare 10', 'execute 10 #1', 'prepare 10', 'execute 10 #2', 'read'],
  ],
  [
    'without an answer nothing is repeated by itself, and the repetition is the same operation to the bank',
    { executes: [silence], acts: [start(10), confirm, start(10), confirm] },
    ['prepare 10', 'execute 10 #1', 'read', 'execute 10 #1', 'read'],
  ],
  [
    'without an answer the product is read before another attempt, and there is none until that succeeds',
    { executes: [silence], blind: 2, acts: [start(10), confirm, start(20), start(20)] },
    ['prepare 10', 'execute 10 #1', 'read', 'read', 'read', 'prepare 20'],
  ],
  [
    'nor is the same operation sent again before',
    { executes: [silence], blind: 2, acts: [start(10), confirm, start(10), confirm, start(10), confirm] },
    ['prepare 10', 'execute 10 #1', 'read', 'read', 'read', 'execute 10 #1', 'read'],
  ],
  [
    'a page that asks for the code goes on asking until it is done',
    {
      way: 'codeOnPage',
      executes: [refusal, silence],
      acts: [(run) => run.prepare(10), twice(confirm), confirm, confirm, confirm],
    },
    ['prepare 10', 'execute 10 #1', 'execute 10 #1', 'read', 'execute 10 #1', 'read'],
  ],
  [
    'a page can go back and have another operation prepared',
    { way: 'codeOnPage', acts: [(run) => run.prepare(10), (run) => run.prepare(20), confirm] },
    ['prepare 10', 'prepare 20', 'execute 20 #2', 'read'],
  ],
  ['a tap can be all it takes', { way: 'tap', acts: [twice(start(10))] }, ['prepare 10', 'execute 10 #1', 'read']],
])('%s', async (_, { acts, ...script }, expected) => {
  const { run, heard } = play(script);
  for (const act of acts) {
    await act(run);
    await new Promise(setImmediate);
  }
  expect(heard).toEqual(expected);
});
