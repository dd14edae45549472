import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { EditionIcons } from '../../../Components/EditionIcons';
import { MessageDrawer } from '../../../Components/MessageDrawer';
import { SuccessAnimation } from '../../../Components/SuccessAnimation';
import { TextLink } from '../../../Components/TextLink';
import { ZynButton } from '../../../Components/ZynButton';
import { ZynContainer } from '../../../Components/ZynContainer';
import { ZynIcon } from '../../../Components/ZynIcon';
import { ZynSafeAreaColored } from '../../../Components/ZynSafeAreaColored';
import type { ScreenProps } from '../../../Services/navigation';
import { useSelector } from '../../../Store';
import { ApplicationStyles, font, Palette } from '../../../Theme';
import { isZyneraApp } from '../../../Utils/settings';
import { goOn } from './goOn';
import { texts } from './texts';

export function RivedoTokenCompleteScreen({ route }: ScreenProps<'RivedoTokenComplete'>) {
  const isAwaited = useSelector((state) => state.user.savedNavigationState !== null);
  const [isExplained, setIsExplained] = useState(false);
  return (
    <ZynSafeAreaColored customBackgroundColor={Palette.surface.main} lightStatusBar={false}>
      <ZynContainer
        round={0}
        style={styles.page}
        bottomElement={
          <ZynButton buttonType="primary" text={isAwaited ? texts.goOn : texts.enter} onPress={() => void goOn()} />
        }
      >
        <SuccessAnimation />
        <Text role="heading" style={styles.title}>
          {texts.title}
        </Text>
        {isZyneraApp() && (
          <View style={styles.explanation}>
            <Text style={styles.text}>{texts.text}</Text>
            <TextLink text={texts.more} onPress={() => setIsExplained(true)} />
          </View>
        )}
        <View style={styles.phone}>
          <ZynIcon name={EditionIcons.phone} />
          <Text style={styles.name}>{route.params.tokenName}</Text>
        </View>
      </ZynContainer>
      <MessageDrawer
        visible={isExplained}
        title={texts.drawer.title}
        texts={[texts.drawer.onWeb, texts.drawer.inApp]}
        button={texts.drawer.button}
        onClose={() => setIsExplained(false)}
      />
    </ZynSafeAreaColored>
  );
}

const styles = StyleSheet.create({
  page: { ...ApplicationStyles.column, flex: 1, alignItems: 'center', justifyContent: 'center', gap: 24, padding: 20 },
  title: { ...font('Bold', 21, 32), textAlign: 'center', color: Palette.text.main },
  explanation: { alignItems: 'center' },
  text: { ...font('Regular', 14, 24), textAlign: 'center', color: Palette.text.main },
  phone: {
    ...Palette.card.shadow,
    alignSelf: 'stretch',
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    padding: 12,
    borderRadius: 8,
    backgroundColor: Palette.surface.main,
  },
  name: { ...font('Bold', 14, 24), flexShrink: 1, color: Palette.text.main },
});
