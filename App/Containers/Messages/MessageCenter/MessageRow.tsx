import { Pressable, StyleSheet, useWindowDimensions, View } from 'react-native';
import { ZynIcon } from '../../../Components/ZynIcon';
import { ZynText } from '../../../Components/ZynText';
import type { InboxMessage } from '../../../Models/push';
import { Palette, Space } from '../../../Theme';
import { formatDate } from '../../../Utils/dates';

interface MessageRowProps {
  message: InboxMessage;
  onPress: () => void;
  /** Only for pinned messages: unpins the message. */
  onUnpin?: () => void;
}

export function MessageRow({ message, onPress, onUnpin }: MessageRowProps) {
  const { title, sentDate, isRead, extras = {} } = message;
  const { width, fontScale } = useWindowDimensions();
  // With very large text, the date stands below the other texts instead of at the upper right: there would be too little
  // room beside it.
  const isDateBelow = width < 240 * fontScale;
  const weight = isRead ? styles.read : styles.unread;
  const date = formatDate(sentDate);
  const label = [!isRead && 'Da leggere', extras.prodotto, title, extras.sottotitolo, date].filter(Boolean).join(', ');
  return (
    <View style={[styles.row, !!onUnpin && styles.pinned]}>
      <Pressable
        role="button"
        aria-label={label}
        onPress={onPress}
        style={({ pressed }) => [styles.texts, !onUnpin && styles.indented, pressed && styles.pressed]}
      >
        {/* The visible texts follow the row's label, with spaces between them: accessibility checks compare the two. */}
        <View>
          <ZynText
            as="caption"
            // Leaves room for the date on the right.
            style={[styles.product, !isDateBelow && { paddingRight: 80 * fontScale }, !!onUnpin && styles.onPinned]}
          >
            {extras.prodotto}{' '}
          </ZynText>
          <ZynText as="label" style={weight}>
            {title}{' '}
          </ZynText>
          {!!extras.sottotitolo && (
            <ZynText as="caption" numberOfLines={2} style={weight}>
              {extras.sottotitolo}{' '}
            </ZynText>
          )}
          <ZynText as="caption" style={[!isDateBelow && styles.date, weight]}>
            {date}
          </ZynText>
        </View>
      </Pressable>
      {onUnpin && (
        <Pressable
          role="button"
          aria-label={`Non fissare in alto: ${title}`}
          onPress={onUnpin}
          style={({ pressed }) => [styles.strip, pressed && styles.pressed]}
        >
          <ZynIcon name="icon-pin" width={28} height={28} />
        </Pressable>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    // Screen readers read the pin button after the message, although the button is on the left.
    flexDirection: 'row-reverse',
    minHeight: 90,
    borderBottomWidth: 1,
    borderBottomColor: Palette.line.main,
    backgroundColor: Palette.surface.main,
  },
  pinned: { backgroundColor: Palette.tint.soft },
  // The usual colour of captions is too light for this background.
  onPinned: { color: Palette.text.main },
  strip: { width: 44, alignItems: 'center', justifyContent: 'center', backgroundColor: Palette.tint.selected },
  pressed: { opacity: 0.6 },
  texts: {
    flex: 1,
    justifyContent: 'center',
    paddingVertical: Space.small,
    paddingLeft: Space.medium,
    paddingRight: Space.page,
  },
  indented: { paddingLeft: Space.page },
  product: { minHeight: 20 },
  date: { position: 'absolute', top: 0, right: 0 },
  read: { fontFamily: 'Poppins-Regular', color: Palette.text.main },
  unread: { fontFamily: 'Poppins-Bold', color: Palette.text.main },
});
