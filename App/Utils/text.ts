export const removeDiacritics = (text: string): string =>
  text
    .normalize('NFD')
    .replace(/\p{Mn}/gu, '')
    .replaceAll('&', 'e')
    .replaceAll("'", ' ');
