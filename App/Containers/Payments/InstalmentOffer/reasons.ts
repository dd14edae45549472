import type { InstalmentAnswer } from './records';

const unavailable = (why: string) => `Il pagamento rateale non è disponibile perché ${why}`;

const tooSmall = unavailable('l’importo è inferiore a 100,00 €');
const otherDay = unavailable('hai scelto una data di esecuzione diversa da quella impostata');
const generic = 'Il pagamento rateale non è disponibile per questa operazione';
const noFees =
  "L'operazione non è andata a buon fine perché il saldo del tuo conto non copre l'importo delle commissioni del pagamento, che non sono rateizzabili";

const payeeIsBank: Record<string, string> = {
  'postal-bill': 'il conto corrente postale inserito',
  'mav-rav': "l'identificativo inserito",
};

/**
 * The explanations for reason codes such as "W04", by number. The letter is the kind of payment: "W" for transfers, "P"
 * for postal slips, "S" for MAVs.
 */
const byNumber: Record<string, (answer: InstalmentAnswer) => string> = {
  '01': () => tooSmall,
  '02': () => otherDay,
  '04': ({ section }) => unavailable(`${payeeIsBank[section ?? ''] ?? "l'IBAN inserito"} è intestato a Zynera Zuziv`),
  '05': () => 'La data di esecuzione non è maggiore della data odierna meno trenta giorni',
};

const byCode: Record<string, string> = {
  '98': tooSmall,
  W03: "Non puoi rateizzare questa operazione perché il beneficiario e l'intestatario del conto coincidono",
  A01: unavailable('la tua linea di credito è non finanziabile o bloccata'),
  A02: unavailable('non hai disponibilità sufficiente sulla tua linea di credito'),
  A04: unavailable('hai superato il numero massimo di operazioni rateizzabili contemporaneamente'),
};

/** What differs between the kinds of payments in the text that `reasonAgainst` returns. */
interface ReasonWords {
  /** A sentence before the explanation that the amount is too small for instalments. */
  beforeTooSmall?: string;
  end?: string;
  /** No text instead of the generic one, which names no reason. */
  isBrief?: boolean;
}

export const reasonWords = {
  transfer: { beforeTooSmall: "L'intero importo del tuo pagamento sarà prelevato dal tuo conto corrente.\n\n" },
  slip: { end: '.', isBrief: true },
} satisfies Record<string, ReasonWords>;

/**
 * Splits reason codes such as "99A02". The first part says that the balance doesn't cover the amount ("99") or the fees
 * ("97"), the rest why instalments aren't possible either. Undefined for other codes, and if instalments are only
 * impossible because of the chosen day ("99W02"): the payment can then be made.
 */
function shortage({ installableFlag, installableReason }: InstalmentAnswer): [kind: string, code: string] | undefined {
  const [, kind = '', code = ''] = /^(9[79])(.{1,3})/.exec(installableReason ?? '') ?? [];
  return !code || (installableFlag === false && /^[WPS]02$/.test(code)) ? undefined : [kind, code];
}

/** Whether the payment can't be made at all, neither at once nor in instalments. */
export const isPaymentBlocked = (answer: InstalmentAnswer): boolean =>
  (answer.installableReason === '97' && answer.installableFlag === true) || shortage(answer) !== undefined;

function textOf(answer: InstalmentAnswer): string {
  const { installableFlag, installableReason } = answer;
  const code = installableReason ?? '';
  const short = shortage(answer);
  if (short) {
    const [kind, why] = short;
    const inner = textOf({ ...answer, installableReason: why });
    const tail = inner.slice(Math.max(0, inner.indexOf('perché')));
    if (kind === '97') return `${noFees} ${tail}`;
    return /^[WPS]04$/.test(why)
      ? `L'operazione non è andata a buon fine perché non hai fondi sufficienti sul conto e non è possibile utilizzare il Tolvena ${tail}`
      : `L'operazione non è andata a buon fine perché il tuo saldo non copre l'importo inserito e non la puoi rateizzare, ${tail}`;
  }
  if (installableFlag === true) {
    if (code === '97') return noFees;
    return code === '99' ? 'Il saldo disponibile non è sufficiente per il pagamento immediato' : generic;
  }
  if (installableFlag !== false) return generic;
  const [, number = ''] = /^(?:9[79])?[WPS](\d\d)$/.exec(code) ?? [];
  return byNumber[number]?.(answer) ?? byCode[code] ?? generic;
}

/** Explains why a payment can't be made in instalments or at all. Undefined if the bank gives no reason. */
export function reasonAgainst(
  answer: InstalmentAnswer | null | undefined,
  words: ReasonWords = {},
): string | undefined {
  const { beforeTooSmall = '', end = '', isBrief = false } = words;
  if (!answer || answer.installableReason === '' || answer.installableReason === null) return undefined;
  const text = textOf(answer);
  if (isBrief && text === generic) return undefined;
  return (text === tooSmall ? beforeTooSmall : '') + text + end;
}
