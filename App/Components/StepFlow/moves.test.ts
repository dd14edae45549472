import { settle, stepAfter, stepBefore } from './moves';
import type { Moves } from './moves';

const steps = (changed: Record<number, Moves> = {}, count = 4): Moves[] =>
  Array.from({ length: count }, (_, index) => changed[index] ?? {});

test.each<[string, Moves[], number, number]>([
  ['goes on to the next', steps(), 1, 2],
  ['stays on the last', steps(), 3, 3],
  ['passes by what is to be skipped', steps({ 1: { skipStepNext: true }, 2: { skipStepNext: true } }), 0, 3],
  ['stays when all the rest is to be skipped', steps({ 2: { skipStepNext: true }, 3: { skipStepNext: true } }), 1, 1],
  ['jumps', steps({ 0: { jumpToStepNext: 2 } }), 0, 2],
  ['ignores a jump to the first step', steps({ 1: { jumpToStepNext: 0 } }), 1, 2],
  ['ignores a jump out of the flow', steps({ 1: { jumpToStepNext: 4 } }), 1, 2],
  ['leaves the move to the owner', steps({ 0: { disableChangeStepNext: true, jumpToStepNext: 2 } }), 0, 0],
])('forward %s', (_, items, from, to) => {
  expect(stepAfter(items, from, 4)).toBe(to);
});

test.each<[string, Moves[], number, number]>([
  ['goes to the one before', steps(), 2, 1],
  ['stays on the first', steps(), 0, 0],
  ['passes by what is to be skipped', steps({ 1: { skipStepBack: true }, 2: { skipStepBack: true } }), 3, 0],
  ['stays when all before is to be skipped', steps({ 0: { skipStepBack: true } }), 1, 1],
  ['jumps', steps({ 3: { jumpToStepBack: 1 } }), 3, 1],
  ['leaves the move to the owner', steps({ 2: { disableChangeStepBack: true } }), 2, 2],
])('back %s', (_, items, from, to) => {
  expect(stepBefore(items, from, 4)).toBe(to);
});

test.each<[string, Moves[], number, number]>([
  ['no redirect', steps(), 1, 1],
  ['one after the other', steps({ 0: { stepHandling: 1 }, 1: { stepHandling: 3 } }), 0, 3],
  ['the first step is no target', steps({ 2: { stepHandling: 0 } }), 2, 2],
  ['its own step', steps({ 2: { stepHandling: 2 } }), 2, 2],
  ['round in a circle', steps({ 1: { stepHandling: 2 }, 2: { stepHandling: 1 } }), 1, 1],
  ['into a circle', steps({ 0: { stepHandling: 1 }, 1: { stepHandling: 2 }, 2: { stepHandling: 1 } }), 0, 0],
])('redirects: %s', (_, items, from, to) => {
  expect(settle(items, from, 4)).toBe(to);
  expect(settle(items, to, 4)).toBe(to);
});
