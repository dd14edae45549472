import { cmsText, useCms } from '../../../Services/content';
import { navigate } from '../../../Services/navigation';
import { ProductPanel } from '../../Products/ProductPanel';
import { texts } from './texts';

/** Shown to customers who can request a personal loan. */
export function Invitation() {
  const [offer] = useCms('Prestiti', { html: true });
  return (
    <ProductPanel
      title={cmsText(offer?.title, texts.offer.title)}
      html={cmsText(offer?.text, texts.offer.html)}
      button="Scopri"
      onPress={() => navigate('SimulatorePPPromoScreen')}
    />
  );
}
