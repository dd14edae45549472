import type { StatoPratica } from '../../../Models/loans';
import { printDate } from '../../../Utils/dates';
import type { DateLike } from '../../../Utils/dates';
import { isCessioneDelQuintoSaldato } from '../../../Utils/productState';
import { formatCapitalizeStrOnlyFirstWord, formatCapitalizeWordsString } from '../../../Utils/text';
import type { GenericProduct, LoanCardType, ProductCreditoState, ProductLoanState } from '../genericProducts';
import { getTrivexName } from '../loanStates';
import { texts as productTexts } from '../texts';
import { getCreditDebitCardStateDotInfo } from './cardFaces';
import { toCents } from './face';
import type { Dot, Face, Fact } from './face';
import { texts } from './texts';

const date = (label: string, day: DateLike | null | undefined): Fact => ({ label, text: printDate(day) || '-' });

/** A loan's remaining debt in cents. For loans without interest, instalments paid in advance (`iup`) are subtracted. */
export function getRemainingDebt(details: StatoPratica | null | undefined): number | undefined {
  const { deze, iup, statoClassico } = details ?? {};
  if (deze == null || statoClassico?.tan !== 0) return deze ?? undefined;
  return iup == null ? undefined : deze - iup;
}

const loanDots: Partial<Record<ProductLoanState, Dot>> = {
  CLOSED: { text: 'Chiuso', variant: 'paused' },
  SOLD: { text: 'Credito ceduto', variant: 'paused' },
};

function personalLoan({ product, state, statoPratica }: GenericProduct<'PP'>, small: boolean): Face {
  const { fundedAmount, dossierPosition } = product;
  const { insegna, statoClassico, dataScadenza, dataUltScadenza } = statoPratica ?? {};
  const debt = getRemainingDebt(statoPratica);
  const instalment: Fact = { label: texts.loan.instalment, cents: statoClassico?.importoMensile || undefined };
  const funded: Fact = { label: texts.fundedAmount, cents: toCents(fundedAmount) };
  // During an early repayment ("ANT"), a remaining debt below one euro is not a real amount.
  const isUnknown = dossierPosition === 'ANT' && debt !== undefined && debt < 100;
  const left: Fact = isUnknown
    ? { label: texts.loan.debt, text: 'Non disponibile' }
    : { label: texts.loan.debt, cents: debt, isLoading: statoPratica === undefined };
  const isThere = state === 'ACTIVE' || state === 'CLOSED' || state === 'SOLD';
  return {
    name: texts.loan.name,
    icon: 'icon-zyner-prestiti',
    rows:
      state === 'ACTIVE'
        ? [
            [{ ...left, big: true }],
            [{ label: texts.loan.seller, text: insegna || '-' }],
            small ? [] : [instalment, date(texts.loan.nextInstalment, dataScadenza?.time)],
            [funded, date(texts.expiry, dataUltScadenza?.time)],
          ]
        : isThere
          ? [[{ ...funded, big: true }], [instalment]]
          : [],
    link: state === 'ACTIVE' ? texts.loan.payOff : undefined,
    info: state === 'ACTIVE' ? productTexts.earlyRepayment : undefined,
    state: loanDots[state],
    stateTitle: texts.state,
    disabled: !isThere,
    arrow: isThere,
    settings: isThere,
  };
}

const creditDots: Record<ProductCreditoState, Dot> = {
  IN_PROGRESS: { text: texts.rotativeCredit.inProgress, variant: 'active' },
  BLOCKED: { text: texts.rotativeCredit.blocked, variant: 'blocked' },
  EXPIRED: { text: texts.rotativeCredit.expired, variant: 'blocked' },
  CLOSED: { text: texts.rotativeCredit.closed, variant: 'paused' },
};

/** A credit line's available credit in cents. The servlets' amount is newer than the one in the product list. */
const available = ({ product, statoPratica }: GenericProduct<'LC' | 'CR' | 'LCP' | 'VQ'>): number | undefined =>
  statoPratica?.statoCarta?.importoDisponibilita ?? toCents(product.availableAmount);

function credit(line: GenericProduct<'LC' | 'CR'>): Pick<Face, 'rows' | 'arrow' | 'settings'> {
  const granted = line.statoPratica?.statoCarta?.importoCra2 ?? toCents(line.product.maxAvailableAmount);
  return {
    rows: [
      [{ label: texts.availableCredit, cents: available(line), big: true }],
      [{ label: texts.creditLine.granted, cents: granted }],
    ],
    arrow: true,
  };
}

function salaryLoanDot({ product, statoPratica }: GenericProduct<'CQS'>): Dot | null | undefined {
  if (isCessioneDelQuintoSaldato(product)) return { text: texts.salaryLoan.paidOff, variant: 'blocked' };
  if (statoPratica === undefined) return null;
  const position = statoPratica?.statoClassico?.descrizionePosizione;
  return position ? { text: formatCapitalizeStrOnlyFirstWord(position), variant: 'active' } : undefined;
}

function trivexLine(line: GenericProduct<'VQ'>): Face {
  const name = getTrivexName(line.product);
  const { composizioneRata, scadenzaRiferimento } = line.rate ?? {};
  return {
    name,
    icon: name === 'Brivelto Trivex' ? 'icon-prestiti-trivex' : 'icona-finanziamenti-desk',
    brand: 'Trivex',
    rows: [
      [{ label: 'Saldo disponibile', cents: available(line), big: true, hiddenWith: 'trivex' }],
      [
        { label: 'Importo rata', cents: composizioneRata?.totale ?? undefined },
        date('Prossima rata', scadenzaRiferimento?.time),
      ],
    ],
    state: line.state === 'ACTIVE' ? { text: 'Attiva', variant: 'active' } : { text: 'Bloccata', variant: 'paused' },
    stateTitle: 'Stato',
    arrow: true,
    settings: true,
  };
}

function fullFace(loan: GenericProduct<LoanCardType>, small: boolean): Face {
  switch (loan.type) {
    case 'PP':
      return personalLoan(loan, small);
    case 'VQ':
      return trivexLine(loan);
    case 'LC':
      return { ...credit(loan), name: texts.creditLine.name, icon: 'icon-zyner-prestiti' };
    case 'CR':
      return {
        ...credit(loan),
        name: texts.rotativeCredit.name,
        icon: 'icon-zyner-rataunica',
        state: loan.state && creditDots[loan.state],
        stateTitle: texts.state,
        settings: true,
      };
    case 'CQS':
      return {
        name: texts.salaryLoan.name,
        icon: 'icon-zyner-cessionedelquinto',
        rows: [
          [{ label: texts.fundedAmount, cents: toCents(loan.product.grossAmount), big: true }],
          [date(texts.salaryLoan.date, loan.product.activationDate)],
        ],
        state: salaryLoanDot(loan),
        stateTitle: texts.state,
      };
    case 'LCP':
      return {
        name: formatCapitalizeWordsString(loan.product.contGener?.cardDescription),
        icon: 'icon-zyner-rataunica',
        rows: [
          [{ label: texts.availableCredit, cents: available(loan), big: true }],
          [date(texts.expiry, loan.product.expirationDate)],
        ],
        state: getCreditDebitCardStateDotInfo(loan.state),
        stateTitle: texts.state,
        arrow: true,
        settings: true,
      };
  }
}

/** The content of a loan's card. The small version for the home has no state, link or settings. */
export function loanFace(loan: GenericProduct<LoanCardType>, small: boolean): Face {
  const face = fullFace(loan, small);
  if (!small) return face;
  const { name, icon, brand, rows, disabled } = face;
  return { name, icon, brand, rows, disabled };
}
