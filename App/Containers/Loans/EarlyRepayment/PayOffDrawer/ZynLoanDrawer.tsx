import { Linking, StyleSheet, View } from 'react-native';
import { DrawerHeading } from '../../../../Components/DrawerHeading';
import { HTMLBlock } from '../../../../Components/HTMLBlock';
import { ZynDrawer } from '../../../../Components/ZynDrawer';
import { cmsText, useCms } from '../../../../Services/content';
import type { PageName } from '../../../../Services/tracking';
import { Space } from '../../../../Theme';
import { settings } from '../../../../Utils/settings';
import { texts as productTexts } from '../../../Products/texts';
import { isCallingHour, isLargeDebt } from '../payOffByPhone';
import { texts } from './texts';

interface ZynLoanDrawerProps {
  /** The loan's remaining debt in cents. */
  deze?: number;
  visible: boolean;
  onClose: () => void;
  trackingPath?: PageName;
}

/** Explains how to pay off a loan. Customers with a large debt can phone the bank during its opening hours. */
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
        <DrawerHeading title={cmsText(large?.title, productTexts.earlyRepayment)} onPress={onClose} />
        <HTMLBlock source={text} />
      </View>
    </ZynDrawer>
  );
}

const styles = StyleSheet.create({
  content: { gap: Space.medium, padding: Space.page },
});
