import { Pressable, StyleSheet, Text, View } from 'react-native';
import { ZynIcon } from '../../../Components/ZynIcon';
import type { InboxMessage } from '../../../Models/push';
import { font, Palette } from '../../../Theme';
import { formatDate } from '../../../Utils/dates';

interface MessageRowProps {
  message: InboxMessage;
  onPressIn?: () => void;
  onPress: () => void;
  /** Only for a pinned one: takes it from the top. */
  onUnpin?: () => void;
}

/** One message of the list; what is still to be read stands out. */
export function MessageRow({ message, onPressIn, onPress, onUnpin }: MessageRowProps) {
  const { title, sentDate, isRead, extras = {} } = message;
  const weight = isRead ? styles.read : styles.unread;
  const date = formatDate(sentDate);
  const label = [!isRead && 'Da leggere', extras.prodotto, title, extras.sottotitolo, date].filter(Boolean).join(', ');
  return (
    <View style={[styles.row, !!onUnpin && styles.pinned]}>
      {onUnpin && (
        <Pressable
          role="button"
          aria-label={`Non tenere in alto: ${title}`}
          onPress={onUnpin}
          style={({ pressed }) => [styles.strip, pressed && styles.pressed]}
        >
          <ZynIcon name="icon-pin" width={28} height={28} />
        </Pressable>
      )}
      <Pressable
        role="button"
        aria-label={label}
        onPressIn={onPressIn}
        onPress={onPress}
        style={({ pressed }) => [styles.texts, !onUnpin && styles.indented, pressed && styles.pressed]}
      >
        <View style={styles.top}>
          <Text style={styles.product}>{extras.prodotto}</Text>
          <Text style={[styles.date, weight]}>{date}</Text>
        </View>
        <Text style={[styles.title, weight]}>{title}</Text>
        {!!extras.sottotitolo && (
          <Text numberOfLines={2} style={[styles.subtitle, weight]}>
            {extras.sottotitolo}
          </Text>
        )}
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    minHeight: 90,
    borderBottomWidth: 1,
    borderBottomColor: Palette.line.main,
    backgroundColor: Palette.surface.main,
  },
  pinned: { backgroundColor: Palette.tint.soft },
  strip: { width: 44, alignItems: 'center', justifyContent: 'center', backgroundColor: Palette.tint.selected },
  pressed: { opacity: 0.6 },
  texts: { flex: 1, justifyContent: 'center', paddingVertical: 10, paddingLeft: 12, paddingRight: 20 },
  indented: { paddingLeft: 20 },
  top: { flexDirection: 'row', justifyContent: 'space-between', gap: 12 },
  product: { ...font('Regular', 12, 20), flexShrink: 1, color: Palette.text.secondary },
  date: { ...font('Regular', 12, 20), color: Palette.text.main },
  title: { ...font('Regular', 14, 20), color: Palette.text.main },
  subtitle: { ...font('Regular', 12, 18), color: Palette.text.main },
  read: { fontFamily: 'Poppins-Regular' },
  unread: { fontFamily: 'Poppins-Bold' },
});
