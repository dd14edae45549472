import type { CmsComponent } from '../../../Models/content';
import type { IdProduct } from '../../../Models/products';
import { cmsText } from '../../../Services/content';
import { navigate } from '../../../Services/navigation';
import type { PageName } from '../../../Services/tracking';
import { homepageTexts } from '../../../Store/texts/homepage';
import type { PanelContent } from '../../Products/ProductPanel';
import type { useProductRequests } from '../../ProductServices/Promotions/useProductRequests';
import type { OverviewProduct } from './useSelection';

const { scopri_C_COR, scopri_C_DEB, scopri_CA } = homepageTexts.cardsAndAccounts;

const requested: Partial<Record<IdProduct, Pick<PanelContent, 'title' | 'button'>>> = {
  CA: { title: 'Hai richiesto la Carta di Credito\nZynera', button: 'Accedi' },
  C_COR: { title: "Hai richiesto l'apertura di un Conto\nCorrente Zynera", button: 'Controlla la tua richiesta' },
  C_DEP: { title: "Hai richiesto l'apertura di un Conto\nDeposito Zynera", button: 'Accedi' },
};

const page = 'homebanking.homepage.carteEConti' satisfies PageName;

/** What there is to say about a product that the customer has asked for. */
export const requestPanelFor = (selected: OverviewProduct) =>
  selected.type === 'REQUEST_IN_PROGRESS' && selected.product.productType
    ? requested[selected.product.productType]
    : undefined;

/** What there is to say about a product that the customer could have; nothing about those they hold. */
export function panelFor(
  selected: OverviewProduct,
  texts: CmsComponent[],
  requests: ReturnType<typeof useProductRequests>,
): PanelContent | undefined {
  if (selected.type === 'REQUEST_IN_PROGRESS' || selected.state !== 'INACTIVE') return undefined;
  const [account, debitCard, creditCard] = texts;
  const discover = (text: CmsComponent | undefined, otherwise: typeof scopri_CA) => ({
    title: cmsText(text?.title, otherwise.title),
    html: cmsText(text?.text, otherwise.html),
  });
  switch (selected.type) {
    case 'CA':
      return {
        ...discover(creditCard, scopri_CA),
        button: 'RICHIEDI',
        onPress: () => requests.cartaDiCreditoProductRequest?.onPress(`${page}.carte`),
      };
    case 'C_DEB':
      return {
        ...discover(debitCard, scopri_C_DEB),
        button: 'RICHIEDI',
        onPress: () => navigate('DebitCardRequest', { numeroPratica: selected.product.dossierNumber }),
      };
    default:
      return {
        ...discover(account, scopri_C_COR),
        button: 'Scopri',
        onPress: () => requests.contoCorrenteProductRequest.onPress(`${page}.conti`),
      };
  }
}
