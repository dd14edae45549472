import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { useSelector } from '../../Store';
import { feedbackSelectors } from '../../Store/feedbackSlice';
import { Palette } from '../../Theme';

/** Stands once above all screens. It tells the customer to wait, and keeps fingers off; it protects no operation. */
export function ZynLoader() {
  const isLoading = useSelector(feedbackSelectors.getIsLoadingApi);
  const isTransparent = useSelector(feedbackSelectors.getLoaderTypeApi) === 'transparent';
  if (!isLoading) return null;
  return (
    <View
      role="progressbar"
      aria-label="Caricamento in corso"
      style={[styles.veil, isTransparent && styles.transparent]}
    >
      <ActivityIndicator size="large" color={Palette.text.onColor} />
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
  transparent: { backgroundColor: Palette.loader.backgroundColorTransparent },
});
