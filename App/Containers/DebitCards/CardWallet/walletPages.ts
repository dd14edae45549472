import type { ContentPage } from '../../../Services/Http';
import type { ProductPage } from '../../ProductServices/productPages';
import { texts } from './texts';

export interface WalletPage extends ProductPage {
  content: ContentPage;
  /** In front of its lines in the bank's log. */
  log: string;
  /** What Apple's wallet calls the card. */
  passName: string;
  texts: { back: string; text?: string; tipIOS: string };
}

export const walletPages = {
  DebitCardWallet: {
    product: 'C_DEB',
    content: 'DebitCardWallet',
    page: 'homebanking.prodotti.cartaDiDebito.dettaglioCarta.wallet',
    log: '(DebitCard Wallet)',
    passName: 'Carta di debito Zynera',
    texts: texts.debit,
  },
  CreditCardWallet: {
    product: 'CA',
    content: 'CreditCardWallet',
    page: 'homebanking.prodotti.cartaDiCredito.dettaglioCarta.wallet',
    log: '(CreditCard Wallet)',
    passName: 'Carta di credito Zynera',
    texts: texts.credit,
  },
} satisfies Record<string, WalletPage>;
