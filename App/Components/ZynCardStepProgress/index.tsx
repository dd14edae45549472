import type { ReactNode } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import type { StyleProp, TextStyle, ViewStyle } from 'react-native';
import { font, Palette, Radius, Space } from '../../Theme';
import { ZynIcon } from '../ZynIcon';
import { ZynProgressBar } from '../ZynProgressBar';

interface ZynCardStepProgressProps {
  image?: ReactNode;
  leftImageDisabled?: ReactNode;
  imageStyle?: StyleProp<ViewStyle>;
  headerText?: string;
  cardHeaderTextStyle?: StyleProp<TextStyle>;
  /** Replaces `headerText` when all steps are done. */
  completedText?: string;
  title?: string;
  cardTitleStyle?: StyleProp<TextStyle>;
  subTitle1?: string;
  progressBarSteps?: number;
  /** Number of steps done. Any fraction, e.g. in 2.5, half-fills the next step. */
  progressBarProgress?: number;
  goToButton?: boolean;
  ctaButton?: string;
  ctaButtonStyle?: StyleProp<ViewStyle>;
  ctaButtonTextStyle?: StyleProp<TextStyle>;
  ctaButtonOnPress?: () => void;
  footerText?: string;
  cardFooterTextStyle?: StyleProp<TextStyle>;
  onPress?: () => void;
  disabled?: boolean;
  noShadow?: boolean;
  style?: StyleProp<ViewStyle>;
}

export function ZynCardStepProgress(props: ZynCardStepProgressProps) {
  const { title, disabled, progressBarSteps = 0, progressBarProgress = 0, goToButton = true } = props;
  const done = progressBarSteps !== 0 && progressBarProgress === progressBarSteps;
  const image = (disabled && props.leftImageDisabled) || props.image;
  return (
    <View style={[styles.card, !props.noShadow && Palette.card.shadow, disabled && styles.disabled, props.style]}>
      <Pressable
        role="button"
        aria-label={title}
        disabled={disabled}
        onPress={props.onPress}
        style={[StyleSheet.absoluteFill, styles.target]}
      />
      <View pointerEvents="none">
        {!!image && <View style={[styles.image, props.imageStyle]}>{image}</View>}
        <View style={styles.header}>
          {done ? (
            <View style={styles.done}>
              <ZynIcon name="icon-state-success-filled" width={25} height={25} />
              <Text style={styles.doneText}>{props.completedText}</Text>
            </View>
          ) : (
            !!props.headerText && (
              <Text numberOfLines={2} style={[styles.headerText, props.cardHeaderTextStyle]}>
                {props.headerText}
              </Text>
            )
          )}
          {goToButton && (
            <View style={styles.go}>
              <ZynIcon name="icon-arrow-go" />
            </View>
          )}
        </View>
        <Text numberOfLines={2} style={[styles.title, disabled && styles.disabledTitle, props.cardTitleStyle]}>
          {title}
        </Text>
        {!!props.subTitle1 && <Text style={styles.subTitle}>{props.subTitle1}</Text>}
        <ZynProgressBar steps={progressBarSteps} progress={progressBarProgress} style={styles.progress} />
      </View>
      {!!props.ctaButton && (
        <Pressable
          role="button"
          onPress={props.ctaButtonOnPress}
          style={({ pressed }) => [styles.cta, pressed && styles.pressed, props.ctaButtonStyle]}
        >
          <Text style={[styles.ctaText, props.ctaButtonTextStyle]}>{props.ctaButton}</Text>
        </Pressable>
      )}
      {!!props.footerText && <Text style={[styles.footer, props.cardFooterTextStyle]}>{props.footerText}</Text>}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { padding: Space.huge, borderRadius: Radius.large, backgroundColor: Palette.primaryBackgroundColor },
  disabled: { backgroundColor: Palette.surface.disabled },
  target: { borderRadius: Radius.large },
  pressed: { opacity: 0.8 },
  image: { marginLeft: Space.large },
  header: { flexDirection: 'row', justifyContent: 'space-between', gap: 20 },
  headerText: { ...font('Regular', 14, 20), flexShrink: 1, marginBottom: 10, color: Palette.text.onColor },
  done: {
    flexDirection: 'row',
    alignItems: 'center',
    flexShrink: 1,
    minHeight: 25,
    marginBottom: Space.page,
    paddingRight: 10,
    borderRadius: 20,
    backgroundColor: Palette.surface.soft,
  },
  doneText: { ...font('SemiBold', 12, 20), flexShrink: 1, color: Palette.text.strong },
  go: { marginTop: -16, marginRight: -16, marginLeft: 'auto', height: 40 },
  title: { ...font('Bold', 18, 24), color: Palette.text.onColor },
  disabledTitle: { color: Palette.text.disabled },
  subTitle: { ...font('Medium', 14, 24), marginTop: 10, color: Palette.text.onColor },
  progress: { margin: 5, marginTop: Space.small },
  cta: {
    alignItems: 'center',
    minHeight: 44,
    marginTop: Space.medium,
    padding: 10,
    borderRadius: Radius.small,
    backgroundColor: Palette.surface.main,
  },
  ctaText: { ...font('SemiBold', 16, 24), color: Palette.text.color },
  footer: { ...font('SemiBold', 12, 20), marginTop: 10, color: Palette.text.onColor },
});
