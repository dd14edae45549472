import { useState } from 'react';
import { goToHomeTab } from '../../Services/homeTabs';
import { useSelector } from '../../Store';
import { userSelectors } from '../../Store/userSelectors';
import { checkBauResidenceOrDomicile } from '../../Utils/productLookup';
import { settings } from '../../Utils/settings';
import { MessageDrawer } from '../MessageDrawer';

interface Options {
  /** On the home the customer can close the drawer. On other screens the drawer's only button leads to the home. */
  home?: boolean;
  /** Opens the drawer as soon as an address turns out to be incomplete, without a call of `openDrawer`. */
  showOnLanding?: boolean;
}

const where = (place: string) => `Trovi tutte le info sul sito ${settings.publicWebSite} nella sezione ${place}`;

/** For screens that check the address before an operation: `if (registry.shouldDrawerOpen) registry.openDrawer();` */
export function useRegistryUpdateDrawer({ home = false, showOnLanding = true }: Options = {}) {
  const shouldDrawerOpen = useSelector((state) =>
    checkBauResidenceOrDomicile(
      userSelectors.getBDNdgKRT(state),
      userSelectors.getIsBancario(state),
      userSelectors.getBauPersona(state),
    ),
  );
  const [isOpen, setIsOpen] = useState(false);
  const [wasDue, setWasDue] = useState(false);
  if (shouldDrawerOpen !== wasDue) {
    setWasDue(shouldDrawerOpen);
    if (shouldDrawerOpen && showOnLanding) setIsOpen(true);
  }

  const close = () => setIsOpen(false);
  const leave = () => {
    close();
    goToHomeTab();
  };
  const drawer = home ? (
    <MessageDrawer
      visible={isOpen}
      onClose={close}
      swipeable={false}
      title="Aggiorna i tuoi dati"
      texts={["Devi andare in un'agenzia Zynera per aggiornare i tuoi dati anagrafici.", where('Dove siamo.')]}
      button="Ho capito"
    />
  ) : (
    <MessageDrawer
      visible={isOpen}
      swipeable={false}
      title="Aggiorna i tuoi dati"
      texts={[
        "Per procedere con l'operazione, devi prima andare in un'agenzia Zynera per aggiornare i tuoi dati anagrafici.",
        where('Dove Siamo'),
      ]}
      button="Torna alla Home"
      onConfirm={leave}
    />
  );
  return { shouldDrawerOpen, openDrawer: () => setIsOpen(true), drawer };
}

/** Asks customers to go to a branch if the bank has no country for one of their addresses. */
export const RegistryUpdateDrawer = (options: Options) => useRegistryUpdateDrawer(options).drawer;
