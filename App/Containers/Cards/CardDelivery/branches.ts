import { callChannelPlainService } from '../../../Services/Http';
import { dataOf } from '../../../Services/reads';

export interface Branch {
  /** "DIRETTO" for one of the bank's own branches, "NET" for an agent's. */
  competenceType?: string | null;
  description?: string | null;
  alternativeDescription?: string | null;
  address?: { streetAndNumber?: string | null; zipCode?: string | null; city?: string | null } | null;
  contacts?: { value?: string | null }[] | null;
}

/** The names of Italy's regions. `getAgencies` expects them exactly as they are. */
export async function getItalianRegions(): Promise<string[] | undefined> {
  const answer = await callChannelPlainService<{ regions?: { description?: string }[] | null }>(
    'GET',
    'GetItalianRegions',
  );
  const data = dataOf(answer);
  return data === undefined ? undefined : (data?.regions ?? []).flatMap(({ description }) => description ?? []);
}

export async function getAgencies(place: { zipCode: string } | { region: string }): Promise<Branch[] | undefined> {
  const answer = await callChannelPlainService<{ response?: Branch[] | null }>('GET', 'AgenciesFind', {
    query: { ...place },
  });
  const data = dataOf(answer);
  return data === undefined ? undefined : (data?.response ?? []);
}

const isOwn = ({ competenceType }: Branch) => competenceType === 'DIRETTO';

export const ownBranchesFirst = (branches: Branch[]): Branch[] => [
  ...branches.filter(isOwn),
  ...branches.filter((branch) => !isOwn(branch)),
];

/** The branch to suggest: one of the bank's own, otherwise an agent's. */
export const suggestedBranch = (branches: Branch[]): Branch | undefined =>
  branches.find(isOwn) ?? branches.find(({ competenceType }) => competenceType === 'NET');

export function suggestionsFor(text: string, regions: string[]): string[] {
  const typed = text.trim().toLowerCase();
  return typed ? regions.filter((name) => name.toLowerCase().startsWith(typed)) : [];
}

export const nameOf = (branch?: Branch): string => branch?.alternativeDescription || branch?.description || '';

function addressOf(branch?: Branch): string {
  const { streetAndNumber, zipCode, city } = branch?.address ?? {};
  return streetAndNumber || city ? `${streetAndNumber ?? ''},${zipCode ?? ''}, ${city ?? ''}` : '';
}

const phoneOf = (branch?: Branch): string => `Tel. ${branch?.contacts?.[0]?.value ?? ''}`;

export const OPENING_HOURS = 'Aperto Dal Lunedì al Venerdì\n9:00 > 13:30 - 14:30 > 17:30';

/** Address, phone number and opening hours of the branch. The address is left out while the branch is unknown. */
export const contactsOf = (branch?: Branch): string =>
  [addressOf(branch), phoneOf(branch), OPENING_HOURS].filter(Boolean).join('\n');
