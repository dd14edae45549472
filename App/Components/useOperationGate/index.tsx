import { useState } from 'react';
import { withLoader } from '../../Services/loader';
import { navigate } from '../../Services/navigation';
import type { SavedNavigation } from '../../Services/navigation';
import { refreshRegistry } from '../../Services/operations';
import { reportFailure } from '../../Services/failures';
import { useRead } from '../../Services/reads';
import { thisSession } from '../../Services/thisSession';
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

/** Which customers must activate the phone's token before they go on. */
const rules = {
  /**
   * For operations that need a signature: customers whose phone can't sign yet. Account holders aren't asked here,
   * because the login has already asked them.
   */
  signature: (state: RootState) => !userSelectors.getIsBancario(state) && !userSelectors.getCurrentToken(state),
  /** For operations through the partner bank: customers with an active credit card whom that bank doesn't know yet. */
  partnerBank: (state: RootState) =>
    checkRegisterRSA(userSelectors.getBDNdgKRT(state), userSelectors.getRevolvingAccountLight(state)),
};

interface Place {
  page: PageName;
  step_name: string;
  /** The name of the screen in log entries. */
  log: string;
}

interface GateOptions {
  token: keyof typeof rules;
  /**
   * When to stop customers with an incomplete address: as soon as the screen opens, or only when it calls `enter`.
   * Undefined: never.
   */
  registry?: 'onArrival' | 'onEntry';
  /**
   * For a screen that is useless without a token: asks for the token as soon as the screen opens, and "Annulla" leads
   * to the home. The value lists the screens to open after the activation.
   */
  whole?: SavedNavigation;
  at: Place;
}

/**
 * Checks whether the customer may begin an operation. Customers with an incomplete address must go to a branch first.
 * Customers without the phone's token activate it, and then return to the operation.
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
    const isCurrent = thisSession();
    const isReady = await run(() => withLoader(registerForToken(log, { page, step_number: 1, step_name }), 'raised'));
    if (!isReady || !back || !isCurrent()) return;
    // Put the profile below the restored screens, so that Back leads there.
    const profile = { route: 'Home', params: { goToTab: 'menu', menuScreen: 'PROFILE' } };
    store.dispatch(actions.setSavedNavigationState({ navigatorKey: 'Auth', routes: [profile, ...back] }));
    navigate('RivedoTokenIntro');
  };

  return {
    /**
     * Calls `goOn` if nothing is missing. `to` lists the screens that open after the customer has activated a token.
     */
    enter: (to: SavedNavigation, goOn: () => void): void => {
      if (registry && registryUpdate.shouldDrawerOpen) registryUpdate.openDrawer();
      else if (rules[token](store.getState())) setAsked(to);
      else goOn();
    },
    /** The gate's drawers. The screen must render them somewhere. */
    drawers: (
      <>
        {registry && registryUpdate.drawer}
        <TokenDrawer
          visible={back !== undefined}
          page={page}
          mustChoose={!!whole}
          onActivate={() => void activate()}
          onCancel={() => (whole ? navigate('Home', { goToTab: 'home' }) : setAsked(undefined))}
        />
      </>
    ),
  };
}

/**
 * Reloads the customer's registry data when a screen opens. The data decides whether the customer needs a token, and
 * how they confirm operations.
 */
export function useFreshRegistry({ page, step_name }: Omit<Place, 'log'>): void {
  useRead(['registry'], refreshRegistry, {
    onFail: (failure) =>
      reportFailure(failure, { at: { page, step_number: 1, step_name }, banner: ErrorMessages.errAccesso }),
  });
}
