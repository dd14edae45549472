import { useWindowDimensions } from 'react-native';

/** Narrow phones and large letters leave few words to a line. */
export function useIsTight(): boolean {
  const { width, fontScale } = useWindowDimensions();
  return width / fontScale < 360;
}
