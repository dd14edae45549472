import { useEffect } from 'react';
import type { ScreenProps } from '../../../Services/navigation';
import { trackState } from '../../../Services/tracking';
import { actions, store, useSelector } from '../../../Store';
import { cachedDataSelectors } from '../../../Store/cachedDataSlice';
import { debitCardTexts } from '../../../Store/texts/debitCard';
import { userSelectors } from '../../../Store/userSelectors';
import { FootprintScreen } from '../Footprint/FootprintScreen';
import { AWorldCard } from './AWorldCard';

const texts = debitCardTexts.sustainableLifestyle.index;

const explanations = { [texts.whatIsIt]: texts.whatIsItDrawer, [texts.infoData]: texts.infoDataDrawer };
const verdicts = { better: texts.okEmissionsText, worse: texts.warningEmissionsText };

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
