import { lazyScreen } from '../../../Components/LazyScreen';
import { actions, store, useSelector } from '../../../Store';
import { userSelectors } from '../../../Store/userSelectors';
import { findOperations, useOperations } from './useOperations';

/** Dragging takes libraries that nothing else in the home needs. */
const FavoritesEditor = lazyScreen(() => import('./FavoritesEditor').then((module) => module.FavoritesEditor));

const nothing = () => {};

/** Lets the customer choose their favourite operations and put them in order. */
export function HomeFavoriteOperations() {
  const sections = useOperations(nothing);
  const customerIdentifier = useSelector(userSelectors.getCustomerIdentifier);
  const agreement = useSelector(userSelectors.getAgreement);
  const stored = useSelector(userSelectors.getUserFavoriteOperations);
  const close = () => store.dispatch(actions.setIsEditingFavoriteOperations(false));
  const save = (favoriteOperations: string[]) => {
    store.dispatch(actions.setUserFavoriteOperations({ customerIdentifier, agreement, favoriteOperations }));
    close();
  };
  return (
    <FavoritesEditor
      sections={sections}
      initial={findOperations(stored, sections).map(({ screen }) => screen)}
      onClose={close}
      onSave={save}
    />
  );
}
