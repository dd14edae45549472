import { settings } from './settings';

const capitalize = (text: string) => text.charAt(0).toUpperCase() + text.slice(1).toLowerCase();

/** "IN LAVORAZIONE" as "In lavorazione". */
export const formatCapitalizeStrOnlyFirstWord = (text: string | null | undefined): string => capitalize(text ?? '');

/**
 * Names and places: "REGGIO NELL'EMILIA" as "Reggio Nell'Emilia". A single word gets one capital only, so that
 * "CELIBE/NUBILE" is "Celibe/nubile".
 */
export const formatCapitalizeStr = (text: string | null | undefined): string =>
  text && /\s/.test(text) ? text.toLowerCase().replace(/[\p{L}\p{N}_]+/gu, capitalize) : capitalize(text ?? '');

/** The same for a name that must come out the same whatever blanks it was typed with. Only a blank starts a word. */
export const formatCapitalizeWordsString = (text: string | null | undefined): string =>
  (text ?? '').split(' ').filter(Boolean).map(capitalize).join(' ').trim();

/** A sorted copy, by a field that holds a number or a time: the greatest or newest first, unless `ascending`. */
export const sort = <Item>(list: readonly Item[], field: keyof Item, ascending = false): Item[] =>
  [...list].sort((a, b) => {
    const difference = Number(a[field]) - Number(b[field]) || 0;
    return ascending ? difference : -difference;
  });

export const splitArrayInChunks = <Item>(list: readonly Item[], size: number): Item[][] =>
  Array.from({ length: Math.ceil(list.length / size) }, (_, chunk) => list.slice(chunk * size, (chunk + 1) * size));

/** What stands after the last "/" or "\". */
export const extractFilename = (path: string | null | undefined): string => path?.split(/[/\\]/).at(-1) ?? '';

/** The address of a picture that a content document names. */
export const generateCmsImageUri = (path: string): string => `${settings.baseURL}/aemapp${path}`;
