import { data, done, error, html, refused } from '../answers';
import type { BankAnswer, Module } from '../bank';
import type { Customer } from '../customer';
import { decipher, encipher } from '../encipher';
import { makePdf } from '../pdf';
import { statementsOf } from '../statements';
import type { Statement } from '../statements';

const SERVLETS = '/clienti/pmc/appjson';
const LETTERS = '/digitalbank/documentPreparation/rest/documentPreparation/V1/customerComunications';
const ARCHIVE = '/clienti/papyrus/documento';

const publicDocuments: Record<string, string> = {
  'PYCIBA.pdf': 'Informativa sulla verifica dell’IBAN',
  'FI0001.pdf': 'Set informativo della polizza',
  'TA7602.pdf': 'Modulo di adesione a Ulvesta',
};

const asPdf = ({ title, lines }: Pick<Statement, 'title'> & Partial<Statement>): BankAnswer => ({
  status: 200,
  headers: { 'content-type': 'application/pdf' },
  body: makePdf(title, lines),
});

/** Finds a statement. Its ID begins with the product's dossier number. */
const statementNamed = (customer: Customer, id: string, now: number): Statement | undefined =>
  statementsOf(customer, id.split('-')[0] ?? '', now)?.find((statement) => statement.id === id);

const downloadAddress = (statement?: Statement): BankAnswer =>
  statement
    ? done({ idDelDocumento: statement.id, urlPdfPapyrus: ARCHIVE, tipoDocumento: statement.title })
    : refused('Documento non trovato');

interface DossierCall {
  praticaSelezionata?: { idPratica?: string };
  numeroDocReale?: string;
}

export const statements: Module = {
  open: {
    'GET /documenti/trasparenza/*': ({ rest: [name = ''] }) => {
      const title = publicDocuments[name];
      return title ? asPdf({ title }) : html(404, 'Documento non trovato');
    },
  },
  services: {
    [`GET ${LETTERS}`]: ({ query }, bank, customer) => {
      const found = statementsOf(customer, decipher(query.get('dossierNumber') ?? ''), bank.now());
      if (!found) return error('DOC002', 'Pratica non trovata');
      return data({
        customerComunication: found.map(({ id, title, published, isOld }) => ({
          documentData: { docType: title, searchDocNumber: id, searchDocNumber_enc: encipher(id) },
          insertionDate: published,
          migrated: isOld,
        })),
      });
    },

    [`GET ${LETTERS}/*`]: ({ rest: [key = ''] }, bank, customer) => {
      const statement = statementNamed(customer, decipher(key), bank.now());
      return statement && !statement.isOld ? asPdf(statement) : error('DOC001', 'Documento non trovato');
    },

    [`POST ${SERVLETS}/ListaEstrattoContoServlet`]: (call, bank, customer) => {
      const { idPratica = '' } = call.json<DossierCall>().praticaSelezionata ?? {};
      const found = statementsOf(customer, idPratica, bank.now());
      if (!found) return refused('Pratica non trovata');
      return done({
        comunicazioniClienteList: found.map(({ id, title, published, isOld }) => ({
          tipoDocumento: title,
          dataPubblicazione: { time: published },
          numeroDocReale: id,
          vecchioPapyrus: isOld,
          idDelDocumento: id,
        })),
      });
    },

    [`POST ${SERVLETS}/RecuperaDettaglioEstrattoContoServlet`]: (call, bank, customer) =>
      downloadAddress(statementNamed(customer, call.json<DossierCall>().numeroDocReale ?? '', bank.now())),

    [`POST ${SERVLETS}/SelezionaDocumentoPapyrusServlet`]: ({ query }, bank, customer) =>
      downloadAddress(statementNamed(customer, query.get('id') ?? '', bank.now())),

    [`POST ${ARCHIVE}`]: ({ form }, bank, customer) => {
      const statement = statementNamed(customer, form.get('id') ?? '', bank.now());
      return statement ? asPdf(statement) : html(404, 'Documento non trovato');
    },
  },
};
