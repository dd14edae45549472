import { useState } from 'react';
import { withLoader } from '../../Services/loader';
import { navigate } from '../../Services/navigation';
import type { SavedNavigation } from '../../Services/navigation';
import { refreshRegistry } from '../../Services/operations';
import { reportFailure } from '../../Services/failures';
import { useRead } from '../../Services/reads';
import type { PageName } from '../../Services/tracking';
import { actions, store, useSelector } from '../../Store';
import type { RootState } from '../../Store';
import { userSelectors } from '../../Store/userSelectors';
import { ErrorMessages } from '../../Utils/errorMessages';
import { checkRegisterRSA } from '../../Utils/productLookup';
import { useRegistryUpdateDrawer } from '../RegistryUpdateDrawer';
import { useOneAtATime } from '../useOneAtATime';
import { registerForToken } from './registerForToken';
import { TokenDrawer } from './TokenDrawer';

/** Who has to set up the phone's token before they go on. */
const rules = {
  /** For what only a signature confirms: everybody whose phone can't sign. Holders of an account have seen to it when they logged in. */
  signature: (state: RootState) => !userSelectors.getIsBancario(state) && !userSelectors.getCurrentToken(state),
  /** Holders of a running credit card whom the partner bank doesn't know yet. */
  partnerBank: (state: RootState) =>
    checkRegisterRSA(userSelectors.getBDNdgKRT(state), userSelectors.getRevolvingAccountLight(state)),
};

interface Place {
  page: PageName;
  /** What analytics call it. */
  step_name: string;
  /** What the bank's log calls it. */
  log: string;
}

interface GateOptions {
  token: keyof typeof rules;
  /** When customers whose address the bank doesn't know are sent to a branch; without it they may go on. */
  registry?: 'onArrival' | 'onEntry';
  /**
   * The whole screen lies behind the gate: those who need a token are asked as soon as they come, and else go home. This
   * is where they come back to.
   */
  whole?: SavedNavigation;
  at: Place;
}

/**
 * Stands before an operation: it stops customers whose registry data are missing, leads others to the phone's token, and
 * brings them back to what they wanted.
 *
 *     const gate = useOperationGate({ token: 'partnerBank', registry: 'onEntry', at });
 *     <ZynButton onPress={() => gate.enter([{ route: 'PhoneRechargeNew' }], () => navigate('PhoneRechargeNew'))} />
 *     {gate.drawers}
 */
export function useOperationGate({ token, registry, whole, at }: GateOptions) {
  const { page, step_name, log } = at;
  const { run } = useOneAtATime();
  const registryUpdate = useRegistryUpdateDrawer({ showOnLanding: registry === 'onArrival' });
  const isTokenDue = useSelector(rules[token]);
  const [asked, setAsked] = useState<SavedNavigation>();
  const back = isTokenDue && whole ? whole : asked;

  const activate = async () => {
    const isReady = await run(() => withLoader(registerForToken(log, { page, step_number: 1, step_name }), 'raised'));
    if (!isReady || !back) return;
    // Their profile lies below, for when they go back from there.
    const profile = { route: 'Home', params: { goToTab: 'menu', menuScreen: 'PROFILE' } };
    store.dispatch(actions.setSavedNavigationState({ navigatorKey: 'Auth', routes: [profile, ...back] }));
    navigate('RivedoTokenIntro');
  };

  return {
    /** `goOn`, unless something is missing. `back` are the screens to which the customer then returns with a token. */
    enter: (to: SavedNavigation, goOn: () => void): void => {
      if (registry && registryUpdate.shouldDrawerOpen) registryUpdate.openDrawer();
      else if (rules[token](store.getState())) setAsked(to);
      else goOn();
    },
    /** To be placed anywhere on the screen. */
    drawers: (
      <>
        {registry && registryUpdate.drawer}
        <TokenDrawer
          visible={back !== undefined}
          page={page}
          insists={!!whole}
          onActivate={() => void activate()}
          onCancel={() => (whole ? navigate('Home', { goToTab: 'home' }) : setAsked(undefined))}
        />
      </>
    ),
  };
}

/**
 * Reads the customer's numbers anew when a screen opens: whether they need a token depends on them, and how they confirm.
 */
export function useFreshRegistry({ page, step_name }: Omit<Place, 'log'>): void {
  useRead(['registry'], refreshRegistry, {
    onFail: (failure) =>
      reportFailure(failure, { at: { page, step_number: 1, step_name }, banner: ErrorMessages.errAccesso }),
  });
}
