import { ConfirmationSheet } from '../../../Components/ConfirmationSheet';
import { InfoPage } from '../../../Components/InfoPage';
import { MessageDrawer } from '../../../Components/MessageDrawer';
import { ZynDrawer } from '../../../Components/ZynDrawer';
import { ZynText } from '../../../Components/ZynText';
import type { Routes, ScreenProps } from '../../../Services/navigation';
import { PaymentDetail } from '../../Payments/PaymentDetail';
import { texts } from './texts';
import { useDirectChargesDetail } from './useDirectChargesDetail';
import type { Change } from './view';

export function DirectChargesDetailScreen({ route }: ScreenProps<'DirectChargesDetail'>) {
  const { directDebit, bankAccount } = route.params ?? {};
  if (!directDebit || !bankAccount) return <InfoPage drawing="empty" title={texts.back} text={texts.noMandate} />;
  return <Mandate key={directDebit.identificationKey} directDebit={directDebit} bankAccount={bankAccount} />;
}

const changes: Change[] = ['revoke', 'lock', 'unlock'];

function Mandate({ directDebit, bankAccount }: Required<NonNullable<Routes['DirectChargesDetail']>>) {
  const detail = useDirectChargesDetail(directDebit, bankAccount);
  const { openDrawer, dismiss, question, agree } = detail;
  const { title, button, texts: explanation } = texts.whatsModal;
  return (
    <>
      <PaymentDetail title={detail.title} backText={texts.back} read={detail.read} view={detail.view} />
      <MessageDrawer
        visible={openDrawer === 'seda'}
        onClose={dismiss}
        title={title}
        texts={explanation}
        button={button}
      />
      {changes.map((change) => (
        <ZynDrawer key={change} visible={openDrawer === change} onClose={dismiss}>
          <ConfirmationSheet
            title={question(change).title}
            biometricsAuthentication
            ready
            onClose={dismiss}
            onConfirm={() => agree(change)}
          >
            <ZynText>{question(change).text}</ZynText>
          </ConfirmationSheet>
        </ZynDrawer>
      ))}
    </>
  );
}
