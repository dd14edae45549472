import type { Step } from '../../../Components/StepFlow';
import type { BankAccount } from '../../../Models/products';
import type { ResolvedTexts } from '../../../Services/content';
import type { AddressBookTexts } from '../../Payments/AddressBook';
import { PayerStep } from '../Payer/PayerStep';
import type { PayerStepState } from '../Payer/usePayerStep';
import { AccountStep } from './AccountStep';
import { texts } from './texts';

interface Beginning {
  t: ResolvedTexts<Pick<typeof texts, 'next' | 'account' | 'payer'>> & { book: AddressBookTexts };
  accounts: BankAccount[];
  account?: BankAccount;
  isSingle: boolean;
  choose: (dossierNumber: string) => void;
  payerStep: PayerStepState & { next: () => Promise<void>; goBack: () => void };
  ndg?: string | null;
  trackStep: (step: number, step_name: string) => () => void;
}

export function firstSteps({ t, isSingle, payerStep, ndg, trackStep, ...accounts }: Beginning) {
  const { isTyping } = payerStep;
  const body = <PayerStep step={payerStep} ndg={ndg} words={t.book} />;
  const account: Step = {
    ...t.account,
    when: !isSingle,
    next: t.next,
    disabled: !accounts.account,
    onNext: trackStep(2, texts.payer.list.title.builtIn),
    body: <AccountStep {...accounts} />,
  };
  const payer: Step = isTyping
    ? {
        ...t.payer.new,
        part: 'new',
        next: t.next,
        disabled: !payerStep.isReady,
        onNext: payerStep.next,
        onBack: payerStep.goBack,
        body,
      }
    : { ...t.payer.list, back: isSingle ? t.account.back : undefined, isWhole: true, body };
  return { account, payer };
}
