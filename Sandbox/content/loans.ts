import type { CmsDocument } from '../../App/Models/content';

const warning =
  '<p><b>Non fare un bonifico di tua iniziativa: potrebbe creare problemi nella chiusura della pratica.</b></p>';

/** The home's loans tab: an offer, then the texts on paying off a loan. */
export const loans: Record<string, CmsDocument> = {
  '/private/prestiti.contents.json': {
    area: {
      components: [
        {
          title: 'Un prestito che segue i tuoi tempi',
          text: '<ul><li>Da 3.000 a 30.000 euro</li><li>La rata la cambi, o la salti una volta l’anno</li><li>Risposta in 48 ore</li></ul>',
        },
        {
          title: 'Estinzione anticipata',
          text: `<p>Chiamaci: ti confermiamo l’importo e ti diciamo come procedere.</p>${warning}`,
        },
        { text: `<p>Chiamaci dal lunedì al sabato, dalle 9 alle 22, per conoscere l’importo esatto.</p>${warning}` },
        {
          text: '<p>Ti basta passare dal Centro Clienti più vicino: prepariamo insieme il conteggio e la chiusura.</p>',
        },
      ],
    },
  },
};
