import { useEffect } from 'react';
import type { ScreenProps } from '../../../Services/navigation';
import { trackState } from '../../../Services/tracking';
import { actions, store, useSelector } from '../../../Store';
import { cachedDataSelectors } from '../../../Store/cachedDataSlice';
import { userSelectors } from '../../../Store/userSelectors';
import { FootprintScreen } from '../Footprint/FootprintScreen';
import { texts as footprintTexts } from '../Footprint/texts';
import { AWorldCard } from './AWorldCard';
import { texts } from './texts';

const explanations = { [texts.whatIsIt]: texts.whatIsItDrawer, [texts.infoData]: footprintTexts.estimate };
const verdicts = { better: texts.lessThanBefore, worse: texts.moreThanBefore };

export function SustainableLifestyleScreen({ route }: ScreenProps<'SustainableLifestyle'>) {
  useEffect(() => trackState('homebanking.prodotti.cartaDiDebito.carbonFootprint'), []);
  const customerIdentifier = useSelector(userSelectors.getCustomerIdentifier);
  const isNew = useSelector((state) => cachedDataSelectors.getIsLifestyleIntroDue(state, customerIdentifier));
  return (
    <FootprintScreen
      accountNumber={route.params?.numeroPratica}
      texts={texts}
      explanations={explanations}
      firstExplanation={isNew ? texts.whatIsIt : undefined}
      onExplained={() =>
        store.dispatch(actions.setShowSustainableLifestyleIntroCarousel({ customerIdentifier, isActive: false }))
      }
      verdicts={verdicts}
    >
      <AWorldCard />
    </FootprintScreen>
  );
}
