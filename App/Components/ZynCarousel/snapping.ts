/** How a strip stops at a slide. `side`: what is free beside the slide in the middle. */
export const snapping = (slide: number, _side: number) => ({
  snapToInterval: slide,
  decelerationRate: 'fast' as const,
  disableIntervalMomentum: true,
});
