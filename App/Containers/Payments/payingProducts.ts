import type { BankAccount, ChosenAccount, RevolvingAccount } from '../../Models/products';
import { useSelector } from '../../Store';
import { userSelectors } from '../../Store/userSelectors';
import { isCartaZyneraActive, isContoCorrenteActive } from '../../Utils/productState';
import { getInfoIbanSepa } from '../../Utils/validation';
import { useAccountChoice } from './payingAccounts';
import { chosenAccount, ibanToSend, numberOf } from './senderAccount';

/** A product that can pay bills and top-ups: either a current account or one of the bank's credit cards. */
export interface PayingProduct {
  dossierNumber: string;
  account?: BankAccount;
  card?: RevolvingAccount;
}

/** The part of a `PayingProduct` that an order contains. Without balances, which would make two equal orders differ. */
export interface ChosenProduct {
  dossierNumber: string;
  account?: ChosenAccount;
  card?: Pick<RevolvingAccount, 'dossierNumber' | 'dealerCompany'> &
    Pick<ChosenAccount, 'fromBank' | 'availableBalance'>;
}

export const chosenProduct = ({ dossierNumber, account, card }: PayingProduct): ChosenProduct => ({
  dossierNumber,
  account: account && chosenAccount(account),
  card: card && {
    dossierNumber,
    dealerCompany: card.dealerCompany,
    fromBank: { dossierNumber_enc: card.dossierNumber_enc },
  },
});

/** The accounts and credit cards that can pay, and the customer's choice. */
export function usePayingProducts(proposed?: (product: PayingProduct) => boolean) {
  const accounts = useSelector(userSelectors.getBankAccountLight).filter(isContoCorrenteActive);
  const cards = useSelector(userSelectors.getCartaZynera).filter(isCartaZyneraActive);
  const products: PayingProduct[] = [
    ...accounts.map((account) => ({ dossierNumber: account.dossierNumber, account })),
    ...cards.map((card) => ({ dossierNumber: card.dossierNumber, card })),
  ];
  const { account: product, choose } = useAccountChoice(products, proposed);
  return { products, product, choose };
}

/** The services' code of the bank's own credit card. */
export const CARD_PRODUCT = 'VESK';

/** The fields of a bill or a top-up that name the paying account or card. */
export function debitOf({ account, card }: ChosenProduct | PayingProduct) {
  if (card) {
    const { dossierNumber } = card;
    return { senderIdCard: { idCard: dossierNumber, ibanCard: dossierNumber, debitProduct: CARD_PRODUCT } };
  }
  if (!account) return {};
  const { abiCode, cabCode } = getInfoIbanSepa(account.iban);
  return {
    senderCurrentAccount: {
      iban: ibanToSend(account),
      cabCode,
      abiCode,
      accountNumber: numberOf(account),
      accountName: '',
    },
  };
}
