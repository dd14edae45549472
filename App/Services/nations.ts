import { BankFailure } from '../Models/bank';
import type { Nation } from '../Utils/nations';
import { callChannelPlainService } from './Http';
import { reportFailure } from './failures';
import { dataOf, useRead } from './reads';
import type { Read } from './reads';

interface NationalitiesAnswer {
  nationalities?: { description?: string; nation?: { acronym?: string; description?: string }[] | null }[] | null;
}

async function getCitizenships(): Promise<Nation[] | undefined> {
  const data = dataOf(await callChannelPlainService<NationalitiesAnswer>('GET', 'Nationality'));
  if (data === undefined) return undefined;
  const [italian, others, european] = data?.nationalities ?? [];
  if (!italian || !others || !european) throw new BankFailure('malformed');
  return [italian, european, others].flatMap(({ description: citizenship = '', nation }) =>
    (nation ?? []).map(({ acronym = '', description = '' }) => ({ acronym, description, citizenship })),
  );
}

/** All nations: Italy, then those of the European Union, then the others. */
export const useNations = (): Read<Nation[]> =>
  useRead(['nations'], getCitizenships, {
    staysFresh: true,
    onFail: (failure) => reportFailure(failure, { log: 'getCitizenships error' }),
  });
