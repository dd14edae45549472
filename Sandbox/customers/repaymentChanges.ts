/*
 * Builds two customers who can change how they repay a card and a flexible loan: one pays both by
 * slip, the other gets documents by post. `paidBySlip` is set on the card and on the loan
 * separately, so paying everything by slip takes both flags. The first card's `monthly` of 6,000
 * lies between the two amounts in `instalments`, 5,000 and 12,345, and equals neither.
 */
import { newCustomer } from '../customer';
import type { Customer } from '../customer';
import { newLoan } from '../loans';
import { newCreditCard } from '../products';

const DAY = 86_400_000;

const como = { birthPlaceCode: 'C933', birthCity: 'Como', birthProvince: 'CO' };

/** Test customers for changing the monthly instalment or the account that pays it. */
export const repaymentChanges = (now: number): Customer[] => [
  newCustomer({
    username: 'luisa.ferrari',
    about:
      'Paga la carta e un prestito flessibile con bollettino: può passare all’addebito sul conto e cambiare la rata.',
    person: { name: 'Luisa', surname: 'Ferrari', sex: 'F', birthDate: '1981-04-12', ...como },
    lines: [
      newCreditCard('luisa.ferrari', now, {
        paidBySlip: true,
        monthly: 6_000,
        instalments: [5_000, 12_345],
        uses: [{ at: now - 20 * DAY, shop: 'CASA DEL TESSUTO', cents: 24_000, description: 'Rateale' }],
      }),
    ],
    loans: [newLoan('luisa.ferrari', now, { flexible: true, paidBySlip: true })],
  }),
  newCustomer({
    username: 'piero.marelli',
    about: 'Riceve i documenti per posta: cambia conto di addebito con un modulo da firmare.',
    getsDocumentsByPost: true,
    person: { name: 'Piero', surname: 'Marelli', sex: 'M', birthDate: '1952-10-30', ...como },
    lines: [newCreditCard('piero.marelli', now)],
    loans: [newLoan('piero.marelli', now, { flexible: true })],
  }),
];
