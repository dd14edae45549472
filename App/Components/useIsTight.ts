import { useWindowDimensions } from 'react-native';

/** True if a line holds only a few words, on a narrow phone or with large letters. */
export function useIsTight(): boolean {
  const { width, fontScale } = useWindowDimensions();
  return width / fontScale < 360;
}
