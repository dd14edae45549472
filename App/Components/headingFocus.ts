/** A phone leads its screen reader to the new screen by itself. */
export const focusHeading = (): void => {};

export const headingInView = (): unknown => undefined;
