import type { CmsComponent, CmsDocument } from '../Models/content';

/** The paragraphs and line breaks of a content text as plain lines. Exactly these tags: every other one is a text's own. */
export const toPlainText = (text: string): string =>
  text
    .replaceAll('<p>', '')
    .replaceAll('</p>', '\n\n')
    .replaceAll(/<\/?br>/g, '\n')
    .trim();

export const withTexts = (components: CmsComponent[], change: (text: string) => string): CmsComponent[] =>
  components.map((component) => (component.text ? { ...component, text: change(component.text) } : component));

/** A document whose components' texts have their character references replaced: "&egrave;" is "è". */
export function decodeDocument(document: CmsDocument, decode: (text: string) => string): CmsDocument {
  if (!document.areaZero) return document;
  const { components } = document.areaZero;
  const decoded = Array.isArray(components) ? withTexts(components, decode) : null;
  return { ...document, areaZero: { ...document.areaZero, components: decoded } };
}

/** The content document's text, or the built-in one where the document has none. */
export const cmsText = (text: string | null | undefined, fallback: string): string => text || fallback;

/**
 * What a component says under a key, which callers write in small letters; the document may write it in any. With
 * `exact` it must be written the same.
 */
export function getCustomParam(
  component: CmsComponent | null | undefined,
  key = 'note',
  { exact = false } = {},
): string | null | undefined {
  return component?.customParameters?.find((entry) => (exact ? entry.key : entry.key?.toLowerCase()) === key)?.value;
}
