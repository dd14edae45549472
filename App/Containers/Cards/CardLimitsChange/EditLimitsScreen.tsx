import { StyleSheet, View } from 'react-native';
import { ConfirmationPage } from '../../../Components/ConfirmationPage';
import { FormControllerAmount } from '../../../Components/Form/FormControllerAmount';
import { HowItWorks } from '../../../Components/HowItWorks';
import { InfoPage } from '../../../Components/InfoPage';
import { ZynStepFlow } from '../../../Components/StepFlow';
import { ZynInputText } from '../../../Components/ZynInputText';
import { ZynSwitch } from '../../../Components/ZynSwitch';
import { ZynText } from '../../../Components/ZynText';
import { goToCarteTab } from '../../../Services/homeTabs';
import { navigate, navigateBack, navigateBackOnSpecificScreen } from '../../../Services/navigation';
import type { ScreenProps } from '../../../Services/navigation';
import { Space } from '../../../Theme';
import { formatAmount, formatEuros } from '../../../Utils/amounts';
import { printDate } from '../../../Utils/dates';
import { ExecutionDate } from '../../Payments/ExecutionDate';
import type { DayRule } from '../../Payments/executionDay';
import { PaymentRecap } from '../../Payments/PaymentRecap';
import type { DetailRow } from '../../Payments/PaymentRecap';
import { amountLimits, isComplete, isDayValid, kinds, raiseRights } from './limits';
import type { LimitKind, LimitsForm } from './limits';
import { texts } from './texts';
import { useEditLimits } from './useEditLimits';
import type { EditLimitsParams } from './useEditLimits';

/** A raise can start on any day after today, weekends and holidays included. */
const raiseDay: DayRule = { cutOff: [0, 0], anyDay: true };

export function EditLimitsScreen({ route: { params } }: ScreenProps<'EditLimits'>) {
  // A link from outside opens the screen without limits.
  if (params?.limit) return <EditLimits given={params} />;
  return (
    <InfoPage
      title={texts.atm.back}
      drawing="card"
      text={texts.chooseCard}
      button={{ text: texts.toCard, onPress: () => navigate('DebitCardLimit') }}
    />
  );
}

function EditLimits({ given }: { given: EditLimitsParams }) {
  const { kind, numeroPratica } = given;
  const { t, page, form, change, isDone, reachRecap, confirm } = useEditLimits(given);
  if (isDone) {
    const { title, backSettings, backCard } = t.confirmation;
    return (
      <ConfirmationPage
        title={title}
        secondaryButton={{
          text: backSettings,
          onPress: () => navigateBackOnSpecificScreen('DebitCardServicesSettings', { numeroPratica }, { backDepth: 2 }),
        }}
        button={{ text: backCard, onPress: () => goToCarteTab(numeroPratica) }}
      />
    );
  }
  const { title, back, next } = t[kind];
  const titleOnOneLine = title.replace('\n', ' ');
  return (
    <ZynStepFlow
      question={t.cancelDrawer}
      leave={() => navigateBack()}
      trackingPath={page}
      steps={{
        limits: {
          // A small title leaves room for the fields that appear when the customer raises a limit.
          ...(form.isRaised ? { smallTitle: titleOnOneLine } : { title, back }),
          next,
          disabled: !isComplete(given, form),
          onNext: reachRecap,
          body: <LimitsFields given={given} form={form} change={change} />,
        },
        recap: {
          ...t.recap,
          back: titleOnOneLine,
          biometricsAuthentication: true,
          onNext: confirm,
          body: <Recap kind={kind} form={form} />,
        },
      }}
    />
  );
}

function Recap({ kind, form }: { kind: LimitKind; form: LimitsForm }) {
  const own = texts[kind];
  const raised: DetailRow[] = [
    [own.grevoTitle, formatEuros(form.raise)],
    [own.grevoLimitStartDate, printDate(form.day)],
  ];
  const rows: DetailRow[] = [
    [own.dailyLimit, formatEuros(form.daily)],
    [own.monthlyLimit, formatEuros(form.monthly)],
    ...(form.isRaised ? raised : []),
  ];
  return (
    <View style={styles.recap}>
      <PaymentRecap sections={[{ rows }]} />
      {!form.isRaised && <ZynText as="label">{own.grevoTitle + texts.recap.noRaise}</ZynText>}
    </View>
  );
}

interface LimitsFieldsProps {
  given: EditLimitsParams;
  form: LimitsForm;
  change: (changed: Partial<LimitsForm>) => void;
}

function LimitsFields({ given, form, change }: LimitsFieldsProps) {
  const { kind } = given;
  const own = texts[kind];
  const { daily, monthly, isRaised, raise, day } = form;
  const { canSwitch, canChange } = raiseRights(given);
  const amountOf = (cents: number | null) => (cents === null ? undefined : formatAmount(cents));
  const hintFor = (cents: number | null, text: string) => (cents === null ? texts.wrongAmount : text);
  const isBelowDaily = (daily ?? 0) > (monthly ?? 0);
  return (
    <View style={styles.fields}>
      <FormControllerAmount
        shouldValidateOnFirstRender
        label={`${own.dailyLimit} (€)`}
        defaultValue={amountOf(daily)}
        minValue={amountLimits.min}
        minMessage={own.dailyLimitHelperText}
        maxValue={amountLimits.maxDaily}
        maxMessage={own.dailyLimitHelperText}
        infoMessage={hintFor(daily, own.dailyLimitHelperText)}
        onChangeValue={(cents) => change({ daily: cents })}
        onBlur={(cents) => change({ daily: cents })}
      />
      <FormControllerAmount
        shouldValidateOnFirstRender
        longHelpMsg
        label={`${own.monthlyLimit} (€)`}
        defaultValue={amountOf(monthly)}
        minValue={Math.max(daily ?? 0, amountLimits.min)}
        minMessage={isBelowDaily ? own.dailyMonthlyLimitHelperText : own.monthlyLimitHelperText}
        maxValue={amountLimits.maxMonthly}
        maxMessage={own.monthlyLimitHelperText}
        infoMessage={hintFor(monthly, own.monthlyLimitHelperText)}
        onChangeValue={(cents) => change({ monthly: cents })}
        onBlur={(cents) => change({ monthly: cents })}
      />
      <View>
        <ZynSwitch
          label={own.grevoTitle}
          isOn={isRaised}
          disabled={!canSwitch}
          onToggle={(isOn) => change({ isRaised: isOn })}
        />
        <ZynText>{own.grevoLabel}</ZynText>
        <HowItWorks link={own.howTo} title={own.grevoTitle} text={own.howToText} />
      </View>
      {isRaised && (
        <>
          <FormControllerAmount
            longHelpMsg
            label={`${own.grevoLimit} (€)`}
            defaultValue={raise ? amountOf(raise) : undefined}
            minValue={amountLimits.minRaise}
            minMessage={own.grevoLimitHelperText}
            maxValue={kinds[kind].maxRaise}
            maxMessage={own.grevoLimitHelperText}
            infoMessage={hintFor(raise, own.grevoLimitHelperText)}
            disabled={!canChange}
            onChangeValue={(cents) => change({ raise: cents })}
            onBlur={(cents) => change({ raise: cents })}
          />
          {canChange ? (
            <ExecutionDate
              label={own.grevoLimitStartDate}
              title={own.grevoLimitStartDate}
              rule={raiseDay}
              day={day}
              onChange={(chosen) => change({ day: chosen })}
              problem={isDayValid(given, day) ? undefined : 'Scegli un giorno da domani in poi'}
            />
          ) : (
            <ZynInputText disabled label={own.grevoLimitStartDate} value={printDate(day)} />
          )}
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  fields: { gap: Space.medium },
  recap: { gap: Space.large },
});
