import { useState } from 'react';
import { ZynCalendar } from '../../Components/ZynCalendar';
import type { Records, TransactionType } from '../../Containers/Payments/OperationsList/records';
import { TransactionsList } from '../../Containers/Payments/OperationsList/TransactionsList';
import { TransactionsListHeader } from '../../Containers/Payments/OperationsList/TransactionsListHeader';
import { useTransactionsListHeader } from '../../Containers/Payments/OperationsList/useTransactionsListHeader';
import { Example } from '../Example';

const insertDate = new Date(2027, 0, 20).getTime();
const nothing = () => {};

const records: { [Kind in TransactionType]?: Records[Kind][] } = {
  BONIFICO_SEPA_AGEV_FISCALI: ['EXECUTED', 'BOOKED', 'REFUSED'].map((operationTransferStatus, index) => ({
    category: index ? 'TAX_RELIEF_WIRE_TRANSFER' : 'WIRE_TRANSFER',
    recipient: { name: 'Bruno', lastName: 'Salvetti' },
    insertDate,
    amount: 72_000,
    operationTransferStatus,
  })),
  ADDEBITI_DIRETTI: [
    { companyName: 'Lumena Energia', mandateId: 'LUM0045821', status: 'ACTIVE', insertDate },
    { companyName: 'Filanda Telefonia', mandateId: 'FIL77120', status: 'RUNNING', type: 'REQ REVOKE', insertDate },
  ],
  RICARICA_TELEFONICA: [{ recipient: { name: 'Anna', surname: 'Neri' }, insertDate, amount: 1_000 }],
  BICANTO: [{ merchant: 'Forno Bellavista', insertDate, amount: 150 }],
  ULVESTA: [
    { portingIban: 'IT60X0542811101000000123456', portingBankName: 'Banca del Lario', dossierStatus: 'Completata' },
  ],
  THIRD_PART: [{ tppName: 'Conti Chiari', validUntil: insertDate, consentStatus: 'VALID' }],
  TOLVENA_MOV_RATEIZZABILI: [{ descForView: 'FERRAMENTA GALLI', executionDate: insertDate, amount: '9566' }],
  TOLVENA_MOV_RATEIZZATI: [{ description: 'FERRAMENTA GALLI', executionDate: insertDate, installmentAmount: 1_594 }],
  TAX_PAYMENT: [
    {
      payer: { name: 'GIULIA', lastName: 'CONTI' },
      category: 'F_24_TAX',
      insertDate,
      totalAmount: 31_200,
      operationPaymentStatus: 'SUSPENDED',
    },
  ],
  BOLLETTINO: [
    {
      type: 'Bollettino bianco',
      insertDate,
      amount: 8.2,
      operationPaymentStatus: 'EXECUTED',
      accountNumber: '000123456789',
    },
  ],
};

function Operations<Kind extends TransactionType>({ type }: { type: Kind }) {
  const operations = useTransactionsListHeader({ type, transactions: records[type], dossierNumber: '104912604522' });
  return (
    <Example title={type}>
      <TransactionsListHeader {...operations} title="Le tue operazioni" />
      <TransactionsList {...operations} onItemPress={nothing} onLinkPress={nothing} />
    </Example>
  );
}

export const OperationsPage = () =>
  (Object.keys(records) as TransactionType[]).map((type) => <Operations key={type} type={type} />);

export function CalendarPage() {
  const [days, setDays] = useState<[number, number | null]>([insertDate, null]);
  return <ZynCalendar startDay={days[0]} endDay={days[1]} onChange={(start, end) => setDays([start, end])} />;
}
