import { formatAmount } from '../../App/Utils/amounts';
import { done, refused } from '../answers';
import type { Module } from '../bank';
import { makePdf } from '../pdf';
import { digitsOf } from '../identifiers';
import { isMobile } from '../phones';
import { owedOn } from '../products';

const SERVLETS = '/clienti/pmc/appjson';
const PRINT = '/clienti/ContrattiAreaClientiWAR/BollettinoPostaleServlet';

const ACCOUNT = '1030000000';

export const repaymentSlips: Module = {
  services: {
    [`POST ${SERVLETS}/GetDatiStampaBollettinoServlet`]: (call, _bank, { lines, person }) => {
      const { praticaSelezionata, importo = '' } = call.json<{
        praticaSelezionata?: { idPratica?: string };
        importo?: string;
      }>();
      const line = lines.find(({ dossierNumber }) => dossierNumber === praticaSelezionata?.idPratica);
      const cents = Number(importo);
      if (!line || !/^\d+$/.test(importo) || cents === 0 || cents > owedOn(line)) return refused('Importo non valido');
      return done({
        tipoBollettino: '896',
        numeroCliente: digitsOf(`slip ${line.dossierNumber}`, 18),
        contoCorrente: ACCOUNT,
        urlParamsStampaBollettino: `pratica=${line.dossierNumber}&importo=${cents}&nome=${person.name} ${person.surname}`,
      });
    },

    [`POST ${PRINT}`]: ({ query }) => ({
      status: 200,
      headers: { 'content-type': 'application/pdf' },
      body: makePdf('Bollettino postale', [
        `Versante: ${query.get('nome')}`,
        `Pratica: ${query.get('pratica')}`,
        `Importo: ${formatAmount(Number(query.get('importo')))} euro`,
        `Conto corrente: ${ACCOUNT}`,
      ]),
    }),

    [`POST ${SERVLETS}/SendSmsCodelineServlet`]: (call, bank, { lines }) => {
      const { idPratica, importo = '', cellulare = '' } = call.json<Record<string, string>>();
      const isOwnLine = lines.some(({ dossierNumber }) => dossierNumber === idPratica);
      if (!isOwnLine || !isMobile(cellulare)) return refused('Richiesta non valida');
      const code = digitsOf(`codeline ${idPratica} ${importo}`, 18);
      bank.send(
        'sms',
        cellulare,
        `Zynera: il tuo Codeline per pagare ${formatAmount(Number(importo))} euro è ${code}.`,
      );
      return done({});
    },
  },
};
