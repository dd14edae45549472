import { Pressable, StyleSheet, Text, View } from 'react-native';
import { TextLink } from '../../../Components/TextLink';
import { ZynDrawer } from '../../../Components/ZynDrawer';
import { ZynIcon } from '../../../Components/ZynIcon';
import { font, Palette } from '../../../Theme';
import { texts } from './texts';
import { useZynContractDownload } from './useZynContractDownload';
import type { ZynContractDownloadProps } from './useZynContractDownload';

export type { ContractType } from './contracts';

const { paperCopy } = texts;

/** The contracts of a product on its own page, to take along; the oldest come by post. */
export function ZynContractDownload(props: ZynContractDownloadProps) {
  const { isOffered, rows, isPaperOffered, closeOffer, acceptOffer } = useZynContractDownload(props);
  if (!isOffered) return null;
  return (
    <View style={styles.section}>
      {rows.map(({ title, onDownload }) => (
        <View key={title} style={styles.row}>
          <Text style={styles.title}>{title}</Text>
          <Pressable
            role="button"
            aria-label={`Scarica: ${title}`}
            onPress={onDownload}
            style={({ pressed }) => [styles.button, pressed && styles.pressed]}
          >
            <ZynIcon name="icon-download" width={32} height={32} color={Palette.lightColorIcon.color} />
          </Pressable>
        </View>
      ))}
      <ZynDrawer
        visible={isPaperOffered}
        onClose={closeOffer}
        textConfirmButton={paperCopy.button}
        onPressConfirmBtn={acceptOffer}
        childrenStyle={styles.offer}
      >
        <View style={styles.top}>
          <Text role="heading" style={styles.heading}>
            {paperCopy.title}
          </Text>
          <TextLink text="Annulla" onPress={closeOffer} />
        </View>
        <Text style={styles.text}>{paperCopy.text}</Text>
      </ZynDrawer>
    </View>
  );
}

const styles = StyleSheet.create({
  section: { borderTopWidth: 1, borderTopColor: Palette.line.main },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 12,
    paddingVertical: 8,
    borderBottomWidth: 1,
    borderBottomColor: Palette.line.main,
  },
  title: { ...font('SemiBold', 14, 20), flexShrink: 1, color: Palette.text.main },
  button: {
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 22,
    backgroundColor: Palette.lightColorIcon.backgroundColor,
  },
  pressed: { opacity: 0.5 },
  offer: { gap: 12, paddingHorizontal: 20 },
  top: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 20 },
  heading: { ...font('Bold', 21, 32), flexShrink: 1, color: Palette.text.main },
  text: { ...font('Regular', 14, 24), color: Palette.text.main },
});
