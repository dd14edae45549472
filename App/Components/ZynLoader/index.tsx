import { ActivityIndicator, StyleSheet, Text, View } from 'react-native';
import { progress } from '../../Services/progress';
import { useSelector } from '../../Store';
import { feedbackSelectors } from '../../Store/feedbackSlice';
import { font, Palette, Radius } from '../../Theme';

/**
 * Mounted once above all screens. Shows that the app is busy and blocks touches, but doesn't protect an operation from
 * running twice.
 */
export function ZynLoader() {
  const isLoading = useSelector(feedbackSelectors.getIsLoadingApi);
  const type = useSelector(feedbackSelectors.getLoaderTypeApi);
  const done = progress.useValue();
  if (!isLoading || type === 'inDrawer') return null;
  const percent = done === undefined ? undefined : Math.floor(done * 100);
  return (
    <View
      accessible
      role="progressbar"
      aria-label="Caricamento in corso"
      aria-valuenow={percent}
      style={[styles.veil, type === 'transparent' && styles.transparent]}
    >
      <ActivityIndicator aria-hidden size="large" color={Palette.text.onColor} />
      {percent !== undefined && <Text style={styles.percent}>{percent}%</Text>}
    </View>
  );
}

const styles = StyleSheet.create({
  veil: {
    ...StyleSheet.absoluteFill,
    zIndex: 99,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Palette.loader.backgroundColor,
  },
  percent: {
    ...font('SemiBold', 14, 24),
    marginTop: 12,
    paddingHorizontal: 12,
    borderRadius: Radius.round,
    color: Palette.text.onColor,
    // The loader is translucent, so the text needs a background of its own to be readable.
    backgroundColor: Palette.loader.backgroundColor,
  },
  transparent: { backgroundColor: Palette.loader.backgroundColorTransparent },
});
