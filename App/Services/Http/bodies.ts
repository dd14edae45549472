/** The servlets take a form whose one field is JSON: what a form would read as its own signs is spelled out. */
export const inputJson = (json: string): string =>
  `inputJson=${json.replace(/[&+%]/g, (char) => `\\u00${char.charCodeAt(0).toString(16)}`)}`;

export const formFields = (fields: Record<string, string>): string =>
  Object.entries(fields)
    .map((field) => field.map(encodeURIComponent).join('='))
    .join('&');
