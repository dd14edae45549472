import type { CmsComponent } from '../../../Models/content';
import type { IdProduct } from '../../../Models/products';
import { cmsText } from '../../../Services/content';
import { navigate } from '../../../Services/navigation';
import { homepageTexts } from '../../../Store/texts/homepage';
import type { PanelContent } from '../../Products/ProductPanel';
import type { OverviewProduct } from './useSelection';

const { scopri_C_COR, scopri_C_DEB, scopri_CA } = homepageTexts.cardsAndAccounts;

const requested: Partial<Record<IdProduct, Pick<PanelContent, 'title' | 'button'>>> = {
  CA: { title: 'Hai richiesto la Carta di Credito\nZynera', button: 'Accedi' },
  C_COR: { title: "Hai richiesto l'apertura di un Conto\nCorrente Zynera", button: 'Controlla la tua richiesta' },
  C_DEP: { title: "Hai richiesto l'apertura di un Conto\nDeposito Zynera", button: 'Accedi' },
};

/** What there is to say about a product that the customer doesn't hold; nothing about those they do. */
export function panelFor(selected: OverviewProduct, texts: CmsComponent[]): PanelContent | undefined {
  if (selected.type === 'REQUEST_IN_PROGRESS') {
    const request = selected.product.productType && requested[selected.product.productType];
    const onPress = () => navigate('LeTueRichieste', { prevScreen: 'Homepage' });
    return request && { ...request, text: 'Verifica lo stato della tua richiesta', onPress };
  }
  if (selected.state !== 'INACTIVE') return undefined;
  const [account, debitCard, creditCard] = texts;
  const discover = (text: CmsComponent | undefined, otherwise: typeof scopri_CA) => ({
    title: cmsText(text?.title, otherwise.title),
    html: cmsText(text?.text, otherwise.html),
  });
  switch (selected.type) {
    case 'CA':
      return { ...discover(creditCard, scopri_CA), button: 'RICHIEDI', onPress: () => navigate('PromotionRequest') };
    case 'C_DEB':
      return {
        ...discover(debitCard, scopri_C_DEB),
        button: 'RICHIEDI',
        onPress: () => navigate('DebitCardRequest', { numeroPratica: selected.product.dossierNumber }),
      };
    default:
      return { ...discover(account, scopri_C_COR), button: 'Scopri', onPress: () => navigate('PromotionRequest') };
  }
}
