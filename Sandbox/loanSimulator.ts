import { digitsOf } from './identifiers';

/** Data for the loan simulator: the purposes of loans, their costs, and saved quotes. */

interface Bond {
  bondType: number;
  minValue?: number | string;
  maxValue?: number;
  estremiCompresi?: number;
}

interface Purpose {
  id: number;
  description: string;
  category: string;
  defaultDuration: string;
  bondList: Bond[];
}

interface PurposeOptions {
  /** The position in the list of purposes. Purposes without a position come last. */
  order?: number;
  months?: [least: number, most: number];
  /** The lowest and highest loan amount, in euros. */
  amounts?: [least: number, most: number];
  suggested?: string;
  isGreen?: boolean;
  defaultMonths?: number;
}

function purpose(id: number, category: string, description: string, given: PurposeOptions = {}): Purpose {
  const {
    order,
    months = [12, 120],
    amounts = [1_000, 60_000],
    suggested = '030060100150',
    isGreen,
    defaultMonths = 60,
  } = given;
  return {
    id,
    description,
    category,
    defaultDuration: String(defaultMonths),
    bondList: [
      { bondType: 4, minValue: months[0], maxValue: months[1], estremiCompresi: 3 },
      { bondType: 5, minValue: amounts[0], maxValue: amounts[1], estremiCompresi: 3 },
      { bondType: 6, minValue: 30, maxValue: 3_000, estremiCompresi: 3 },
      ...(suggested ? [{ bondType: 8, minValue: suggested }] : []),
      ...(isGreen ? [{ bondType: 9, minValue: 1 }] : []),
      ...(order ? [{ bondType: 13, minValue: order }] : []),
    ],
  };
}

export const purposes: Purpose[] = [
  purpose(410, 'Auto', 'Auto usata', { order: 2 }),
  purpose(411, 'Auto', 'Auto elettrica', { order: 1, isGreen: true, suggested: '100150200300', defaultMonths: 84 }),
  purpose(420, 'Casa e lavori', 'Ristrutturazione', { order: 3, suggested: '050100200300', defaultMonths: 96 }),
  purpose(421, 'Casa e lavori', 'Arredamento', { order: 4, suggested: '020030050080', defaultMonths: 36 }),
  purpose(422, 'Casa e lavori', 'Pannelli solari', { order: 5, isGreen: true }),
  purpose(476, 'Persona e famiglia', 'Adozione', { order: 6, amounts: [2_000, 30_000] }),
  purpose(477, 'Persona e famiglia', 'Studio e formazione', { order: 7 }),
  purpose(430, 'Altri veicoli', 'Moto e scooter', { order: 8, months: [12, 60], defaultMonths: 48 }),
  purpose(490, 'Altro', 'Un progetto tuo', { suggested: '' }),
];

export interface QuoteRequest {
  cents: number;
  purpose: string;
  isInsured: boolean;
  age: number;
  mayLoseJob: boolean;
}

const TAN_BY_OPTION: Record<string, number> = { '679': 745 };
const DEFAULT_TAN = 590;

const monthly = (cents: number, tan: number, months: number) => {
  const rate = tan / 120_000;
  return Math.round((cents * rate) / (1 - (1 + rate) ** -months));
};

/** The monthly insurance premium in cents. Older customers and those who may lose their job pay more. */
const premium = ({ cents, age, mayLoseJob }: QuoteRequest) =>
  Math.round(cents * (0.0006 + age / 100_000 + (mayLoseJob ? 0.0004 : 0)));

export function plansFor(option: string, request: QuoteRequest) {
  const { cents, isInsured } = request;
  const tan = TAN_BY_OPTION[option] ?? DEFAULT_TAN;
  const taeg = Math.round(((1 + tan / 120_000) ** 12 - 1) * 10_000);
  const years = Array.from({ length: 10 }, (_, index) => index + 1).filter((year) => !isInsured || year > 1);
  return years.map((year) => {
    const durata = year * 12;
    const assRata = isInsured ? premium(request) : 0;
    const rata = monthly(cents, tan, durata) + assRata;
    return {
      durata,
      rata,
      assRata,
      tan,
      taeg,
      taegMax: taeg + 40,
      finanziato: cents,
      importoDovutoDalCliente: rata * durata,
      totaleDaRimborsare: rata * durata,
      assicurazioni: isInsured ? [{ code: 'CPI' }] : [],
    };
  });
}

/** A readable name for the chosen plan. Programs must not parse this text. */
export const planName = ({ cents, isInsured, age, mayLoseJob }: QuoteRequest, months: number) =>
  [
    `${cents / 100}-euro`,
    `${months}-mesi`,
    isInsured ? `assicurato-${age}-${mayLoseJob ? 'lavoro-a-rischio' : 'lavoro-sicuro'}` : 'senza-assicurazione',
  ].join('_');

export interface Quote {
  id: string;
  plan: string;
  email?: string;
  /** "D" downloaded, "E" sent by e-mail. */
  delivered?: string;
}

export const newQuote = (plan: string, count: number): Quote => ({ id: digitsOf(`quote ${plan} ${count}`, 10), plan });
