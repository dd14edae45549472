import { cmsText, useCms } from '../../../Services/content';
import { navigate } from '../../../Services/navigation';
import { homepageTexts } from '../../../Store/texts/homepage';
import { ProductPanel } from '../../Products/ProductPanel';

const texts = homepageTexts.loan.scopri_PP;

/** For customers to whom the bank offers a loan. */
export function Invitation() {
  const [offer] = useCms('Prestiti', { html: true, loader: false });
  return (
    <ProductPanel
      title={cmsText(offer?.title, texts.title)}
      html={cmsText(offer?.text, texts.html)}
      button="Scopri"
      onPress={() => navigate('SimulatorePPPromoScreen')}
    />
  );
}
