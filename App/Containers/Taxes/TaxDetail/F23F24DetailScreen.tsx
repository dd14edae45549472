import { InfoPage } from '../../../Components/InfoPage';
import { MessageDrawer } from '../../../Components/MessageDrawer';
import type { ScreenProps } from '../../../Services/navigation';
import { PaymentDetail } from '../../Payments/PaymentDetail';
import type { PaymentView } from '../../Payments/PaymentDetail';
import { texts as home } from '../TaxesHome/texts';
import type { TaxPayment, TaxPaymentDetail } from '../records';
import { texts } from './texts';
import { useF23F24DetailScreen } from './useF23F24DetailScreen';
import { sectionsOf, stateOf } from './view';

export const F23F24DetailScreen = ({ route }: ScreenProps<'F23F24Detail'>) =>
  route.params?.taxPayment ? (
    <F23F24Detail taxPayment={route.params.taxPayment} />
  ) : (
    <InfoPage drawing="empty" title={home.index.title.builtIn} text={texts.none} />
  );

function F23F24Detail({ taxPayment }: { taxPayment: TaxPayment }) {
  const { title, read, asksAbout, ...detail } = useF23F24DetailScreen(taxPayment);
  const { data } = read;

  function view(payment: TaxPaymentDetail): PaymentView {
    const { remove, revoke, change, repeat } = detail.actionsFor(payment);
    const buttons: PaymentView['buttons'] = [];
    const end = { buttonType: 'delete', icon: 'icon-delete' } as const;
    if (remove) buttons.push({ ...end, text: texts.buttonElimina, onPress: remove });
    if (revoke) buttons.push({ ...end, text: texts.buttonRevoca, onPress: revoke });
    if (change) buttons.push({ buttonType: 'primary', text: texts.buttonModifica, onPress: change });
    if (repeat) buttons.push({ buttonType: 'primary', text: texts.buttonRipeti, onPress: repeat });
    return { state: stateOf(payment), sections: sectionsOf(payment, () => detail.openReceipt(payment)), buttons };
  }

  const question = { texts: [texts.question.text(title)], button: texts.question.button, hasCancel: true };
  return (
    <>
      <PaymentDetail
        title={title}
        backText={texts.backButton}
        read={read}
        failureText={detail.failureText}
        view={view}
        // Only the loaded details say whether the bank has paid, and so whether there is a receipt.
        onReceipt={data ? () => detail.openCertificate(data) : undefined}
        receiptLabel={texts.certificate}
      />
      <MessageDrawer
        {...question}
        visible={asksAbout === 'deletion'}
        title={`${texts.buttonElimina} ${title}`}
        onClose={detail.dismiss}
        onConfirm={detail.agree}
      />
      <MessageDrawer
        {...question}
        visible={asksAbout === 'revocation'}
        title={`${texts.buttonRevoca} ${title}`}
        biometricsAuthentication
        onClose={detail.dismiss}
        onConfirm={detail.agree}
      />
    </>
  );
}
