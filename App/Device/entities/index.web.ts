const area = document.createElement('textarea');

/**
 * Lets the browser decode HTML character references. A `textarea` doesn't parse tags, so no script in the text runs.
 */
export function decodeEntities(text: string): string {
  area.innerHTML = text;
  return area.value;
}
