import { InfoPage, leavePage } from '../../../Components/InfoPage';
import { debitCardTexts } from '../../../Store/texts/debitCard';

const { categoryDrawer, infoDataDrawer } = debitCardTexts.sustainableLifestyle.index;

/** How the estimate comes about. */
export const CategoryDetailScreen = () => (
  <InfoPage
    drawing="nature"
    title={categoryDrawer.title}
    text={infoDataDrawer.description}
    button={{ text: infoDataDrawer.button, onPress: leavePage }}
  />
);
