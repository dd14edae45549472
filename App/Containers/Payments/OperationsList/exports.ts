import type { ListFilters } from '../../../Components/ZynFiltersDrawer/filters';
import type { ExportFormat } from '../../../Services/exports/heading';
import {
  exportBicanto,
  exportBollettini,
  exportDirectDebits,
  exportListaBonifici,
  exportListaF23F24,
  exportListaRicaricheTelefoniche,
} from '../../../Services/exports/operations';
import type { OperationList } from '../../../Services/exports/operations';
import { writeLog } from '../../../Services/logging';
import { monthsAgo, periods } from '../../../Utils/periods';
import type { Records, TransactionType } from './records';

type Write<Item> = (format: ExportFormat, list: OperationList<Item>) => Promise<void>;

/** The exported period starts with the earliest transfer, which is the last one in the list. */
const transfers: Write<Records['GIROCONTO']> = (format, { list, ...rest }) => {
  const first = list?.findLast(({ insertDate, immissionDate }) => insertDate || immissionDate);
  return exportListaBonifici(format, {
    ...rest,
    list,
    startDate: first?.insertDate || first?.immissionDate || rest.startDate,
  });
};

/** The kinds of lists that the customer can export to a file. */
export const exporters: { [Kind in TransactionType]?: Write<Records[Kind]> } = {
  RICARICA_TELEFONICA: exportListaRicaricheTelefoniche,
  BONIFICO_SEPA_AGEV_FISCALI: transfers,
  BONIFICO_EXTRA_SEPA: transfers,
  BONIFICO_RICORRENTE: transfers,
  GIROCONTO: exportListaBonifici,
  GIROCONTO_RICORRENTI: exportListaBonifici,
  BICANTO: exportBicanto,
  BOLLETTINO: exportBollettini,
  ADDEBITI_DIRETTI: exportDirectDebits,
  TAX_PAYMENT: exportListaF23F24,
};

const needsAccount: TransactionType[] = ['GIROCONTO', 'GIROCONTO_RICORRENTI', 'BICANTO'];

interface ShownList<Kind extends TransactionType> {
  type: Kind;
  list: Records[Kind][];
  dossierNumber?: string;
  /** The filters that the list is shown with. Undefined if it is unfiltered. */
  filters?: ListFilters;
}

/** Exports the shown payments to a file and opens the file. */
export async function exportOperations<Kind extends TransactionType>(
  format: ExportFormat,
  { type, list, dossierNumber, filters }: ShownList<Kind>,
): Promise<void> {
  if (!dossierNumber && needsAccount.includes(type)) {
    writeLog('ERROR', 'dossierNumber must be specified to export the file');
  }
  const { periodicity, startDay, endDay } = filters ?? {};
  const isCustom = periodicity === 'custom';
  await exporters[type]?.(format, {
    list,
    dossierNumber,
    startDate: isCustom ? startDay : periodicity && monthsAgo(periods[periodicity].months),
    endDate: isCustom ? endDay : Date.now(),
  });
}
