import type { ComposizioneRata, DettaglioPraticaEvasta, StatoPratica } from '../../Models/loans';
import type { RevolvingAccount } from '../../Models/products';
import { getCardStatusDelivery, loadInControlSetting } from '../../Services/cardSettings';
import { getListaMovimenti } from '../../Services/movements';
import { judgeFailure } from '../../Services/operations/outcome';
import { changeReads, firstOf } from '../../Services/reads';
import { getComposizioneRata, getStatoPratica, getStatoPraticaEvasta } from '../../Services/sharedCalls';
import { store } from '../../Store';
import { getDateYYYYMMDD, toDate, utcOffset } from '../../Utils/dates';
import type { CardDelivery } from '../../Utils/productLookup';

/**
 * Data about single products, as reads for `useRead`. Screens with the same read share one cached answer. An operation
 * that changes the data must reload it, for example with `renewReads(statoPratica(dossierNumber).key)`.
 */

/** The state of a loan or credit line: remaining debt, available credit and due dates. */
export const statoPratica = (dossierNumber: string) => ({
  key: ['statoPratica', dossierNumber] as const,
  ask: async () => firstOf(await getStatoPratica<StatoPratica>(dossierNumber)),
});

/** The next instalment of a card or credit line, and its parts. */
export const composizioneRata = (dossierNumber: string) => ({
  key: ['composizioneRata', dossierNumber] as const,
  ask: async () => firstOf(await getComposizioneRata<ComposizioneRata>(dossierNumber)),
});

/**
 * The option to change or skip a personal loan's instalments. Null if the bank refuses the request, as it does for
 * loans with fixed instalments. A server error rejects instead.
 */
export const flexibleOption = (dossierNumber: string) => ({
  key: ['flexibleOption', dossierNumber] as const,
  async ask(): Promise<DettaglioPraticaEvasta | null | undefined> {
    try {
      return firstOf(await getStatoPraticaEvasta<DettaglioPraticaEvasta>(dossierNumber));
    } catch (error) {
      if (judgeFailure(error).kind === 'refused') return null;
      throw error;
    }
  },
});

/** For an operation's `show`: changes how often and when the customer has used the option. */
export const showOptionUse = (
  dossierNumber: string,
  dettaglioOpzione: DettaglioPraticaEvasta['dettaglioOpzione'],
): void =>
  changeReads<DettaglioPraticaEvasta | null>(
    flexibleOption(dossierNumber).key,
    (known) => known && { ...known, dettaglioOpzione },
  );

/** The latest purchases and repayments of a card or credit line. */
export const listaMovimenti = (dossierNumber: string) => ({
  key: ['listaMovimenti', dossierNumber] as const,
  ask: () => getListaMovimenti(dossierNumber),
});

/** A card's authorizations and pause setting. `cardId` is a credit card's dossier number or a debit card's `cardId`. */
export const cardSetting = (cardId: string, isCredit = true) => ({
  key: ['cardSetting', cardId] as const,
  ask: () => loadInControlSetting(cardId, isCredit),
});

export function cardDelivery(card: RevolvingAccount) {
  // While a card is being renewed, the new card is the second in the list.
  const awaited = card.revolvingCard?.[card.customAddedFields?.isCreditCardInRinnovo ? 1 : 0];
  const expiry = toDate(awaited?.internalIdentifier?.expiringDate ?? NaN).getTime();
  return {
    key: ['cardDelivery', card.dossierNumber, expiry] as const,
    async ask(): Promise<CardDelivery | null> {
      const { ndg, agreement, customerIdentifier } = store.getState().user;
      const delivery = await getCardStatusDelivery({
        dossierNumber: card.dossierNumber,
        expirationDate: getDateYYYYMMDD(expiry) + utcOffset(expiry),
        ndg,
        agreement,
        customerIdentifier,
      });
      return delivery ?? null;
    },
  };
}
