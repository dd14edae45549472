/*
 * Builds three customers whose insurance can be changed or withdrawn from: one with a policy of
 * three covers, one whose policy has a single cover, and one with two insurances tied to a loan
 * and a third that stands alone. The dates of policies, covers and insurances are offsets from the
 * `now` that the caller passes. Accounts and the loan are made before the customers, because the
 * policy needs an account's IBAN and two insurances need the loan's dossier number.
 */
import type { InsurancePolicy } from '../../App/Models/products';
import { newCustomer } from '../customer';
import type { Customer } from '../customer';
import { withHistory } from '../history';
import { newLoan } from '../loans';
import { newCover, newPolicy, nextPremium } from '../policies';
import { newAccount, newCreditCard, newDebitCard, newTrivexLine } from '../products';

const DAY = 86_400_000;

const lecco = { birthPlaceCode: 'E507', birthCity: 'Lecco', birthProvince: 'LC' };

/**
 * Gives the date as eight digits, year first: ten characters of the ISO text are "2024-03-09", and
 * without hyphens "20240309". The date is the UTC one, so a time just after midnight in Italy
 * gives the day before.
 */
const day = (time: number) => new Date(time).toISOString().slice(0, 10).replaceAll('-', '');

/**
 * Spreads `given` last, so a field from the caller replaces the default. Without overrides the
 * insurance began 120 days ago and ends in 900 days. `recessAdNutumAvailable` stays false unless
 * it is passed, which only insurance 501 does.
 */
const insured = (now: number, given: Partial<InsurancePolicy>): InsurancePolicy => ({
  procedureCode: '0',
  insuranceType: 'STAND ALONE',
  policyState: 'attiva',
  validityStartDate: day(now - 120 * DAY),
  validityExpiryDate: day(now + 900 * DAY),
  insuranceCompany: 'Mavrel assurance risk',
  insuranceNote: 'Chiama il numero verde 800 000 270, dal lunedì al venerdì, dalle 8.30 alle 18.',
  recessAdNutumAvailable: false,
  ...given,
});

/** Test customers for changing or withdrawing from insurance policies. */
export const insurance = (now: number): Customer[] => {
  const account = (name: string, balance: number) =>
    withHistory(newAccount(name, now), now, {
      balance,
      salary: { from: 'CARTIERA DEL LARIO SPA', cents: 205_400 },
      months: 2,
    });
  // The same object goes into the account list, the debit card and the policy's `iban`, so the
  // policy is paid from an account that the customer has.
  const home = account('livia.corsi casa', 318_240);
  // Insurances 501 and 502 carry this loan's `dossierNumber` as their `procedureCode`, which ties
  // them to it. Insurance 640 keeps the default "0" and belongs to no loan.
  const loan = newLoan('gino.bassi auto', now);
  // In the policy of tullio.neri, `opened` and the start of its only cover are both 20 days ago.
  // Change them together, or the cover would begin on another day than its policy.
  return [
    newCustomer({
      username: 'livia.corsi',
      about:
        'Polizza con tre pacchetti, uno in scadenza, pagata da uno dei suoi tre conti. Cliente anche della partner.',
      ndgKRT: '70511823',
      person: { name: 'Livia', surname: 'Corsi', sex: 'F', birthDate: '1984-09-02', ...lecco },
      accounts: [home, account('livia.corsi studio', 94_110), account('livia.corsi viaggi', 51_900)],
      debitCards: [newDebitCard(home, now)],
      lines: [newTrivexLine('livia.corsi', now)],
      policies: [
        newPolicy('livia.corsi', now, {
          iban: home.iban,
          unavailableCovers: ['DG02'],
          covers: [
            newCover('DG01', 'M', now - 400 * DAY),
            newCover('DG04', 'B', now - 400 * DAY),
            newCover('DG06', 'B', now - 400 * DAY, nextPremium(now)),
          ],
        }),
      ],
    }),
    newCustomer({
      username: 'tullio.neri',
      about: 'Polizza di tre settimane con un solo pacchetto: eliminandolo recede. Senza conto, conferma con SMS.',
      person: { name: 'Tullio', surname: 'Neri', sex: 'M', birthDate: '1992-01-27', ...lecco },
      lines: [newCreditCard('tullio.neri', now)],
      policies: [
        newPolicy('tullio.neri', now, { opened: now - 20 * DAY, covers: [newCover('DG05', 'B', now - 20 * DAY)] }),
      ],
    }),
    newCustomer({
      username: 'gino.bassi',
      about: 'Prestito con due assicurazioni, da una può recedere, e un’assicurazione singola.',
      person: { name: 'Gino', surname: 'Bassi', sex: 'M', birthDate: '1970-04-13', ...lecco },
      loans: [loan],
      insurances: [
        insured(now, {
          insuranceCode: '501',
          procedureCode: loan.dossierNumber,
          insuranceType: 'CPI',
          procedureType: 'PRESTITO PERSONALE',
          product: 'Protezione Prestito',
          risk: 'Decesso e invalidità permanente',
          policy: '5310/02',
          recessAdNutumAvailable: true,
        }),
        insured(now, {
          insuranceCode: '502',
          procedureCode: loan.dossierNumber,
          insuranceType: 'CPI',
          procedureType: 'PRESTITO PERSONALE',
          product: 'Protezione Reddito',
          risk: 'Perdita del lavoro',
          policy: '5311/01',
        }),
        insured(now, {
          insuranceCode: '640',
          procedureType: 'casa',
          product: 'Casa Serena',
          risk: 'Incendio e acqua condotta',
          policy: '7102/05',
        }),
      ],
    }),
  ];
};
