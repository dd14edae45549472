import { StyleSheet, Text, View } from 'react-native';
import { MessageDrawer } from '../../../Components/MessageDrawer';
import type { PageName } from '../../../Services/tracking';
import { font, Palette, Radius, Space } from '../../../Theme';

/** A section of a paper tax form. Each box is a pair of the field's key and its caption on paper. */
export type PaperForm = { title: string; rows: [key: string, caption: string][][] };

interface HelpDrawerProps {
  /** The key of the field to explain. Undefined closes the drawer. */
  about?: string;
  help: Record<string, { title: string; text: string }>;
  papers: PaperForm[];
  onClose: () => void;
  trackingPath: PageName;
}

export function HelpDrawer({ about = '', help, papers, onClose, trackingPath }: HelpDrawerProps) {
  const { title = '', text = '' } = help[about] ?? {};
  const paper = papers.find(({ rows }) => rows.flat().some(([key]) => key === about));
  return (
    <MessageDrawer
      visible={!!title}
      onClose={onClose}
      title={title}
      picture={paper && <Paper {...paper} marked={about} />}
      texts={[text]}
      button="Ok, ho capito"
      trackingPath={trackingPath}
      pageNameSuffix="tooltip"
    />
  );
}

/** A picture of the paper form. Hidden from screen readers, because the text next to it says the same. */
const Paper = ({ title, rows, marked }: PaperForm & { marked: string }) => (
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
