import { newTaxPaymentPayer } from '../../App/Models/payments';
import { newCustomer } from '../customer';
import type { Customer } from '../customer';
import { withHistory, withSpending } from '../history';
import { addOrder } from '../orders';
import type { NewOrder } from '../orders';
import { fiscalCodeOf } from '../identifiers';
import { newAccount, newCreditCard, newDebitCard, newTolvena } from '../products';
import { birthOf } from '../territory';

const DAY = 86_400_000;

const como = { birthPlaceCode: 'C933', birthCity: 'Como', birthProvince: 'CO' };

const aldo = { name: 'Aldo', surname: 'Ferri', sex: 'M', birthDate: '1949-02-03', ...como } as const;

const panificio = {
  fiscalcode: '01234567897',
  contact: { alias: 'Panificio', name: '', lastName: 'Panificio Ferri Srl' },
  areaCode: 'CO',
  cityCode: 'COMO',
  boundedFiscalCode: '',
  identificationCode: '',
};

const aldoEntry = {
  fiscalcode: fiscalCodeOf(aldo),
  contact: { alias: 'Papà', name: aldo.name, lastName: aldo.surname },
  areaCode: 'CO',
  cityCode: 'COMO',
  boundedFiscalCode: '',
  identificationCode: '',
};

function payerOf({ person }: Customer, now: number) {
  const { gender, ...birth } = birthOf(person.fiscalCode, now) ?? {};
  return {
    ...newTaxPaymentPayer(),
    name: person.name.toUpperCase(),
    lastName: person.surname.toUpperCase(),
    fiscalCode: person.fiscalCode,
    gender,
    birth,
    address: { ...newTaxPaymentPayer().address, city: 'MILANO', province: 'MI' },
  };
}

const row = (tributeCode: string, debitAmount: number) => ({
  sectionCode: 'EL',
  tributeCode,
  authorityCode: 'F205',
  realEstatesChanged: '',
  repentance: '',
  deposit: 'X',
  balance: '',
  realEstatesNumber: 1,
  division: '',
  referenceYear: '2026',
  deduction: '',
  debitAmount,
  creditAmount: null,
});

function withTaxes(customer: Customer, now: number): void {
  const payer = payerOf(customer, now);
  const order = (daysAgo: number, given: Pick<NewOrder, 'cents' | 'details'> & Partial<NewOrder>) =>
    addOrder(customer, now - daysAgo * DAY, {
      kind: 'tax',
      payer: customer.accounts[0]?.dossierNumber ?? '',
      payee: { lastName: 'Agenzia delle Entrate' },
      ...given,
    });
  const f24 = (...amounts: number[]) => ({
    category: 'F_24_SEMPLIFICATO_TAX',
    payer,
    office: '',
    actCode: '',
    boundedFiscalCode: '',
    identificationCode: '',
    operationIdentifier: '',
    reasonPayment: amounts.map((amount, index) => row(`391${index + 2}`, amount)),
  });
  order(62, { cents: 41_250, details: f24(400, 12.5) });
  order(40, {
    cents: 20_000,
    details: {
      category: 'F_24_TAX',
      payer,
      excise: { actCode: '', office: '', exciseEntry: [{ tributeCode: '2802' }] },
    },
  });
  order(21, {
    cents: 2_819,
    details: {
      category: 'F_23_TAX',
      payer: [payer],
      referenceNumber: null,
      office: 'TNC',
      subOffice: '',
      territorialCode: 'F205',
      contentious: 'A',
      reason: 'RP',
      documentYear: '2026',
      docFormNumber: '1452',
      simpleTributeEntry: [
        { tributeCode: '109T', amount: 19.99, recipientCode: null },
        { tributeCode: '964T', amount: 8.2, recipientCode: null },
      ],
    },
  });
  order(1, { cents: 15_000, day: now + 12 * DAY, details: f24(150) });
}

const tennis = {
  contact: { lastName: 'Circolo Tennis Lario' },
  accountNumber: '000012345678',
  reason: 'Quota annuale',
};

function withBills(customer: Customer, now: number): void {
  const payer = customer.accounts[0]?.dossierNumber ?? '';
  const { name, surname: lastName, street, postalCode: zipCode, city, province: region } = customer.person;
  const sender = { name, lastName, address: { street, zipCode, city: city.toUpperCase(), region } };
  const slip = { sender, recipient: { lastName: tennis.contact.lastName }, postalCurrentAccount: tennis.accountNumber };
  const order = (daysAgo: number, given: Pick<NewOrder, 'kind' | 'cents' | 'details'> & Partial<NewOrder>) =>
    addOrder(customer, now - daysAgo * DAY, { payer, payee: { lastName: tennis.contact.lastName }, ...given });
  order(48, {
    kind: 'slip',
    cents: 8_540,
    fees: 150,
    reason: 'Quota annuale',
    details: { ...slip, slipCodeType: '123' },
  });
  order(30, {
    kind: 'slip',
    cents: 12_345,
    fees: 150,
    payee: { lastName: 'Comune di Como' },
    details: {
      ...slip,
      recipient: { lastName: 'Comune di Como' },
      slipCodeType: '896',
      codeline: '301234567890123456',
      postalCurrentAccount: '001011136627',
    },
  });
  order(2, {
    kind: 'slip',
    cents: 4_000,
    fees: 150,
    day: now + 9 * DAY,
    reason: 'Torneo di primavera',
    details: { ...slip, slipCodeType: '123' },
  });
  order(1, {
    kind: 'mav',
    cents: 25_000,
    day: now + 8 * DAY,
    payee: { lastName: 'Condominio Le Robinie' },
    reason: 'Spese di marzo',
    details: { paymentIdentification: '12345678901234567' },
  });
}

const phone = (name: string, lastName: string, rivedoNumber: string, rivedoCompany: string) => ({
  contact: { name, lastName },
  rivedoNumber,
  rivedoCompany,
});

function withTopUps(customer: Customer, now: number): void {
  const payer = customer.accounts[0]?.dossierNumber ?? '';
  const rivedoCompany = { siaCode: '80011', name: 'TIM', description: 'TIM' };
  for (const [daysAgo, cents] of [
    [41, 1_000],
    [9, 2_000],
  ] as const) {
    addOrder(customer, now - daysAgo * DAY, {
      kind: 'topUp',
      cents,
      fees: 50,
      payer,
      payee: { name: 'Aldo', lastName: 'Ferri' },
      details: { receiverNumber: { rivedoNumber: '3334445566', rivedoCompany } },
    });
  }
}

/** Test customers who pay taxes, bills and phone top-ups. */
export const bills = (now: number): Customer[] => {
  const salary = { from: 'SETERIE DEL LARIO SPA', cents: 232_400 };
  const account = (name: string, balance: number) =>
    withHistory(newAccount(name, now), now, { balance, salary, months: 3 });
  const single = account('nora.ferri', 640_310);
  const home = account('ugo.ferri casa', 512_040);
  const studio = account('ugo.ferri studio', 251_900);
  const partner = account('livia.corti', 318_470);
  const held = (name: string, ownership: string) => ({ ...account(name, 99_000), record: { ownership } });
  const nora = newCustomer({
    username: 'nora.ferri',
    about:
      'Un solo conto con Tolvena. Ha pagato F23, F24, bollettini e ricariche, e ha contatti in rubrica per ognuno.',
    person: { name: 'Nora', surname: 'Ferri', sex: 'F', birthDate: '1984-04-17', ...como },
    accounts: [single],
    debitCards: [newDebitCard(single, now)],
    lines: [newTolvena(single, now)],
    addressBooks: {
      taxPayments: [aldoEntry, panificio],
      postalSlips: [tennis],
      phoneRivedos: [phone('Aldo', 'Ferri', '3334445566', '80011'), phone('Rita', 'Ferri', '347***4321', '80017')],
    },
  });
  for (const pays of [withTaxes, withBills, withTopUps]) pays(nora, now);
  return [
    nora,
    newCustomer({
      username: 'ugo.ferri',
      about: 'Più conti: due suoi, uno per procura e uno per delega, e una carta di credito. Paga tasse e bollettini.',
      ndgKRT: '70655148',
      person: { name: 'Ugo', surname: 'Ferri', sex: 'M', birthDate: '1979-09-30', ...como },
      accounts: [home, studio, held('ugo.ferri procura', 'PRC'), held('ugo.ferri delega', 'DEL')],
      debitCards: [newDebitCard(home, now), newDebitCard(studio, now, { status: 'B' })],
      lines: [newTolvena(home, now), withSpending(newCreditCard('ugo.ferri', now), now, { months: 2 })],
    }),
    newCustomer({
      username: 'livia.corti',
      about: 'Un conto, cliente anche della banca partner: per tasse e bollettini la password viaggia con la firma.',
      ndgKRT: '70655120',
      person: { name: 'Livia', surname: 'Corti', sex: 'F', birthDate: '1992-11-08', ...como },
      accounts: [partner],
      debitCards: [newDebitCard(partner, now)],
    }),
  ];
};
