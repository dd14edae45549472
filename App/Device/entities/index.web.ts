const area = document.createElement('textarea');

/** The browser knows all references itself. In this element it reads them and leaves tags as they are: nothing runs. */
export function decodeEntities(text: string): string {
  area.innerHTML = text;
  return area.value;
}
