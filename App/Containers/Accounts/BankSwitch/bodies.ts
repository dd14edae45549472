import type { BankAccount } from '../../../Models/products';
import { getCurrentDate } from '../../../Utils/calendar';
import type { DateLike } from '../../../Utils/dates';
import { customerOf } from '../../Payments/senderAccount';
import { cityOf, entriesOf, isItalian, newRecord, noPayer } from './record';
import type { Entry, Payer, UlvestaModel } from './record';

interface PayerRecord {
  holderDenomination?: string | null;
  nation?: string | null;
  city?: string | null;
  address?: string | null;
  cap?: string | null;
  cityStateNation?: string | null;
}

/** A request to move services from another bank, as the bank sends it. */
export interface RequestRecord {
  dossierId?: string | null;
  dossierId_enc?: string | null;
  dossierStatus?: string | null;
  remedyTicket?: string | null;
  /** False for a co-holder of the old account, who only has to sign. */
  isPrincipal?: boolean | null;
  principalNdg?: string | null;
  zynerIBAN?: string | null;
  portingIban?: string | null;
  portingBankName?: string | null;
  portabilityDate?: number | null;
  executeDate?: DateLike | null;
  documentNumber?: string | null;
  documentNumber_enc?: string | null;
  transfCreditFlag?: boolean | null;
  permOrderFlag?: boolean | null;
  allPermOrderFlag?: boolean | null;
  somePermOrderFlag?: boolean | null;
  recurDebitFlag?: boolean | null;
  allRecurDebitFlag?: boolean | null;
  someRecurDebitFlag?: boolean | null;
  closeOtherAccountFlag?: boolean | null;
  recurComunSelfFlag?: boolean | null;
  recurComunZynerFlag?: boolean | null;
  transfComunSelfFlag?: boolean | null;
  transfComunZynerFlag?: boolean | null;
  permOrderList?: string[] | null;
  recurDebitList?: string[] | null;
  transfCreditList?: PayerRecord[] | null;
}

/** The customer who uses the app: makes a request, or signs the request of another holder. */
export interface Holder {
  ndg?: string | null;
  name: string;
  surname: string;
  email: string;
}

export interface TransferRequest {
  account: BankAccount;
  holder: Holder;
  record: UlvestaModel;
  /** The suspended request that the customer resumes. Undefined for a new request. */
  resumed?: RequestRecord;
}

const textsOf = (entries: Entry[]) => entries.map(({ text }) => text.trim()).filter(Boolean);

function payerRecord(payer: Payer): PayerRecord {
  const { name, nation, address, number, cap, place } = payer;
  const city = cityOf(payer);
  const isInItaly = isItalian(payer);
  return {
    holderDenomination: name,
    nation,
    city,
    address: `${address} ${number}`,
    cap: isInItaly ? cap : '',
    cityStateNation: `${city}${isInItaly ? (place?.province ?? '') : ''},${nation}`,
  };
}

export const signerOf = ({ ndg, name, surname }: Holder) => ({
  signerNdg: customerOf(ndg).ndg,
  otpSignDate: getCurrentDate().getTime(),
  signerName: name,
  signerSurname: surname,
  hasSignedFlag: false,
});

export function requestBody({ account, holder, record, resumed }: TransferRequest) {
  const { hasIncoming, hasOutgoing, hasRecurring, announcer } = record;
  const outgoing = hasOutgoing ? record.outgoing : undefined;
  const recurring = hasRecurring ? record.recurring : undefined;
  return {
    principalNdg: customerOf(holder.ndg).ndg,
    dossierId: resumed?.dossierId_enc ?? undefined,
    dossierStatus: resumed ? 'SOS' : '',
    idRemedyTicket: resumed?.remedyTicket ?? '',
    holderName: holder.name,
    holderSurname: holder.surname,
    portingIban: record.portingIban,
    zynerIBAN: account.iban,
    holderEmail: holder.email,
    portabilityDate: record.portabilityDate,
    permOrderFlag: hasOutgoing,
    allPermOrderFlag: outgoing === 'all',
    somePermOrderFlag: outgoing === 'some',
    recurDebitFlag: hasRecurring,
    allRecurDebitFlag: recurring === 'all',
    someRecurDebitFlag: recurring === 'some',
    recurComunSelfFlag: hasRecurring && announcer === 'customer',
    recurComunZynerFlag: hasRecurring && announcer === 'zynera',
    transfCreditFlag: hasIncoming,
    transfComunSelfFlag: hasIncoming && announcer === 'customer',
    transfComunZynerFlag: hasIncoming && announcer === 'zynera',
    closeOtherAccountFlag: record.closesAccount,
    holderList: [signerOf(holder)],
    permOrderList: outgoing === 'some' ? textsOf(record.ibanList) : [],
    recurDebitList: recurring === 'some' ? textsOf(record.recurList) : [],
    transfCreditList: hasIncoming ? [payerRecord(record.payer)] : [],
  };
}

/** Splits at the last space: the names of streets often contain spaces, house numbers rarely do. */
const splitAddress = (text: string): [address: string, number: string] => {
  const at = text.lastIndexOf(' ');
  return at < 0 ? [text, ''] : [text.slice(0, at), text.slice(at + 1)];
};

/** Finds the province in texts such as "RomaRM,ITA", where it follows the town without a space. */
const provinceOf = ({ city, cityStateNation }: PayerRecord) =>
  (cityStateNation ?? '').slice((city ?? '').length).split(',')[0] ?? '';

function payerOf(known: PayerRecord | undefined): Payer {
  if (!known) return noPayer;
  const [address, number] = splitAddress(known.address ?? '');
  const [nation, city, cap] = [known.nation ?? '', known.city ?? '', known.cap ?? ''];
  const payer = { name: known.holderDenomination ?? '', nation, address, number, cap, city };
  return isItalian(payer) && city ? { ...payer, city: '', place: { city, province: provinceOf(known) } } : payer;
}

export const recordOf = (request: RequestRecord): UlvestaModel => ({
  ...newRecord(),
  portingIban: request.portingIban ?? '',
  portabilityDate: request.portabilityDate ?? NaN,
  hasIncoming: !!request.transfCreditFlag,
  hasOutgoing: !!request.permOrderFlag,
  hasRecurring: !!request.recurDebitFlag,
  closesAccount: !!request.closeOtherAccountFlag,
  payer: payerOf(request.transfCreditList?.[0]),
  outgoing: request.allPermOrderFlag ? 'all' : request.somePermOrderFlag ? 'some' : undefined,
  ibanList: entriesOf(request.permOrderList ?? []),
  recurring: request.allRecurDebitFlag ? 'all' : request.someRecurDebitFlag ? 'some' : undefined,
  recurList: entriesOf(request.recurDebitList ?? []),
  announcer:
    request.recurComunSelfFlag || request.transfComunSelfFlag
      ? 'customer'
      : request.recurComunZynerFlag || request.transfComunZynerFlag
        ? 'zynera'
        : undefined,
});
