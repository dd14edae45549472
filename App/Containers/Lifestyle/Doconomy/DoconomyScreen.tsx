import { useEffect } from 'react';
import { useTexts } from '../../../Services/content';
import type { ScreenProps } from '../../../Services/navigation';
import { trackState } from '../../../Services/tracking';
import { FootprintScreen } from '../Footprint/FootprintScreen';
import { texts } from './texts';

export function DoconomyScreen({ route }: ScreenProps<'Doconomy'>) {
  useEffect(() => trackState('homebanking.prodotti.cartaDiDebito.carbonFootprint'), []);
  const t = useTexts('CarbonFootprint', texts);
  const { howTo, howToDrawer } = t;
  return (
    <FootprintScreen
      accountNumber={route.params?.numeroPratica}
      texts={t}
      explanations={howToDrawer.description ? { [howTo]: howToDrawer } : {}}
    />
  );
}
