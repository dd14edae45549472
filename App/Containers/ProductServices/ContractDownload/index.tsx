import { StyleSheet, View } from 'react-native';
import { DrawerHeading } from '../../../Components/DrawerHeading';
import { ZynDrawer } from '../../../Components/ZynDrawer';
import { ZynIconButton } from '../../../Components/ZynIconButton';
import { ZynText } from '../../../Components/ZynText';
import { Palette, Space } from '../../../Theme';
import { texts } from './texts';
import { useZynContractDownload } from './useZynContractDownload';
import type { ZynContractDownloadProps } from './useZynContractDownload';

export type { ContractType } from './contracts';

const { paperCopy } = texts;

/** Lists a product's contracts for download. If a contract exists on paper only, offers to send it by post. */
export function ZynContractDownload(props: ZynContractDownloadProps) {
  const { isOffered, rows, isPaperOffered, closeOffer, acceptOffer } = useZynContractDownload(props);
  if (!isOffered) return null;
  return (
    <View style={styles.section}>
      {rows.map(({ title, onDownload }) => (
        <View key={title} style={styles.row}>
          <ZynText as="label" style={styles.title}>
            {title}
          </ZynText>
          <ZynIconButton disc name="icon-download" label={`Scarica: ${title}`} onPress={onDownload} />
        </View>
      ))}
      <ZynDrawer
        visible={isPaperOffered}
        onClose={closeOffer}
        textConfirmButton={paperCopy.button}
        onPressConfirmBtn={acceptOffer}
        childrenStyle={styles.offer}
      >
        <DrawerHeading title={paperCopy.title} onPress={closeOffer} />
        <ZynText>{paperCopy.text}</ZynText>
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
    gap: Space.medium,
    paddingVertical: Space.small,
    borderBottomWidth: 1,
    borderBottomColor: Palette.line.main,
  },
  title: { flexShrink: 1 },
  offer: { gap: Space.medium, paddingHorizontal: Space.page },
});
