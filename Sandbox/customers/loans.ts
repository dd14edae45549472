/*
 * Builds one customer with three flexible loans, which differ in when instalments were skipped,
 * and a fourth loan whose payoff was requested ten days ago. The first loan is made before the
 * customer, since the insurance refers to it by its dossier number.
 */
import { newCustomer } from '../customer';
import type { Customer } from '../customer';
import { instalmentOf, newLoan } from '../loans';
import type { InstalmentLoan } from '../loans';

const DAY = 86_400_000;

const lecco = { birthPlaceCode: 'E507', birthCity: 'Lecco', birthProvince: 'LC' };

/** Makes a loan whose instalments the customer can skip. `skipped`: how many days ago the customer skipped each one. */
function flexible(name: string, now: number, skipped: number[], given?: Partial<InstalmentLoan>): InstalmentLoan {
  // Signing 1300 days ago puts even the oldest skip, 1000 days ago, after the signature. `given`
  // is spread last, so a caller that overrides `signed` must keep it earlier than the skips.
  const loan = newLoan(name, now, { flexible: true, signed: now - 1300 * DAY, ...given });
  // Set after the loan is made, because `instalmentOf` needs the loan to work out `monthly`. For
  // [1000, 600, 120] this gives three entries of kind "S", oldest first.
  loan.options = skipped.map((days) => ({ kind: 'S', at: now - days * DAY, monthly: instalmentOf(loan) }));
  return loan;
}

/** Test customers for skipping instalments and paying off loans early. */
export const loans = (now: number): Customer[] => {
  const ready = flexible('tea.bosco casa', now, [400]);
  return [
    newCustomer({
      username: 'tea.bosco',
      about:
        'Tre prestiti flessibili: può saltare una rata, deve aspettare, ha finito i salti. Un quarto è in estinzione.',
      person: { name: 'Tea', surname: 'Bosco', sex: 'F', birthDate: '1984-03-22', ...lecco },
      loans: [
        ready,
        flexible('tea.bosco moto', now, [100], { funded: 650_000, shop: 'Moto Valsassina' }),
        flexible('tea.bosco barca', now, [1000, 600, 120], { funded: 1_850_000, shop: 'Cantiere del Lario' }),
        newLoan('tea.bosco studio', now, {
          position: 'ANT',
          funded: 900_000,
          signed: now - 1500 * DAY,
          payoffRequested: now - 10 * DAY,
        }),
      ],
      insurances: [
        {
          insuranceCode: '512',
          procedureType: 'prestito',
          procedureCode: ready.dossierNumber,
          product: 'Prestito protetto',
          insuranceType: 'CPI',
          policyState: 'attiva',
          validityExpiryDate: new Date(now + 500 * DAY).toISOString().slice(0, 10),
          insuranceCompany: 'Mutua del Lario',
        },
      ],
    }),
  ];
};
