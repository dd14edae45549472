/** Servlets read JSON from the form field `inputJson`. "&", "+" and "%" would break the form, so they are escaped. */
export const inputJson = (json: string): string =>
  `inputJson=${json.replace(/[&+%]/g, (char) => `\\u00${char.charCodeAt(0).toString(16)}`)}`;

export const formFields = (fields: Record<string, string>): string =>
  Object.entries(fields)
    .map((field) => field.map(encodeURIComponent).join('='))
    .join('&');
