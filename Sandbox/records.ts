import type { BauPersona, MainRegistry, Persona, PraticaSmall } from '../App/Models/customer';
import type { BankAccount, DebitCardAccount, Loan, OndevaPolicy, RevolvingAccount } from '../App/Models/products';
import { isBancario } from './customer';
import type { Customer, Person } from './customer';
import { encipher } from './encipher';
import { datesOf, debtOf, fundedOf, instalmentOf } from './loans';
import type { InstalmentLoan } from './loans';
import { digitsOf } from './identifiers';
import type { Policy } from './policies';
import { availableOn, availableOnLine, balanceOf, cardInUse, lendsCash, owedOn } from './products';
import type { Account, CreditLine, DebitCard } from './products';
import { compositionOf } from './repayments';

const fullName = ({ name, surname }: Person) => `${name} ${surname}`.toUpperCase();

const dossierOf = ({ agreement, customerIdentifier, ndg, person }: Customer, dossierNumber: string) => ({
  customerIdentifier,
  agreement,
  dealerCompany: '100',
  dealerCode: '0001',
  ownership: 'CLT',
  holder: fullName(person),
  ndg,
  dossierNumber,
  dossierNumber_enc: encipher(dossierNumber),
});

export const accountRecord = (customer: Customer, account: Account): BankAccount => ({
  ...dossierOf(customer, account.dossierNumber),
  productType: account.kind === 'current' ? 'CBP' : 'DEP',
  iban: account.iban,
  iban_enc: encipher(account.iban),
  balancingItem: balanceOf(account),
  availableBalance: availableOn(account),
  dossierPosition: account.position,
  dossierPosition_enc: encipher(account.position),
  status: account.position,
  activationDate: account.opened,
  positionDate: account.opened,
  activeHoldersNumber: 1,
  utilityBills: true,
  creditingSalary: account.kind === 'current',
  // The app sends this code to ask for the account's fees.
  pricing: 'BASE',
  ...account.record,
  dossierInstallmentNumber_enc: encipher(account.record?.dossierInstallmentNumber ?? ''),
});

/** A second identifier of a debit card, which some services use instead of `cardId`. */
export const idCardOf = ({ cardId }: DebitCard) => digitsOf(`id card ${cardId}`, 12);

export const debitCardRecord = (customer: Customer, card: DebitCard): DebitCardAccount => ({
  ...dossierOf(customer, card.dossierNumber),
  dossierPosition: card.position,
  dossierPosition_enc: encipher(card.position),
  iban: card.iban,
  iban_enc: encipher(card.iban),
  activationDate: card.opened,
  positionDate: card.opened,
  contGener: { cardDescription: card.name },
  // A card that is only requested ("INS") has no details yet.
  debitCard:
    card.position === 'INS'
      ? []
      : [
          {
            dossierNumber: card.dossierNumber,
            dossierNumber_enc: encipher(card.dossierNumber),
            expirationDate: card.expires,
            status: card.status,
            cardId: card.cardId,
            cardId_enc: encipher(card.cardId),
            idCard: idCardOf(card),
            maskedPan: card.number,
          },
        ],
});

export const lineRecord = (customer: Customer, line: CreditLine): RevolvingAccount => ({
  ...dossierOf(customer, line.dossierNumber),
  dossierPosition: line.position,
  dossierPosition_enc: encipher(line.position),
  iban: line.iban,
  iban_enc: encipher(line.iban),
  activationDate: line.opened,
  insDate: line.opened,
  positionDate: line.opened,
  expirationDate: line.expires,
  blockReason: line.blocked,
  paymentMethod: 'RID',
  monthlyAmount: line.monthly,
  maxAvailableAmount: line.limit,
  // The bank sends this amount as text, unlike the other amounts.
  availableAmount: String(availableOnLine(line)),
  totalAmount: owedOn(line),
  contGener: line.general,
  revolvingCard: line.cards.map(({ number, expires, blocked }) => ({
    expiredCard: false,
    blockedCard: Boolean(blocked),
    blockReason: blocked ?? null,
    internalIdentifier: { identifier: number, expiringDate: expires },
  })),
  isRataDezeEnabled: 'false',
  ...line.record,
});

export const loanRecord = (customer: Customer, loan: InstalmentLoan): Loan => ({
  ...dossierOf(customer, loan.dossierNumber),
  dossierPosition: loan.position,
  dossierPosition_enc: encipher(loan.position),
  activationDate: loan.signed,
  insDate: loan.signed,
  positionDate: loan.signed,
  transferred: Boolean(loan.transferred),
  fundedAmount: fundedOf(loan),
  grossAmount: fundedOf(loan),
});

export const policyRecord = (customer: Customer, policy: Policy): OndevaPolicy => ({
  ...dossierOf(customer, policy.dossierNumber),
  status: policy.status,
  extDossierNumber: policy.dossierNumber,
  referenceIban: policy.iban,
  activationDate: policy.opened,
});

const time = (at: number) => ({ time: at });

/** Whether the contract can be downloaded. Contracts older than a year exist only on paper. */
export const hasDigitalContract = (signed: number, now: number) => now - signed < 365 * 86_400_000;

const dossierOfLine = (line: CreditLine, now: number): PraticaSmall => {
  const card = cardInUse(line, now);
  // A credit line without a card can be blocked, too.
  const block = card ? card.blocked : line.blocked === '00' ? undefined : line.blocked;
  const { cardDescription, reference, rotativeCredit, privativeCreditLine } = line.general;
  return {
    idPratica: line.dossierNumber,
    idPratica_enc: encipher(line.dossierNumber),
    prodotto: 'CA',
    contrattoDisponibile: hasDigitalContract(line.opened, now),
    dataScadenza: time(line.expires),
    importoMensilitaReale: compositionOf(line, now).totale,
    importoSaldoRecupero: 0,
    importoTotaleDovuto: owedOn(line),
    datiCarta: {
      nomeCarta: cardDescription,
      ultimeQuattroCifre: card?.number,
      cvc2: card && digitsOf(`cvc ${card.number}`, 3),
      numeroConto: line.dossierNumber,
      dataScadenza: time(card?.expires ?? line.expires),
      usoPromo: line.uses.some(({ plan }) => plan),
      vediRichiestaContante: lendsCash(line, now),
      cra1: line.limit,
      cra2: line.limit,
      disponibile: availableOnLine(line),
      tan: '1392',
      taeg: '1884',
      speseECCarta: 120,
      bolloECCarta: 200,
      speseAnticipoContPercentuale: 0,
      speseAnticipoContImporto: 0,
      speseAtmPercentuale: 400,
      minimoSpeseAtm: 250,
      canoneAnnuo: null,
      bloccoCarta: Boolean(block),
      cartaScaduta: (card?.expires ?? line.expires) < now,
      cartaSbloccabile: block === 'W',
      causaleBloccoCarta: block ?? null,
      referenza: reference,
      rotativo: rotativeCredit === 'S',
      privativa: privativeCreditLine === 'S',
    },
  };
};

export const dossierList = ({ lines, loans, accounts }: Customer, now: number): PraticaSmall[] => [
  ...lines.map((line) => dossierOfLine(line, now)),
  ...loans.map((loan) => ({
    idPratica: loan.dossierNumber,
    idPratica_enc: encipher(loan.dossierNumber),
    prodotto: loan.kind === 'personal' ? 'PP' : 'C',
    praticaEvasta: Boolean(loan.flexible),
    contrattoDisponibile: hasDigitalContract(loan.signed, now),
    ...datesOf(loan, now),
    importoFinanziato: fundedOf(loan),
    importoMensilitaReale: instalmentOf(loan),
    importoTotaleDovuto: debtOf(loan, now),
    durataFinanziamento: loan.months,
  })),
  ...accounts.map(({ dossierNumber, kind, opened }) => ({
    idPratica: dossierNumber,
    prodotto: kind === 'current' ? 'CB' : 'CD',
    contrattoDisponibile: hasDigitalContract(opened, now),
  })),
];

/** The customer's data in the format of the servlets' answers. */
export function personOf({ person, customerIdentifier, agreement }: Customer): BauPersona {
  const address = { indirizzo: { nazione: person.nation ?? 'ITALIA' } };
  return {
    registrato: { email: person.email, pwdIILivPresente: true },
    cliente: { codice: customerIdentifier, telefonoAbitazione: '', telefonoCellulare: person.phone },
    accordo: agreement,
    codiceFiscale: person.fiscalCode,
    codiceFiscale_enc: encipher(person.fiscalCode),
    datiAnagrafici: { nome: person.name.toUpperCase(), cognome: person.surname.toUpperCase(), nazionalita: 'I' },
    domicilio: address,
    residenza: address,
  };
}

/** The customer's identifiers at the bank, which the app needs in addition to `profileOf`. */
export const mainRegistryOf = ({ customerIdentifier, ndg, ndgKRT, person }: Customer): MainRegistry => ({
  customerIdentifier,
  ndg,
  ndgKRT: ndgKRT ?? null,
  fiscalResidency: person.fiscalResidency ?? 'ITA',
});

const YEAR = 31_557_600_000;

/** The customer's profile in the format of the channel services' answers. */
export function profileOf(customer: Customer): Persona {
  const { person } = customer;
  const [, street = person.street, number = ''] = /^(.*) (\d\S*)$/.exec(person.street) ?? [];
  const { city, postalCode, province } = person;
  const address = { street, number, city, postalCode, province, nation: 'ITA' };
  const insertDate = Date.parse('2021-03-02');
  const contact = (type: string, value: string) => ({
    type,
    value,
    official: true,
    customerArea: true,
    state: 'OK',
    insertDate,
  });
  // The bank sends days as midnight in Italy (UTC+1).
  const midnight = (day: string) => Date.parse(day) - 3_600_000;
  return {
    registry: {
      name: person.name,
      surname: person.surname,
      fiscalNumber: person.fiscalCode,
      sex: person.sex,
      birthDate: midnight(person.birthDate),
      birthCity: person.birthCity,
      birthCountry: 'ITALIA',
      birthDistrictCode: person.birthProvince,
      nationality: 'ITA',
      citizenship: 'ITA',
      secondCitizenship: null,
      maritalStatus: person.sex === 'F' ? 'NUBILE' : 'CELIBE',
      numberOfSons: 0,
      surePep: false,
      usacitizenship: false,
    },
    contacts: [contact('EMAIL', person.email), contact('CELLULARE', person.phone)],
    domicile: address,
    residency: address,
    identityDocuments: [
      {
        type: 2,
        number: `CA${digitsOf(`document ${customer.username}`, 5)}BB`,
        issueDate: midnight('2021-05-11'),
        expirationDate: midnight('2021-05-11') + 10 * YEAR,
        issuePlace: city.toUpperCase(),
      },
    ],
    profession: { profession: { code: isBancario(customer) ? 'IMP' : 'OPE', countryOfActivity: 'ITA' } },
    ...person.profile,
  };
}
