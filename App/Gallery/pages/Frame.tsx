import { StyleSheet } from 'react-native';
import { TextLink } from '../../Components/TextLink';
import { ZynButton } from '../../Components/ZynButton';
import { ZynContainer } from '../../Components/ZynContainer';
import { ScrollContextProvider } from '../../Components/ZynContainer/ScrollContext';
import { ZynHeader } from '../../Components/ZynHeader';
import { ZynIconButton } from '../../Components/ZynIconButton';
import { ZynProgressBar } from '../../Components/ZynProgressBar';
import { ZynText } from '../../Components/ZynText';
import { Palette, Space } from '../../Theme';
import { Example } from '../Example';

const cancel = <TextLink light text="Annulla" onPress={() => {}} />;
const help = <ZynIconButton name="icon-help-circle" label="Assistenza" color={Palette.text.onColor} />;

export const FramePage = () => (
  <>
    <Example title="big title">
      <ZynHeader bigTitle="Accedi" rightElement1={help} />
    </Example>
    <Example title="back and big title">
      <ZynHeader
        backButtonText="Indietro"
        bigTitle="Il tuo conto corrente"
        subTitle="IT60 X054 2811 1010 0000 0123 456"
      />
    </Example>
    <Example title="step of an operation">
      <ZynHeader
        backButtonText="Dati del beneficiario"
        bigTitle="Inserisci importo e causale del bonifico"
        rightElement1={cancel}
        progressBar
        progressBarSteps={4}
        progressBarProgress={1.5}
      />
    </Example>
    <Example title="small title">
      <ZynHeader backButton smallTitle="Documenti e comunicazioni" rightElement1={help} />
    </Example>
    <Example title="button beside the title">
      <ZynHeader backButtonText="Indietro" bigTitle="Carta di credito" titleIcon="icon-edit" />
    </Example>
    <Example title="shop">
      <ZynHeader
        backButtonText="Movimenti"
        bigTitle="Forno San Giorgio"
        titleIcon="icon-zyner-categorie-alimentari"
        woosmapDetail
      />
    </Example>
    <Example title="progress bar" style={styles.dark}>
      <ZynProgressBar steps={3} progress={2.5} />
      <ZynProgressBar steps={5} progress={2} />
      <ZynProgressBar steps={2} progress={0.5} />
    </Example>
  </>
);

export const ContainerPage = () => (
  <>
    <Example title="button at the bottom edge" style={styles.screen}>
      <ZynContainer style={styles.content} bottomElement={<ZynButton buttonType="primary" text="Continua" />}>
        <Lines />
      </ZynContainer>
    </Example>
    <Example title="content that fills the sheet" style={styles.screen}>
      <ZynContainer round={0} style={styles.filling}>
        <ZynText>In mezzo</ZynText>
      </ZynContainer>
    </Example>
    <Example title="header that follows the content" style={styles.screen}>
      <ScrollContextProvider>
        <ZynHeader fadingTitle backButtonText="Indietro" bigTitle="Condizioni economiche" smallTitle="Condizioni" />
        <ZynContainer style={styles.content}>
          <Lines />
        </ZynContainer>
      </ScrollContextProvider>
    </Example>
  </>
);

const Lines = () =>
  Array.from({ length: 12 }, (_, line) => <ZynText key={line}>{line + 1}. Le condizioni economiche</ZynText>);

const styles = StyleSheet.create({
  screen: { height: 300, backgroundColor: Palette.rootScreen.backgroundColor },
  content: { padding: Space.page },
  filling: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  dark: { gap: Space.large, padding: Space.large, backgroundColor: Palette.header.backgroundColor },
});
