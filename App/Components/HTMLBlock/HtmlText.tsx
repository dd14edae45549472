import { RenderHTML } from '@native-html/render';
import type { CustomBlockRenderer, CustomTextualRenderer, MixedStyleRecord } from '@native-html/render';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { openWebPage } from '../../Services/webPages';
import { font, noSpaceAtLineEnd, Palette, Space } from '../../Theme';
import { keepAmountsWhole } from '../../Utils/amounts';
import { ZynIcon } from '../ZynIcon';
import type { HTMLBlockProps } from './props';

const text = { ...font('Regular', 14, 24), color: Palette.text.main };
const bold = { fontFamily: 'Poppins-Bold', fontWeight: 'normal' } as const;
const underlined = { textDecorationLine: 'underline', textDecorationColor: Palette.text.main } as const;

const tags: MixedStyleRecord = {
  b: bold,
  strong: bold,
  a: { ...underlined, color: Palette.text.main },
  u: underlined,
  p: { marginVertical: 4 },
  ul: { marginVertical: 8 },
};

const textProps = { style: noSpaceAtLineEnd };

const rules = {
  a: { onPress: (_event: unknown, address: string) => openWebPage(address) },
  ul: { markerBoxStyle: { paddingRight: 8 } },
  ol: { markerBoxStyle: { paddingRight: 8 } },
};

export function HtmlText({ source, customListItemIcon, isSmall, customStyle, onLinkPress }: HTMLBlockProps) {
  const { width, fontScale } = useWindowDimensions();
  const size = isSmall ? 8 : 35;

  const listItem: CustomBlockRenderer = ({ TDefaultRenderer, ...props }) => (
    <View style={styles.item}>
      {customListItemIcon && (
        <View style={isSmall ? styles.smallIcon : styles.icon}>
          <ZynIcon name={customListItemIcon} width={size} height={size} />
        </View>
      )}
      <View style={styles.itemText}>
        <TDefaultRenderer {...props} />
      </View>
    </View>
  );
  const underline: CustomTextualRenderer = ({ TDefaultRenderer, ...props }) => (
    <TDefaultRenderer {...props} onPress={onLinkPress} />
  );

  return (
    <RenderHTML
      source={{ html: keepAmountsWhole(source ?? '') }}
      defaultTextProps={textProps}
      contentWidth={width}
      systemFonts={['Poppins-Regular', 'Poppins-Bold']}
      baseStyle={{ ...text, marginVertical: 4, ...customStyle }}
      tagsStyles={{
        ...tags,
        ul: { ...tags.ul, ...(customListItemIcon && { listStyleType: 'none', paddingLeft: 0 }) },
        // The numbers of the list are drawn in this padding, and grow with the phone's font size.
        ol: { paddingLeft: 30 * fontScale },
      }}
      renderersProps={rules}
      renderers={{ ...(customListItemIcon && { li: listItem }), ...(onLinkPress && { u: underline }) }}
    />
  );
}

const styles = StyleSheet.create({
  item: { flexDirection: 'row', alignItems: 'flex-start', marginBottom: Space.tiny },
  smallIcon: { marginTop: Space.small, marginRight: 10 },
  icon: { marginTop: -4, marginRight: Space.tiny },
  itemText: { flexShrink: 1 },
});
