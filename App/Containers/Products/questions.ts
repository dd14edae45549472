import type { ComposizioneRata, DettaglioPraticaEvasta, StatoPratica } from '../../Models/loans';
import type { RevolvingAccount } from '../../Models/products';
import { getCardStatusDelivery, loadInControlSetting } from '../../Services/cardSettings';
import { getListaMovimenti } from '../../Services/movements';
import { judgeFailure } from '../../Services/operations/outcome';
import { firstOf } from '../../Services/reads';
import { getComposizioneRata, getStatoPratica, getStatoPraticaEvasta } from '../../Services/sharedCalls';
import { store } from '../../Store';
import { getDateYYYYMMDD, utcOffset } from '../../Utils/dates';
import type { CardDelivery } from '../../Utils/productLookup';

/**
 * What screens read about single products. Screens that read the same share the answer. An operation that changes it reads
 * it again: `renewReads(statoPratica(dossierNumber).key)`.
 */

/** A dossier's state: what is left to pay or to spend, and its dates. */
export const statoPratica = (dossierNumber: string) => ({
  key: ['statoPratica', dossierNumber] as const,
  ask: async () => firstOf(await getStatoPratica<StatoPratica>(dossierNumber)),
});

/** The next instalment. */
export const composizioneRata = (dossierNumber: string) => ({
  key: ['composizioneRata', dossierNumber] as const,
  ask: async () => firstOf(await getComposizioneRata<ComposizioneRata>(dossierNumber)),
});

/**
 * The changes and skips of a personal loan's instalments. Null when the bank itself refuses to answer, as it does for loans
 * with fixed instalments; a server error is no such answer, and rejects.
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

/** What a card or a credit line was used for lately, and what was paid back. */
export const listaMovimenti = (dossierNumber: string) => ({
  key: ['listaMovimenti', dossierNumber] as const,
  ask: () => getListaMovimenti(dossierNumber),
});

/** What a card may do, and whether it is paused. Credit cards go by their dossier, debit cards by their identifier. */
export const cardSetting = (cardId: string, isCredit = true) => ({
  key: ['cardSetting', cardId] as const,
  ask: () => loadInControlSetting(cardId, isCredit),
});

/** Where a new credit card is. */
export function cardDelivery(card: RevolvingAccount) {
  // While a card is being renewed, the new one is the second in the list.
  const awaited = card.revolvingCard?.[card.customAddedFields?.isCreditCardInRinnovo ? 1 : 0];
  const expiry = Number(awaited?.internalIdentifier?.expiringDate);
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
