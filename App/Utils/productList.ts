import type {
  BankAccount,
  DebitCardAccount,
  Dossier,
  InsurancePolicy,
  RevolvingAccount,
  Tracing,
  TrackingLight,
  UserProducts,
} from '../Models/products';
import { getDebitCardAssociated } from './productLookup';
import { isCartaZyneraActive, isCartaZyneraToBeActivated, isEmptyRevolvingCardContGener } from './productState';

/** What the bank lists: the revolving accounts in one list, policies and requests elsewhere. */
export type ListedProducts = {
  [
    Family in
      | 'bankAccountLight'
      | 'standardLoanLight'
      | 'depositAccountLight'
      | 'vurozOraLight'
      | 'cqsLight'
      | 'revolvingAccountLight'
      | 'ondevaLightList'
      | 'debitCardLight'
  ]?: UserProducts[Family] | null;
};

type RevolvingFamily = 'lineeDiCredito' | 'cr' | 'lineeDiCreditoPrivative' | 'cartaZynera' | 'trivex';

/** The family that shows a revolving account, if any does. The order counts: an account may fit several. */
export function familyOf(account: RevolvingAccount): RevolvingFamily | undefined {
  const { reference, rotativeCredit, privativeCreditLine, trivex, cardType } = account.contGener ?? {};
  const isDescribed = !isEmptyRevolvingCardContGener(account);
  const isRotative = rotativeCredit === 'S';
  const isTolvena = reference === 'XBD';
  const isPrivative = privativeCreditLine === 'S';
  const isTrivex = trivex === 'S';
  const types = [account.cardType, cardType];

  const isForStaff = (reference === 'CSC' || reference === 'DIP') && !isTrivex;
  const isPlainLine = !isRotative && !isTolvena && !isPrivative && types.includes('000');
  if (isDescribed && (isForStaff || isPlainLine)) return 'lineeDiCredito';
  if (isTolvena) return undefined;
  if (isRotative) return isDescribed && !isTrivex ? 'cr' : undefined;
  if (isTrivex) return 'trivex';
  if (isPrivative) return 'lineeDiCreditoPrivative';
  const isCard = !!account.revolvingCard?.length && types.some((type) => type !== '000');
  return isDescribed && isCard ? 'cartaZynera' : undefined;
}

/** A record without its number is of no use: everything about a product is asked by it. */
const isHeld = ({ dossierNumber, dossierPosition, status }: Dossier) =>
  !!dossierNumber && dossierPosition !== 'INS' && status !== 'INS';
const isOwn = ({ ownership }: Dossier) => ownership === 'CLT';

/** While a new card is on its way, the one still in use comes first. */
export function withUsableCardFirst(account: RevolvingAccount): RevolvingAccount {
  const [first, second, ...others] = account.revolvingCard ?? [];
  const isInRenewal =
    first &&
    second &&
    isCartaZyneraToBeActivated(account) &&
    isCartaZyneraActive({ ...account, revolvingCard: [second] });
  if (!isInRenewal) return account;
  return {
    ...account,
    revolvingCard: [second, first, ...others],
    customAddedFields: { ...account.customAddedFields, isCreditCardInRinnovo: true },
  };
}

const held = <Record extends Dossier>(records: Record[] | null | undefined): Record[] => records?.filter(isHeld) ?? [];

const withCards = (accounts: BankAccount[], cards: DebitCardAccount[]): DebitCardAccount[] =>
  accounts.flatMap((account) => getDebitCardAssociated(account, cards) ?? []);

/** The products as the screens know them, each in its family, without those only asked for. */
export function arrangeProducts(
  listed: ListedProducts,
  insuranceProductList?: InsurancePolicy[] | null,
  requestsInProgress?: TrackingLight[] | null,
): UserProducts {
  const bankAccountLight = held(listed.bankAccountLight);
  const revolvingAccountLight = held(listed.revolvingAccountLight).map((account) =>
    familyOf(account) === 'cartaZynera' && isOwn(account) ? withUsableCardFirst(account) : account,
  );
  const ofFamily = (family: RevolvingFamily) => revolvingAccountLight.filter((account) => familyOf(account) === family);
  return {
    bankAccountLight,
    standardLoanLight: held(listed.standardLoanLight).filter(isOwn),
    depositAccountLight: held(listed.depositAccountLight),
    vurozOraLight: held(listed.vurozOraLight),
    cqsLight: held(listed.cqsLight),
    revolvingAccountLight,
    cartaZynera: ofFamily('cartaZynera').filter(isOwn),
    lineeDiCredito: ofFamily('lineeDiCredito'),
    cr: ofFamily('cr'),
    ondevaLightList: held(listed.ondevaLightList),
    lineeDiCreditoPrivative: ofFamily('lineeDiCreditoPrivative'),
    trivex: ofFamily('trivex'),
    insuranceProductList: insuranceProductList ?? [],
    debitCardLight: withCards(bankAccountLight, listed.debitCardLight ?? []),
    requestsInProgress: requestsInProgress ?? [],
  };
}

/**
 * Balances come with the movements too, and later ones at that: what they said stays. So does the BIC, which is in no
 * list.
 */
export function keepBalances(products: UserProducts, known: Partial<UserProducts>): UserProducts {
  const keep = (accounts: BankAccount[], before: BankAccount[] = []) =>
    accounts.map((account) => {
      const { availableBalance: balance, bic } =
        before.find(({ dossierNumber }) => dossierNumber === account.dossierNumber) ?? {};
      return { ...account, ...(balance && { availableBalance: balance }), ...(bic && { bic }) };
    });
  return {
    ...products,
    bankAccountLight: keep(products.bankAccountLight, known.bankAccountLight),
    depositAccountLight: keep(products.depositAccountLight, known.depositAccountLight),
  };
}

/** The customer's requests to the bank's service, the latest first. */
export const followedTracings = (tracings: Tracing[] | null | undefined): Tracing[] =>
  (tracings ?? [])
    .filter(({ type }) => type === 'SAS')
    .map((tracing) => ({
      ...tracing,
      flagChiusura: tracing.trackingEvent?.at(-1)?.operationStatus === 'CLOSED',
    }))
    .reverse();

/** How far each request is, to tell later what is new. */
export const requestStatuses = (tracings: Tracing[], requests: TrackingLight[]) => [
  ...tracings.map(({ identificationKey, trackingEvent, flagChiusura = false }) => ({
    identificationKey,
    updateNumber: trackingEvent?.length ?? 0,
    unseenUpdateNumber: trackingEvent?.length ?? 0,
    updateRead: false,
    requestId: trackingEvent?.[0]?.operationDate,
    closed: flagChiusura,
  })),
  ...requests.map(({ identifier }) => ({
    identificationKey: identifier?.dossierNumber,
    updateNumber: 1,
    unseenUpdateNumber: 1,
    updateRead: false,
    requestId: identifier?.ticketID,
    closed: false,
  })),
];
