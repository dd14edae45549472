import type { PraticaSmall } from '../Models/customer';
import type { StatoPratica } from '../Models/loans';
import { javaDateToDate } from './dates';

/** The servlets send dates in a form of their own. Some take them back as they are, others only in the usual form. */
const asDate = (record: unknown) => javaDateToDate(record as object | null | undefined) ?? record ?? null;

/** A dossier for a servlet that wants the usual dates. */
export const dossierWithDates = (pratica: PraticaSmall & { dataFinanziamento?: unknown }) => ({
  ...pratica,
  dataFinanziamento: asDate(pratica.dataFinanziamento),
  dataScadenza: asDate(pratica.dataScadenza),
  datiCarta: pratica.datiCarta && { ...pratica.datiCarta, dataScadenza: asDate(pratica.datiCarta.dataScadenza) },
});

interface FurtherDates {
  dataInserimento?: unknown;
  statoCarta?: { dataScadenzaCarta?: unknown } | null;
}

/** The same for a dossier's state. */
export const stateWithDates = (state: StatoPratica & FurtherDates) => ({
  ...state,
  dataInserimento: asDate(state.dataInserimento),
  statoCarta: state.statoCarta && {
    ...state.statoCarta,
    dataScadenzaCarta: asDate(state.statoCarta.dataScadenzaCarta),
  },
});
