import { StyleSheet } from 'react-native';
import { ConfirmationPage } from '../../Components/ConfirmationPage';
import { ZynStepFlow } from '../../Components/StepFlow';
import type { StepFlowItem } from '../../Components/StepFlow';
import { ZynText } from '../../Components/ZynText';
import { Example } from '../Example';

const styles = StyleSheet.create({
  screen: { height: 480, marginHorizontal: -20 },
});

const items: StepFlowItem[] = [
  { title: 'Scegli la carta', back: 'Carte', next: 'Avanti', secondaryNext: 'Aggiungi una carta' },
  { title: 'Controlla i dati', back: 'Scegli la carta', next: 'Avanti', nextOuterLabel: 'Manca un solo passo' },
  { title: 'Conferma il blocco', back: 'Controlla i dati', next: 'Conferma', biometricsAuthentication: true },
];

const cancelDrawer = {
  title: 'Abbandona il blocco carta',
  text: 'Se esci ora dovrai ricominciare da capo.',
  button: 'Sì, voglio abbandonare',
};

const Flow = ({ shadowedButton }: { shadowedButton?: boolean }) => (
  <ZynStepFlow rightElement items={items} context={{ cancelDrawer }} shadowedButton={shadowedButton}>
    {items.map(({ title }) => (
      <ZynText key={title}>La carta smette di funzionare appena confermi.</ZynText>
    ))}
  </ZynStepFlow>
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
