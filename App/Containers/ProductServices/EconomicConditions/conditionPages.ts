import type { DatiCarta } from '../../../Models/customer';
import type { ContentPage } from '../../../Services/Http';
import { formatEuros, formatPercent } from '../../../Utils/amounts';
import type { ProductPage, ProductPages } from '../productPages';
import type { ConditionRoute } from '../routes';

type Condition = readonly [label: string, value: string];

interface Section {
  title: string;
  conditions: Condition[];
  note?: string;
}

export interface ConditionPage extends ProductPage {
  back: string;
  content?: ContentPage;
  /** Where the first title of the content document is shown: as the page's title or above its first section. */
  contentNames?: 'page' | 'section';
  costs: (card: DatiCarta) => Section;
}

const UNKNOWN = 'Non previsto';

export const amount = (cents: number | null | undefined): string => (cents == null ? UNKNOWN : formatEuros(cents));

/** Takes hundredths of a per cent. The bank sends some rates as text. */
export const rate = (hundredths: number | string | null | undefined): string =>
  (hundredths != null && formatPercent(Number(hundredths))) || UNKNOWN;

/** Prints a fee as a percentage or, without a percentage above zero, as an amount. */
const feeText = (hundredths: number | null | undefined, cents: number | null | undefined, minimum = 0): string => {
  if (!hundredths || hundredths < 0) return amount(cents);
  return rate(hundredths) + (minimum > 0 ? ` (minimo: ${amount(minimum)})` : '');
};

const NONE = '0,00 €';

export const conditionPages: ProductPages<ConditionRoute, ConditionPage> = {
  EconomicConditions: {
    page: 'homebanking.prodotti.cartaDiCredito.dettaglioCarta.condizioniEconomiche',
    back: 'Dettaglio carta di credito',
    content: 'CreditCardConditions',
    contentNames: 'page',
    costs: (card) => ({
      title: 'Spese',
      conditions: [
        ['Spese tenuta conto', amount(card.speseECCarta)],
        ['Spese anticipo contanti', feeText(card.speseAnticipoContPercentuale, card.speseAnticipoContImporto)],
        ['Spese bollo', amount(card.bolloECCarta)],
        ['Spese ATM', feeText(card.speseAtmPercentuale, card.speseAtmImporto, card.minimoSpeseAtm ?? 0)],
        ['Maggiorazione tasso di cambio', '1,50%'],
        ['Quota associativa annuale', amount(card.canoneAnnuo)],
      ],
    }),
  },
  PrivativeCreditLineEconomicConditions: {
    page: 'homebanking.prodotti.lcp.dettaglio.condizioniEconomiche',
    back: 'Dettagli linea di credito privativa',
    costs: (card) => ({
      title: 'Spese',
      conditions: [
        ['Spese tenuta conto', amount(card.speseECCarta)],
        ['Spese bollo', amount(card.bolloECCarta)],
        ['Quota associativa annuale', amount(card.canoneAnnuo)],
      ],
    }),
  },
  TrivexEconomicConditions: {
    page: 'homebanking.prodotti.trivex.dettaglio.condizioniEconomiche',
    back: 'Dettaglio Trivex',
    content: 'TrivexEconomicConditions',
    contentNames: 'section',
    costs: () => ({
      title: 'Costi connessi',
      conditions: [
        ['Imposta sostitutiva sul contratto a carico del cliente', NONE],
        ['Costo per singole comunicazioni periodiche', NONE],
        ['Imposta di bollo su singola comunicazione, se prevista', NONE],
        ['Servizio SMS obbligatorio', NONE],
      ],
      note: 'Per gli eventuali altri costi derivanti dal Contratto di Credito e in caso di ritardato pagamento, consulta il contratto che hai sottoscritto',
    }),
  },
};
