import { BankFailure } from '../../../Models/bank';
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

/** The name of the customer's profession; null if the bank has no name for the code. */
export async function findProfession(code: string | null | undefined): Promise<string | null | undefined> {
  const data = dataOf(await callChannelPlainService<ProfessionsAnswer>('GET', 'professions'));
  if (data === undefined) return undefined;
  const roles = (data?.contracts ?? [])
    .flatMap(({ contractCategory }) => contractCategory ?? [])
    .flatMap(({ role }) => role ?? []);
  if (roles.length === 0) throw new BankFailure('malformed');
  return (code && roles.find(({ detailIBM }) => detailIBM?.identificationKey === code)?.detailIBM?.description) || null;
}

const portability = monitor('HB_TRASV', 'dati_anagrafici');

/**
 * Opens a PDF with all the personal data that the bank has stored. The app has to send the profession's name: without
 * it, the PDF would say that the customer has none.
 */
export const openPersonalData = (professionCode: string | null | undefined): Promise<boolean> =>
  openBankPdf(
    async () => {
      const profession = professionCode ? await findProfession(professionCode) : null;
      if (profession === undefined) return undefined;
      return {
        channel: 'DataPortabilities',
        name: 'exportDatiAnagrafici',
        // The profession's name may contain characters such as "&" that have a special meaning in an address.
        query: { personProfession: encodeURIComponent(profession ?? '') },
        monitoring: portability.first('export'),
      };
    },
    { log: 'Export dati anagrafici KO' },
  );

/** Sends the PDF with the customer's data to their newest e-mail address. */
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
