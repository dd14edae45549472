import type { Page } from 'playwright-core';

/**
 * Returns the visible texts that are cut off at a side, or lie beside the page where the customer can't scroll to them.
 */
export const findCutTexts = (page: Page): Promise<string[]> =>
  page.evaluate(() => {
    const scrolls = (element: HTMLElement | null): boolean =>
      !!element &&
      ((element.scrollWidth > element.clientWidth && /auto|scroll/.test(getComputedStyle(element).overflowX)) ||
        scrolls(element.parentElement));
    const isCut = (element: HTMLElement) => {
      const { left, right, width } = element.getBoundingClientRect();
      const hides = getComputedStyle(element).overflowX !== 'visible';
      const isOutside = width > 1 && (left < -1 || right > innerWidth + 1) && !scrolls(element);
      return isOutside || (hides && element.scrollWidth > element.clientWidth + 1);
    };
    return [...document.querySelectorAll<HTMLElement>('#root :not([inert], [inert] *)')]
      .filter((element) => [...element.childNodes].some((node) => node instanceof Text && node.data.trim()))
      .filter((element) => element.checkVisibility({ opacityProperty: true }) && isCut(element))
      .map((element) => `cut: "${element.textContent}"`);
  });
