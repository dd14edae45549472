import { done, refused } from '../answers';
import type { Module } from '../bank';
import { instalmentOf } from '../loans';

export const loans: Module = {
  services: {
    'POST /clienti/pmc/appjson/RecuperaPraticaEvastaServlet': (call, _bank, customer) => {
      const { numPratica } = call.json<{ numPratica?: string }>();
      const loan = customer.loans.find(({ dossierNumber }) => dossierNumber === numPratica);
      if (!loan?.flexible) return refused('Pratica con rata fissa', '99');
      return done({
        numeroPratica: loan.dossierNumber,
        abilitatoAnnullamentoSaltoRata: false,
        abilitatoAnnullamentoCambioRata: false,
        dettaglioOpzione: {
          numCambiRataFatti: loan.changed?.times ?? 0,
          numSaltiRataFatti: 0,
          dataUltimoCambio: loan.changed ? { time: loan.changed.at } : null,
          dataUltimoSalto: null,
        },
        motivi: [],
        storicoOpzioni: [],
        pianoAmmortamento: [{ mensilita: instalmentOf(loan) }],
      });
    },
  },
};
