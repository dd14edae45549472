import type { PraticaSmall } from '../Models/customer';
import type { StatoPratica } from '../Models/loans';
import { javaDateToDate } from './dates';

/** Converts a date of the servlet services to a `Date`: some of these services don't accept their own date format. */
const asDate = (record: unknown) => javaDateToDate(record as object | null | undefined) ?? record ?? null;

/** A dossier with converted dates, for servlet services that don't accept their own date format. */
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

export const stateWithDates = (state: StatoPratica & FurtherDates) => ({
  ...state,
  dataInserimento: asDate(state.dataInserimento),
  statoCarta: state.statoCarta && {
    ...state.statoCarta,
    dataScadenzaCarta: asDate(state.statoCarta.dataScadenzaCarta),
  },
});
