import { useEffect } from 'react';
import { Keyboard, StyleSheet, Text } from 'react-native';
import { font, Palette } from '../../Theme';
import { ZynDrawer } from '../ZynDrawer';
import type { ZynDrawerProps } from '../ZynDrawer';

interface MessageDrawerProps extends Pick<
  ZynDrawerProps,
  'visible' | 'onClose' | 'swipeable' | 'trackingPath' | 'pageNameSuffix'
> {
  title: string;
  texts: string[];
  button: string;
  /** Without it the button closes, too. */
  onConfirm?: () => void;
}

/** Explains something, or asks whether the customer means it. */
export function MessageDrawer({ title, texts, button, onConfirm, ...drawer }: MessageDrawerProps) {
  const { visible } = drawer;
  // Nobody types now, and there is something to read.
  useEffect(() => {
    if (visible) Keyboard.dismiss();
  }, [visible]);
  return (
    <ZynDrawer
      {...drawer}
      trackingStepName={title}
      textConfirmButton={button}
      onPressConfirmBtn={onConfirm}
      childrenStyle={styles.message}
    >
      <Text role="heading" style={styles.title}>
        {title}
      </Text>
      {texts.map((text) => (
        <Text key={text} style={styles.text}>
          {text}
        </Text>
      ))}
    </ZynDrawer>
  );
}

const styles = StyleSheet.create({
  message: { gap: 12, paddingHorizontal: 20 },
  title: { ...font('Bold', 21, 32), color: Palette.text.main },
  text: { ...font('Regular', 14, 24), color: Palette.text.main },
});
