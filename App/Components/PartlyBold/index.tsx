import { StyleSheet } from 'react-native';
import { font, Palette } from '../../Theme';
import { ZynText } from '../ZynText';

export interface TextPiece {
  text: string;
  bold?: boolean;
}

/** Some bold and some normal text, for use inside a `ZynText`. */
export const PartlyBold = ({ pieces }: { pieces: TextPiece[] }) =>
  pieces.map(({ text, bold }) => (
    <ZynText key={text} style={bold && styles.bold}>
      {text}
    </ZynText>
  ));

const styles = StyleSheet.create({ bold: { ...font('SemiBold', 14, 24), color: Palette.text.main } });
