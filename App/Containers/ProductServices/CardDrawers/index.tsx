import { NavigationContext } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef } from 'react';
import { actions, store, useSelector } from '../../../Store';
import { feedbackSelectors } from '../../../Store/feedbackSlice';
import type { ServiceDrawer, ServiceDrawerParameters } from '../../../Store/feedbackSlice';
import { CardRequestDrawer } from './CardRequestDrawer';
import { creditActivation, creditPinRequest, debitActivation, debitPinRequest } from './cardServices';
import { ZynCardPauseDrawer } from './ZynCardPauseDrawer';

/**
 * Shows the card service that anybody has asked for with `setServiceDrawerOpen`, over whatever screen is open. Stands once
 * in the home, which stays below them all.
 */
export function HomeDrawers() {
  const { type, parameters } = useSelector(feedbackSelectors.getServiceDrawer);
  const id = parameters?.dossierNumberOrId;
  // With the home goes the session: whoever comes next finds nothing open.
  useEffect(() => () => void store.dispatch(actions.setServiceDrawerClose()), []);
  // Another card gets a drawer of its own, which knows nothing of the one before.
  return type && id ? (
    // Drawers leave with their screen, and these belong to none.
    <NavigationContext value={undefined}>
      <HomeDrawer key={`${type} ${id}`} type={type} id={id} />
    </NavigationContext>
  ) : null;
}

function HomeDrawer({ type, id }: { type: NonNullable<ServiceDrawer['type']>; id: string }) {
  const { open: visible, parameters } = useSelector(feedbackSelectors.getServiceDrawer);
  const request = {
    visible,
    numeroPratica: id,
    onClose: () => close({}),
    onSuccess: () => close({ isLastActivationDrawerSuccess: true }),
  };
  const close = (outcome: Omit<Partial<ServiceDrawer>, 'type' | 'open'>) => {
    const { serviceDrawer: now } = store.getState().feedback;
    // A late outcome must not close what has been opened since.
    const isAnother = now.open && (now.type !== type || now.parameters?.dossierNumberOrId !== id);
    if (!isAnother) store.dispatch(actions.setServiceDrawerClose(outcome));
  };

  switch (type) {
    case 'ATTIVA_CA':
      return <CardRequestDrawer {...request} service={creditActivation} />;
    case 'ATTIVA_C_DEB':
      return <CardRequestDrawer {...request} service={debitActivation} />;
    case 'CA_RIEMISSIONE_PIN':
      return <CardRequestDrawer {...request} onSuccess={undefined} service={creditPinRequest} />;
    case 'C_DEB_RIEMISSIONE_PIN':
      return <CardRequestDrawer {...request} onSuccess={undefined} service={debitPinRequest} />;
    default:
      return (
        <ZynCardPauseDrawer
          visible={visible}
          onClose={request.onClose}
          isCreditCard={type === 'CA_PAUSE_RESUME'}
          cardDossierNumber={id}
          currentCardSetting={parameters?.inControlSetting ?? {}}
          debitCardMaskedPan={parameters?.maskedPan ?? undefined}
          onChangeStateComplete={(inControlSetting, error) =>
            close({
              isLastPauseResumeDrawerSuccess: true,
              parameters: { ...parameters, inControlSetting, error },
            })
          }
        />
      );
  }
}

interface Completed {
  /** A card was paused or brought back, or should have been: then without a setting. */
  onPauseResumeCompleted?: (parameters: ServiceDrawerParameters) => void;
  onActivationCompleted?: () => void;
}

/** Tells a screen, once each time, that a card service has come to its end. */
export function useServiceDrawerCompleted({ onPauseResumeCompleted, onActivationCompleted }: Completed): void {
  const drawer = useSelector(feedbackSelectors.getServiceDrawer);
  // Every end is a new record in the store. What has ended before this screen was there is no news.
  const seen = useRef(drawer);
  const tell = useEffectEvent(() => {
    if (drawer.open || seen.current === drawer) return;
    if (drawer.isLastPauseResumeDrawerSuccess) onPauseResumeCompleted?.(drawer.parameters ?? {});
    if (drawer.isLastActivationDrawerSuccess) onActivationCompleted?.();
  });
  useEffect(() => {
    tell();
    seen.current = drawer;
  }, [drawer]);
}
