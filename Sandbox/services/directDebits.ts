import { getInfoIbanSepa } from '../../App/Utils/validation';
import { data, error, OK } from '../answers';
import type { Call, Module, Service } from '../bank';
import type { Customer } from '../customer';
import { decipher } from '../encipher';
import { addMandate, companyAnswerDate, companies, stateOfMandate } from '../mandates';
import type { Mandate, MandateState } from '../mandates';
import { operation } from '../operations';

const SERVICE = '/digitalbank/SepaDirectDebitMng/rest/sepaDirectDebitMng/V1';

const accountOf = ({ accounts }: Customer, iban = '') => accounts.find((one) => one.iban === decipher(iban));

const statuses: Record<MandateState, string> = {
  requested: 'BOOKED',
  active: 'ACTIVE',
  blocked: 'BLOCKED',
  ending: 'ACTIVE',
  ended: 'REVOKED',
};

/**
 * Returns up to three records: the request to start the mandate, the mandate itself once it has started, and the
 * request to end it.
 */
function recordsOf(customer: Customer, mandate: Mandate, now: number) {
  const { key, company, requested, endRequested, isSingle } = mandate;
  const state = stateOfMandate(mandate, now);
  const { iban } = customer.accounts.find(({ dossierNumber }) => dossierNumber === mandate.account) ?? {};
  const common = {
    accountNumber: getInfoIbanSepa(iban).accountNumber,
    applicativeChannel: '20',
    companyId: company.id,
    companyName: company.name,
    advancedCompanyFlag: company.seda,
    mandateId: mandate.reference,
    payer: { name: mandate.payer },
    authType: isSingle ? '02' : '01',
    executionDate: companyAnswerDate(requested),
  };
  const begin = {
    ...common,
    type: 'REQ EXECUTION',
    identificationKey: `${key}1`,
    status: state === 'requested' ? 'BOOKED' : 'EXECUTED',
    insertDate: requested,
  };
  if (state === 'requested') return [begin];
  const itself = {
    ...common,
    type: 'MAN',
    identificationKey: key,
    status: statuses[state],
    insertDate: requested,
    activationDate: companyAnswerDate(requested),
    closureDate: endRequested && state === 'ended' ? companyAnswerDate(endRequested) : undefined,
  };
  if (!endRequested) return [begin, itself];
  const end = {
    ...common,
    type: 'REQ REVOKE',
    identificationKey: `${key}2`,
    status: state === 'ending' ? 'RUNNING' : 'EXECUTED',
    insertDate: endRequested,
  };
  return [begin, itself, end];
}

interface Body {
  operationType?: string;
  senderCurrentAccount?: { iban?: string };
  sdd?: {
    sddExecute?: {
      companyId?: string;
      mandateId?: string;
      authType?: string;
      payer?: { name?: string };
    };
    sddOther?: { identificationKey?: string };
  };
}

type Granted = Omit<Mandate, 'key' | 'requested'>;

const notFound = () => error('014G0404', 'Mandato non trovato');

const findCompany = (id?: string) => Object.values(companies).find((one) => one.id === id);

function readMandate(customer: Customer, { senderCurrentAccount, sdd }: Body): Granted | undefined {
  const { companyId, mandateId, authType, payer } = sdd?.sddExecute ?? {};
  const account = accountOf(customer, senderCurrentAccount?.iban)?.dossierNumber;
  const company = findCompany(companyId);
  if (!account || !company || !mandateId) return undefined;
  return { reference: mandateId, company, account, payer: payer?.name ?? '', isSingle: authType === '02' };
}

const grant = operation<string>('Nuovo addebito diretto', {
  wrongPassword: ['014G0507', 'Password errata'],
  isSame: (call, prepared) => JSON.stringify(call.json<Body>().sdd) === prepared,
});

interface Change {
  mandate: Mandate;
  requiredState: MandateState;
  make: (mandate: Mandate, now: number) => void;
}

const changes: Record<string, Omit<Change, 'mandate'>> = {
  PREPARE_DELETE: { requiredState: 'active', make: (mandate, now) => void (mandate.endRequested = now) },
  PREPARE_LOCK: { requiredState: 'active', make: (mandate) => void (mandate.blocked = true) },
  PREPARE_UNLOCK: { requiredState: 'blocked', make: (mandate) => void (mandate.blocked = false) },
};

const revocation = operation<Change>('Revoca del mandato', {
  wrongPassword: ['014G0513', 'Password errata'],
  isSame: ({ rest, query }, { mandate }) =>
    rest[0] === mandate.key &&
    query.get('sddOtherMandateId') === mandate.reference &&
    query.get('sddOtherCompanyName') === mandate.company.name,
});

const wrongPassword: [string, string] = ['G0510', 'Password errata'];
const isSame = (call: Call, { mandate }: Change) => call.json<Body>().sdd?.sddOther?.identificationKey === mandate.key;
const lock = operation<Change>('Blocco del mandato', { wrongPassword, isSame });
const unlock = operation<Change>('Sblocco del mandato', { wrongPassword, isSame });

const flows: Record<string, typeof lock> = {
  PREPARE_DELETE: revocation,
  PREPARE_LOCK: lock,
  PREPARE_UNLOCK: unlock,
};

const execute =
  (flow: typeof lock): Service =>
  (call, bank, customer) =>
    flow.execute(call, bank, customer, ({ mandate, requiredState, make }) => {
      if (stateOfMandate(mandate, bank.now()) !== requiredState) return notFound();
      make(mandate, bank.now());
      return data(OK);
    });

export const directDebits: Module = {
  services: {
    [`GET ${SERVICE}/sepaDirectDebits`]: ({ query }, bank, customer) => {
      const account = accountOf(customer, query.get('iban') ?? '');
      if (!account) return notFound();
      const own = customer.mandates.filter((mandate) => mandate.account === account.dossierNumber);
      // For an account without mandates, this service leaves out the list.
      return data(own.length > 0 ? { sdd: own.flatMap((mandate) => recordsOf(customer, mandate, bank.now())) } : {});
    },

    [`GET ${SERVICE}/sepaDirectDebits/*`]: ({ rest, query }, bank, customer) => {
      const records = customer.mandates.flatMap((mandate) => recordsOf(customer, mandate, bank.now()));
      const sdd = records.find(
        ({ identificationKey, type }) => identificationKey === rest[0] && type.startsWith(query.get('type') ?? ''),
      );
      return sdd ? data({ sdd }) : notFound();
    },

    [`GET ${SERVICE}/companies/*`]: ({ rest: [text = ''] }) => {
      const found = Object.values(companies).filter(({ name }) => name.toUpperCase().includes(text));
      return data({ company: found.map(({ id, name }) => ({ companyId: id, companyName: name })) });
    },

    [`POST ${SERVICE}/sepaDirectDebits`]: (call, bank, customer) => {
      const body = call.json<Body>();
      const { operationType = '', sdd } = body;
      if (operationType === 'PREPARE_EXECUTE') {
        const newMandate = readMandate(customer, body);
        if (!newMandate) return error('014G0503', 'Dati del mandato errati');
        const signs = { a: newMandate.reference };
        return data({ correlationId: grant.prepare(bank, customer, JSON.stringify(sdd), signs) });
      }
      const mandate = customer.mandates.find(({ key }) => key === sdd?.sddOther?.identificationKey);
      const change = changes[operationType];
      const flow = flows[operationType];
      if (!mandate || !change || !flow) return notFound();
      const isAllowed = mandate.company.seda === 'A' && stateOfMandate(mandate, bank.now()) === change.requiredState;
      if (!isAllowed) return error('014G0511', 'Operazione non disponibile per questo mandato');
      return data({
        correlationId: flow.prepare(bank, customer, { ...change, mandate }, { a: mandate.reference }),
        sdd: { sddOther: { mandateId: mandate.reference, executionDate: companyAnswerDate(bank.now()) } },
      });
    },

    [`POST ${SERVICE}/sepaDirectDebits/*`]: (call, bank, customer) =>
      grant.execute(
        call,
        bank,
        customer,
        () => {
          const mandate = readMandate(customer, call.json<Body>());
          if (!mandate) return notFound();
          addMandate(customer, bank.now(), mandate);
          return data(OK);
        },
        call.rest[0],
      ),

    [`DELETE ${SERVICE}/sepaDirectDebits/*`]: execute(revocation),
    [`POST ${SERVICE}/locks`]: execute(lock),
    [`POST ${SERVICE}/unlocks`]: execute(unlock),
  },
};
