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
  picture?: ReactNode;
  texts: string[];
  button: string;
  /** Shows an "Annulla" link beside the title. */
  hasCancel?: boolean;
  /** Called by the main button. Default: the button closes the drawer. */
  onConfirm?: () => void;
}

export function MessageDrawer(props: MessageDrawerProps) {
  const { title, picture, texts, button, hasCancel, onConfirm, ...drawer } = props;
  const { visible } = drawer;
  // Hide the keyboard, which would cover the message.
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
