export interface Nation {
  /** Three letters. */
  acronym: string;
  description: string;
  /** What its citizens are called. */
  citizenship: string;
}

export const ITALY = 'ITA';

/** By the three letters; they stand for themselves while the list isn't there. */
export function nationName(nations: Nation[] | undefined, acronym: string | null | undefined): string {
  return nations?.find((nation) => nation.acronym === acronym)?.description ?? acronym ?? '';
}
