import { useEffect, useRef } from 'react';
import { AppState, Linking, StyleSheet } from 'react-native';
import { platform } from '../../Device/platform';
import { writeLog } from '../../Services/logging';
import { getNavigationState, navigate } from '../../Services/navigation';
import {
  hasNotGrantedPermissions,
  printAllPermissionStatus,
  requestAllRequiredPermissions,
} from '../../Services/permissions';
import { actions, store, useSelector } from '../../Store';
import { hasSession } from '../../Store/userSlice';
import { Space } from '../../Theme';
import { editionName } from '../../Utils/settings';
import { DrawerHeading } from '../DrawerHeading';
import { ZynDrawer } from '../ZynDrawer';
import { ZynText } from '../ZynText';

const message = {
  android: `Per entrare in Area Clienti, vai sulle impostazioni Android e abilita la Geolocalizzazione e l'autorizzazione Telefono per l'App ${editionName()}.`,
  ios: 'Per entrare in Area Clienti, vai sulle impostazioni iOS e abilita la Geolocalizzazione e le Notifiche.',
}[platform];

const setOpen = (open: boolean) => store.dispatch(actions.setPermissionsDrawerOpen(open));

const isOnPermissionsScreen = () => getNavigationState().at(-1)?.name === 'Permissions';

/**
 * Checks the permissions when the app returns from the background: the customer may have revoked them in the phone's
 * settings.
 */
function useCheckOnReturn() {
  const before = useRef(AppState.currentState);
  useEffect(() => {
    const subscription = AppState.addEventListener('change', (now) => {
      const returned = before.current === 'background' && now === 'active';
      before.current = now;
      if (returned && !isOnPermissionsScreen())
        void hasNotGrantedPermissions().then((missing) => missing && setOpen(true));
    });
    return () => subscription.remove();
  }, []);
}

async function allow() {
  void printAllPermissionStatus();
  const allGranted = await requestAllRequiredPermissions();
  if (!allGranted) return Linking.openSettings();
  writeLog('INFO', 'Autorizzo: all permission granted (not denied for ios)', { allGranted });
  setOpen(false);
}

/** Ends the session, because the customer has to log in again after granting the permissions. */
function cancel() {
  setOpen(false);
  if (hasSession(store.getState())) void import('../../Services/session').then((session) => session.abandonSessions());
  navigate('Permissions');
}

export function ZynPermissionsDrawer() {
  const visible = useSelector((state) => state.app.permissionsDrawerOpen);
  useCheckOnReturn();

  return (
    <ZynDrawer
      visible={visible}
      textConfirmButton="Autorizza"
      onPressConfirmBtn={() => void allow()}
      onClose={cancel}
      childrenStyle={styles.content}
    >
      <DrawerHeading title="Autorizzazioni App" onPress={cancel} />
      <ZynText style={styles.message}>{message}</ZynText>
    </ZynDrawer>
  );
}

const styles = StyleSheet.create({
  content: { paddingHorizontal: Space.page, paddingTop: Space.medium },
  message: { marginVertical: Space.large },
});
