import { StyleSheet, View } from 'react-native';
import { usePushNotice } from '../../Services/push';
import { lateModule } from '../lateModule';

const useModule = lateModule(() => import('./Notice'));

function LateNotice({ message }: { message: NonNullable<ReturnType<typeof usePushNotice>> }) {
  const module = useModule();
  return module ? <module.Notice message={message} /> : null;
}

/**
 * Shows a push message that arrives while the app is open, if it is an in-app message or leads to a screen or a web
 * page. Rendered once, above everything else, where the phone would show its own notifications.
 */
export function PushNotice() {
  const message = usePushNotice();
  return (
    <View pointerEvents="box-none" style={styles.place}>
      {/* Without styles, because `Notice` already makes phones read out the message. See `useAnnouncement`. */}
      <View aria-live="polite" pointerEvents="box-none">
        {message && <LateNotice message={message} />}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({ place: { position: 'absolute', top: 0, left: 0, right: 0, zIndex: 98 } });
