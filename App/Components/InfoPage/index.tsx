import type { ReactNode } from 'react';
import { StyleSheet, Text } from 'react-native';
import { Drawing } from '../../Assets/drawings';
import type { DrawingName } from '../../Assets/drawings';
import { canNavigateBack, navigate, navigateBack, switchTo } from '../../Services/navigation';
import { store } from '../../Store';
import { ApplicationStyles, font, Palette } from '../../Theme';
import { ZynButton } from '../ZynButton';
import { ZynContainer } from '../ZynContainer';
import { ZynHeader } from '../ZynHeader';
import { ZynSafeAreaColored } from '../ZynSafeAreaColored';

/** Goes back, also from a page that a link has opened with nothing behind it. */
export function leavePage(): void {
  if (canNavigateBack()) navigateBack();
  else if (store.getState().user.logged) navigate('Home');
  else switchTo('Login');
}

interface InfoPageProps {
  title: string;
  back?: string;
  drawing: DrawingName;
  text: string;
  /** More than words. */
  children?: ReactNode;
  /** The one way on. */
  button?: { text: string; onPress: () => void };
}

/** A page that says one thing and leads on. */
export const InfoPage = ({ title, back = 'Indietro', drawing, text, children, button }: InfoPageProps) => (
  <ZynSafeAreaColored>
    <ZynHeader bigTitle={title} backButtonText={back} onPressBackButton={leavePage} />
    <ZynContainer style={styles.page} bottomElement={button && <ZynButton buttonType="primary" {...button} />}>
      <Drawing name={drawing} width={180} />
      <Text style={styles.text}>{text}</Text>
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
    gap: 24,
    padding: 20,
  },
  text: { ...font('Regular', 14, 24), textAlign: 'center', color: Palette.text.main },
});
