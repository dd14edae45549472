/** A slice of a pie chart. Angles are in radians, clockwise from twelve o'clock. */
interface Wedge<Item> {
  item: Item;
  value: number;
  start: number;
  end: number;
}

/** A number is in points. A percentage refers to half of the chart's shorter side. */
export type Radius = number | `${number}%`;

export function radiusIn(half: number, radius: Radius, fallback: number): number {
  if (typeof radius === 'string') return (half * parseFloat(radius)) / 100;
  return radius || fallback;
}

interface Layout<Item> {
  valueOf: (item: Item) => number;
  compare: (one: Item, other: Item) => number;
  minimum: number;
  startAngle: number;
  endAngle: number;
}

/** Arranges the wedges around the chart in the order of `compare`. Returns them in the order of `items`. */
export function layOut<Item>(items: readonly Item[], layout: Layout<Item>): Wedge<Item>[] {
  const { valueOf, compare, minimum, startAngle, endAngle } = layout;
  const wedges = items.map((item) => ({ item, value: Math.max(minimum, valueOf(item)), start: 0, end: 0 }));
  const total = wedges.reduce((sum, { value }) => sum + value, 0);
  const perUnit = total > 0 ? (endAngle - startAngle) / total : 0;
  let angle = startAngle;
  for (const wedge of wedges.toSorted((one, other) => compare(one.item, other.item))) {
    wedge.start = angle;
    angle += wedge.value * perUnit;
    wedge.end = angle;
  }
  return wedges;
}

export const pointAt = (angle: number, radius: number) => ({
  x: radius * Math.sin(angle),
  y: -radius * Math.cos(angle),
});

/**
 * Draws an SVG arc from the current point. The arc has two halves, because a full circle as a single arc draws nothing.
 */
function arcTo(from: number, to: number, radius: number): string {
  const turn = to > from ? 1 : 0;
  return [(from + to) / 2, to]
    .map((angle) => pointAt(angle, radius))
    .map(({ x, y }) => `A${radius} ${radius} 0 0 ${turn} ${x} ${y}`)
    .join('');
}

/**
 * The SVG path of a wedge. `gap`, an angle in radians, narrows the wedge so that straight gaps separate it from its
 * neighbours.
 */
export function outlineOf(
  { start, end }: { start: number; end: number },
  inner: number,
  outer: number,
  gap = 0,
): string {
  const narrowed = (radius: number): [number, number] => {
    const off = radius && Math.asin(Math.min(1, (Math.hypot(inner, outer) / radius) * Math.sin(gap / 2)));
    return end - start > 2 * off ? [start + off, end - off] : [(start + end) / 2, (start + end) / 2];
  };
  const [from, to] = narrowed(outer);
  const [innerFrom, innerTo] = narrowed(inner);
  const first = pointAt(from, outer);
  const turning = pointAt(innerTo, inner);
  const back = inner ? arcTo(innerTo, innerFrom, inner) : '';
  return `M${first.x} ${first.y}${arcTo(from, to, outer)}L${turning.x} ${turning.y}${back}Z`;
}
