import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { Space } from '../../Theme';
import { TextLink } from '../TextLink';
import { ZynText } from '../ZynText';

interface DrawerHeadingProps {
  title: string;
  link?: string;
  disabled?: boolean;
  onPress?: () => void;
}

/** A drawer's title with a link beside it. With large letters the link moves above the title. */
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
  // `wrap-reverse` puts the second line above the first, and makes `flex-end` align the items at the top.
  heading: { flexDirection: 'row', flexWrap: 'wrap-reverse', alignItems: 'flex-end', columnGap: Space.medium },
  title: { flex: 1, paddingTop: 6 },
  link: { marginLeft: 'auto' },
});
