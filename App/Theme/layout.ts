export const Space = {
  tiny: 4,
  small: 8,
  medium: 12,
  large: 16,
  huge: 24,
  /** The margin between the window's edge and the content of a page. */
  page: 20,
} as const;

export const Radius = {
  /** The corner radius of fields, rows, cards and tags. */
  small: 8,
  /** The corner radius of panels that contain several elements. */
  large: 16,
  /** Rounds both ends of an element to half circles, whatever its height. */
  round: 99,
} as const;
