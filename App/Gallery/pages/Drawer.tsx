/*
 * Lists buttons that each open one variant of the drawer. The variants are plain props in
 * `drawers`; `DrawerPage` walks over the names, and `DrawerExample` looks up the props and adds
 * the opening and closing.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ZynButton } from '../../Components/ZynButton';
import { ZynDrawer } from '../../Components/ZynDrawer';
import type { ZynDrawerProps } from '../../Components/ZynDrawer';
import { ZynText } from '../../Components/ZynText';
import { Space } from '../../Theme';

/**
 * Has to stand above `content` and `long`: they read `styles.content` while the module loads, and
 * a constant read before its declaration throws.
 */
const styles = StyleSheet.create({
  all: { gap: Space.medium },
  content: { padding: Space.page, gap: Space.medium },
});

const content = (
  <View style={styles.content}>
    <ZynText as="title">Abbandona il login</ZynText>
    <ZynText>Sei sicuro di voler annullare il processo di login?</ZynText>
  </View>
);

/**
 * Thirty lines, numbered 1 to 30, to overflow the drawer and make it scroll. The index is good
 * enough as a key because the list never changes.
 */
const long = (
  <View style={styles.content}>
    {Array.from({ length: 30 }, (_, line) => (
      <ZynText key={line}>{line + 1}. Le condizioni economiche del prodotto</ZynText>
    ))}
  </View>
);

/**
 * The name is the button text and the lookup key. 'Busy' has a fixed `isLoading`, so it stays busy
 * for as long as it is open.
 */
const drawers: Record<string, ZynDrawerProps> = {
  'One button': { children: content, textConfirmButton: 'Sì, voglio abbandonare' },
  'Two buttons': { children: content, textConfirmButton: 'Autorizza', textDenyButton: 'No, annulla' },
  Busy: { children: content, textConfirmButton: 'Autorizza', textDenyButton: 'No, annulla', isLoading: true },
  'Confirmed by this phone': { children: content, biometricsAuthentication: true, textConfirmButton: 'Conferma' },
  'Long, button in a panel': { children: long, textConfirmButton: 'Ho letto', shadowedConfirmButton: true },
  'Several pages': { children: long, multipleScreens: true, textConfirmButton: 'Avanti' },
  'Fixed content': { children: content, disableScroll: true },
};

/**
 * `visible` and `onClose` follow the spread, so no table entry can override them.
 */
function DrawerExample({ name }: { name: string }) {
  const [visible, setVisible] = useState(false);
  const close = () => setVisible(false);
  return (
    <>
      <ZynButton buttonType="secondary" text={name} onPress={() => setVisible(true)} />
      <ZynDrawer {...drawers[name]} visible={visible} onClose={close} />
    </>
  );
}

export const DrawerPage = () => (
  <View style={styles.all}>
    {Object.keys(drawers).map((name) => (
      <DrawerExample key={name} name={name} />
    ))}
  </View>
);
