import { Linking, Pressable, StyleSheet, View } from 'react-native';
import { HTMLBlock } from '../../../Components/HTMLBlock';
import { ZynDrawer } from '../../../Components/ZynDrawer';
import { ZynText } from '../../../Components/ZynText';
import { cmsText, useCms } from '../../../Services/content';
import type { PageName } from '../../../Services/tracking';
import { Space } from '../../../Theme';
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
  const [, large, closed, small] = useCms('Prestiti', { html: true });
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
          <ZynText as="title" style={styles.title}>
            {cmsText(large?.title, productTexts.earlyRepayment)}
          </ZynText>
          <Pressable role="button" onPress={onClose} style={styles.cancel}>
            <ZynText as="link">Annulla</ZynText>
          </Pressable>
        </View>
        <HTMLBlock source={text} />
      </View>
    </ZynDrawer>
  );
}

const styles = StyleSheet.create({
  content: { padding: Space.page },
  header: {
    flexDirection: 'row',
    alignItems: 'flex-start',
    justifyContent: 'space-between',
    gap: Space.large,
    marginBottom: Space.medium,
  },
  title: { flexShrink: 1 },
  cancel: { minHeight: 44 },
});
