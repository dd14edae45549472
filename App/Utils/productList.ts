import { listOf } from '../Models/bank';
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

/**
 * The bank's answer with the customer's products. Pending requests and all insurance policies except Ondeva policies
 * come from other services.
 */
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

/**
 * The product list that a revolving account belongs to. Undefined for accounts in none of these lists, such as Tolvena
 * credit lines. Keep the order of the checks: an account can match several.
 */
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

/** Ignores records without a dossier number, because every request about a product needs the number. */
const isHeld = ({ dossierNumber, dossierPosition, status }: Dossier) =>
  !!dossierNumber && dossierPosition !== 'INS' && status !== 'INS';
const isOwn = ({ ownership }: Dossier) => ownership === 'CLT';

/** Puts the card in use first while its replacement is being sent to the customer. */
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

const heldProducts = <Record extends Dossier>(records: Record[] | null | undefined): Record[] =>
  records?.filter(isHeld) ?? [];

const withCards = (accounts: BankAccount[], cards: DebitCardAccount[]): DebitCardAccount[] =>
  accounts.flatMap((account) => getDebitCardAssociated(account, cards) ?? []);

/** Sorts the bank's products into the lists that screens use. Leaves out products that are only applied for. */
export function arrangeProducts(
  listed: ListedProducts,
  insuranceProductList?: InsurancePolicy[] | null,
  requestsInProgress?: TrackingLight[] | null,
): UserProducts {
  const bankAccountLight = heldProducts(listed.bankAccountLight);
  const revolvingAccountLight = heldProducts(listed.revolvingAccountLight).map((account) =>
    familyOf(account) === 'cartaZynera' && isOwn(account) ? withUsableCardFirst(account) : account,
  );
  const ofFamily = (family: RevolvingFamily) => revolvingAccountLight.filter((account) => familyOf(account) === family);
  return {
    bankAccountLight,
    standardLoanLight: heldProducts(listed.standardLoanLight).filter(isOwn),
    depositAccountLight: heldProducts(listed.depositAccountLight),
    vurozOraLight: heldProducts(listed.vurozOraLight),
    cqsLight: heldProducts(listed.cqsLight),
    revolvingAccountLight,
    cartaZynera: ofFamily('cartaZynera').filter(isOwn),
    lineeDiCredito: ofFamily('lineeDiCredito'),
    cr: ofFamily('cr'),
    ondevaLightList: heldProducts(listed.ondevaLightList),
    lineeDiCreditoPrivative: ofFamily('lineeDiCreditoPrivative'),
    trivex: ofFamily('trivex'),
    insuranceProductList: insuranceProductList ?? [],
    debitCardLight: withCards(bankAccountLight, listed.debitCardLight ?? []),
    requestsInProgress: requestsInProgress ?? [],
  };
}

/**
 * Copies known balances and BICs into newly loaded products. A balance that came with an account's movements is newer
 * than the balance in the product list, and the list has no BICs.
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

/** The customer's service requests, newest first. `flagChiusura` is set for closed requests. */
export const followedTracings = (tracings: Tracing[] | null | undefined): Tracing[] =>
  (tracings ?? [])
    .filter(({ type }) => type === 'SAS')
    .map((tracing) => {
      const trackingEvent = listOf(tracing.trackingEvent);
      return { ...tracing, trackingEvent, flagChiusura: trackingEvent.at(-1)?.operationStatus === 'CLOSED' };
    })
    .reverse();

/**
 * Whether each request is closed, and its number of updates so far. The app saves this record on the phone, and
 * compares it with later answers to find new updates.
 */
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
