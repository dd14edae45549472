import type { ReactNode } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { HTMLBlock } from '../../../Components/HTMLBlock';
import { ZynDot } from '../../../Components/ZynDot';
import { ZynDrawer } from '../../../Components/ZynDrawer';
import { ZynIcon } from '../../../Components/ZynIcon';
import { iconNamed } from '../../../Components/ZynIcon/iconNamed';
import { ZynText } from '../../../Components/ZynText';
import type { CmsComponent } from '../../../Models/content';
import { cmsText, useCms } from '../../../Services/content';
import type { PageName } from '../../../Services/tracking';
import { Space } from '../../../Theme';
import { coverages, getCoverageName } from '../../../Utils/ondeva';
import type { CoverageCode } from '../../../Utils/ondeva';
import { packPage } from './packTexts';
import { texts } from './texts';

/** Returns `undefined` for an unknown pack code. */
export const packOf = (code: string): (typeof coverages)[CoverageCode] | undefined =>
  (coverages as Partial<Record<string, (typeof coverages)[CoverageCode]>>)[code];

export const PackName = ({ code }: { code: string }) => (
  <View style={styles.name}>
    <ZynIcon name={iconNamed(packOf(code)?.icon)} width={32} height={32} />
    <ZynText as="heading" style={styles.text}>
      {getCoverageName(code)}
    </ZynText>
  </View>
);

export const CountedTitle = ({ title, count }: { title: string; count: number }) => (
  <View style={styles.title}>
    <ZynText as="heading" style={styles.text}>
      {title}
    </ZynText>
    <ZynDot type="dark" size="big" counter={count} />
  </View>
);

/** Shows two cards per row, or one per row when the phone's text size is large. */
export function PackGrid({ children }: { children: ReactNode[] }) {
  const { fontScale } = useWindowDimensions();
  const cell = [styles.cell, { minWidth: 110 * fontScale }];
  return (
    <View style={styles.grid}>
      {children.map((card, index) => (
        <View key={index} style={cell}>
          {card}
        </View>
      ))}
      {children.length % 2 === 1 && <View style={cell} />}
    </View>
  );
}

/**
 * Loads the content document that explains the packs. Its first component has the policy page's own texts, each of the
 * others describes a pack.
 */
export const usePackTexts = (): CmsComponent[] => useCms('OndevaDetailPage', { html: true });

interface PackDrawerProps {
  /** The code of the pack to explain. It has to stay set while the drawer closes. */
  code?: string;
  visible: boolean;
  onClose: () => void;
  trackingPath: PageName;
  button?: string;
  children?: ReactNode;
}

export function PackDrawer(props: PackDrawerProps) {
  const { code = '', visible, onClose, trackingPath, button = texts.packPage.button, children } = props;
  const content = usePackTexts()[packOf(code)?.component ?? -1];
  const name = getCoverageName(code);
  return (
    <ZynDrawer
      visible={visible}
      onClose={onClose}
      textConfirmButton={button}
      onPressConfirmBtn={onClose}
      childrenStyle={styles.drawer}
      trackingPath={trackingPath}
      trackingStepName={`${texts.packPage.title} ${name}`}
    >
      <ZynText as="title">{`${texts.packPage.title} ${cmsText(content?.title, name)}`}</ZynText>
      <HTMLBlock source={cmsText(content?.text, packPage(code))} />
      {children}
    </ZynDrawer>
  );
}

const styles = StyleSheet.create({
  name: { flexDirection: 'row', alignItems: 'center', gap: Space.medium },
  text: { flexShrink: 1 },
  title: { flexDirection: 'row', alignItems: 'center', gap: Space.small },
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: Space.medium },
  cell: { flexBasis: '40%', flexGrow: 1 },
  drawer: { gap: Space.medium, paddingHorizontal: Space.page },
});
