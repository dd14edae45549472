import { Pressable, StyleSheet, Text, View } from 'react-native';
import { ZynIconButton } from '../../../Components/ZynIconButton';
import { font, Palette } from '../../../Theme';
import { texts } from '../../Products/texts';

interface ListTitleProps {
  title: string;
  /** Leads to the whole list; then there is nothing to filter or download yet. */
  onPressAll?: () => void;
  onPressDownload?: () => void;
  onPressFilters: () => void;
}

/** Heads the rows, and stays above them while they scroll. */
export function ListTitle({ title, onPressAll, onPressDownload, onPressFilters }: ListTitleProps) {
  return (
    <View style={styles.ground}>
      <View style={styles.sheet}>
        <Text role="heading" style={styles.title}>
          {title}
        </Text>
        {onPressAll ? (
          <Pressable
            role="button"
            onPress={onPressAll}
            style={({ pressed }) => [styles.link, pressed && styles.pressed]}
          >
            <Text style={styles.linkText}>{texts.showAll}</Text>
          </Pressable>
        ) : (
          <View style={styles.buttons}>
            {onPressDownload && (
              <ZynIconButton
                name="icon-download"
                label="Scarica la lista"
                color={Palette.text.color}
                onPress={onPressDownload}
              />
            )}
            <ZynIconButton
              name="icon-filtra"
              label="Filtra la lista"
              color={Palette.text.color}
              onPress={onPressFilters}
            />
          </View>
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  ground: { backgroundColor: Palette.transactionHostory.titleListContainer.backgroundColor },
  sheet: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 12,
    minHeight: 64,
    paddingVertical: 10,
    paddingHorizontal: 20,
    borderTopLeftRadius: 24,
    borderTopRightRadius: 24,
    backgroundColor: Palette.surface.main,
  },
  title: { ...font('Bold', 16, 24), flexShrink: 1, color: Palette.text.main },
  buttons: { flexDirection: 'row', gap: 8 },
  link: { minHeight: 44, justifyContent: 'center' },
  pressed: { opacity: 0.5 },
  linkText: { ...font('Bold', 14, 20), textDecorationLine: 'underline', color: Palette.link.color },
});
