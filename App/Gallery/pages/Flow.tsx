/*
 * Shows a flow of three steps in two button styles, and the closing page of an operation in its
 * finished and pending forms. `Flow` describes the steps as data and leaves moving between them to
 * `ZynStepFlow`. The actions passed in do nothing, so leaving or finishing never takes the user
 * out of the page.
 */
import { StyleSheet } from 'react-native';
import { ConfirmationPage } from '../../Components/ConfirmationPage';
import { ZynStepFlow } from '../../Components/StepFlow';
import { ZynText } from '../../Components/ZynText';
import { Example } from '../Example';

/**
 * Gives these full-screen components a fixed 480 to fill inside the page.
 */
const styles = StyleSheet.create({
  screen: { height: 480, marginHorizontal: -20 },
});

const question = { title: 'Abbandona il blocco carta', text: 'Se esci ora dovrai ricominciare da capo.' };
const body = <ZynText>La carta smette di funzionare appena confermi.</ZynText>;
const nothing = () => {};

/**
 * The steps differ so that the options can be seen: the first has a way back and a second button,
 * the second a label outside its button, and the last asks for biometrics and sets no `next` text.
 */
const Flow = ({ shadowedButton }: { shadowedButton?: boolean }) => (
  <ZynStepFlow
    question={question}
    leave={nothing}
    shadowedButton={shadowedButton}
    steps={{
      card: {
        title: 'Scegli la carta',
        back: 'Carte',
        next: 'Avanti',
        second: { text: 'Aggiungi una carta', onPress: nothing },
        body,
      },
      check: { title: 'Controlla i dati', next: 'Avanti', nextOuterLabel: 'Manca un solo passo', body },
      confirm: { title: 'Conferma il blocco', biometricsAuthentication: true, body },
    }}
  />
);

export const FlowPage = () => (
  <>
    <Example title="step by step" style={styles.screen}>
      <Flow />
    </Example>
    <Example title="buttons in a panel" style={styles.screen}>
      <Flow shadowedButton />
    </Example>
  </>
);

const button = { text: 'Torna alla home', onPress: () => {} };

/**
 * The second button copies `button` and then replaces `text`; the order matters, since a later
 * spread would restore the first text.
 */
export const OutcomePage = () => (
  <>
    <Example title="done" style={styles.screen}>
      <ConfirmationPage
        title="Hai bloccato la carta!"
        text="Te ne spediamo una nuova entro dieci giorni."
        button={button}
        secondaryButton={{ ...button, text: 'Segui la richiesta' }}
      />
    </Example>
    <Example title="under way" style={styles.screen}>
      <ConfirmationPage isPending title="Stiamo verificando il pagamento" button={button} />
    </Example>
  </>
);
