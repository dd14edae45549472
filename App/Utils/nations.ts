export interface Nation {
  /** The country's three-letter code, such as "ITA". */
  acronym: string;
  description: string;
  /** The citizenship group of the country: "ITALIANA", "COMUNITARIA" (European Union) or "EXTRACOMUNITARIA". */
  citizenship: string;
}

export const ITALY = 'ITA';

/**
 * The name of a country by its three-letter code. Returns the code itself if the list of countries isn't loaded or
 * doesn't contain the code.
 */
export function nationName(nations: Nation[] | undefined, acronym: string | null | undefined): string {
  return nations?.find((nation) => nation.acronym === acronym)?.description ?? acronym ?? '';
}
