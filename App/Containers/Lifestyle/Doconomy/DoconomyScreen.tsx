import { useEffect } from 'react';
import { useCms } from '../../../Services/content';
import type { ScreenProps } from '../../../Services/navigation';
import { trackState } from '../../../Services/tracking';
import { FootprintScreen } from '../Footprint/FootprintScreen';
import { texts } from './texts';

export function DoconomyScreen({ route }: ScreenProps<'Doconomy'>) {
  useEffect(() => trackState('homebanking.prodotti.cartaDiDebito.carbonFootprint'), []);
  // How it works stands in the content document only.
  const [page] = useCms('CarbonFootprint');
  const howTo = page?.text && { ...texts.howToDrawer, description: page.text };
  return (
    <FootprintScreen
      accountNumber={route.params?.numeroPratica}
      texts={texts}
      explanations={howTo ? { [texts.howTo]: howTo } : {}}
    />
  );
}
