import type { MainRegistry } from '../../../Models/customer';
import { openBankPdf } from '../../../Services/bankPdf';
import { callChannelPlainService } from '../../../Services/Http';
import { deviceRecord } from '../../../Services/Http/headers';
import { monitor } from '../../../Services/monitoring';
import type { Operation } from '../../../Services/operations';
import { dataOf } from '../../../Services/reads';
import { getDeviceRequestData } from '../../../Utils/deviceRequest';

interface Role {
  detailIBM?: { identificationKey?: string; description?: string } | null;
}

interface ProfessionsAnswer {
  contracts?: { contractCategory?: { role?: Role[] | null }[] | null }[] | null;
}

/** What the customer's work is called; null for a code that the bank has no name for. */
export async function findProfession(code: string | null | undefined): Promise<string | null | undefined> {
  const data = dataOf(await callChannelPlainService<ProfessionsAnswer>('GET', 'professions'));
  if (data === undefined) return undefined;
  const roles = (data?.contracts ?? [])
    .flatMap(({ contractCategory }) => contractCategory ?? [])
    .flatMap(({ role }) => role ?? []);
  return (code && roles.find(({ detailIBM }) => detailIBM?.identificationKey === code)?.detailIBM?.description) || null;
}

const portability = monitor('HB_TRASV', 'dati_anagrafici');

/** All that the bank knows of the customer, to take along. */
export const openPersonalData = (profession: string): Promise<boolean> =>
  openBankPdf(
    {
      channel: 'DataPortabilities',
      name: 'exportDatiAnagrafici',
      // What work is called may hold signs that mean something in an address.
      query: { personProfession: encodeURIComponent(profession) },
      monitoring: portability.first('export'),
    },
    { log: 'Export dati anagrafici KO' },
  );

/** The same by e-mail, to the newest address that the bank has. */
export const exportPersonalData: Operation<Pick<MainRegistry, 'ndg' | 'customerIdentifier'>> = {
  kind: 'exportPersonalData',
  confirmedBy: 'tap',
  execute: ({ input: { ndg, customerIdentifier } }) =>
    callChannelPlainService('POST', 'ExportPersonalData', {
      body: { agreement: '100', customerIdentifier, ndg, ...getDeviceRequestData(deviceRecord()) },
    }),
  isRepeatable: true,
  refresh: null,
};
