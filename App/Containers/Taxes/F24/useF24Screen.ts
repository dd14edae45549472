import { useEffect, useRef, useState } from 'react';
import type { ScrollView } from 'react-native';
import { StepNotDone } from '../../../Components/StepFlow';
import type { TaxPaymentPayerExtended } from '../../../Models/payments';
import { trackState, useTrackingSelectedDossierNumber } from '../../../Services/tracking';
import { useSelector } from '../../../Store';
import { userSelectors } from '../../../Store/userSelectors';
import { useTakenUp } from '../../Payments/useTakenUp';
import { dayFrom, taxDayProblem, taxDays } from '../Form/taxDay';
import type { TaxDays } from '../Form/taxDay';
import { useTaxAccount } from '../Form/useTaxAccount';
import { pageOf, useSuspension, useTaxOperation } from '../Form/useTaxOperation';
import { payerBefore } from '../Payer/payer';
import { usePayerStep } from '../Payer/usePayerStep';
import { draftReferenceOf, payersOf } from '../records';
import type { TaxPaymentDetail } from '../records';
import { domicileBefore, domicileOfEntry, isDomicileReady, noDomicile } from './domicile';
import type { Domicile } from './domicile';
import { f24Draft, f24Payment } from './F24Service';
import type { F24Payment } from './F24Service';
import { texts } from './texts';
import { isComplete, isWellFormed, MOST_TRIBUTES, newTribute, paidOf, totalOf, tributeFrom } from './tributes';
import type { Tribute } from './tributes';

interface Values {
  payer?: TaxPaymentPayerExtended;
  domicile: Domicile;
  operationIdentifier: string;
  tributes: Tribute[];
  day: number;
  days: TaxDays;
}

function firstValues({ mov: old }: { mov?: TaxPaymentDetail }): Values {
  const days = taxDays();
  const [payer] = old ? payersOf(old) : [];
  const tributes = (old?.reasonPayment ?? []).map(tributeFrom);
  return {
    payer: payer && payerBefore(payer),
    domicile: old ? domicileBefore(old) : noDomicile,
    operationIdentifier: old?.operationIdentifier ?? '',
    tributes: [...tributes, ...Array.from({ length: MOST_TRIBUTES - tributes.length }, newTribute)],
    day: dayFrom(old?.executionDate, days),
    days,
  };
}

const page = pageOf('F24');

/** The rows show one at a time. */
function useTributes(tributes: Tribute[], change: (tributes: Tribute[]) => void) {
  const [place, setPlace] = useState(0);
  /** The customer is done with all of them. */
  const [areLeft, setAreLeft] = useState(false);
  const scroll = useRef<ScrollView>(null);
  const tribute = tributes[place] ?? newTribute();
  const put = (next: Tribute) => change(tributes.map((one, index) => (index === place ? next : one)));
  function show(next: number): void {
    setPlace(next);
    scroll.current?.scrollTo({ y: 0, animated: false });
  }
  return {
    scroll,
    tribute,
    place,
    areLeft,
    leave: () => {
      setAreLeft(true);
      trackState(page, { step: 6, step_name: texts.step6.title });
    },
    returnTo: () => setAreLeft(false),
    change: (changed: Partial<Tribute>) => put({ ...tribute, ...changed }),
    next: place < MOST_TRIBUTES - 1 ? () => show(place + 1) : undefined,
    /** What isn't right is not left behind, where nobody would see it. */
    goBack: () => {
      if (place === 0) return;
      if (!isWellFormed(tribute)) put(newTribute());
      show(place - 1);
    },
  };
}

/** The step at which a form that was put aside is gone on with: that of the tributes. */
const RESUMED = 4;

export function useF24Screen(old?: TaxPaymentDetail) {
  const draft = draftReferenceOf(old);
  const { values, change } = useTakenUp({ mov: old }, firstValues);
  const { payer, domicile, tributes, operationIdentifier, day, days } = values;
  const ndg = useSelector(userSelectors.getBDNdg);
  const { account, isSingle, ...accounts } = useTaxAccount('f24', { old, resumesAt: draft && RESUMED });
  const rows = useTributes(tributes, (next) => change({ tributes: next }));
  const total = totalOf(tributes);

  const [isPayerSettled, setIsPayerSettled] = useState(false);
  /** A new payer says on a page of its own where they pay taxes. */
  const [asksForDomicile, setAsksForDomicile] = useState(false);
  function settlePayer(): void {
    setIsPayerSettled(true);
    trackState(page, { step: 3, step_name: texts.step3.title });
  }
  const payerStep = usePayerStep({
    form: 'F24',
    rules: {},
    ndg,
    onPayer: (next, entry) => change({ payer: next, ...(entry && { domicile: domicileOfEntry(entry) }) }),
    onChosen: settlePayer,
  });

  const operation = useTaxOperation('F24', {
    operation: f24Payment,
    totalOf: (payment) => totalOf(payment.tributes),
    title: texts.confirmation.title,
  });
  const suspension = useSuspension('F24', f24Draft, texts.confirmation.title);
  function payment(): F24Payment | undefined {
    if (!account || !payer) return undefined;
    const { wantsSaving: savesPayer } = payerStep;
    return { account, payer, domicile, tributes: paidOf(tributes), operationIdentifier, savesPayer, day, draft };
  }

  useTrackingSelectedDossierNumber(account?.dossierNumber);
  const isResumed = !!draft;
  useEffect(() => {
    trackState(page, {
      step: 'inizio',
      step_name: isResumed ? texts.step5.title1 : isSingle ? texts.step2.title : texts.step1.title,
      overrideConfig: { product_name: 'conto-corrente' },
      withAction: true,
    });
    // oxlint-disable-next-line react/exhaustive-deps -- where the customer begins, and not what accounts come later
  }, []);

  return {
    page,
    ...accounts,
    account,
    payerStep: {
      ...payerStep,
      ndg,
      asksForDomicile,
      isSettled: isPayerSettled,
      chooseSelf: () => {
        change({ domicile: noDomicile });
        payerStep.chooseSelf();
      },
      /** From the payer's names to where they pay taxes, and from there on. */
      next: async () => {
        if (asksForDomicile) return settlePayer();
        await payerStep.submit();
        change({ domicile: noDomicile });
        setAsksForDomicile(true);
      },
      goBack: () => {
        if (asksForDomicile) setAsksForDomicile(false);
        else if (payerStep.isTyping) payerStep.stopTyping();
        else accounts.goBack();
      },
      returnTo: () => setIsPayerSettled(false),
    },
    values,
    change,
    rows,
    total,
    isReady: {
      domicile: isDomicileReady(domicile),
      tributes: tributes.some(isComplete),
      day: taxDayProblem(day, days) === undefined && total > 0,
    },
    reach: (step: number, step_name: string) => () => trackState(page, { step, step_name }),
    suspension: { ...suspension, suspend: () => suspension.suspend(payment()) },
    isDone: operation.isDone,
    prepared: operation.prepared?.tax,
    prepare: async () => {
      const next = payment();
      if (!next) throw new StepNotDone();
      await operation.prepare(next);
      trackState(page, { step: 7, step_name: texts.recap.title });
    },
    confirm: operation.confirm,
  };
}

export type F24Flow = ReturnType<typeof useF24Screen>;
