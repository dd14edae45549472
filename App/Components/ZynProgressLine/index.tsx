import { StyleSheet, Text, View } from 'react-native';
import type { StyleProp, TextStyle, ViewStyle } from 'react-native';
import { font, Palette, Space } from '../../Theme';

interface ZynProgressLineProps {
  /** The progress in per cent, from 0 to 100. */
  progress?: number;
  label?: string[];
  /** `style`, `progressStyle` and `labelTextStyle` each replace a default style completely. */
  style?: StyleProp<ViewStyle>;
  progressStyle?: StyleProp<ViewStyle>;
  labelTextStyle?: StyleProp<TextStyle>;
}

export function ZynProgressLine({ progress = 0, label = [], ...own }: ZynProgressLineProps) {
  const width = Math.min(100, Math.max(0, progress));
  const alignment = (index: number) => (index === 0 ? 'left' : index === label.length - 1 ? 'right' : 'center');
  return (
    <View>
      <View
        accessible
        role="progressbar"
        aria-label="Avanzamento"
        aria-valuemin={0}
        aria-valuemax={100}
        aria-valuenow={width}
        style={own.style ?? styles.track}
      >
        <View style={[styles.inside, own.progressStyle ?? styles.fill, { width: `${width}%` }]} />
      </View>
      {label.length > 0 && (
        <View style={styles.labels}>
          {label.map((text, index) => (
            <Text
              key={text}
              style={[styles.label, { textAlign: alignment(index) }, own.labelTextStyle ?? styles.labelText]}
            >
              {text}
            </Text>
          ))}
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  track: {
    height: 25,
    padding: Space.tiny,
    overflow: 'hidden',
    borderRadius: 15,
    backgroundColor: Palette.surface.soft,
  },
  inside: { height: '100%' },
  fill: { borderRadius: 10, backgroundColor: Palette.iconButton.backgroundColor },
  labels: { flexDirection: 'row', marginTop: 5, marginHorizontal: 2 },
  label: { flex: 1 },
  labelText: { ...font('Regular', 12, 20), color: Palette.text.secondary },
});
