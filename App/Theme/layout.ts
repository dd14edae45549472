/** Distances between things, from what belongs together to what stands apart. */
export const Space = {
  tiny: 4,
  small: 8,
  medium: 12,
  large: 16,
  huge: 24,
  /** From the window's edge to what a page holds. */
  page: 20,
} as const;

export const Radius = {
  /** Fields, rows, cards, tags. */
  small: 8,
  /** Panels that hold several things. */
  large: 16,
  /** Half circles at both ends, whatever the height. */
  round: 99,
} as const;
