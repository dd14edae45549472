/** How long to wait for the heading of a screen that is still loading, in ms. */
const HEADING_TIMEOUT = 5000;

let latestSearch = 0;

const isVisible = (element: Element) =>
  element.checkVisibility({ visibilityProperty: true }) && !element.closest('[inert]');

/** The heading of the visible screen or home tab. Screens in the background stay in the page, but are hidden. */
export const headingInView = (): HTMLElement | undefined =>
  [...document.querySelectorAll<HTMLElement>('h1, [role="heading"]')].find(isVisible);

function hasVisibleFocus(): boolean {
  const { activeElement, body } = document;
  return !!activeElement && activeElement !== body && isVisible(activeElement);
}

/** A closed dialog counts as open while it slides away, because the focus can still be inside. */
const isDialogOpen = () => !!document.querySelector('[role="dialog"]');

/**
 * Moves the focus of keyboards and screen readers to the heading of a new screen. The control that opened the screen is
 * gone, so the focus would otherwise start again at the top of the page.
 */
export function focusHeading(): void {
  const thisSearch = ++latestSearch;
  const end = Date.now() + HEADING_TIMEOUT;
  const tryToFocus = () => {
    if (thisSearch !== latestSearch || Date.now() > end) return;
    const heading = headingInView();
    if (!heading || isDialogOpen()) return void setTimeout(tryToFocus, 50);
    if (hasVisibleFocus()) return;
    heading.tabIndex = -1;
    // A focus ring would make the heading look like a button.
    heading.style.outline = 'none';
    heading.focus({ preventScroll: true });
  };
  // Wait until the previous screen is hidden, or its heading would get the focus.
  setTimeout(tryToFocus);
}
