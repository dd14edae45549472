import { getInfoIbanSepa } from '../../App/Utils/validation';
import { data, error, html, OK } from '../answers';
import type { Bank, Call, Module, Service } from '../bank';
import type { Customer } from '../customer';
import { decipher, encipher } from '../encipher';
import { operation } from '../operations';
import { makePdf } from '../pdf';
import { bankOf, newPortability, statusOf } from '../portabilities';
import type { Portability } from '../portabilities';

/** Requests to move an account here from another bank, with their contracts and signatures. */

const BASE = '/digitalbank/BankAccountPortabilityMng/rest/bankAccountPortability/V1';

interface RequestBody {
  dossierId?: string;
  dossierStatus?: string;
  zynerIBAN?: string;
  portingIban?: string;
  portabilityDate?: number;
  [more: string]: unknown;
}

const signing = operation<Portability>('Ulvesta');

const all = (customer: Customer) => (customer.portabilities ??= []);

const find = (customer: Customer, key = '') => all(customer).find(({ id }) => id === decipher(key));

const notFound = () => error('POR001', 'Richiesta non trovata');

const summary = (customer: Customer, portability: Portability, now: number) => ({
  dossierId: portability.id,
  dossierId_enc: encipher(portability.id),
  dossierStatus: portability.listedStatus ?? statusOf(portability, now),
  principalNdg: customer.ndg,
  zynerIBAN: portability.iban,
  portingIban: portability.from.iban,
  portingBankName: portability.from.bank,
  executeDate: portability.day,
});

const detail = (customer: Customer, portability: Portability, now: number) => ({
  ...portability.request,
  ...summary(customer, portability, now),
  dossierStatus: statusOf(portability, now),
  portabilityDate: portability.day,
  isPrincipal: !portability.isCosigned,
  remedyTicket: `T${portability.id}`,
});

/**
 * Updates the request that `dossierId` names, or adds a new one. Returns undefined if that request is unknown or the
 * data is invalid.
 */
function saveRequest(bank: Bank, customer: Customer, request: RequestBody, status: string): Portability | undefined {
  const { dossierId, portingIban = '', portabilityDate = 0 } = request;
  const account = customer.accounts.find(({ iban }) => iban === request.zynerIBAN);
  if (!account || !portingIban || portabilityDate < bank.now()) return undefined;
  const known = dossierId ? find(customer, dossierId) : undefined;
  if (dossierId && !known) return undefined;
  const changes = {
    status,
    listedStatus: undefined,
    day: portabilityDate,
    from: { iban: portingIban, bank: bankOf(portingIban) },
    request,
  };
  if (known) return Object.assign(known, changes);
  const portability = newPortability(account.iban, bank.now(), status, changes);
  all(customer).unshift(portability);
  return portability;
}

const readRequest = (call: Call) => call.json<{ inputData?: RequestBody }>().inputData ?? {};

const suspend: Service = (call, bank, customer) =>
  saveRequest(bank, customer, readRequest(call), 'In sospeso') ? data(OK) : notFound();

export const portabilities: Module = {
  services: {
    [`GET ${BASE}/portabilities`]: ({ query }, bank, customer) => {
      const iban = decipher(query.get('iban') ?? '');
      const found = all(customer).filter((one) => one.iban === iban);
      return data({ ...OK, outputData: found.map((one) => summary(customer, one, bank.now())) });
    },

    [`GET ${BASE}/portabilities/*`]: ({ rest: [key] }, bank, customer) => {
      const found = find(customer, key);
      return found ? data({ outputData: detail(customer, found, bank.now()) }) : notFound();
    },

    [`DELETE ${BASE}/portabilities/*`]: ({ rest: [key] }, _bank, customer) => {
      const found = find(customer, key);
      if (found?.status !== 'In sospeso') return notFound();
      customer.portabilities = all(customer).filter((one) => one !== found);
      return data(OK);
    },

    [`GET ${BASE}/prints`]: ({ query }, _bank, customer) => {
      const found = find(customer, query.get('dossierId') ?? '');
      if (!found) return html(404, 'Contratto non trovato');
      return {
        status: 200,
        headers: { 'content-type': 'application/pdf' },
        body: makePdf(`Richiesta ${found.id}`, [`Da ${found.from.iban}`, `A ${found.iban}`]),
      };
    },

    [`GET ${BASE}/holders`]: () => data({ ...OK, outputData: [] }),

    [`POST ${BASE}/creations`]: suspend,
    [`PUT ${BASE}/portabilities`]: suspend,

    [`POST ${BASE}/portabilities`]: (call, bank, customer) => {
      const request = readRequest(call);
      const cosigned = request.dossierStatus === 'CON' ? find(customer, request.dossierId) : undefined;
      const saved = cosigned ?? saveRequest(bank, customer, request, 'In sospeso');
      if (!saved) return notFound();
      const signs = { a: getInfoIbanSepa(saved.iban).accountNumber };
      return data({
        correlationId: signing.prepare(bank, customer, saved, signs),
        outputData: { dossierIdSaved: saved.id, dossierIdSaved_enc: encipher(saved.id) },
      });
    },

    [`POST ${BASE}/portabilities/*`]: (call, bank, customer) =>
      signing.execute(call, bank, customer, (saved) => {
        if (find(customer, call.rest[0]) !== saved) return notFound();
        saved.status = 'In esecuzione';
        return data(OK);
      }),
  },
};
