import { ConfirmationPage } from '../../../Components/ConfirmationPage';
import { MessageDrawer } from '../../../Components/MessageDrawer';
import { TextLink } from '../../../Components/TextLink';
import { acceptedPaymentTexts } from '../../Payments/acceptedPayment';
import type { TaxPaymentDetail } from '../records';
import { leaveForm, openList } from './leaveForm';

interface TaxOrderedProps {
  confirmation: { title: string; text: string };
  prepared?: TaxPaymentDetail | null;
}

export const TaxOrdered = ({ confirmation, prepared }: TaxOrderedProps) => (
  <ConfirmationPage
    {...acceptedPaymentTexts(confirmation, { day: prepared?.executionDate })}
    button={{ text: 'Ok, capito', onPress: leaveForm }}
  >
    <TextLink text="Lista F23 e F24" onPress={openList} />
  </ConfirmationPage>
);

interface SuspendDrawerProps {
  suspension: { isAsking: boolean; close: () => void; suspend: () => void };
  words: { title: string; text: string; button: string };
}

export const SuspendDrawer = ({ suspension, words }: SuspendDrawerProps) => (
  <MessageDrawer
    visible={suspension.isAsking}
    onClose={suspension.close}
    onConfirm={suspension.suspend}
    title={words.title}
    texts={[words.text]}
    button={words.button}
    hasCancel
  />
);
