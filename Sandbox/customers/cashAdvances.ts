/*
 * Builds three holders of a credit card: one with a linked account, spending and an open purchase,
 * and two whose cards have no spending added here. The cards come from one local helper, so they
 * differ only in name and limit. For the first customer order matters: the account comes first
 * because the card needs its IBAN, then the card's spending, then the account's history, which
 * takes the card, and last the extra purchase.
 */
import { newCustomer } from '../customer';
import type { Customer } from '../customer';
import { withHistory, withSpending } from '../history';
import { newAccount, newCreditCard, newDebitCard } from '../products';
import type { CreditLine } from '../products';
import { billedUntil } from '../repayments';

const HOUR = 3_600_000;
const DAY = 24 * HOUR;

const lecco = { birthPlaceCode: 'E507', birthCity: 'Lecco', birthProvince: 'LC' };

/** Test customers for cash advances from a credit card. */
export const cashAdvances = (now: number): Customer[] => {
  const salary = { from: 'TREFILERIE DI LECCO SPA', cents: 187_900 };
  /** Adds a purchase that is repaid in full with the next instalment. The customer can still change that. */
  const withPurchase = (line: CreditLine): CreditLine => {
    const record = { abilitazioneTipoRimborso: true };
    // Math.min picks the earlier time, so the purchase is at least 30 hours old and also at least
    // an hour before billedUntil(now). If that moment was 10 hours ago, 30 hours ago wins; if it
    // was 120 hours ago, the purchase is 121 hours old.
    line.uses.push({
      at: Math.min(now - 30 * HOUR, billedUntil(now) - HOUR),
      shop: 'CICLI ADDA',
      cents: 24_000,
      description: 'Fine mese',
      atOnce: true,
      record,
    });
    // The purchase was pushed onto the line passed in; returning that same line lets the call
    // stand inside a list of lines.
    return line;
  };
  const card = (name: string, limit = 150_000) => newCreditCard(name, now, { limit, opened: now - 500 * DAY });
  const account = newAccount('elena.riva', now);
  // The IBAN goes onto a copy of the card, and it is this copy that gets the spending. Use line
  // from here on.
  const line = withSpending({ ...card('elena.riva', 300_000), iban: account.iban }, now, { months: 2 });
  // Runs before withPurchase, so the line doesn't hold the CICLI ADDA purchase yet when the
  // history is made.
  withHistory(account, now, { balance: 143_050, salary, months: 3, lines: [line] });
  return [
    newCustomer({
      username: 'elena.riva',
      about: 'Conto e carta di credito collegata al conto. Cliente anche della banca partner.',
      ndgKRT: '70412956',
      person: { name: 'Elena', surname: 'Riva', sex: 'F', birthDate: '1990-03-11', ...lecco },
      accounts: [account],
      debitCards: [newDebitCard(account, now)],
      lines: [withPurchase(line)],
    }),
    newCustomer({
      username: 'marco.villa',
      about: 'Solo una carta di credito, mai usata: per l’anticipo contanti deve prima attivare il mobile token.',
      person: { name: 'Marco', surname: 'Villa', sex: 'M', birthDate: '1986-12-05', ...lecco },
      lines: [card('marco.villa')],
    }),
    newCustomer({
      username: 'piera.colli',
      about: 'Solo una carta di credito. La banca non sa dove abita: prima di molte operazioni deve andare in agenzia.',
      person: { name: 'Piera', surname: 'Colli', sex: 'F', birthDate: '1958-06-21', nation: '', ...lecco },
      lines: [card('piera.colli')],
    }),
  ];
};
