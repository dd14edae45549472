import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Drawing } from '../../Assets/drawings';
import type { DrawingName } from '../../Assets/drawings';
import { canNavigateBack, navigate, navigateBack, showLogin } from '../../Services/navigation';
import { store } from '../../Store';
import { ApplicationStyles, Space } from '../../Theme';
import { ZynButton } from '../ZynButton';
import { ZynContainer } from '../ZynContainer';
import { ZynHeader } from '../ZynHeader';
import { ZynSafeAreaColored } from '../ZynSafeAreaColored';
import { ZynText } from '../ZynText';

/** Goes back. A page that a link has opened may have no previous screen: then the home or the login opens. */
export function leavePage(): void {
  if (canNavigateBack()) navigateBack();
  else if (store.getState().user.logged) navigate('Home');
  // `navigate` would put the login on top of this page, and Back would return here.
  else showLogin();
}

interface InfoPageProps {
  title: string;
  back?: string;
  drawing: DrawingName;
  text: string;
  children?: ReactNode;
  button?: { text: string; disabled?: boolean; onPress: () => void };
}

export const InfoPage = ({ title, back = 'Indietro', drawing, text, children, button }: InfoPageProps) => (
  <ZynSafeAreaColored>
    <ZynHeader bigTitle={title} backButtonText={back} onPressBackButton={leavePage} />
    <ZynContainer style={styles.page} bottomElement={button && <ZynButton buttonType="primary" {...button} />}>
      <Drawing name={drawing} width={180} />
      <ZynText style={styles.text}>{text}</ZynText>
      {children}
    </ZynContainer>
  </ZynSafeAreaColored>
);

const styles = StyleSheet.create({
  page: {
    flex: 1,
    ...ApplicationStyles.column,
    alignItems: 'center',
    justifyContent: 'center',
    gap: Space.huge,
    padding: Space.page,
  },
  text: { textAlign: 'center' },
});
