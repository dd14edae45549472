/*
 * Builds three customers for editing personal data: one with a detailed profile, one who lives in
 * Germany and has a foreign document, and one with just a loan. `newCustomer` makes the person
 * first, and the first two then get a `profile`, which for marta.serra repeats values of the
 * finished person. Contacts and consents are dated relative to `now`, while births and documents
 * have fixed dates.
 */
import { toLocalIso } from '../../App/Utils/dates';
import { newCustomer } from '../customer';
import type { Customer, ProviderConsent } from '../customer';
import { withHistory } from '../history';
import { newLoan } from '../loans';
import { newAccount } from '../products';

const DAY = 86_400_000;

const verona = { birthPlaceCode: 'L781', birthCity: 'Verona', birthProvince: 'VR' };
const torino = { birthPlaceCode: 'L219', birthCity: 'Torino', birthProvince: 'TO' };

/**
 * Gives midnight in Italy in winter: a date without a time is parsed as UTC, and an hour earlier
 * is 00:00 at UTC+1. So `day('2022-02-01')` is 23:00 UTC on 31 January. For a summer date such as
 * '2019-04-02' the result is 01:00 in Italy, still on the same day.
 */
const day = (text: string) => Date.parse(text) - 3_600_000;

/** Test customers for changing personal data: with a complete profile, with an address abroad, with only a loan. */
export const profile = (now: number): Customer[] => {
  const salary = { from: 'TORREFAZIONE STURA SPA', cents: 224_500 };
  const account = (name: string) => withHistory(newAccount(name, now), now, { balance: 318_020, salary, months: 2 });
  // The defaults describe an official contact in order. `customerArea` copies `official`, so the
  // two can't differ here.
  const contact = (type: string, value: string, daysAgo: number, official = true, state = 'OK') => ({
    type,
    value,
    official,
    customerArea: official,
    state,
    insertDate: now - daysAgo * DAY,
  });
  // A negative `daysAgo` gives a date in the future, which `consent` relies on for `validUntil`.
  const date = (daysAgo: number) => toLocalIso(now - daysAgo * DAY);
  // `daysAgo` is the age of the last action, and the other dates follow from it: creation 10 days
  // before, end of validity 180 days after. With 30, the consent is 40 days old and lasts 150 more
  // days; with 200, it ended 20 days ago. Consents of one provider need different values, because
  // the identifier joins the name and `daysAgo`.
  const consent = (tppName: string, consentStatus: string, daysAgo: number): ProviderConsent => ({
    consentId: `${tppName} ${daysAgo}`,
    tppName,
    consentType: 'CONFERMAFONDI',
    consentStatus,
    consentCreationDate: date(daysAgo + 10),
    validUntil: date(daysAgo - 180).slice(0, 10),
    lastActionDate: date(daysAgo).slice(0, 10),
  });
  const moiola = { street: 'Via Roma', number: '12/B', postalCode: '12010', city: 'MOIOLA', province: 'CN' };

  const marta = newCustomer({
    username: 'marta.serra',
    about: 'Conto corrente e un profilo completo in ogni dato. Cliente anche della banca partner.',
    ndgKRT: '70366120',
    privacy: { contractualObligations: true, marketResearch: false, salePromotion: false, europeanPrivacy: true },
    providerConsents: [
      consent('CORVENA PAY SPA', 'valid', 30),
      consent('FONDI & CONTI #1', 'valid', 12),
      consent('FONDI & CONTI #1', 'revokedByPSU', 200),
    ],
    person: { name: 'Marta', surname: 'Serra', sex: 'F', birthDate: '1980-06-15', ...torino },
    accounts: [account('marta.serra')],
  });
  // Differs on purpose from the "ITA" of the residency below, so that tax residence and home
  // address are in different countries.
  marta.person.fiscalResidency = 'CHE';
  // Assigned after `newCustomer`, because it repeats the person's `fiscalCode`, `email` and
  // `phone`. The e-mail contacts are typed both "EMAIL" and "Email", so code that looks for them
  // must ignore case. Of the two official ones, the older is "KO" and the newer is "OK".
  marta.person.profile = {
    registry: {
      name: 'MARTA',
      surname: 'SERRA',
      fiscalNumber: marta.person.fiscalCode,
      sex: 'F',
      // Midnight in Italy in summer (UTC+2).
      birthDate: Date.parse('1980-06-14T22:00:00Z'),
      birthCity: 'TORINO',
      birthCountry: 'ITALIA',
      birthDistrictCode: 'TO',
      nationality: 'ITA',
      citizenship: 'ITA',
      secondCitizenship: 'FRA',
      maritalStatus: 'SPOSATO',
      numberOfSons: 2,
      surePep: true,
      usacitizenship: false,
    },
    residency: { ...moiola, nation: 'ITA' },
    // Older records contain the country of the domicile in `nationality` instead of `nation`.
    domicile: { ...moiola, nation: null, nationality: 'ITA' },
    contacts: [
      contact('EMAIL', 'marta.vecchia@posta.example', 900, true, 'KO'),
      contact('Email', marta.person.email, 300),
      contact('EMAIL', 'marta.privata@posta.example', 20, false),
      contact('CASA', '0171555010', 900, false),
      contact('UFFICIO', '0171555020', 900, false),
      contact('CELLULARE', marta.person.phone, 900),
    ],
    identityDocuments: [
      {
        type: 4,
        number: 'U1K55501AB',
        rear: 'AB1234567',
        issueDate: day('2019-04-02'),
        expirationDate: day('2029-06-15'),
        issuePlace: 'CUNEO',
      },
    ],
    profession: { profession: { code: 'LIB', countryOfActivity: 'FRA' } },
  };

  const abroad = { street: 'Lindenallee', number: '4', postalCode: '10115', city: 'BERLIN', province: 'EE' };
  const olga = newCustomer({
    username: 'olga.ferri',
    about: 'Conto corrente. Abita a Berlino e ha un passaporto estero: indirizzo e documento si cambiano in agenzia.',
    person: { name: 'Olga', surname: 'Ferri', sex: 'F', birthDate: '1991-01-23', ...verona },
    accounts: [account('olga.ferri')],
  });
  // Contains no registry and no contacts, so readers of a profile must cope with missing parts.
  // The document names its country in `issueNationAcronym` and has no `issuePlace`, the reverse of
  // marta's.
  olga.person.profile = {
    residency: { ...abroad, nation: 'DEU' },
    domicile: { ...abroad, nation: 'DEU' },
    identityDocuments: [
      {
        type: 8,
        number: 'C01X0006H',
        issueDate: day('2022-02-01'),
        expirationDate: day('2032-02-01'),
        issueNationAcronym: 'DEU',
      },
    ],
  };

  return [
    marta,
    olga,
    newCustomer({
      username: 'nino.corti',
      about: 'Solo un prestito: conferma ogni modifica dei suoi dati con il codice via SMS.',
      person: { name: 'Nino', surname: 'Corti', sex: 'M', birthDate: '1969-08-30', ...verona },
      loans: [newLoan('nino.corti', now)],
    }),
  ];
};
