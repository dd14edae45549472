import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ZynDrawer } from '../../../Components/ZynDrawer';
import { ZynInputText } from '../../../Components/ZynInputText';
import { ZynText } from '../../../Components/ZynText';
import { Palette, Radius, Space } from '../../../Theme';
import { documentTypes, isSampleRear } from './identityDocument';
import type { TypedDocument } from './identityDocument';
import { texts } from './identityDocumentEdit';

interface RearFieldProps {
  document: TypedDocument;
  onChange: (rear: string) => void;
}

/** The code on the back of a driving licence. Renders nothing for other documents. */
export function RearField({ document: { type = 0, rear }, onChange }: RearFieldProps) {
  const [hasLeft, setHasLeft] = useState(false);
  const [isOpen, setIsOpen] = useState(false);
  const code = documentTypes[type]?.rear;
  if (!code) return null;
  const isMissing = hasLeft && !rear;
  const close = () => setIsOpen(false);
  return (
    <>
      <ZynInputText
        label={texts.rear}
        value={rear}
        autoCapitalize="characters"
        error={isMissing || isSampleRear(rear)}
        helpmsg={isSampleRear(rear) ? texts.sampleRear : isMissing ? texts.missing(texts.rear) : undefined}
        icon="icon-info"
        iconLabel={texts.rearHelp.link}
        onIconPress={() => setIsOpen(true)}
        onFocusAction={() => setHasLeft(false)}
        onBlurAction={() => setHasLeft(true)}
        onChangeText={onChange}
      />
      <ZynDrawer
        visible={isOpen}
        onClose={close}
        textConfirmButton={texts.rearHelp.button}
        onPressConfirmBtn={close}
        childrenStyle={styles.help}
      >
        <ZynText as="title">{texts.rear}</ZynText>
        <ZynText>{code.text}</ZynText>
        <View aria-hidden style={styles.licence}>
          <View style={styles.line} />
          <View style={styles.line} />
          <ZynText as="label" style={styles.code}>
            {code.sample}
          </ZynText>
        </View>
      </ZynDrawer>
    </>
  );
}

const styles = StyleSheet.create({
  help: { gap: Space.large, paddingHorizontal: Space.page },
  licence: {
    gap: Space.medium,
    aspectRatio: 1.6,
    alignSelf: 'center',
    width: 220,
    padding: Space.large,
    borderWidth: 1,
    borderColor: Palette.line.main,
    borderRadius: Radius.small,
  },
  line: { height: 10, borderRadius: 5, backgroundColor: Palette.surface.disabled },
  code: { marginTop: 'auto', color: Palette.text.color },
});
