/** Whether the text is an Italian mobile number without the country code. */
export const isMobile = (number: string): boolean => /^3\d{8,9}$/.test(number);
