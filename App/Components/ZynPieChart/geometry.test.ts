import { layOut, outlineOf, radiusIn } from './geometry';

const largerFirst = { valueOf: (n: number) => n, compare: (a: number, b: number) => b - a, startAngle: 0, endAngle: 1 };

test.each<[string, number[], number, [number, number][]]>([
  [
    'the largest comes first, wherever it stands',
    [1, 3],
    0,
    [
      [0.75, 1],
      [0, 0.75],
    ],
  ],
  [
    'a small value gets the least that can be seen',
    [90, 9, 1],
    5,
    [
      [0, 90 / 104],
      [90 / 104, 99 / 104],
      [99 / 104, 1],
    ],
  ],
  [
    'nothing at all takes no room',
    [0, 0],
    0,
    [
      [0, 0],
      [0, 0],
    ],
  ],
])('%s', (_, values, minimum, spans) => {
  const wedges = layOut(values, { ...largerFirst, minimum });
  wedges.forEach(({ start, end }, index) => {
    expect(start).toBeCloseTo(spans[index]?.[0] ?? NaN);
    expect(end).toBeCloseTo(spans[index]?.[1] ?? NaN);
  });
});

test('radii are points, or per cent of half the box', () => {
  expect([radiusIn(150, '50%', 0), radiusIn(150, 100, 0), radiusIn(150, 0, 150)]).toEqual([75, 100, 150]);
});

test('a single wedge is drawn as a whole ring', () => {
  const arcs = outlineOf({ start: 0, end: 2 * Math.PI }, 50, 100).match(/A/g);
  expect(arcs).toHaveLength(4);
});
