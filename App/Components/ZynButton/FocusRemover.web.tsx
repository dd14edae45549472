/**
 * Browsers take the focus out of the field by themselves, already when the customer presses. That may enable the button,
 * and if a view above the button went then, the browser would lose the click.
 */
export const FocusRemover = () => null;
