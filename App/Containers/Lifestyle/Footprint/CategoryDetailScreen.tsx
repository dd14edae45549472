import { InfoPage, leavePage } from '../../../Components/InfoPage';
import { texts } from './texts';

export const CategoryDetailScreen = () => (
  <InfoPage
    drawing="nature"
    title="Le categorie dei tuoi acquisti"
    text={texts.estimate.description}
    button={{ text: texts.estimate.button, onPress: leavePage }}
  />
);
