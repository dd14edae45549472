import type { PraticaSmall } from '../../../Models/customer';
import { formatEuros } from '../../../Utils/amounts';
import { javaDateToDate, toDate } from '../../../Utils/dates';
import { settings } from '../../../Utils/settings';

type DueKind = 'loan' | 'card';

export interface Due {
  kind: DueKind;
  dossier: PraticaSmall;
}

/**
 * The instalments that can be paid. Omits loans that owe less than an instalment: the bank collects the last one
 * itself.
 */
export const duesOf = (
  kind: DueKind,
  products: readonly { dossierNumber: string }[],
  dossiers: readonly PraticaSmall[],
): Due[] =>
  products.flatMap(({ dossierNumber }) => {
    const dossier = dossiers.find(({ idPratica }) => idPratica === dossierNumber);
    if (!dossier) return [];
    const { importoTotaleDovuto: owed, importoMensilitaReale: instalment } = dossier;
    return kind === 'loan' && (owed ?? 0) < (instalment ?? 0) ? [] : [{ kind, dossier }];
  });

export const lateAmountOf = ({ praticaConPagamentiInRitardo, importoSaldoRecupero }: PraticaSmall): string =>
  formatEuros(praticaConPagamentiInRitardo ? -(importoSaldoRecupero ?? 0) : 0);

export function expiryOf({ datiCarta }: PraticaSmall): Date | undefined {
  const expiry = datiCarta?.dataScadenza;
  return javaDateToDate(expiry) ?? (expiry?.time ? toDate(expiry.time) : undefined);
}

const twoDigits = (number: number) => String(number % 100).padStart(2, '0');

/** The address of the bank's web page on which the customer pays `cents`. */
export function payingPageOf({ kind, dossier }: Due, cents = dossier.importoMensilitaReale ?? 0): string {
  const expiry = kind === 'card' ? expiryOf(dossier) : undefined;
  const path = [dossier.idPratica, expiry && twoDigits(expiry.getMonth() + 1) + twoDigits(expiry.getFullYear())];
  const page = `${settings.baseURL}/clienti/webapp/customer-area/#/private-area/Payments/rate-payment`;
  return `${[page, ...path.filter(Boolean)].join('/')}?rata=${cents}`;
}
