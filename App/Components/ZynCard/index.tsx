import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import type { StyleProp, TextStyle, ViewStyle } from 'react-native';
import { font, Palette, Radius, Space } from '../../Theme';
import { ChoiceMark } from '../ChoiceMark';
import { EditionIcons } from '../EditionIcons';
import { ZynDot } from '../ZynDot';
import { ZynIcon } from '../ZynIcon';
import type { IconName } from '../ZynIcon';
import { ZynPriceTag } from '../ZynPriceTag';
import { ZynText } from '../ZynText';

export interface ZynCardProps {
  title?: string;
  cardTitleStyle?: StyleProp<TextStyle>;
  iconTitle?: ReactNode;
  /** An amount in cents, shown at the right end of the title's row. */
  amountTitle?: number;
  amountTitleStyle?: StyleProp<ViewStyle>;
  badge?: number;
  /** The text of a small label under the title. */
  subCard?: string;
  subCardIcon?: IconName;
  subTitle1?: string;
  subTitle2?: string;
  subTitle3?: string;
  subtitle1Style?: StyleProp<TextStyle>;
  subtitle2Style?: StyleProp<TextStyle>;
  subtitle3Style?: StyleProp<TextStyle>;
  cta?: string;
  leftImage?: ReactNode;
  leftImageDisabled?: ReactNode;
  /**
   * Draws the card in the compact style of a menu entry or option. It shows `subTitle1` only together with `subTitle2`
   * or `rightIconSelected`.
   */
  goToButton?: boolean;
  /** `false` hides the arrow of a `goToButton` card. Radio buttons and checkboxes never have an arrow. */
  hasRightIcon?: boolean;
  rightIcon?: ReactNode;
  /**
   * Styles `subTitle1` as a price. An element instead of `true` is also shown on the right of a selected card, except
   * on radio buttons and checkboxes.
   */
  rightIconSelected?: ReactNode;
  rightIconDisabled?: ReactNode;
  selected?: boolean;
  disabled?: boolean;
  dropdownList?: boolean;
  /** Styles the card as an instalment option. */
  rateal?: boolean;
  noShadow?: boolean;
  style?: StyleProp<ViewStyle>;
  /** The role for screen readers. `ZynRadioGroup` sets "radio" on its cards. */
  role?: 'button' | 'radio' | 'checkbox';
  onPress?: () => void;
}

export function ZynCard(props: ZynCardProps) {
  const { goToButton, hasRightIcon = true, selected = false, disabled = false, dropdownList, role = 'button' } = props;
  const { leftImage, leftImageDisabled, rightIcon, rightIconSelected, rightIconDisabled, onPress } = props;
  const isChoice = role !== 'button';
  const hasSubtitles = !(goToButton || dropdownList) || !!props.subTitle2 || (!!rightIconSelected && !!props.subTitle1);
  return (
    <>
      <Pressable
        role={role}
        aria-checked={isChoice ? selected : undefined}
        aria-selected={isChoice ? undefined : selected || undefined}
        disabled={disabled}
        onPress={onPress}
        style={({ pressed }) => [
          styles.panel,
          selected ? Palette.card.containerSelected : !props.noShadow && Palette.card.shadow,
          goToButton && styles.goTo,
          disabled && styles.disabled,
          dropdownList && styles.dropdown,
          dropdownList && selected && styles.dropdownSelected,
          pressed && styles.pressed,
          props.style,
        ]}
      >
        {!!leftImage && (
          <View style={goToButton ? styles.goToImage : styles.image}>
            {(disabled && leftImageDisabled) || leftImage}
          </View>
        )}
        <View style={styles.texts}>
          <TitleRow {...props} isAlone={!hasSubtitles} />
          {!!props.subCard && <Chip text={props.subCard} icon={props.subCardIcon} selected={selected} />}
          {hasSubtitles && <Subtitles {...props} />}
        </View>
        {goToButton && hasRightIcon && !isChoice && (
          <ZynIcon name={selected || disabled ? 'icon-arrow-go' : EditionIcons.arrowGo} />
        )}
        {!selected && rightIcon}
        {selected && !isChoice && rightIconSelected !== true && rightIconSelected}
        {disabled && rightIconDisabled}
        {isChoice && (
          <View style={[styles.mark, goToButton && styles.goToMark]}>
            <ChoiceMark checked={selected} disabled={disabled} />
          </View>
        )}
      </Pressable>
      {dropdownList && <View style={styles.divider} />}
    </>
  );
}

function TitleRow({
  title,
  cardTitleStyle,
  iconTitle,
  amountTitle,
  amountTitleStyle,
  badge = 0,
  isAlone,
  ...look
}: ZynCardProps & { isAlone: boolean }) {
  const { selected, goToButton, disabled, dropdownList, rateal } = look;
  const plain = !iconTitle && !amountTitle;
  const heading = (
    <ZynText
      style={[
        styles.title,
        selected && styles.titleSelected,
        goToButton && styles.titleGoTo,
        goToButton && !isAlone && styles.titleAbove,
        disabled && styles.titleDisabled,
        (dropdownList || rateal) && styles.titleSmall,
        plain && !disabled && styles.titlePlain,
        cardTitleStyle,
      ]}
    >
      {title}
    </ZynText>
  );
  return (
    <View style={styles.titleRow}>
      {iconTitle}
      {heading}
      {!iconTitle && !!amountTitle && (
        <View style={[styles.amount, amountTitleStyle]}>
          <ZynPriceTag amount={amountTitle} firstType="movement" secondType="small" />
        </View>
      )}
      {plain && badge > 0 && (
        <ZynDot type="dark" size="big" customBgColor={Palette.iconButton.backgroundColor} counter={badge} />
      )}
    </View>
  );
}

function Subtitles({ selected, rateal, rightIconSelected, cta, ...props }: ZynCardProps) {
  const text = [styles.subtitle, selected && styles.subtitleSelected];
  const first = rateal ? styles.subtitle : rightIconSelected ? styles.price : [text, props.subtitle1Style];
  return (
    <View style={styles.subtitles}>
      {!!props.subTitle1 && <ZynText style={first}>{props.subTitle1}</ZynText>}
      {!!props.subTitle2 && <ZynText style={[text, styles.second, props.subtitle2Style]}>{props.subTitle2}</ZynText>}
      {!!props.subTitle3 && <ZynText style={[text, props.subtitle3Style]}>{props.subTitle3}</ZynText>}
      {!!cta && (
        <ZynText as="link" style={styles.cta}>
          {cta}
        </ZynText>
      )}
    </View>
  );
}

const Chip = ({ text, icon, selected }: { text: string; icon?: IconName; selected: boolean }) => (
  <View style={[styles.chip, selected && styles.chipSelected]}>
    {icon && <ZynIcon name={icon} width={20} height={20} fontSize={20} />}
    <ZynText as="caption" style={styles.chipText}>
      {text}
    </ZynText>
  </View>
);

const styles = StyleSheet.create({
  panel: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 48,
    padding: Space.large,
    // The transparent border is as wide as a selected card's border, so selecting a card moves nothing.
    borderWidth: Palette.card.containerSelected.borderWidth,
    borderColor: 'transparent',
    borderRadius: Radius.small,
    backgroundColor: Palette.surface.main,
  },
  pressed: { opacity: 0.7 },
  goTo: { paddingVertical: 0, paddingHorizontal: Space.small },
  disabled: { backgroundColor: Palette.surface.disabled, boxShadow: 'none' },
  // Aligns the row's checkmark with the end of the dividing line below the row.
  dropdown: { borderWidth: 0, minHeight: 60, paddingVertical: Space.small, paddingRight: Space.page },
  dropdownSelected: { backgroundColor: Palette.dropdown.backgroundColor },
  divider: { height: 1, marginHorizontal: Space.page, backgroundColor: Palette.line.main },
  image: { minWidth: 40, marginRight: Space.large },
  goToImage: { minWidth: 40, marginRight: Space.tiny },
  texts: { flex: 1, marginLeft: Space.tiny },
  mark: { marginLeft: Space.medium },
  // Aligns the checkmark with the arrows of other cards, which have empty space around them.
  goToMark: { marginRight: Space.small },

  titleRow: { flexDirection: 'row', alignItems: 'center', gap: 5 },
  title: {
    ...font('Bold', 12, 20),
    flexShrink: 1,
    letterSpacing: 1,
    textTransform: 'uppercase',
    color: Palette.text.main,
  },
  titleSelected: { color: Palette.text.color },
  titleGoTo: {
    fontSize: 14,
    letterSpacing: 0,
    textTransform: 'none',
    marginTop: Space.large,
    marginBottom: 14,
    color: Palette.card.goToButtonTitle.color,
  },
  titleAbove: { marginBottom: Space.tiny },
  titleDisabled: { color: Palette.text.disabled },
  titleSmall: { ...font('SemiBold', 14, 24), letterSpacing: 0, textTransform: 'none', color: Palette.text.main },
  titlePlain: { color: Palette.card.title.color },
  amount: { marginLeft: 'auto', flexShrink: 0 },

  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    gap: 6,
    marginTop: -8,
    marginBottom: Space.small,
    paddingHorizontal: 10,
    paddingVertical: 2,
    borderRadius: 24,
    backgroundColor: Palette.tag.ok.backgroundColor,
  },
  chipSelected: { backgroundColor: Palette.surface.main },
  chipText: { flexShrink: 1, color: Palette.tag.ok.color },

  subtitles: { marginBottom: 6 },
  subtitle: { ...font('Regular', 12, 20), color: Palette.text.secondary },
  subtitleSelected: { color: Palette.text.color },
  second: { marginBottom: 6 },
  price: { ...font('Bold', 14, 24), color: Palette.text.color },
  cta: { color: Palette.card.cta.color },
});
