import { settings } from '../../App/Utils/settings';
import { createGUID } from '../../App/Utils/identifiers';
import { done, html, json, refused } from '../answers';
import type { Bank, BankAnswer, Call, Module } from '../bank';
import { makePdf } from '../pdf';
import { planName, newQuote, plansFor, purposes } from '../loanSimulator';
import type { Quote, QuoteRequest } from '../loanSimulator';

const OPTIONS = '/b2c/simulator/vendors/*/financingOptions/*';
const SERVLETS = '/clienti/pmc/appjson';
const CONTRACTS = '/clienti/ContrattiAreaClientiWAR';

const TOKENS = Symbol('tokens of plans');
const QUOTES = Symbol('quotes');

const tokensOf = (bank: Bank) =>
  bank.moduleState(TOKENS, () => new Map<string, { option: string; wish: QuoteRequest }>());
const quotesOf = (bank: Bank) => bank.moduleState(QUOTES, (): Quote[] => []);

const readWish = ({ query }: Call): QuoteRequest => ({
  cents: Number(query.get('amount')),
  purpose: query.get('material') ?? '',
  isInsured: query.get('insurance') === 'true',
  age: Number(query.get('age')) || 18,
  mayLoseJob: query.get('lossJob') === 'true',
});

const refusal = () => json({ plans: [], errorManagement: { errorCode: 'SIM001' } });

function offer(call: Call): { option: string; wish: QuoteRequest } | undefined {
  const wish = readWish(call);
  const isKnown = purposes.some(({ id }) => String(id) === wish.purpose);
  return isKnown && wish.cents > 0 ? { option: call.rest[1] ?? '', wish } : undefined;
}

function store(bank: Bank, { headers }: Call): Quote | undefined {
  const plan = headers.selectedplan;
  if (!plan?.includes('-mesi')) return undefined;
  const quote = newQuote(plan, quotesOf(bank).length);
  quotesOf(bank).unshift(quote);
  return quote;
}

const noPlan = () => refused('Piano non selezionato');

const pdf = (title: string, lines?: string[]): BankAnswer => ({
  status: 200,
  headers: { 'content-type': 'application/pdf' },
  body: makePdf(title, lines),
});

const escaped = (text: string) => text.replace(/[<>&"]/g, (sign) => `&#${sign.charCodeAt(0)};`);

/**
 * The web page where customers request a loan or see their saved quotes. Browsers don't send the part of the address
 * after "#" to the server, so a script on the page reads what the app has put there.
 */
const requestPage = (
  quotes: Quote[],
) => `<section id="request"><p>Riprendiamo da dove eri rimasto:</p><dl id="given"></dl></section>
<section id="quotes"><p>I preventivi salvati:</p><ul>${quotes.map(({ id, plan }) => `<li>${id}: ${escaped(plan.replaceAll(/[-_]/g, ' '))}</li>`).join('')}</ul></section>
<script>
const [page, query] = location.hash.split('?');
document.getElementById(page === '#/preventivi' ? 'request' : 'quotes').remove();
for (const [name, value] of new URLSearchParams(query)) {
  const [term, text] = [document.createElement('dt'), document.createElement('dd')];
  [term.textContent, text.textContent] = [name, value];
  document.getElementById('given')?.append(term, text);
}
</script>`;

export const simulator: Module = {
  open: {
    [`GET ${OPTIONS}/rules`]: () => json({ materials: purposes }),

    [`GET ${OPTIONS}/plansNoToken`]: (call) => {
      const found = offer(call);
      return found ? json({ plans: plansFor(found.option, found.wish) }) : refusal();
    },

    /** Returns plans and a token. The app later selects a plan by this token and the plan's index. */
    [`GET ${OPTIONS}/plans`]: (call, bank) => {
      const found = offer(call);
      if (!found) return refusal();
      const token = createGUID();
      tokensOf(bank).set(token, found);
      return json({ plans: plansFor(found.option, found.wish) }, 200, { tokenplans: token });
    },

    'GET /b2c/simulator/plans/*': ({ rest: [index], headers }, bank) => {
      const found = tokensOf(bank).get(headers.tokenplans ?? '');
      const plan = found && plansFor(found.option, found.wish)[Number(index)];
      return plan ? json({ selectedPlan: planName(found.wish, plan.durata) }) : json({ errors: ['SIM002'] }, 404);
    },

    'GET /b2c/insurance/vendors/*/financingOptions/*/insurances': () =>
      json({ insurance: [{ codice: 'CPI' }, { codice: 'CPL' }] }),

    [`POST ${SERVLETS}/StampaPreventivoInSessioneServlet`]: (call, bank) => {
      const quote = store(bank, call);
      return quote ? done({ preventivoId: quote.id }) : noPlan();
    },

    [`POST ${SERVLETS}/SalvaPreventivoInSessioneServlet`]: (call, bank) => {
      const { nome, email } = call.json<{ nome?: string; email?: string }>();
      const quote = email ? store(bank, call) : undefined;
      if (!quote || !email) return noPlan();
      quote.email = email;
      bank.send('email', email, `Ciao ${nome ?? ''}, ecco il preventivo ${quote.id}: ${quote.plan}`);
      return done({ preventivoId: quote.id });
    },

    'PUT /b2c/saves/dossiers/*/updateIebccFlag': (call, bank) => {
      const quote = quotesOf(bank).find(({ id }) => id === call.rest[0]);
      if (quote) quote.delivered = call.json<{ flag?: string }>().flag;
      return json({ data: quote ? 'OK' : null }, quote ? 200 : 404);
    },

    [`POST ${CONTRACTS}/PreventivoAreaClientiServlet`]: ({ query }, bank) => {
      const quote = quotesOf(bank).find(({ id }) => id === query.get('praticaID'));
      return quote ? pdf(`Preventivo ${quote.id}`, [quote.plan.replaceAll(/[-_]/g, ' ')]) : html(404, 'Non trovato');
    },

    [`GET ${CONTRACTS}/ContrattoAreaClientiServlet`]: () => pdf('Set informativo'),

    [`POST ${settings.simulatorStyleSheetPath}`]: () => ({
      status: 200,
      headers: { 'content-type': 'text/css' },
      body: 'body{background:#f4faf7}',
    }),

    'GET /clienti/webapp/web-loan-request/': (_, bank) =>
      html(200, 'Richiesta del prestito', requestPage(quotesOf(bank))),
  },
};
