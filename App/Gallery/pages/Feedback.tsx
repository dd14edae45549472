/*
 * Lists buttons that trigger the app's messages and loaders. The table `all` pairs a button text
 * with a ready handler, and `FeedbackPage` just renders it.
 */
import { StyleSheet, View } from 'react-native';
import { ZynButton } from '../../Components/ZynButton';
import { showMessage } from '../../Services/feedback';
import { showLoader } from '../../Services/loader';
import { Space } from '../../Theme';

/**
 * Returns the handler instead of showing anything, so filling the table at load stays silent.
 */
const show = (type: 'success' | 'warning' | 'error', mainMessage: string, subMessage?: string) => () =>
  showMessage(type, mainMessage, subMessage);

/**
 * `showLoader` runs at the press, and the function it returns, which the timer calls after 2000
 * ms, ends the loader.
 */
const load = (loaderType: 'transparent' | 'raised') => () => void setTimeout(showLoader(loaderType), 2000);

const all: Record<string, () => void> = {
  Success: show('success', 'Operazione effettuata'),
  Warning: show('warning', 'La carta scade tra 30 giorni', 'Riceverai la nuova a casa'),
  Error: show('error', 'Non è stato possibile completare la richiesta. Riprova più tardi.'),
  'See-through loader': load('transparent'),
  'Opaque loader': load('raised'),
};

export const FeedbackPage = () => (
  <View style={styles.all}>
    {Object.entries(all).map(([name, onPress]) => (
      <ZynButton key={name} buttonType="secondary" text={name} onPress={onPress} />
    ))}
  </View>
);

const styles = StyleSheet.create({ all: { gap: Space.medium } });
