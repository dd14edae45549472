/** `ScrollView` properties that make a carousel stop at a slide. `slide` is a slide's width in points. */
export const snapping = (slide: number, _side: number) => ({
  snapToInterval: slide,
  decelerationRate: 'fast' as const,
  disableIntervalMomentum: true,
});
