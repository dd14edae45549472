import { instalmentMovement } from './instalmentCollection';
import { planOver } from './orders/offers';
import { digitsOf } from './identifiers';
import { post } from './products';
import type { Account, CardUse, CreditLine, Movement } from './products';
import { payInstalment } from './repayments';

/** Generates months of credible movements for the customers' accounts and cards. */

interface Shop {
  /** The shop's name as its card terminal writes it. */
  name: string;
  /** The shop's name as customers know it. Undefined: the bank doesn't recognise the shop. */
  brand?: string;
  /** The card networks' merchant category code. */
  category: string;
  /** The lowest and the highest price of a purchase, in cents. */
  from: number;
  to: number;
}

export const shops: Shop[] = [
  { name: 'FORNO BELLAVISTA', brand: 'Forno Bellavista', category: '5462', from: 240, to: 890 },
  { name: 'ALIMENTARI DA NIVES', brand: 'Da Nives', category: '5411', from: 1450, to: 7820 },
  { name: 'MERCATO DI QUARTIERE', category: '5411', from: 2210, to: 9640 },
  { name: 'FARMACIA SAN LUCA', brand: 'Farmacia San Luca', category: '5912', from: 690, to: 3480 },
  { name: 'TRATTORIA AL MOLO', category: '5812', from: 2400, to: 6800 },
  { name: 'VERDEMARE CARBURANTI', brand: 'Verdemare', category: '5541', from: 3000, to: 6500 },
  { name: 'LIBRERIA IL SEGNALIBRO', brand: 'Il Segnalibro', category: '5942', from: 1190, to: 4200 },
  { name: 'GELATERIA POLO SUD', brand: 'Polo Sud', category: '5451', from: 350, to: 1280 },
  { name: 'FERRAMENTA GALLI', category: '5251', from: 480, to: 5370 },
  { name: 'CINEMA AURORA', category: '7832', from: 850, to: 2550 },
];

const HOUR = 3_600_000;
const DAY = 24 * HOUR;

function monthsBefore(now: number, months: number, day: number, hour = 9): number {
  const date = new Date(now);
  return new Date(date.getFullYear(), date.getMonth() - months, day, hour).getTime();
}

const month = new Intl.DateTimeFormat('it-IT', { month: 'long', year: 'numeric' });
const monthName = (time: number) => month.format(time);

/** A number from 0 to `below` - 1. The same text always gives the same number. */
const pseudoRandom = (text: string, below: number) => Number(digitsOf(text, 7)) % below;

function purchase(seed: string): { shop: Shop; cents: number } {
  const shop = shops[pseudoRandom(seed, shops.length)] ?? shops[0]!;
  return { shop, cents: shop.from + pseudoRandom(`amount ${seed}`, shop.to - shop.from) };
}

interface AccountHistory {
  /** The account's balance after all generated movements, in cents. */
  balance: number;
  months?: number;
  salary: { from: string; cents: number };
  rent?: { to: string; iban: string; cents: number };
  bills?: { company: string; cents: number }[];
  savings?: { to: Account; cents: number };
  /** Credit lines whose instalments the account pays. */
  lines?: CreditLine[];
}

type Event = Omit<Movement, 'number'>;

function monthlyMovements(
  now: number,
  back: number,
  seed: string,
  { salary, rent, savings, bills = [] }: AccountHistory,
): Event[] {
  const events: Event[] = [];
  const paid = monthsBefore(now, back, 27);
  events.push({
    at: paid,
    cents: salary.cents,
    cause: '27',
    text: `STIPENDIO ${monthName(paid).toUpperCase()} ${salary.from}`,
    reason: `Stipendio ${monthName(paid)}`,
    sender: salary.from,
  });
  if (rent) {
    const at = monthsBefore(now, back, 3);
    events.push({
      at,
      cents: -rent.cents,
      cause: '26',
      text: `BONIFICO A ${rent.to} ${rent.iban} AFFITTO ${monthName(at).toUpperCase()}`,
      reason: `Affitto ${monthName(at)}`,
      recipient: rent.to,
    });
  }
  for (const [index, { company, cents }] of bills.entries()) {
    const at = monthsBefore(now, back, 8 + index * 5);
    const due = cents + pseudoRandom(`${seed} ${company} ${back}`, Math.round(cents / 4));
    events.push({ at, cents: -due, cause: '11', text: `ADDEBITO DIRETTO ${company}`, reason: company });
  }
  const cash = monthsBefore(now, back, 12, 18);
  events.push({ at: cash, cents: -10_000, cause: '05', text: 'PRELIEVO SPORTELLO VIA VENEZIA 4' });
  events.push({ at: monthsBefore(now, back, 28, 6), cents: -200, cause: '16', text: 'CANONE MENSILE DEL CONTO' });
  if (savings) {
    const at = monthsBefore(now, back, 28, 10);
    events.push({ at, cents: -savings.cents, cause: '34', provenance: '0821', text: 'VERSO IL CONTO DEPOSITO' });
  }
  return events;
}

/** A card payment every third day. The latest one is still pending. */
const purchases = (now: number, months: number, seed: string): Event[] =>
  Array.from({ length: months * 10 }, (_, index) => {
    const { shop, cents } = purchase(`${seed} ${index}`);
    const text = `MCC:${shop.category} ${shop.name}`;
    const at = now - index * 3 * DAY - (4 + (index % 9)) * HOUR;
    return { at, cents: -cents, cause: '43', text, reason: shop.name, pending: index === 0 };
  });

/** Moves unspent salary to a pension fund each month. Otherwise the account would need a negative opening balance. */
function pensionPayments(events: Event[], now: number, balance: number): Event[] {
  const days = events.flatMap(({ at, cause }) => (cause === '27' && at + DAY < now ? [at + DAY] : []));
  let moved = 0;
  let cents = 0;
  for (const event of events.toReversed()) {
    moved += event.cents;
    const left = days.filter((day) => day >= event.at).length;
    if (left > 0) cents = Math.max(cents, Math.ceil((moved - balance) / left / 1000) * 1000);
  }
  const text = 'VERSAMENTO FONDO PENSIONE LARIANO';
  return cents ? days.map((at) => ({ at, cents: -cents, cause: '26', text, recipient: 'Fondo Pensione Lariano' })) : [];
}

const byTime = (events: Event[]) => events.toSorted((a, b) => a.at - b.at);

/** Adds months of movements to an account. The opening movement is chosen so that the account ends at `balance`. */
export function withHistory(account: Account, now: number, life: AccountHistory): Account {
  const months = life.months ?? 8;
  const monthly = Array.from({ length: months + 1 }, (_, back) =>
    monthlyMovements(now, back, account.iban, life),
  ).flat();
  const repaid = (life.lines ?? []).flatMap((line) =>
    line.payments.map(({ at, cents }) => instalmentMovement(line, at, cents)),
  );
  const lived = byTime([...monthly, ...repaid, ...purchases(now, months, account.iban)].filter(({ at }) => at < now));
  const events = byTime([...lived, ...pensionPayments(lived, now, life.balance)]);
  const moved = events.reduce((all, { cents }) => all + cents, 0);
  const first = (events[0]?.at ?? now) - DAY;
  account.opened = Math.min(account.opened, first);
  post(account, { at: first, cents: life.balance - moved, cause: '48', text: 'GIROFONDI DA CONTO PRECEDENTE' });
  for (const event of events) {
    post(account, event);
    if (life.savings && event.cause === '34') {
      post(life.savings.to, { ...event, cents: -event.cents, text: 'DAL CONTO CORRENTE' });
    }
  }
  return account;
}

/** Adds a monthly purchase, each with a plan of six instalments, and the instalments paid so far. */
export function buyInInstalments(line: CreditLine, now: number, months: number): CreditLine {
  for (let back = months; back > 0; back -= 1) {
    const { shop, cents: some } = purchase(`${line.dossierNumber} ${back}`);
    const [at, cents] = [monthsBefore(now, back, 14, 17), 10_000 + 2 * some];
    line.uses.push({ at, shop: shop.name, cents, description: 'Rateale', plan: planOver(cents, 6) });
    const due = monthsBefore(now, back - 1, 5);
    if (due <= now) payInstalment(line, due);
  }
  return line;
}

/** Adds `each` purchases a month to a card or credit line, and the monthly instalments paid so far. */
export function withSpending(line: CreditLine, now: number, { months = 6, each = 4 } = {}): CreditLine {
  const until = Math.min(now, line.expires);
  for (let back = months; back >= 0; back -= 1) {
    for (let use = 0; use < each; use += 1) {
      const { shop, cents } = purchase(`${line.dossierNumber} ${back} ${use}`);
      const at = monthsBefore(now, back, 2 + use * 6, 11 + use);
      if (at < until) line.uses.push({ at, shop: shop.name, cents, description: 'Rateale' } satisfies CardUse);
    }
    const due = monthsBefore(now, back, 5);
    if (due <= now) payInstalment(line, due);
  }
  return line;
}
