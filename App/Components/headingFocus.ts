/** Does nothing on phones: their screen readers move to a new screen by default. Browsers use `headingFocus.web.ts`. */
export const focusHeading = (): void => {};

export const headingInView = (): unknown => undefined;
