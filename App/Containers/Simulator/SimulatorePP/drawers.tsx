import { useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { FormControllerAmount } from '../../../Components/Form/FormControllerAmount';
import { SeparatorLine } from '../../../Components/SeparatorLine';
import { TextLink } from '../../../Components/TextLink';
import { ZynCard } from '../../../Components/ZynCard';
import { ZynDrawer } from '../../../Components/ZynDrawer';
import { ZynListDotRow } from '../../../Components/ZynListDotRow';
import { ZynRadioGroup } from '../../../Components/ZynRadioGroup';
import { ZynText } from '../../../Components/ZynText';
import { cmsText } from '../../../Services/content';
import { Palette, Space } from '../../../Theme';
import { amountProblem, centsToValue } from '../../../Utils/amountInput';
import type { AmountLimits } from '../../../Utils/amountInput';
import { ValidationPatterns } from '../../../Utils/validation';
import { TypedField } from '../../Payments/TypedField';
import { amountLimits, euros } from './rules';
import { texts } from './texts';
import { ageRanges, lossJob } from './useSimulatorePPScreen';
import type { Simulator } from './useSimulatorePPScreen';

const { step3, step5 } = texts;

/** An amount of the customer's own. Nothing comes of what is typed and not confirmed. */
export function AmountDrawer({ drawer, close, material, amount, chooseAmount }: Simulator) {
  /** Undefined until something is typed: the field begins with the amount of the plans shown. */
  const [typed, setTyped] = useState<number | null>();
  const cents = typed === undefined ? amount && amount.euros * 100 : typed;
  const bounds = amountLimits(material);
  const limits: AmountLimits = {
    minValue: bounds && bounds.least * 100,
    minMessage: `Specificare un importo superiore a € ${euros(bounds?.above).replace(' €', '')}`,
    maxValue: bounds && bounds.most * 100,
    maxMessage: `L'importo non può essere maggiore di € ${euros(bounds?.most).replace(' €', '')}`,
  };
  const isAllowed = !!bounds && cents != null && amountProblem(centsToValue(cents), cents, limits) === undefined;
  return (
    <ZynDrawer
      visible={drawer === 'amount'}
      onClose={close}
      onModalHide={() => setTyped(undefined)}
      multipleScreens
      onBack={close}
      cancelText="Annulla"
      textConfirmButton={step3.next}
      confirmButtonDisabled={!isAllowed}
      onPressConfirmBtn={() => cents != null && chooseAmount(cents / 100, true)}
      trackingPath="simulatorePp.importoDurata"
      trackingStepName={material?.description ?? ''}
      childrenStyle={styles.drawer}
    >
      <ZynText as="title">{step3.amountDrawer.title}</ZynText>
      <FormControllerAmount
        {...limits}
        autoFocus
        label={step3.amountDrawer.placeholder}
        integer
        roundDecimal
        showCurrency
        defaultValue={amount && String(amount.euros)}
        onChangeValue={setTyped}
      />
    </ZynDrawer>
  );
}

/** What the insurance covers. Visitors say who they are, since it depends on that what it costs. */
export function InsuranceDrawer({ drawer, close, components, isLogged, insurance, quote }: Simulator) {
  const words = step3.insurance;
  return (
    <ZynDrawer
      visible={drawer === 'insurance'}
      onClose={close}
      multipleScreens
      onBack={close}
      cancelText="Chiudi"
      textConfirmButton="Aggiungi Assicurazione"
      confirmButtonDisabled={!insurance.isKnown}
      onPressConfirmBtn={insurance.confirm}
      shadowedConfirmButton
      childrenStyle={styles.drawer}
    >
      <ZynText as="title">{cmsText(components[2]?.title, words.title)}</ZynText>
      {!isLogged && (
        <>
          <Choice
            question="Qual è la tua fascia di età?"
            answers={ageRanges}
            chosen={insurance.selectedRange}
            onChoose={insurance.setSelectedRange}
          />
          <Choice
            question="Hai un contratto da dipendente privato?"
            answers={lossJob}
            chosen={insurance.contractType}
            onChoose={insurance.setContractType}
          />
          <SeparatorLine color={Palette.line.main} />
          <TextLink text={words.drawerLinkText} onPress={quote.downloadInsurance} />
        </>
      )}
      <ZynText>{words.descr}</ZynText>
      <ZynText as="heading">{words.subtitle1}</ZynText>
      <View role="list">
        {[words.dot1, words.dot2, words.dot3, words.dot4].map((text) => (
          <ZynListDotRow key={text}>
            <ZynText>{text}</ZynText>
          </ZynListDotRow>
        ))}
      </View>
      <ZynText as="heading">{words.subtitle2}</ZynText>
      <ZynText>{words.descr2}</ZynText>
    </ZynDrawer>
  );
}

interface ChoiceProps {
  question: string;
  answers: string[];
  chosen?: string;
  onChoose: (answer: string) => void;
}

function Choice({ question, answers, chosen, onChoose }: ChoiceProps) {
  const { fontScale } = useWindowDimensions();
  return (
    <View style={styles.choice}>
      <ZynText as="label">{question}</ZynText>
      <ZynRadioGroup
        label={question}
        values={answers}
        selected={chosen}
        onChangeSelected={onChoose}
        style={styles.answers}
      >
        {answers.map((answer) => (
          <ZynCard key={answer} goToButton title={answer} style={[styles.answer, { minWidth: 120 * fontScale }]} />
        ))}
      </ZynRadioGroup>
    </View>
  );
}

const problemOf = (pattern: RegExp) => (text: string) => (pattern.test(text) ? undefined : '');
const nameProblem = problemOf(ValidationPatterns.NAME_SURNAME_RAG_SOC_BOLLETTINO);
const emailProblem = problemOf(ValidationPatterns.EMAIL);

/** Where the quote is to go, for those of whom the bank doesn't know it. */
export function EmailDrawer({ drawer, close, components, quote }: Simulator) {
  const [name, setName] = useState('');
  const [email, setEmail] = useState('');
  const words = step5.salvaPreventivoDrawer;
  const isComplete = nameProblem(name) === undefined && emailProblem(email) === undefined;
  return (
    <ZynDrawer
      visible={drawer === 'email'}
      onClose={close}
      multipleScreens
      onBack={close}
      cancelText="Annulla"
      textConfirmButton="Invia"
      confirmButtonDisabled={!isComplete}
      onPressConfirmBtn={() => void quote.send(name, email).catch(() => {})}
      trackingPath="simulatorePp.importoDurata"
      trackingStepName="Riepilogo"
      childrenStyle={styles.drawer}
    >
      <ZynText as="title">{cmsText(components[4]?.title, words.title)}</ZynText>
      <ZynText>{words.text}</ZynText>
      <ZynText as="caption">Continuando, confermi di aver preso visione dell&apos;informativa sulla privacy.</ZynText>
      <TypedField label="Nome" value={name} onChange={setName} findProblem={nameProblem} />
      <TypedField
        label="Email"
        value={email}
        autoCapitalize="none"
        onChange={(text) => setEmail(text.replaceAll(/\s/g, ''))}
        findProblem={emailProblem}
      />
    </ZynDrawer>
  );
}

const styles = StyleSheet.create({
  drawer: { gap: Space.large, paddingHorizontal: Space.page },
  choice: { gap: Space.small },
  answers: { flexDirection: 'row', flexWrap: 'wrap', gap: Space.small },
  answer: { flexGrow: 1, flexBasis: '40%' },
});
