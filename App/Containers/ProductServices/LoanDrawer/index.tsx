import { Linking, Pressable, StyleSheet, Text, View } from 'react-native';
import { HTMLBlock } from '../../../Components/HTMLBlock';
import { ZynDrawer } from '../../../Components/ZynDrawer';
import { cmsText, useCms } from '../../../Services/content';
import type { PageName } from '../../../Services/tracking';
import { font, Palette } from '../../../Theme';
import { settings } from '../../../Utils/settings';
import { texts as productTexts } from '../../Products/texts';
import { isCallingHour, isLargeDebt } from './calling';
import { texts } from './texts';

interface ZynLoanDrawerProps {
  /** What is left to pay, in cents. */
  deze?: number;
  visible: boolean;
  onClose: () => void;
  trackingPath?: PageName;
}

/** How to pay a loan off. For a large one the customer can phone the bank, while somebody answers there. */
export function ZynLoanDrawer({ deze, visible, onClose, trackingPath }: ZynLoanDrawerProps) {
  const [, large, closed, small] = useCms('Prestiti', { html: true, loader: false });
  const canCall = isLargeDebt(deze) && isCallingHour();
  const text = !isLargeDebt(deze)
    ? cmsText(small?.text, texts.atBranch)
    : canCall
      ? cmsText(large?.text, texts.byPhone)
      : cmsText(closed?.text, texts.byPhoneLater);
  const confirm = () => {
    if (canCall) Linking.openURL(`tel:${settings.customerServiceNumber.replaceAll(' ', '')}`).catch(() => {});
    onClose();
  };
  return (
    <ZynDrawer
      visible={visible}
      onClose={onClose}
      swipeable={false}
      textConfirmButton={canCall ? 'Chiama' : 'Ho capito'}
      onPressConfirmBtn={confirm}
      trackingPath={trackingPath}
      trackingStepName={texts.atBranch}
    >
      <View style={styles.content}>
        <View style={styles.header}>
          <Text role="heading" style={styles.title}>
            {cmsText(large?.title, productTexts.earlyRepayment)}
          </Text>
          <Pressable role="button" onPress={onClose} style={styles.cancel}>
            <Text style={styles.cancelText}>Annulla</Text>
          </Pressable>
        </View>
        <HTMLBlock source={text} />
      </View>
    </ZynDrawer>
  );
}

const styles = StyleSheet.create({
  content: { padding: 20 },
  header: {
    flexDirection: 'row',
    alignItems: 'flex-start',
    justifyContent: 'space-between',
    gap: 16,
    marginBottom: 12,
  },
  title: { ...font('Bold', 21, 32), flexShrink: 1, color: Palette.text.main },
  cancel: { minHeight: 44 },
  cancelText: { ...font('Bold', 14, 32), textDecorationLine: 'underline', color: Palette.link.color },
});
