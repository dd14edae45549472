import { NavigationContext } from '@react-navigation/native';
import { useEffect } from 'react';
import { actions, store, useSelector } from '../../Store';
import type { ServiceDrawer } from '../../Store/homeSlice';
import { CardRequestDrawer } from './ActivationAndPin/CardRequestDrawer';
import { creditActivation, creditPinRequest, debitActivation, debitPinRequest } from './ActivationAndPin/cardServices';
import { ZynCardPauseDrawer } from './CardPause/ZynCardPauseDrawer';

/**
 * Shows the card service that was asked for with `setServiceDrawerOpen`, over whatever screen is open. The home renders it
 * once, as it stays mounted below all other screens.
 */
export function HomeDrawers() {
  const { type, parameters } = useSelector((state) => state.home.serviceDrawer);
  const id = parameters?.dossierNumberOrId;
  // The home unmounts when the session ends: the next customer must not find a drawer open.
  useEffect(() => () => void store.dispatch(actions.setServiceDrawerClose()), []);
  // The key gives each card a drawer with a state of its own.
  return type && id ? (
    // Drawers close when their screen loses focus. These belong to no screen.
    <NavigationContext value={undefined}>
      <HomeDrawer key={`${type} ${id}`} type={type} id={id} />
    </NavigationContext>
  ) : null;
}

function HomeDrawer({ type, id }: { type: NonNullable<ServiceDrawer['type']>; id: string }) {
  const { open: visible, parameters } = useSelector((state) => state.home.serviceDrawer);
  const request = {
    visible,
    numeroPratica: id,
    onClose: () => close({}),
    onSuccess: () => close({ isLastActivationDrawerSuccess: true }),
  };
  const close = (outcome: Omit<Partial<ServiceDrawer>, 'type' | 'open'>) => {
    const { serviceDrawer: now } = store.getState().home;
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
