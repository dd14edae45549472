/** Browsers snap to the slides themselves. They only need `side`, the space beside the current slide in points. */
export const snapping = (_slide: number, side: number) => ({
  pagingEnabled: true,
  style: { scrollPaddingInline: side },
});
