import { lazyScreen } from '../../../Components/LazyScreen';
import { actions, store, useSelector } from '../../../Store';
import { userSelectors } from '../../../Store/userSelectors';
import { findOperations, useOperations } from './useOperations';

/** Loaded on demand: nothing else in the home needs the drag and drop libraries. */
const FavoritesEditor = lazyScreen(() => import('./FavoritesEditor').then((module) => module.FavoritesEditor));

const nothing = () => {};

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
