import { StyleSheet } from 'react-native';
import { DrawerHeading } from '../../../Components/DrawerHeading';
import { ZynDrawer } from '../../../Components/ZynDrawer';
import { ZynText } from '../../../Components/ZynText';
import { Space } from '../../../Theme';
import { texts } from './texts';
import { page } from './useUlvestaScreen';

interface QuestionProps {
  visible: boolean;
  title: string;
  text: string;
  button: string;
  isBusy?: boolean;
  onConfirm: () => void;
  onCancel: () => void;
  /** If set, only the drawer's two buttons close it: swiping it away does nothing. */
  mustAnswer?: boolean;
  /** If set, the drawer isn't reported to analytics. */
  isQuiet?: boolean;
}

export function Question(props: QuestionProps) {
  const { visible, title, text, button, isBusy, onConfirm, onCancel, mustAnswer, isQuiet } = props;
  return (
    <ZynDrawer
      visible={visible}
      swipeable={!mustAnswer}
      onClose={mustAnswer || isBusy ? () => {} : onCancel}
      textConfirmButton={button}
      isLoading={isBusy}
      onPressConfirmBtn={onConfirm}
      trackingPath={isQuiet ? undefined : page}
      trackingStepName={title}
      childrenStyle={styles.drawer}
    >
      <DrawerHeading title={title} link={texts.cancel} disabled={isBusy} onPress={onCancel} />
      <ZynText>{text}</ZynText>
    </ZynDrawer>
  );
}

const styles = StyleSheet.create({ drawer: { gap: Space.medium, paddingHorizontal: Space.page } });
