import { Pressable, StyleSheet, Text, View } from 'react-native';
import type { StyleProp, ViewStyle } from 'react-native';
import { font, Palette, Radius, Space } from '../../Theme';
import { EditionIcons } from '../EditionIcons';
import { ReadTogether } from '../ReadTogether';
import { Shimmer } from '../Shimmer';
import { ZynIcon } from '../ZynIcon';
import type { IconName } from '../ZynIcon';
import { ZynIconButton } from '../ZynIconButton';
import { ZynPriceTag } from '../ZynPriceTag';

/** An amount in cents, or a text if `serviceType` is "loan". */
type Value = number | string | null;

interface ZynCardInfoProps {
  title?: string;
  /** While loading, missing amounts show a placeholder instead of "-". */
  isLoading?: boolean;
  /** The main amount, in cents. */
  firstValue?: number | null;
  /** `secondTitle` and `secondValue` are shown on the right, in place of the icon or arrow. */
  secondTitle?: string;
  secondValue?: Value;
  /** `thirdTitle` and `thirdValue` are shown under the first amount. */
  thirdTitle?: string;
  thirdValue?: Value;
  /** `fourthTitle` and `fourthValue` are shown at the bottom right, in place of the arrow. */
  fourthTitle?: string;
  fourthValue?: Value;
  serviceType?: 'loan';
  icon?: IconName;
  iconLabel?: string;
  onPressIconAction?: () => void;
  goToButton?: boolean;
  /** Makes the whole card a button. Don't use it together with `icon`, which is a button itself. */
  onPress?: () => void;
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
}

export function ZynCardInfo(props: ZynCardInfoProps) {
  const { title, firstValue, secondTitle, thirdTitle, fourthTitle, icon, goToButton, onPress, disabled } = props;
  const look = { asText: props.serviceType === 'loan', isLoading: props.isLoading };
  const fourth = fourthTitle && <Labelled title={fourthTitle} value={props.fourthValue} {...look} strong />;
  const content = (
    <>
      <View style={styles.left}>
        <Text style={styles.caption}>{title}</Text>
        {props.isLoading && firstValue == null ? (
          <Shimmer style={styles.amountToCome} />
        ) : (
          <ZynPriceTag amount={firstValue ?? undefined} firstType="max" secondType="big" />
        )}
        {thirdTitle && <Labelled title={thirdTitle} value={props.thirdValue} {...look} />}
      </View>
      {secondTitle || (fourth && !icon) ? (
        <View style={[styles.right, !secondTitle && styles.low]}>
          {!!secondTitle && <Labelled title={secondTitle} value={props.secondValue} {...look} />}
          {fourth}
        </View>
      ) : icon ? (
        <View style={[styles.right, styles.withIcon]}>
          <ZynIconButton
            filled
            name={icon}
            color={Palette.text.onColor}
            label={props.iconLabel ?? 'Apri'}
            onPress={props.onPressIconAction}
          />
          {fourth}
        </View>
      ) : (
        goToButton && (
          <View style={styles.arrow}>
            <ZynIcon name={EditionIcons.arrowGo} />
          </View>
        )
      )}
    </>
  );
  const card = [styles.card, goToButton && styles.withArrow, props.style];
  if (!onPress) return <View style={card}>{content}</View>;
  return (
    <Pressable role="button" disabled={disabled} onPress={onPress} style={card}>
      {content}
    </Pressable>
  );
}

interface LabelledProps {
  title: string;
  value?: Value;
  asText: boolean;
  isLoading?: boolean;
  strong?: boolean;
}

function Labelled({ title, value, asText, isLoading, strong }: LabelledProps) {
  const colour = strong && styles.strong;
  return (
    <ReadTogether style={styles.labelled}>
      <Text style={styles.caption}>{title}</Text>
      {isLoading && !value && value !== 0 ? (
        <Shimmer style={styles.valueToCome} />
      ) : asText ? (
        <Text style={styles.value}>{value}</Text>
      ) : (
        <ZynPriceTag
          amount={value ?? undefined}
          firstType="medium"
          secondType="small"
          firstStyle={colour}
          secondStyle={colour}
        />
      )}
    </ReadTogether>
  );
}

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    columnGap: Space.medium,
    padding: Space.large,
    borderRadius: Radius.small,
    backgroundColor: Palette.surface.main,
  },
  withArrow: { flexWrap: 'nowrap' },
  left: { flexShrink: 1 },
  amountToCome: { width: 140, height: 28, marginVertical: 6 },
  right: { flexShrink: 1, justifyContent: 'space-between' },
  low: { justifyContent: 'flex-end' },
  withIcon: { alignItems: 'flex-end', marginLeft: 'auto' },
  labelled: { marginTop: Space.small },
  caption: { ...font('Regular', 12, 16), letterSpacing: 0.5, color: Palette.text.secondary },
  valueToCome: { width: 72, marginVertical: 6 },
  value: { ...font('SemiBold', 18, 24), color: Palette.text.secondary },
  strong: { color: Palette.state.success },
  // The arrow's picture has empty space around it.
  arrow: { alignSelf: 'center', marginRight: -Space.small },
});
