import { callChannelPlainService } from '../../../Services/Http';
import { reportFailure } from '../../../Services/failures';
import { dataOf, useRead } from '../../../Services/reads';
import type { Province } from '../../../Utils/municipalities';
import { identityDocumentEdit } from './identityDocumentEdit';

interface RegionsAnswer {
  regions?:
    | {
        province?:
          { description?: string; acronym?: string; municipality?: { description?: string }[] | null }[] | null;
      }[]
    | null;
}

/** The provinces in the bank's current list, sorted by name. */
async function getItalianRegions(): Promise<Province[] | undefined> {
  const data = dataOf(await callChannelPlainService<RegionsAnswer>('GET', 'GetItalianRegions'));
  if (data === undefined) return undefined;
  return (data?.regions ?? [])
    .flatMap(({ province }) => province ?? [])
    .map(({ acronym = '', description = '', municipality }) => ({
      code: acronym,
      nome: description,
      comuni: (municipality ?? []).map((one) => one.description ?? ''),
    }))
    .toSorted((a, b) => (a.nome < b.nome ? -1 : 1));
}

export const useProvinces = () =>
  useRead(['italianRegions'], getItalianRegions, {
    staysFresh: true,
    onFail: (failure) => {
      const { page, log, startName } = identityDocumentEdit;
      reportFailure(failure, {
        log: `${log}: get italians region`,
        at: { page, step_number: 1, step_name: startName },
      });
    },
  });
