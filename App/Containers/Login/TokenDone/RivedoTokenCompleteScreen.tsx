import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { EditionIcons } from '../../../Components/EditionIcons';
import { MessageDrawer } from '../../../Components/MessageDrawer';
import { SuccessAnimation } from '../../../Components/SuccessAnimation';
import { TextLink } from '../../../Components/TextLink';
import { useBackNavigation } from '../../../Components/useBackNavigation';
import { ZynButton } from '../../../Components/ZynButton';
import { ZynContainer } from '../../../Components/ZynContainer';
import { ZynIcon } from '../../../Components/ZynIcon';
import { ZynSafeAreaColored } from '../../../Components/ZynSafeAreaColored';
import { ZynText } from '../../../Components/ZynText';
import type { ScreenProps } from '../../../Services/navigation';
import { useSelector } from '../../../Store';
import { ApplicationStyles, Palette, Radius, Space } from '../../../Theme';
import { isZyneraApp } from '../../../Utils/settings';
import { goHome, goOn } from './goOn';
import { texts } from './texts';

export function RivedoTokenCompleteScreen({ route }: ScreenProps<'RivedoTokenComplete'>) {
  const hasSavedScreen = useSelector((state) => state.user.savedNavigationState !== null);
  const [isExplained, setIsExplained] = useState(false);
  // The previous screen belongs to the completed activation, so going back must lead to the home.
  useBackNavigation(() => void goHome());
  return (
    <ZynSafeAreaColored customBackgroundColor={Palette.surface.main} lightStatusBar={false}>
      <ZynContainer
        round={0}
        style={styles.page}
        bottomElement={
          <ZynButton
            buttonType="primary"
            text={hasSavedScreen ? texts.goOn : texts.enter}
            onPress={() => void goOn()}
          />
        }
      >
        <SuccessAnimation />
        <ZynText as="title" style={styles.title}>
          {texts.title}
        </ZynText>
        {isZyneraApp() && (
          <View style={styles.explanation}>
            <ZynText style={styles.text}>{texts.text}</ZynText>
            <TextLink text={texts.more} onPress={() => setIsExplained(true)} />
          </View>
        )}
        <View style={styles.phone}>
          <ZynIcon name={EditionIcons.phone} />
          <ZynText as="label" style={styles.name}>
            {route.params.tokenName}
          </ZynText>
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
  page: {
    ...ApplicationStyles.column,
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: Space.huge,
    padding: Space.page,
  },
  title: { textAlign: 'center' },
  explanation: { alignItems: 'center' },
  text: { textAlign: 'center' },
  phone: {
    ...Palette.card.shadow,
    alignSelf: 'stretch',
    flexDirection: 'row',
    alignItems: 'center',
    gap: Space.small,
    padding: Space.medium,
    borderRadius: Radius.small,
    backgroundColor: Palette.surface.main,
  },
  name: { flexShrink: 1 },
});
