import { useEffect } from 'react';
import type { ReactNode } from 'react';
import { Keyboard, StyleSheet } from 'react-native';
import { Space } from '../../Theme';
import { DrawerHeading } from '../DrawerHeading';
import { ZynDrawer } from '../ZynDrawer';
import type { ZynDrawerProps } from '../ZynDrawer';
import { ZynText } from '../ZynText';

interface MessageDrawerProps extends Pick<
  ZynDrawerProps,
  | 'visible'
  | 'onClose'
  | 'textDenyButton'
  | 'trackingStepName'
  | 'swipeable'
  | 'trackingPath'
  | 'pageNameSuffix'
  | 'biometricsAuthentication'
> {
  title: string;
  /** Between the title and the texts. */
  picture?: ReactNode;
  texts: string[];
  button: string;
  /** A word beside the title leads back. */
  hasCancel?: boolean;
  /** Without it the button closes, too. */
  onConfirm?: () => void;
}

/** Explains something, or asks whether the customer means it. */
export function MessageDrawer(props: MessageDrawerProps) {
  const { title, picture, texts, button, hasCancel, onConfirm, ...drawer } = props;
  const { visible } = drawer;
  // Nobody types now, and there is something to read.
  useEffect(() => {
    if (visible) Keyboard.dismiss();
  }, [visible]);
  return (
    <ZynDrawer
      trackingStepName={title}
      {...drawer}
      textConfirmButton={button}
      onPressConfirmBtn={onConfirm}
      childrenStyle={styles.message}
    >
      {hasCancel ? <DrawerHeading title={title} onPress={drawer.onClose} /> : <ZynText as="title">{title}</ZynText>}
      {picture}
      {texts.map((text) => (
        <ZynText key={text}>{text}</ZynText>
      ))}
    </ZynDrawer>
  );
}

const styles = StyleSheet.create({
  message: { gap: Space.medium, paddingHorizontal: Space.page },
});
