import { data, done, error, html, refused } from '../answers';
import type { Bank, BankAnswer, Module } from '../bank';
import { addressOf } from '../bankAddress';
import type { Customer } from '../customer';
import { decipher } from '../encipher';
import { makePdf } from '../pdf';
import { dossierList, hasDigitalContract } from '../records';

const CONTRACTS = '/digitalbank/ContractMng/rest/contract/V1';

interface PaperCopy {
  username: string;
  dossierNumber: string;
  /** A code for which of the account's contracts to send. Not set for requests through `RichiestaContrattoServlet`. */
  motivationCode?: string;
  email?: string;
}

const KEY = Symbol('paper copies');

export const paperCopiesOf = (bank: Bank) => bank.moduleState(KEY, (): PaperCopy[] => []);

const signedOn = ({ accounts, lines, policies }: Customer, dossierNumber: string): number | undefined =>
  [...accounts, ...lines, ...policies].find((product) => product.dossierNumber === dossierNumber)?.opened;

/** Insurance policies always have a digital contract, other products only if the contract is recent. */
const isDigital = ({ policies }: Customer, dossierNumber: string, signed: number, now: number) =>
  policies.some((policy) => policy.dossierNumber === dossierNumber) || hasDigitalContract(signed, now);

const asPdf = (dossierNumber: string): BankAnswer => ({
  status: 200,
  headers: { 'content-type': 'application/pdf;charset=UTF-8' },
  body: makePdf(`Contratto n. ${dossierNumber}`),
});

const noContract = () => error('CTR404', 'Contratto non disponibile in formato digitale');

export const contracts: Module = {
  services: {
    [`GET ${CONTRACTS}/printData`]: (call, bank, customer) => {
      const dossierNumber = decipher(call.query.get('dossierNumber') ?? '');
      const isOwn = call.query.get('fiscalCode') === customer.person.fiscalCode;
      const signed = signedOn(customer, dossierNumber);
      if (!isOwn || signed === undefined || !isDigital(customer, dossierNumber, signed, bank.now())) {
        return noContract();
      }
      return data({ template: call.query.get('alias'), dossierNumber });
    },

    [`GET ${CONTRACTS}/prints`]: (call, _bank, customer) => {
      const dossierNumber = decipher(call.query.get('dossierNumber') ?? '');
      return signedOn(customer, dossierNumber) === undefined ? noContract() : asPdf(dossierNumber);
    },

    'POST /digitalbank/documentPreparation/rest/documentPreparation/V1/contractRequests': (call, bank, customer) => {
      const [dossierNumber = '', motivationCode = '', email = ''] = ['dossierNumber', 'motivationCode', 'email'].map(
        (name) => decipher(call.query.get(name) ?? ''),
      );
      if (signedOn(customer, dossierNumber) === undefined) return noContract();
      paperCopiesOf(bank).push({ username: customer.username, dossierNumber, motivationCode, email });
      return data({ dossierNumber });
    },

    'POST /clienti/pmc/appjson/RichiestaContrattoServlet': (call, bank, customer) => {
      const { idPratica: dossierNumber } = call.json<{ idPratica: string }>();
      if (!dossierList(customer, bank.now()).some(({ idPratica }) => idPratica === dossierNumber)) {
        return refused('Pratica non trovata');
      }
      paperCopiesOf(bank).push({ username: customer.username, dossierNumber });
      return done();
    },

    /** Returns the address from which the app downloads the contract. The address depends on the kind of product. */
    'POST /clienti/pmc/appjson/GetLinkServizioServlet': (call) => {
      const { servizio = '' } = call.json<{ servizio?: string }>();
      if (!servizio.startsWith('contratto')) return refused('Servizio sconosciuto');
      const isSalaryLoan = servizio === 'contrattoCqs';
      return done(isSalaryLoan ? '/contratti/cqs' : `${addressOf(call)}/clienti/pmc/appjson/contratti/stampa`);
    },

    'POST /clienti/pmc/appjson/contratti/stampa': ({ form }, bank, customer) => {
      const number = form.get('numPratica') ?? '';
      const isInsurance = form.get('servizio') === 'contrattoAssicurazione';
      const isOwn = isInsurance
        ? customer.policies.length + customer.insurances.length > 0 && !form.has('istruzioni')
        : dossierList(customer, bank.now()).some(({ idPratica }) => idPratica === number);
      return isOwn ? asPdf(number) : html(404, 'Contratto non trovato');
    },

    'GET /contratti/cqs': (call, _bank, { loans, person }) => {
      const [number, fiscalCode] = ['dossierNumber', 'fiscalCode'].map((name) => decipher(call.query.get(name) ?? ''));
      const loan = loans.find(({ dossierNumber }) => dossierNumber === number);
      return loan && fiscalCode === person.fiscalCode ? asPdf(loan.dossierNumber) : html(404, 'Contratto non trovato');
    },
  },
};
