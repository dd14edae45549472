import type { ContentPage } from '../../../Services/Http';
import type { ContentText } from '../../../Utils/contentText';
import type { ProductPage } from '../../ProductServices/productPages';
import { texts } from './texts';

export interface WalletPage extends ProductPage {
  content: ContentPage;
  /** Prefix of the page's log lines. */
  log: string;
  /** The log message for a failed load, without the prefix. The dossier number follows. */
  loadFailure: string;
  /** The card's name in Apple's wallet. */
  passName: string;
  texts: { back: string; text?: string; tipIOS: ContentText };
}

export const walletPages = {
  DebitCardWallet: {
    product: 'C_DEB',
    content: 'DebitCardWallet',
    page: 'homebanking.prodotti.cartaDiDebito.dettaglioCarta.wallet',
    log: '(DebitCard Wallet)',
    loadFailure: 'DebitCardWalletScreen: KO chiamata a vecchia api wallets per carta di debito:',
    passName: 'Carta di debito Zynera',
    texts: texts.debit,
  },
  CreditCardWallet: {
    product: 'CA',
    content: 'CreditCardWallet',
    page: 'homebanking.prodotti.cartaDiCredito.dettaglioCarta.wallet',
    log: '(CreditCard Wallet)',
    loadFailure: 'CreditCardWalletScreen: KO chiamata a nuova api wallets per carta di credito:',
    passName: 'Carta di credito Zynera',
    texts: texts.credit,
  },
} satisfies Record<string, WalletPage>;
