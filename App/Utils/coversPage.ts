import type {
  ActivatedInsurance,
  Coverage,
  CoversPage,
  OndevaDetails,
  OndevaService,
  PolicyTitle,
} from '../Models/insurance';
import { Level, parseRowActivatedInsuranceData } from './insurance';

const toCoverage = (row: ActivatedInsurance, level: string, priceCost: number, endDate?: number | null): Coverage => ({
  coverage: row.code,
  price: Level[level] ?? 'Alto',
  priceCost,
  startDate: row.startValidityDateTimestamp,
  endDate,
  actualDescription: row.actualDescription,
  newDescription: row.newDescription,
});

/** Reads a coverage with its future level and price if the customer has already ordered a change. */
function readCoverage(row: ActivatedInsurance): Coverage {
  const { levelSelectedNew: level, priceSelectedNew: price, startValidityDateCheck: isFuture } = row;
  if (isFuture && level && price !== null) return toCoverage(row, level, price);
  return toCoverage(row, row.levelSelected, row.priceSelected, row.endValidityDateTimestamp);
}

const isUnpaid = ({ state, attemptsNumber }: PolicyTitle): boolean => {
  const code = state?.code?.toLowerCase();
  return code === 'i' || (code === 'a' && (attemptsNumber ?? 0) > 0);
};

/** Adds to `service` what the customer can do with the policy now: change it, cancel it, or only pay open premiums. */
function readService(service: OndevaService, { eventsPV }: CoversPage, hasUnpaid: boolean): OndevaService {
  const events = (eventsPV ?? []).flatMap(({ executable, eventTypePV }) => (executable && eventTypePV?.code) || []);
  const [canChange, canAnnul, canCancel] = ['VP', '20', 'DS'].map((code) => events.includes(code));
  const option = canAnnul ? 'Annulment' : canCancel ? 'Cancellation' : null;
  const allowedStatus = canChange ? 'Variation' : canAnnul !== canCancel ? 'ToBeCanceled' : null;
  const status = service.action === 'PostSales' ? allowedStatus : null;
  return { ...service, status: hasUnpaid ? 'UnsolvedPayments' : status, option };
}

/** Prepares the policy for the screens. Undefined if any price is missing, because the total would be wrong. */
export function readCoversPage(page: CoversPage, service: OndevaService): OndevaDetails | undefined {
  const rows = parseRowActivatedInsuranceData(page.product?.[0]?.productPricing ?? []);
  if (!rows) return undefined;
  const coverages = rows.map(readCoverage);
  const active = coverages.filter(({ endDate }) => !endDate);
  const titleList = (page.paymentList?.titleList ?? []).filter(isUnpaid);
  return {
    ...page,
    allCoverages: [...coverages.filter(({ endDate }) => endDate), ...active],
    monthlyPriceValue: Math.round(active.reduce((sum, { priceCost }) => sum + priceCost, 0) * 100),
    paymentList: { ...page.paymentList, titleList },
    service: readService(service, page, titleList.length > 0),
  };
}
