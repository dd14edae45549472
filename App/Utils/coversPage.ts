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

/** A coverage whose level is about to change counts as what it will be. */
function readCoverage(row: ActivatedInsurance): Coverage {
  const { levelSelectedNew: level, priceSelectedNew: price, startValidityDateCheck: isFuture } = row;
  if (isFuture && level && price !== null) return toCoverage(row, level, price);
  return toCoverage(row, row.levelSelected, row.priceSelected, row.endValidityDateTimestamp);
}

const isUnpaid = ({ state, attemptsNumber }: PolicyTitle): boolean => {
  const code = state?.code?.toLowerCase();
  return code === 'i' || (code === 'a' && (attemptsNumber ?? 0) > 0);
};

/** What the customer can do now: change the policy, leave it, or only pay. */
function readService(service: OndevaService, { eventsPV }: CoversPage, hasUnpaid: boolean): OndevaService {
  const events = (eventsPV ?? []).flatMap(({ executable, eventTypePV }) => (executable && eventTypePV?.code) || []);
  const [canChange, canAnnul, canCancel] = ['VP', '20', 'DS'].map((code) => events.includes(code));
  const option = canAnnul ? 'Annulment' : canCancel ? 'Cancellation' : null;
  const allowed = canChange ? 'Variation' : canAnnul !== canCancel ? 'ToBeCanceled' : null;
  const status = service.action === 'PostSales' ? allowed : null;
  return { ...service, status: hasUnpaid ? 'UnsolvedPayments' : status, option };
}

/** The policy as the screens show it; nothing when a price can't be read, since half a sum would be a wrong one. */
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
