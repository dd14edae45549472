/** The browser snaps to the slides themselves. */
export const snapping = (_slide: number, side: number) => ({
  pagingEnabled: true,
  style: { scrollPaddingInline: side },
});
