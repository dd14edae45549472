import { ZynText } from '../../../Components/ZynText';
import { openBankPdf } from '../../../Services/bankPdf';
import { trackAction } from '../../../Services/tracking';
import { settings } from '../../../Utils/settings';

const PAGE = 'homebanking.profilo.modificaInfoConto';
const NAME = 'Informativa Privacy';

async function openNotice(productName: string): Promise<void> {
  const at = { page: PAGE, step_number: 0, step_name: 'informativa_privacy' } as const;
  const isOpen = await openBankPdf(
    { site: '/documenti/trasparenza/PYCIBA.pdf', name: 'PYCIBA' },
    { log: 'ko download PYCIBA.pdf', banner: 'Si è verificato un errore nel download del file, riprova!', at },
  );
  if (!isOpen) return;
  const overrideConfig = {
    product_name: productName,
    service_name: 'modifica_iban',
    step_name: at.step_name,
    step_number: 0,
    nome_documento: NAME,
  };
  trackAction(PAGE, { overrideConfig }, 'download_documento');
}

/** The privacy notice shown before the app checks the customer's IBAN at another bank. `productName`: for analytics. */
export const CheckIbanNotice = ({ productName }: { productName: string }) => (
  <ZynText>
    {"Continuando confermi di aver preso visione dell'"}
    <ZynText as="link" role="link" onPress={() => void openNotice(productName)}>
      {NAME}
    </ZynText>
    {`.\nProcederemo con la verifica dell'IBAN che hai inserito grazie al servizio di CheckIban. Per avere maggiori informazioni sul servizio vai su ${settings.publicWebSite} nella sezione PSD2.`}
  </ZynText>
);
