import { StyleSheet, Text } from 'react-native';
import { Drawing } from '../Assets/drawings';
import { ZynButton } from '../Components/ZynButton';
import { ZynContainer } from '../Components/ZynContainer';
import { ZynHeader } from '../Components/ZynHeader';
import { ZynSafeAreaColored } from '../Components/ZynSafeAreaColored';
import { selectHomeTab } from '../Services/homeTabs';
import { canNavigateBack, getNavigationState, navigateBack, switchTo } from '../Services/navigation';
import { font, Palette } from '../Theme';

function leave() {
  if (canNavigateBack()) navigateBack();
  // As one of the home's tabs it has nothing behind it.
  else if (getNavigationState()[0]?.name === 'Home') selectHomeTab('home');
  else switchTo('Login');
}

export function NotAvailablePage() {
  return (
    <ZynSafeAreaColored>
      <ZynHeader backButtonText="Indietro" onPressBackButton={leave} />
      <ZynContainer
        style={styles.page}
        bottomElement={<ZynButton buttonType="primary" text="Torna indietro" onPress={leave} />}
      >
        <Drawing name="maintenance" width={200} />
        <Text role="heading" style={styles.title}>
          Il servizio non è disponibile
        </Text>
        <Text style={styles.text}>Riprova più tardi.</Text>
      </ZynContainer>
    </ZynSafeAreaColored>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, justifyContent: 'center', padding: 20 },
  title: { ...font('Bold', 21, 32), marginTop: 24, textAlign: 'center', color: Palette.text.main },
  text: { ...font('Regular', 14, 24), marginTop: 8, textAlign: 'center', color: Palette.text.main },
});
