import { layOut, outlineOf, radiusIn } from './geometry';

const largerFirst = { valueOf: (n: number) => n, compare: (a: number, b: number) => b - a, startAngle: 0, endAngle: 1 };

test.each<[string, number[], number, [number, number][]]>([
  [
    'the largest value comes first, whatever its position',
    [1, 3],
    0,
    [
      [0.75, 1],
      [0, 0.75],
    ],
  ],
  [
    'a value below the minimum is drawn with the minimum',
    [90, 9, 1],
    5,
    [
      [0, 90 / 104],
      [90 / 104, 99 / 104],
      [99 / 104, 1],
    ],
  ],
  [
    'values of 0 have no width',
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

test('radii are in points, or in per cent of half the chart', () => {
  expect([radiusIn(150, '50%', 0), radiusIn(150, 100, 0), radiusIn(150, 0, 150)]).toEqual([75, 100, 150]);
});

test('a single wedge is drawn as a whole ring', () => {
  const arcs = outlineOf({ start: 0, end: 2 * Math.PI }, 50, 100).match(/A/g);
  expect(arcs).toHaveLength(4);
});
