import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { Space } from '../../Theme';
import { TextLink } from '../TextLink';
import { ZynText } from '../ZynText';

interface DrawerHeadingProps {
  title: string;
  /** The way out. */
  link?: string;
  disabled?: boolean;
  onPress?: () => void;
}

/** A drawer's title, with the way out beside it; with large letters it stands above. */
export function DrawerHeading({ title, link = 'Annulla', ...props }: DrawerHeadingProps) {
  const { fontScale } = useWindowDimensions();
  return (
    <View style={styles.heading}>
      <ZynText as="title" style={[styles.title, { minWidth: 120 * fontScale }]}>
        {title}
      </ZynText>
      <View style={styles.link}>
        <TextLink text={link} {...props} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  // From the lower line to the upper one: "end" is their top.
  heading: { flexDirection: 'row', flexWrap: 'wrap-reverse', alignItems: 'flex-end', columnGap: Space.medium },
  title: { flex: 1, paddingTop: 6 },
  link: { marginLeft: 'auto' },
});
