import { data, done, error, OK, refused } from '../answers';
import type { Module } from '../bank';
import type { Customer } from '../customer';
import { decipher } from '../encipher';
import { instalmentOf, skipsOf } from '../loans';
import type { InstalmentLoan } from '../loans';
import { recordExecuted } from '../operations';

const DAY = 86_400_000;

/** The bank accepts a request to skip or change an instalment one day after the customer has sent it. */
const optionRecord = ({ kind, at, monthly }: InstalmentLoan['options'][number], now: number) => ({
  tipoOpzione: kind,
  dataRichiesta: { time: at },
  dataRispostaIBM: now - at > DAY ? { time: at + DAY } : null,
  motivoOpzione: now - at > DAY ? { codice: '000', descrizione: 'Accettato' } : null,
  rata: monthly,
});

const SETTLEMENT = '/digitalbank/EarlyTerminationMng/rest/EarlyTermination/V1';

const loanOf = ({ loans }: Customer, dossierNumber_enc?: string | null) =>
  loans.find(({ dossierNumber }) => dossierNumber === decipher(dossierNumber_enc ?? ''));

const noLoan = () => error('EXT001', 'Prestito non trovato');

export const loans: Module = {
  services: {
    'POST /clienti/pmc/appjson/RecuperaPraticaEvastaServlet': (call, bank, customer) => {
      const { numPratica } = call.json<{ numPratica?: string }>();
      const loan = customer.loans.find(({ dossierNumber }) => dossierNumber === numPratica);
      if (!loan?.flexible) return refused('Pratica con rata fissa', '99');
      const skips = skipsOf(loan);
      const lastSkip = skips.at(-1);
      return done({
        numeroPratica: loan.dossierNumber,
        abilitatoAnnullamentoSaltoRata: false,
        abilitatoAnnullamentoCambioRata: false,
        dettaglioOpzione: {
          numCambiRataFatti: loan.changed?.times ?? 0,
          numSaltiRataFatti: skips.length,
          dataUltimoCambio: loan.changed ? { time: loan.changed.at } : null,
          dataUltimoSalto: lastSkip ? { time: lastSkip.at } : null,
        },
        motivi: [],
        storicoOpzioni: loan.options.toReversed().map((option) => optionRecord(option, bank.now())),
        pianoAmmortamento: [{ mensilita: instalmentOf(loan) }],
      });
    },

    [`GET ${SETTLEMENT}/read`]: (call, _bank, customer) => {
      const loan = loanOf(customer, call.query.get('dossierNumber'));
      if (!loan) return noLoan();
      return data({ earlyRepaymentData: { earlyRepaymentID: { insertionDate: loan.payoffRequested ?? null } } });
    },

    /** Requests early repayment. The answer contains no amount: customers get that by e-mail. */
    [`POST ${SETTLEMENT}/execute`]: (call, bank, customer) => {
      const { earlyRepaymentData } = call.json<{
        earlyRepaymentData?: { fundsSource?: string; earlyRepaymentID?: { dossierNumber?: string } };
      }>();
      const loan = loanOf(customer, earlyRepaymentData?.earlyRepaymentID?.dossierNumber);
      if (!loan) return noLoan();
      if (!earlyRepaymentData?.fundsSource) return error('EXT002', 'Provenienza dei fondi mancante');
      if (loan.position !== 'OK') return error('EXT003', 'Estinzione già richiesta');
      loan.payoffRequested = bank.now();
      recordExecuted(bank, customer, 'Estinzione anticipata');
      return data(OK);
    },
  },
};
