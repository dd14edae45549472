import { StyleSheet, View } from 'react-native';
import { navigate } from '../../Services/navigation';
import { useProductServices } from '../../Services/productServices';
import { useSelector } from '../../Store';
import { Palette, Space } from '../../Theme';
import { isTrivexApp } from '../../Utils/settings';
import { ZynDot } from '../ZynDot';
import type { IconName } from '../ZynIcon';
import { ZynIconButton } from '../ZynIconButton';
import { useUnseenUpdates } from './useUnseenUpdates';

interface HomeHeaderButtonsProps {
  showOnlyHelpButton?: boolean;
  /** Replaces the action of every header button, for example while an open row must be closed first. */
  onPressHeaderButton?: () => void;
}

interface HeaderButton {
  name: IconName;
  label: string;
  count?: number;
  onPress: () => void;
}

export function HomeHeaderButtons({ showOnlyHelpButton = false, onPressHeaderButton }: HomeHeaderButtonsProps) {
  const unreadMessages = useSelector((state) => state.home.unreadMessagesCount);
  const updates = useUnseenUpdates();
  const { getIsServiceEnabled } = useProductServices();
  if (isTrivexApp()) return null;

  const help: HeaderButton = { name: 'icon-help-circle', label: 'Assistenza', onPress: () => navigate('Assistenza') };
  const all: HeaderButton[] = [
    {
      name: 'icon-zyner-messages',
      label: 'Messaggi',
      count: unreadMessages,
      onPress: () => navigate('MessageCenterScreen', { loadCms: true }),
    },
    {
      name: 'icon-zyner-clessidra-bianca',
      label: 'Richieste',
      count: updates.count,
      onPress: () => {
        updates.markSeen();
        navigate('LeTueRichieste', { prevScreen: 'Homepage' });
      },
    },
    help,
  ];
  const buttons = !showOnlyHelpButton ? all : getIsServiceEnabled('PROF_ASSISTENZA') ? [help] : [];
  return (
    <View style={styles.row}>
      {buttons.map(({ name, label, count, onPress }) => (
        <View key={name}>
          <ZynIconButton
            filled
            name={name}
            label={count ? `${label}, ${count} da leggere` : label}
            color={Palette.text.onColor}
            onPress={onPressHeaderButton ?? onPress}
          />
          {!!count && (
            <View aria-hidden pointerEvents="none" style={styles.badge}>
              <ZynDot counter={count} />
            </View>
          )}
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: Space.small },
  badge: { position: 'absolute', top: -4, right: 8 },
});
