import { centsOf, formatEuros } from '../../../Utils/amounts';
import { printDate } from '../../../Utils/dates';
import { PaymentRecap } from '../../Payments/PaymentRecap';
import type { DetailRow, DetailSection } from '../../Payments/PaymentRecap';
import { payersOf } from '../records';
import type { KnownPayer, TaxPaymentDetail } from '../records';
import type { F23Payment } from './F23Service';
import { texts } from './texts';

const { payerRows: labels } = texts;

const euros = (amount: number | null | undefined) => formatEuros(centsOf(amount));

const bornAs: Record<string, string> = { M: 'Nato il', F: 'Nata il' };

/**
 * A company's seat, or a person's date and place of birth. Companies have a fiscal code of 11 digits, persons one of 16
 * characters.
 */
function birthOf({ gender, birth }: KnownPayer, fiscalCode = ''): string {
  const { city, province, country, date } = birth ?? {};
  if (fiscalCode.length === 11) {
    const place = city || country;
    return place && province ? `Provincia sede ${province}\nComune sede ${place}` : '';
  }
  if (fiscalCode.length !== 16) return '';
  const place = city && province ? `a ${city} (${province})` : country ? `in ${country}` : '';
  return [bornAs[gender ?? ''] ?? '', printDate(date), place].join(' ').trim();
}

const withValue = (rows: DetailRow[]): DetailRow[] => rows.filter(([, value]) => !!value);

const sectionOf = (title: string, rows: DetailRow[]): DetailSection[] => (rows.length > 0 ? [{ title, rows }] : []);

interface RecapProps {
  tax: TaxPaymentDetail;
  /**
   * The payment as entered by the customer. The fiscal codes come from here: with a reference number the bank doesn't
   * get them.
   */
  order: F23Payment;
}

export function Recap({ tax, order }: RecapProps) {
  const payers = payersOf(tax).map((payer, index): DetailSection => {
    const fiscalCode = order.payers[index]?.fiscalCode;
    const birth = birthOf(payer, fiscalCode);
    return {
      title: index === 0 ? labels.first : labels.second,
      rows: [
        [labels.secondName, [payer.name, payer.lastName].filter(Boolean).join(' ')],
        [labels.fiscalCode, fiscalCode],
        ...withValue([[fiscalCode?.length === 11 ? 'Sede' : 'Nascita', birth]]),
      ],
    };
  });
  const sections: DetailSection[] = [
    {
      rows: [
        ['Conto corrente di addebito', tax.senderCurrentAccount?.accountNumber],
        ...withValue([[texts.referenceNumber, tax.referenceNumber]]),
        ['Data esecuzione', printDate(tax.executionDate)],
      ],
    },
    ...payers,
    ...sectionOf(
      'Dati del versamento',
      withValue([
        ['Codice ufficio ente', tax.office],
        ['Sub codice ufficio ente', tax.subOffice],
        ['Codice territoriale', tax.territorialCode],
        ['Codice contenzioso', tax.contentious],
        ['Codice causale', tax.reason],
      ]),
    ),
    ...sectionOf(
      "Estremi dell'atto o del documento",
      withValue([
        ['Anno', tax.documentYear],
        ['Numero', tax.docFormNumber],
      ]),
    ),
    ...(tax.simpleTributeEntry ?? []).map(({ tributeCode, amount, recipientCode }, index) => ({
      title: `Tributo ${index + 1}`,
      rows: [
        ['Codice tributo', tributeCode] as DetailRow,
        ['Importo', euros(amount)] as DetailRow,
        ...withValue([['Codice destinatario', recipientCode]]),
      ],
    })),
    { rows: [[texts.total.label, euros(tax.totalAmount)]] },
  ];
  return <PaymentRecap sections={sections} />;
}
