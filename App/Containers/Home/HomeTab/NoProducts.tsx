import { EmptyState } from '../../../Components/EmptyState';
import { goToContiTab } from '../../../Services/homeTabs';

export const NoProducts = () => (
  <EmptyState
    drawing="card"
    text="Qui troverai i tuoi prodotti. Al momento non ne hai di attivi."
    button="Scopri conti e carte"
    onPress={() => goToContiTab()}
  />
);
