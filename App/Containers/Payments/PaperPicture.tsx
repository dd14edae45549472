import { StyleSheet, Text, View } from 'react-native';
import { font, Palette, Radius, Space } from '../../Theme';

/** A section of a paper form. Each box is a pair of the field's key and its caption on paper. */
export interface PaperForm {
  title: string;
  rows: [key: string, caption: string][][];
}

interface PaperPictureProps extends PaperForm {
  /** The key of the field to highlight. */
  marked: string;
}

/** A picture of the paper form. Hidden from screen readers, because the text next to it says the same. */
export const PaperPicture = ({ title, rows, marked }: PaperPictureProps) => (
  <View aria-hidden style={styles.paper}>
    <Text style={styles.title}>{title}</Text>
    {rows.map((row) => (
      <View key={row[0]?.[0]} style={styles.row}>
        {row.map(([key, caption]) => (
          <View key={key} style={[styles.box, key === marked && styles.marked]}>
            <Text style={[styles.caption, key === marked && styles.captionMarked]}>{caption}</Text>
          </View>
        ))}
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  paper: {
    gap: Space.small,
    padding: Space.medium,
    borderWidth: 1,
    borderColor: Palette.line.main,
    borderRadius: Radius.small,
    backgroundColor: Palette.tint.soft,
  },
  title: { ...font('Bold', 10, 16), color: Palette.text.secondary },
  row: { flexDirection: 'row', gap: Space.tiny },
  box: {
    flex: 1,
    minHeight: 48,
    padding: Space.tiny,
    borderWidth: 1,
    borderColor: Palette.line.main,
    backgroundColor: Palette.surface.main,
  },
  marked: { borderWidth: 2, borderColor: Palette.text.color, backgroundColor: Palette.tint.selected },
  caption: { ...font('Regular', 9, 12), color: Palette.text.secondary },
  captionMarked: { ...font('Bold', 9, 12), color: Palette.text.color },
});
