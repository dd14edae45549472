/*
 * Shows promotional buttons, feature and plan cards, progress displays and accordions, one
 * exported page for each family. The pages hold no state: the variants differ in the props written
 * here, and any opening or closing is left to the components. Texts and prop sets needed by
 * several examples are constants beside the pages, so a change to one of them shows in every
 * example that uses it.
 */
import { StyleSheet, View } from 'react-native';
import { Accordion } from '../../Components/Accordion';
import { HTMLBlock } from '../../Components/HTMLBlock';
import { ZynAdvertisingButton } from '../../Components/ZynAdvertisingButton';
import { ZynCardElencoPuntato } from '../../Components/ZynCardElencoPuntato';
import { ZynCardRate } from '../../Components/ZynCardRate';
import { ZynCardStepProgress } from '../../Components/ZynCardStepProgress';
import { ZynProgressLine } from '../../Components/ZynProgressLine';
import { ZynTransactionAccordion } from '../../Components/ZynTransactionAccordion';
import { ZynWalletAccordion } from '../../Components/ZynWalletAccordion';
import { Palette, Space } from '../../Theme';
import { Example } from '../Example';

/**
 * Serves both the first promotion's modal text and the accordion section further down. It mixes
 * paragraphs, bold text, a list and a link, so one string exercises several tags in both places.
 */
const explanation =
  '<p>Con <b>Rata Leggera</b> scegli tu quando iniziare a pagare.</p><ul><li>Prima rata dopo 90 giorni</li><li>Nessuna spesa di istruttoria</li></ul><p>Leggi le <a href="https://www.zynera.example/condizioni">condizioni</a>.</p>';

/**
 * The three promotions differ in what they are given. The first passes HTML as modal text and no
 * modal title, the second passes plain text with its own title and confirm label, and the banner
 * passes no modal text at all but sets its background.
 */
export const AdvertisingPage = () => (
  <>
    <Example title="promotion">
      <ZynAdvertisingButton
        icon="icon-zyner-prestiti-white"
        title="Un prestito su misura"
        text="Fino a 30.000 € in 48 ore, con la prima rata dopo tre mesi"
        linkText="Scopri di più"
        linkModalText={explanation}
      />
    </Example>
    <Example title="promotion that only informs">
      <ZynAdvertisingButton
        icon="icon-zyner-promo"
        title="Zynera Club"
        text="Sconti nei negozi vicino a te"
        linkText="Come funziona"
        linkModalTitle="Zynera Club"
        linkModalText="Mostra la tua carta alla cassa."
        textConfirmButton="Ok, ho capito"
      />
    </Example>
    <Example title="banner">
      <ZynAdvertisingButton
        isBanner
        icon="icon-zyner-clessidra-bianca"
        title="Hai 2 richieste in corso"
        text="Vedi a che punto sono"
        background={Palette.primaryBackgroundColor}
      />
    </Example>
  </>
);

/**
 * Spread into the free and the chosen example, so that `selected` is the one difference between
 * those two.
 */
const ordinary = {
  title: 'Bonifico ordinario',
  caratteristiche: ['Arriva il giorno lavorativo successivo', 'Costo: gratuito', 'Revocabile fino alle 23:00'],
};
/**
 * Carries a sentence for the disabled state in place of the list of features that `ordinary` has.
 * Both examples that use it set `disabled`.
 */
const urgent = {
  title: 'Bonifico urgente',
  textForDisabledCard: 'Puoi effettuare un bonifico urgente nei giorni lavorativi prima delle 12:00',
};

/**
 * The last example sets `disabled` and `selected` together, which shows how the card looks when
 * both states apply at once.
 */
export const FeatureCardPage = () => (
  <>
    <Example title="free">
      <ZynCardElencoPuntato {...ordinary} />
    </Example>
    <Example title="chosen">
      <ZynCardElencoPuntato {...ordinary} selected />
    </Example>
    <Example title="disabled">
      <ZynCardElencoPuntato {...urgent} disabled />
    </Example>
    <Example title="disabled and chosen">
      <ZynCardElencoPuntato {...urgent} disabled selected />
    </Example>
  </>
);

/**
 * `amount` is in cents and fits the texts below it: 12 instalments of 12345 make 148140, written
 * there as 1.481,40 €. The texts are fixed strings, so changing the amount or the number of
 * instalments means rewriting the total by hand.
 */
const plan = {
  title: '12 rate',
  amount: 12345,
  info: [
    { text: 'TAN fisso 7,90%' },
    { text: 'Costo totale promozionale 81,40 €' },
    { text: 'Importo totale 1.481,40 €' },
  ],
};

/**
 * The same `plan` goes into all three cards, so what differs on screen comes from `selected` or
 * `disabled` alone.
 */
export const PlanCardPage = () => (
  <>
    <Example title="free">
      <ZynCardRate {...plan} />
    </Example>
    <Example title="chosen">
      <ZynCardRate {...plan} selected />
    </Example>
    <Example title="disabled">
      <ZynCardRate {...plan} disabled />
    </Example>
  </>
);

/**
 * The step values cover a half-filled step (2.5 of 5, so half of the way), a complete path (3 of
 * 3), and a card without any steps that swaps the go-to arrow for its own button. The progress
 * line takes a percentage, as its labels from 0% to 100% show. It is tried at 62, at the lower end
 * 0, and at 150, which lies beyond the scale on purpose of showing that case.
 */
export const ProgressPage = () => (
  <>
    <Example title="under way">
      <ZynCardStepProgress
        headerText="Il percorso di questo mese"
        title="Muoviti leggero"
        subTitle1="Due viaggi senza auto"
        progressBarSteps={5}
        progressBarProgress={2.5}
        footerText="Ancora 12 giorni"
      />
    </Example>
    <Example title="done">
      <ZynCardStepProgress
        completedText="Percorso completato"
        title="Muoviti leggero"
        progressBarSteps={3}
        progressBarProgress={3}
      />
    </Example>
    <Example title="with a button of its own">
      <ZynCardStepProgress
        title="Scopri la tua impronta"
        subTitle1="Registrati per iniziare"
        goToButton={false}
        ctaButton="Vai"
      />
    </Example>
    <Example title="disabled">
      <ZynCardStepProgress disabled title="Muoviti leggero" progressBarSteps={5} progressBarProgress={1} />
    </Example>
    <Example title="progress line" style={styles.lines}>
      <ZynProgressLine progress={62} label={['0%', '50%', '100%']} />
      <ZynProgressLine progress={0} label={['Poco', 'Molto']} />
      <ZynProgressLine progress={150} />
    </Example>
  </>
);

/**
 * The movements pair a short description with a negative amount and a long one with a positive
 * amount, so both signs and a text that may need shortening can be compared. `date` is in
 * milliseconds since the epoch: 1767052800000 is exactly 20452 days, so midnight UTC, which is
 * still the previous day in time zones west of it.
 */
export const AccordionPage = () => (
  <>
    <Example title="movement">
      <ZynTransactionAccordion description="Supermercato Il Girasole" date={1767052800000} amount={-8390} />
      <ZynTransactionAccordion
        description="Agenzia viaggi Terre Lontane di Rossi e Bianchi"
        date={1767052800000}
        amount={123456}
      />
    </Example>
    <Example title="section">
      <Accordion openAtFirst title="Come funziona la Rata Leggera">
        <HTMLBlock source={explanation} />
      </Accordion>
    </Example>
    <Example title="wallet">
      <ZynWalletAccordion description="**** 4821 - rateale">
        <View style={styles.row} />
        <View style={styles.row} />
      </ZynWalletAccordion>
    </Example>
  </>
);

/**
 * The wallet rows are views without content, so without the fixed height they would collapse to
 * nothing and the opened accordion would look empty.
 */
const styles = StyleSheet.create({
  lines: { gap: Space.large },
  row: { height: 24, borderRadius: 4, backgroundColor: Palette.surface.soft },
});
