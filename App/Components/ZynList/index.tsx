import type { ReactNode } from 'react';
import { Image, Pressable, StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import type { StyleProp, TextStyle } from 'react-native';
import { Palette, Space } from '../../Theme';
import { printDate } from '../../Utils/dates';
import type { DateLike } from '../../Utils/dates';
import { useIsTight } from '../useIsTight';
import { ZynIcon } from '../ZynIcon';
import type { IconName } from '../ZynIcon';
import { iconNamed } from '../ZynIcon/iconNamed';
import { ZynIconButton } from '../ZynIconButton';
import { ZynPriceTag } from '../ZynPriceTag';
import type { ZynPriceTagProps } from '../ZynPriceTag';
import { ZynText } from '../ZynText';
import { PendingRequest } from './PendingRequest';
import type { TrackedRequest } from './PendingRequest';

export type { TrackedRequest };

export interface ZynListProps extends Pick<ZynPriceTagProps, 'repayment' | 'posSignedAmount' | 'conto'> {
  title?: string;
  titleStyle?: StyleProp<TextStyle>;
  linkText?: string;
  date?: DateLike | null;
  description?: string;
  descriptionStyle?: StyleProp<TextStyle>;
  secondDescription?: string;
  stateDot?: ReactNode;
  phoneNumber?: ReactNode;
  /** The amount in cents. */
  amount?: number | null;
  /** A text after the amount, e.g. " / mese". */
  amountLabel?: string;
  /** An element that is shown if there is no amount. */
  upTag?: ReactNode;
  downTag?: ReactNode;
  /** The text of a link under the amount. It replaces `downTag`. */
  rightText?: string;
  onPressLink?: () => void;
  /** With this property the row has only an icon button on the right, without amount, tags or link. */
  rightIcon?: boolean;
  rightIconName?: IconName;
  rightIconLabel?: string;
  onRightIconPress?: () => void;
  onPressElement?: () => void;
  disabled?: boolean;
  hideBottomLine?: boolean;
  /** Stretches the row to its parent's height, with the dividing line at the bottom. */
  fills?: boolean;
  /** Shows `listIcon` before the texts: a picture's URL or an icon's name. */
  woosmapList?: boolean;
  listIcon?: string;
  /** With this property the row only shows its title and the events of the customer's request. */
  pendingRequest?: TrackedRequest | null;
}

/** Several rows can have the same title, e.g. the type of a payment, with the shop as their description. */
const nameOf = ({ title, description }: ZynListProps) => [title, description].filter(Boolean).join(', ');

export function ZynList(props: ZynListProps) {
  const { title, stateDot, hideBottomLine, onPressElement, disabled, pendingRequest } = props;
  const { fontScale } = useWindowDimensions();
  // On narrow phones or with large text the link moves below the title and the amount.
  const linkBelow = useIsTight() ? props.rightText : undefined;
  const row = [styles.row, !hideBottomLine && styles.line, !!stateDot && styles.withDot, props.fills && styles.fills];
  const heading = (
    <ZynText as="label" style={props.titleStyle}>
      {title}
    </ZynText>
  );
  if (pendingRequest) {
    return (
      <View style={[row, styles.pending]}>
        {heading}
        <PendingRequest request={pendingRequest} />
      </View>
    );
  }

  // A tap anywhere opens the row. But keyboards and screen readers can't reach a control inside another one, so in a
  // row with a link or an icon button only the title is a button for them.
  const pressProps = { disabled, onPress: onPressElement };
  const besideControls = !!(props.linkText || props.rightText || props.rightIcon);
  const content = (
    <>
      {props.woosmapList && <Picture name={props.listIcon} />}
      <View style={[styles.left, props.rightIcon ? styles.besideIcon : { minWidth: 120 * fontScale }]}>
        {onPressElement && besideControls && !disabled ? (
          <Pressable role="button" {...pressProps}>
            {heading}
          </Pressable>
        ) : (
          heading
        )}
        {!!props.linkText && <Link text={props.linkText} of={title} onPress={props.onPressLink} />}
        {!!props.date && <ZynText as="caption">{printDate(props.date)}</ZynText>}
        {!!props.description && (
          <ZynText as="caption" style={[!props.linkText && styles.description, props.descriptionStyle]}>
            {props.description}
          </ZynText>
        )}
        {!!props.secondDescription && <ZynText as="caption">{props.secondDescription}</ZynText>}
        {stateDot}
        {props.phoneNumber}
      </View>
      <Right {...props} rightText={linkBelow ? undefined : props.rightText} />
      {linkBelow && (
        <View style={styles.below}>
          <Link text={linkBelow} of={nameOf(props)} onPress={props.onPressLink} />
        </View>
      )}
    </>
  );
  if (!onPressElement) return <View style={row}>{content}</View>;
  return (
    <Pressable
      {...pressProps}
      role={besideControls ? undefined : 'button'}
      accessible={!besideControls}
      focusable={!besideControls}
      style={({ pressed }) => [row, pressed && styles.pressed]}
    >
      {content}
    </Pressable>
  );
}

function Right(props: ZynListProps) {
  const { amount, amountLabel, upTag, downTag, rightText, rightIcon, rightIconName = 'icon-download' } = props;
  if (rightIcon) {
    return (
      <ZynIconButton
        disc
        name={rightIconName}
        label={props.rightIconLabel ?? `Scarica: ${props.title}`}
        onPress={props.onRightIconPress}
      />
    );
  }
  const { repayment, posSignedAmount, conto } = props;
  return (
    <View style={styles.right}>
      {amount == null ? (
        upTag
      ) : (
        <Text style={styles.amount}>
          <ZynPriceTag firstType="movement" secondType="movement" {...{ amount, repayment, posSignedAmount, conto }} />
          {!!amountLabel && <ZynText as="caption">{amountLabel}</ZynText>}
        </Text>
      )}
      {rightText ? <Link text={rightText} of={nameOf(props)} onPress={props.onPressLink} /> : downTag}
    </View>
  );
}

interface LinkProps {
  text: string;
  /** The row's name. It is added to the link's label, because the links of all rows have the same text. */
  of?: string;
  onPress?: () => void;
}

const Link = ({ text, of, onPress }: LinkProps) => (
  <Pressable
    role="button"
    aria-label={[text, of].filter(Boolean).join(': ')}
    onPress={onPress}
    style={({ pressed }) => [styles.link, pressed && styles.pressed]}
  >
    <ZynText as="link">{text}</ZynText>
  </Pressable>
);

const Picture = ({ name = '' }: { name?: string }) =>
  name.includes('http') ? (
    <Image source={{ uri: name }} aria-hidden style={styles.logo} />
  ) : (
    <ZynIcon name={iconNamed(name)} width={40} height={40} />
  );

const styles = StyleSheet.create({
  // With large text the amount moves below the title, so that the title's words don't break.
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'flex-start', gap: 10, paddingVertical: Space.large },
  line: { borderBottomWidth: 1, borderBottomColor: Palette.line.main },
  withDot: { paddingBottom: 0 },
  fills: { flexGrow: 1 },
  pending: { flexDirection: 'column', gap: 0, paddingBottom: 25 },
  pressed: { opacity: 0.6 },
  left: { flex: 1 },
  besideIcon: { alignSelf: 'center' },
  right: { flexShrink: 0, maxWidth: '50%', marginLeft: 'auto', alignItems: 'flex-end', gap: Space.tiny },
  below: { width: '100%', alignItems: 'flex-end' },
  description: { marginTop: Space.small },
  amount: { textAlign: 'right' },
  link: { minHeight: 44, justifyContent: 'center' },
  logo: { width: 40, height: 40, borderRadius: 20, borderWidth: 1, borderColor: Palette.surface.main },
});
