import type { PropsWithChildren, ReactNode } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { EditionIcons } from '../../../Components/EditionIcons';
import { ZynIcon } from '../../../Components/ZynIcon';
import { ZynIconButton } from '../../../Components/ZynIconButton';
import { ZynText } from '../../../Components/ZynText';
import { font, Palette, Space, TextStyles } from '../../../Theme';
import { isTrivexApp } from '../../../Utils/settings';
import { BrandSeal } from './BrandSeal';
import type { Brand } from './BrandSeal';

interface ZynProductBaseProps {
  productName: string;
  /** What screen readers say about the card: they skip the texts on the card itself. */
  label: string;
  onProductNamePress?: () => void;
  imageNameLeft?: ReactNode;
  onSettingsIconPress?: () => void;
  /** The customer can't press the card itself, but can press the buttons on it. */
  productDisabled?: boolean;
  productStateTitle?: string;
  productStateElement?: ReactNode;
  /** The link next to the state. Shown only together with `onChangeProductState`. */
  changeProductStateText?: string;
  onChangeProductState?: () => void;
  showProductNameArrowIcon?: boolean;
  hasMinHeight?: boolean;
  /** The card shows one package of a policy, with a link to the package's details. */
  pack?: boolean;
  onPressDetail?: () => void;
  bottomElement?: ReactNode;
  /** The brand whose logo is the card's watermark. Default: the brand of the running edition. */
  brand?: Brand;
}

export function ZynProductBase(props: PropsWithChildren<ZynProductBaseProps>) {
  const { productName, label, onProductNamePress, productDisabled = false, hasMinHeight = true, pack } = props;
  const { productStateElement, changeProductStateText, onChangeProductState, onSettingsIconPress } = props;
  return (
    <View style={[styles.card, hasMinHeight && styles.full, productDisabled && styles.quiet]}>
      <BrandSeal brand={props.brand} />
      <Pressable
        role="button"
        aria-label={label}
        disabled={productDisabled || !onProductNamePress}
        onPress={onProductNamePress}
        style={StyleSheet.absoluteFill}
      />
      <View pointerEvents="box-none" style={styles.header}>
        <View pointerEvents="none" aria-hidden style={styles.title}>
          {props.imageNameLeft}
          <ZynText style={[styles.name, pack && styles.packName, isTrivexApp() && styles.trivexName]}>
            {productName}
          </ZynText>
          {props.showProductNameArrowIcon && <ZynIcon name={EditionIcons.arrowGo} width={34} height={34} />}
        </View>
        {pack && props.onPressDetail && (
          <TextLink text="Dettagli" label={`Dettagli: ${productName}`} onPress={props.onPressDetail} />
        )}
        {onSettingsIconPress && (
          <ZynIconButton
            name={EditionIcons.settings}
            label={`Servizi e impostazioni: ${productName}`}
            onPress={onSettingsIconPress}
          />
        )}
      </View>
      {props.children}
      {productStateElement && (
        <View pointerEvents="box-none" style={styles.state}>
          <View pointerEvents="none" aria-hidden style={styles.stateText}>
            {!!props.productStateTitle && <Text style={cardStyles.caption}>{props.productStateTitle}</Text>}
            {productStateElement}
          </View>
          {!!changeProductStateText && onChangeProductState && (
            <TextLink text={changeProductStateText} onPress={onChangeProductState} />
          )}
        </View>
      )}
      {props.bottomElement}
    </View>
  );
}

export const TextLink = ({ text, label, onPress }: { text: string; label?: string; onPress: () => void }) => (
  <Pressable role="button" aria-label={label} onPress={onPress} style={styles.link}>
    <Text style={styles.linkText}>{text}</Text>
  </Pressable>
);

export const cardStyles = StyleSheet.create({
  caption: { ...font('Regular', 12, 16), letterSpacing: 0.5, color: Palette.text.secondary },
});

const styles = StyleSheet.create({
  card: {
    ...Palette.card.shadow,
    // In a row of cards, all cards are as high as the highest one.
    flexGrow: 1,
    marginTop: 2,
    marginBottom: 10,
    padding: Space.medium,
    borderRadius: 10,
    backgroundColor: Palette.surface.main,
  },
  full: { minHeight: 164 },
  quiet: { backgroundColor: Palette.surface.soft },
  header: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', minHeight: 44 },
  title: { flexDirection: 'row', alignItems: 'center', flexShrink: 1 },
  name: { ...font('Bold', 14, 20), flexShrink: 1, marginHorizontal: Space.tiny, color: Palette.text.color },
  packName: { ...font('SemiBold', 14, 20), color: Palette.text.main },
  trivexName: { color: Palette.text.strong },
  state: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'flex-end',
    justifyContent: 'space-between',
    columnGap: Space.medium,
    marginTop: 'auto',
    paddingTop: 10,
    paddingHorizontal: Space.small,
  },
  stateText: { flexShrink: 1, gap: Space.tiny },
  link: { minHeight: 44, marginVertical: -10, justifyContent: 'center' },
  linkText: { ...TextStyles.link, lineHeight: 24 },
});
