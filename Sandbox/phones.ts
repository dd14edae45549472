/** Italian mobile numbers, without the country's prefix. */
export const isMobile = (number: string): boolean => /^3\d{8,9}$/.test(number);
