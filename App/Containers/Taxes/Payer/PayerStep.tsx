import { View } from 'react-native';
import { ZynCard } from '../../../Components/ZynCard';
import { ZynCheckbox } from '../../../Components/ZynCheckbox';
import { formatCapitalizeStr } from '../../../Utils/text';
import { AddressBook } from '../../Payments/AddressBook';
import { customerOf } from '../../Payments/senderAccount';
import type { TaxPayer } from './payer';
import { PayerForm } from './PayerForm';
import { texts } from './texts';
import type { PayerStepState } from './usePayerStep';

interface PayerStepProps {
  step: PayerStepState;
  /** Whose address book it is. */
  ndg?: string | null;
  /** How the customer is asked before somebody is deleted, and told. */
  words: { removalTitle: string; removalText?: string; deleted?: string };
}

/**
 * One step of the forms: who pays the tax. The list scrolls by itself, so the flow's step needs `disableZynContainer` while
 * nobody types.
 */
export function PayerStep({ step, ndg, words }: PayerStepProps) {
  if (step.isTyping) {
    return (
      <View>
        <PayerForm values={step.values} rules={step.rules} onChange={step.change} />
        <ZynCheckbox
          text={texts.form.save}
          checked={step.wantsSaving}
          onPress={() => step.setWantsSaving(!step.wantsSaving)}
        />
      </View>
    );
  }
  const removal = { ...texts.removal, title: words.removalTitle, text: words.removalText || texts.removal.text };
  return (
    <AddressBook<TaxPayer>
      kind="taxPayments"
      texts={{ ...texts.book, removal, deleted: words.deleted || texts.book.deleted }}
      head={
        <ZynCard
          goToButton
          title={texts.self}
          subTitle2={formatCapitalizeStr(step.customerName)}
          onPress={step.chooseSelf}
        />
      }
      keyOf={({ fiscalcode }) => fiscalcode ?? ''}
      linesOf={({ contact, fiscalcode }) => [
        formatCapitalizeStr([contact?.lastName, contact?.name].filter(Boolean).join(' ')),
        fiscalcode ?? '',
      ]}
      queryOf={() => customerOf(ndg)}
      onChoose={step.chooseEntry}
      onNew={step.type}
    />
  );
}
