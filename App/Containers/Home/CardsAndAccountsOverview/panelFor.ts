import type { CmsComponent } from '../../../Models/content';
import type { IdProduct } from '../../../Models/products';
import { cmsText } from '../../../Services/content';
import { navigate } from '../../../Services/navigation';
import type { PageName } from '../../../Services/tracking';
import type { PanelContent } from '../../Products/ProductPanel';
import type { useProductRequests } from '../../Promotions/useProductRequests';
import { texts } from './texts';
import type { OverviewProduct } from './useSelection';

const requested: Partial<Record<IdProduct, Pick<PanelContent, 'title' | 'button'>>> = {
  CA: { title: 'Hai richiesto la Carta di Credito\nZynera', button: 'Accedi' },
  C_COR: { title: "Hai richiesto l'apertura di un Conto\nCorrente Zynera", button: 'Controlla la tua richiesta' },
  C_DEP: { title: "Hai richiesto l'apertura di un Conto\nDeposito Zynera", button: 'Accedi' },
};

const page = 'homebanking.homepage.carteEConti' satisfies PageName;

/** The panel for a product that the customer has requested and not yet received. */
export const requestPanelFor = (selected: OverviewProduct) =>
  selected.type === 'REQUEST_IN_PROGRESS' && selected.product.productType
    ? requested[selected.product.productType]
    : undefined;

/**
 * The panel that offers a product to a customer who doesn't have it. Undefined for products that the customer has or
 * has requested.
 */
export function panelFor(
  selected: OverviewProduct,
  content: CmsComponent[],
  requests: ReturnType<typeof useProductRequests>,
): PanelContent | undefined {
  if (selected.type === 'REQUEST_IN_PROGRESS' || selected.state !== 'INACTIVE') return undefined;
  const [account, debitCard, creditCard] = content;
  const discover = (text: CmsComponent | undefined, otherwise: typeof texts.accountOffer) => ({
    title: cmsText(text?.title, otherwise.title),
    html: cmsText(text?.text, otherwise.html),
  });
  switch (selected.type) {
    case 'CA':
      return {
        ...discover(creditCard, texts.creditCardOffer),
        button: 'RICHIEDI',
        onPress: () => requests.cartaDiCreditoProductRequest?.onPress(`${page}.carte`),
      };
    case 'C_DEB':
      return {
        ...discover(debitCard, texts.debitCardOffer),
        button: 'RICHIEDI',
        onPress: () => navigate('DebitCardRequest', { numeroPratica: selected.product.dossierNumber }),
      };
    default:
      return {
        ...discover(account, texts.accountOffer),
        button: 'Scopri',
        onPress: () => requests.contoCorrenteProductRequest.onPress(`${page}.conti`),
      };
  }
}
