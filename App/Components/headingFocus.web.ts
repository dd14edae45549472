/** A screen that opens for the first time may have to load. */
const PATIENCE = 5000;

let search = 0;

const isSeen = (element: Element) =>
  element.checkVisibility({ visibilityProperty: true }) && !element.closest('[inert]');

/** That of the screen, or of the home's tab, which the customer has before them. */
export const headingInView = (): HTMLElement | undefined =>
  [...document.querySelectorAll<HTMLElement>('h1, [role="heading"]')].find(isSeen);

/** Whoever has a place stays there. */
function hasPlace(): boolean {
  const { activeElement, body } = document;
  return !!activeElement && activeElement !== body && isSeen(activeElement);
}

/** Also what has had its answer, and is leaving: whoever stood in it has no place afterwards. */
const isAsked = () => !!document.querySelector('[role="dialog"]');

/**
 * Leads keyboards and screen readers to the heading of the screen that has just come: the control that brought it is gone,
 * and without a place of their own they would begin at the top of the page.
 */
export function focusHeading(): void {
  const mine = ++search;
  const end = Date.now() + PATIENCE;
  const look = () => {
    if (mine !== search || Date.now() > end) return;
    const heading = headingInView();
    if (!heading || isAsked()) return void setTimeout(look, 50);
    if (hasPlace()) return;
    heading.tabIndex = -1;
    // It can't be pressed: a ring around it would say so.
    heading.style.outline = 'none';
    heading.focus({ preventScroll: true });
  };
  // After the screen before has gone.
  setTimeout(look);
}
