import type { Page } from 'playwright-core';

/**
 * The check stops after this many presses of the Tab key, and then doesn't report unreached controls: such long pages
 * only have more rows of the same kind.
 */
const MAX_TAB_PRESSES = 120;

interface Round {
  wanted: HTMLElement[];
  reached: Set<EventTarget | null>;
  hidden: HTMLElement[];
  isOver: boolean;
  isHidden: (element: HTMLElement) => boolean;
}

/** The type of `globalThis` in the page, which stores the data between the calls of `page.evaluate`. */
type RoundInPage = { round: Round };

/**
 * Presses the Tab key through the page. Returns the controls that it doesn't reach, and those covered while focused.
 */
export async function findKeyboardProblems(page: Page): Promise<string[]> {
  await page.evaluate(() => {
    const isPressed = (element: Element) =>
      getComputedStyle(element).cursor === 'pointer' || element.matches('input, textarea, [role="slider"]');
    const wanted = [...document.querySelectorAll<HTMLElement>('#root *')].filter(
      (element) =>
        isPressed(element) &&
        !(element.parentElement && isPressed(element.parentElement)) &&
        element.checkVisibility({ visibilityProperty: true }) &&
        !element.closest('[inert], [aria-hidden="true"], [aria-disabled="true"], :disabled'),
    );
    const isHidden = (element: HTMLElement) => {
      const { left, top, width, height } = element.getBoundingClientRect();
      const above = document.elementFromPoint(left + width / 2, top + height / 2);
      // A message may cover a control, because the customer can close the message.
      const notice = document.querySelector('[role="alert"]')?.parentElement;
      return !above || !(element.contains(above) || above.contains(element) || notice?.contains(above));
    };
    const round: Round = { wanted, reached: new Set(), hidden: [], isOver: false, isHidden };
    (globalThis as unknown as RoundInPage).round = round;
    // Moves the focus to the top of the page, so that the first press of the Tab key reaches the first control.
    const start = document.createElement('i');
    start.tabIndex = -1;
    document.body.prepend(start);
    start.focus();
    start.remove();
    const stop = new AbortController();
    document.addEventListener(
      'focusin',
      ({ target }) => {
        round.isOver ||= round.reached.has(target);
        round.reached.add(target);
        if (round.isOver) stop.abort();
      },
      stop,
    );
    document.addEventListener(
      'focusout',
      ({ target }) => {
        if (target instanceof HTMLElement && target.tabIndex >= 0 && isHidden(target)) round.hidden.push(target);
      },
      stop,
    );
  });
  for (let presses = 0; presses < MAX_TAB_PRESSES; presses += 1) {
    await page.keyboard.press('Tab');
    if (presses % 8 === 7 && (await page.evaluate(() => (globalThis as unknown as RoundInPage).round.isOver))) break;
  }
  return page.evaluate(async () => {
    const { wanted, reached, hidden, isOver, isHidden } = (globalThis as unknown as RoundInPage).round;
    const nameOf = (element: HTMLElement) => (element.getAttribute('aria-label') ?? element.innerText).slice(0, 80);
    // A row that can be clicked as a whole counts as reached if the focus reaches a control inside it. The days of a
    // calendar count as reached together: arrow keys lead from one to the next.
    const isReached = (element: HTMLElement) => {
      const place = element.closest('[aria-label="Calendario"]') ?? element;
      return [...reached].some((one) => one instanceof Node && place.contains(one));
    };
    const lost = wanted.filter((one) => one.isConnected && !one.closest('[inert]') && !isReached(one));
    const covered: HTMLElement[] = [];
    for (const one of hidden.filter(({ isConnected }) => isConnected)) {
      // The page can take a moment to scroll the focused control into view.
      one.focus();
      for (let waits = 0; waits < 20 && isHidden(one); waits += 1) await new Promise((go) => setTimeout(go, 50));
      // A calendar passes the focus on to its first visible day.
      if (isHidden(one) && document.activeElement === one) covered.push(one);
    }
    return [
      ...(isOver ? lost.map((one) => `the Tab key doesn’t reach "${nameOf(one)}"`) : []),
      ...covered.map((one) => `something lies over "${nameOf(one)}" when it has the focus`),
    ];
  });
}
