import { useRef, useState } from 'react';
import type { ScrollView } from 'react-native';
import type { TaxPaymentPayerExtended } from '../../../Models/payments';
import { useSelector } from '../../../Store';
import { userSelectors } from '../../../Store/userSelectors';
import { useTakenUp } from '../../Payments/useTakenUp';
import { forms, reachIn } from '../Form/forms';
import { dayFrom, taxDayProblem, taxDays } from '../Form/taxDay';
import type { TaxDays } from '../Form/taxDay';
import { calendarDay } from '../../Payments/executionDay';
import { chosenAccount } from '../../Payments/senderAccount';
import { useTaxAccount } from '../Form/useTaxAccount';
import { useSuspension, useTaxOperation } from '../Form/useTaxOperation';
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

const reach = reachIn('F24');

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
      reach(6, texts.step6.title)();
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

export function useF24Screen(old?: TaxPaymentDetail) {
  const draft = draftReferenceOf(old);
  const { values, change } = useTakenUp({ mov: old }, firstValues);
  const { payer, domicile, tributes, operationIdentifier, day, days } = values;
  const ndg = useSelector(userSelectors.getBDNdg);
  const { account, ...accounts } = useTaxAccount('F24', { old, resumesAt: { step: 4, title: texts.step5.title1 } });
  const rows = useTributes(tributes, (next) => change({ tributes: next }));
  const total = totalOf(tributes);

  /** A new payer says on a page of its own where they pay taxes. */
  const [asksForDomicile, setAsksForDomicile] = useState(false);
  const payerStep = usePayerStep({
    form: 'F24',
    rules: {},
    ndg,
    onPayer: (next, entry) => change({ payer: next, ...(entry && { domicile: domicileOfEntry(entry) }) }),
    leadsTo: texts.step3.title,
  });

  function payment(): F24Payment | undefined {
    if (!account || !payer) return undefined;
    const { wantsSaving: savesPayer } = payerStep;
    return {
      account: chosenAccount(account),
      payer,
      domicile,
      tributes: paidOf(tributes),
      operationIdentifier,
      savesPayer,
      day: calendarDay(day),
      draft,
    };
  }

  const paying = { payment, title: texts.confirmation.title };
  const operation = useTaxOperation('F24', {
    ...paying,
    operation: f24Payment,
    totalOf: (input) => totalOf(input.tributes),
  });
  const suspension = useSuspension('F24', { ...paying, operation: f24Draft });

  return {
    page: forms.F24.page,
    ...accounts,
    account,
    payerStep: {
      ...payerStep,
      ndg,
      asksForDomicile,
      chooseSelf: () => {
        change({ domicile: noDomicile });
        payerStep.chooseSelf();
      },
      /** From the payer's names to where they pay taxes, and from there on. */
      next: async () => {
        if (asksForDomicile) return payerStep.settle();
        await payerStep.submit();
        change({ domicile: noDomicile });
        setAsksForDomicile(true);
      },
      goBack: () => {
        if (asksForDomicile) setAsksForDomicile(false);
        else if (payerStep.isTyping) payerStep.stopTyping();
        else accounts.goBack();
      },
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
    reach,
    suspension,
    ...operation,
  };
}

export type F24Flow = ReturnType<typeof useF24Screen>;
