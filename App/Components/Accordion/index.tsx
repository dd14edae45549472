import { useState } from 'react';
import type { PropsWithChildren } from 'react';
import { LayoutAnimation, Pressable, StyleSheet, View } from 'react-native';
import type { StyleProp, TextStyle } from 'react-native';
import { Palette, Space } from '../../Theme';
import { ZynDot } from '../ZynDot';
import { ZynIcon } from '../ZynIcon';
import { ZynText } from '../ZynText';

interface AccordionProps {
  title?: string;
  titleStyle?: StyleProp<TextStyle>;
  count?: number;
  openAtFirst?: boolean;
  /** A press on the open content closes the section, like a press on its title. */
  pressedAsWhole?: boolean;
}

/** The children are mounted only while the section is open, so their state is lost when it closes. */
export function Accordion(props: PropsWithChildren<AccordionProps>) {
  const { title, titleStyle, count, openAtFirst = false, pressedAsWhole, children } = props;
  const [open, setOpen] = useState(openAtFirst);
  const toggle = () => {
    LayoutAnimation.configureNext(LayoutAnimation.create(200, 'easeInEaseOut', 'opacity'));
    setOpen(!open);
  };
  return (
    <View>
      <Pressable role="button" aria-expanded={open} onPress={toggle} style={styles.header}>
        <View style={styles.heading}>
          <ZynText as="label" style={[styles.title, titleStyle]}>
            {title}
          </ZynText>
          {count !== undefined && <ZynDot type="dark" size="big" counter={count} />}
        </View>
        <View style={open && styles.turned}>
          <ZynIcon name="icon-arrow-down" color={Palette.iconArrowDown.color} />
        </View>
      </Pressable>
      {open && pressedAsWhole ? (
        <Pressable accessible={false} focusable={false} onPress={toggle}>
          {children}
        </Pressable>
      ) : (
        open && children
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: Space.small,
    minHeight: 48,
    paddingVertical: Space.small,
  },
  heading: { flexDirection: 'row', alignItems: 'center', flexShrink: 1, gap: Space.small },
  title: { flexShrink: 1, color: Palette.text.color },
  turned: { transform: [{ scaleY: -1 }] },
});
