import type { StatoPratica } from '../../../Models/loans';
import { homepageTexts } from '../../../Store/texts/homepage';
import { printDate } from '../../../Utils/dates';
import type { DateLike } from '../../../Utils/dates';
import { isCessioneDelQuintoSaldato } from '../../../Utils/productState';
import { formatCapitalizeStrOnlyFirstWord, formatCapitalizeWordsString } from '../../../Utils/text';
import type { GenericProduct, LoanCardType, ProductCreditoState, ProductLoanState } from '../genericProducts';
import { getTrivexName } from '../loanStates';
import { getCreditDebitCardStateDotInfo } from './cardFaces';
import type { Dot, Face, Fact } from './face';
import { toCents } from './face';

const { loan, lineaDiCredito, creditoRotativo, cessioneQuinto, clp } = homepageTexts;

const date = (label: string, day: DateLike | null | undefined): Fact => ({ label, text: printDate(day) || '-' });

/** What is left to pay; a loan without interest counts the instalments paid in advance apart. */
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
  const texts = loan.card;
  const { fundedAmount, dossierPosition } = product;
  const { insegna, statoClassico, dataScadenza, dataUltScadenza } = statoPratica ?? {};
  const debt = getRemainingDebt(statoPratica);
  const instalment: Fact = { label: texts.rateAmount, cents: statoClassico?.importoMensile || undefined };
  const funded: Fact = { label: texts.amountLabel, cents: toCents(fundedAmount) };
  // What is left of a loan that is being paid off early means nothing below one euro.
  const isUnknown = dossierPosition === 'ANT' && debt !== undefined && debt < 100;
  const left: Fact = isUnknown
    ? { label: texts.dezeLabel, text: 'Non disponibile' }
    : { label: texts.dezeLabel, cents: debt };
  const isThere = state === 'ACTIVE' || state === 'CLOSED' || state === 'SOLD';
  return {
    name: texts.productLabel,
    icon: 'icon-zyner-prestiti',
    rows:
      state === 'ACTIVE'
        ? [
            [{ ...left, big: true }],
            [{ label: texts.owner, text: insegna || '-' }],
            small ? [] : [instalment, date(texts.nextRate, dataScadenza?.time)],
            [funded, date(texts.expiration, dataUltScadenza?.time)],
          ]
        : isThere
          ? [[{ ...funded, big: true }], [instalment]]
          : [],
    link: state === 'ACTIVE' ? texts.linkDrawer : undefined,
    info: state === 'ACTIVE' ? texts.drawer.title : undefined,
    state: loanDots[state],
    stateTitle: texts.loanState,
    disabled: !isThere,
    arrow: isThere,
    settings: isThere,
  };
}

const creditDots: Record<ProductCreditoState, Dot> = {
  IN_PROGRESS: { text: creditoRotativo.card.inProgress, variant: 'active' },
  BLOCKED: { text: creditoRotativo.card.blocked, variant: 'blocked' },
  EXPIRED: { text: creditoRotativo.card.expired, variant: 'blocked' },
  CLOSED: { text: creditoRotativo.card.closed, variant: 'paused' },
};

/** What the servlets say of a line is fresher than the record in the list. */
const available = ({ product, statoPratica }: GenericProduct<'LC' | 'CR' | 'LCP' | 'VQ'>): number | undefined =>
  statoPratica?.statoCarta?.importoDisponibilita ?? toCents(product.availableAmount);

function credit(line: GenericProduct<'LC' | 'CR'>): Pick<Face, 'rows' | 'arrow' | 'settings'> {
  const { fidoAvailableLabel, fidoGrantedLabel } = lineaDiCredito.card;
  const granted = line.statoPratica?.statoCarta?.importoCra2 ?? toCents(line.product.maxAvailableAmount);
  return {
    rows: [
      [{ label: fidoAvailableLabel, cents: available(line), big: true }],
      [{ label: fidoGrantedLabel, cents: granted }],
    ],
    arrow: true,
  };
}

function salaryLoanDot({ product, statoPratica }: GenericProduct<'CQS'>): Dot | null | undefined {
  if (isCessioneDelQuintoSaldato(product)) return { text: cessioneQuinto.card.saldato, variant: 'blocked' };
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
      return { ...credit(loan), name: lineaDiCredito.card.productLabel, icon: 'icon-zyner-prestiti' };
    case 'CR':
      return {
        ...credit(loan),
        name: creditoRotativo.card.productLabel,
        icon: 'icon-zyner-rataunica',
        state: loan.state && creditDots[loan.state],
        stateTitle: creditoRotativo.card.state,
        settings: true,
      };
    case 'CQS':
      return {
        name: cessioneQuinto.card.productLabel,
        icon: 'icon-zyner-cessionedelquinto',
        rows: [
          [{ label: cessioneQuinto.card.amountLabel, cents: toCents(loan.product.grossAmount), big: true }],
          [date(cessioneQuinto.card.dateLabel, loan.product.activationDate)],
        ],
        state: salaryLoanDot(loan),
        stateTitle: cessioneQuinto.card.state,
      };
    case 'LCP':
      return {
        name: formatCapitalizeWordsString(loan.product.contGener?.cardDescription),
        icon: 'icon-zyner-rataunica',
        rows: [
          [{ label: clp.fidoDisponibile, cents: available(loan), big: true }],
          [date(clp.scadenza, loan.product.expirationDate)],
        ],
        state: getCreditDebitCardStateDotInfo(loan.state),
        stateTitle: clp.state,
        arrow: true,
        settings: true,
      };
  }
}

/** The home shows what is there, not what can be done with it. */
export function loanFace(loan: GenericProduct<LoanCardType>, small: boolean): Face {
  const face = fullFace(loan, small);
  if (!small) return face;
  const { name, icon, brand, rows, disabled } = face;
  return { name, icon, brand, rows, disabled };
}
