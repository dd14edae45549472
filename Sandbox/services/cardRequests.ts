import type { PraticaSmall } from '../../App/Models/customer';
import { data, done, error, OK, refused } from '../answers';
import type { BankAnswer, Call, Module } from '../bank';
import { sendCard } from '../cardDeliveries';
import type { Customer } from '../customer';
import { isConfirmedByCode, recordExecuted, operation } from '../operations';
import type { CreditLine, DebitCard } from '../products';

const SERVLETS = '/clienti/pmc/appjson';
const CARDS = '/digitalbank/CardManagementMng/rest/cardManagement/V1/cards';

const ACTIVATION = 'ConfermaAttivazioneCartaServlet';
const PIN = 'ConfermaRiemissionePinServlet';
const REISSUE = 'ConfermaRiemissioneCartaServlet';

function lineOf(call: Call, { lines }: Customer): CreditLine | undefined {
  const { praticaSelezionata } = call.json<{ praticaSelezionata?: PraticaSmall }>();
  return lines.find(({ dossierNumber }) => dossierNumber === praticaSelezionata?.idPratica);
}

const isWaiting = ({ blocked }: CreditLine['cards'][number]) => blocked === 'W';

const notFound = () => refused('Pratica non trovata');
const notConfirmed = () => refused('Operazione non confermata');

const ofTheSameCard = {
  isSame: ({ rest: [cardId] }: Call, card: DebitCard) => card.cardId === cardId,
};
const activation = operation<DebitCard>('Attivazione della carta', ofTheSameCard);
const pinReminder = operation<DebitCard>('Invio del PIN', ofTheSameCard);

/** Prepares an operation on a debit card. The customer's phone signs the last four digits of the card number. */
const prepareFor =
  (request: typeof activation): NonNullable<Module['services']>[string] =>
  (call, bank, customer): BankAnswer => {
    const card = customer.debitCards.find(({ cardId }) => cardId === call.rest[0]);
    if (!card) return error('CRD001', 'Carta non trovata');
    return data({ ...OK, correlationId: request.prepare(bank, customer, card, { a: card.number.slice(-4) }) });
  };

export const cardRequests: Module = {
  services: {
    [`POST ${SERVLETS}/VerificaTipologiaAttivazioneCartaServlet`]: (call, _bank, customer) =>
      lineOf(call, customer)?.cards.some(isWaiting) ? done({ tipologia: 'OTP' }) : refused('Nessuna carta da attivare'),

    [`POST ${SERVLETS}/${ACTIVATION}`]: (call, bank, customer) => {
      const line = lineOf(call, customer);
      const card = line?.cards.find(isWaiting);
      if (!line || !card) return notFound();
      if (!isConfirmedByCode(bank, customer, ACTIVATION)) return notConfirmed();
      recordExecuted(bank, customer, 'Attivazione della carta');
      // The activated card replaces the old one.
      line.cards = [{ ...card, blocked: undefined }];
      return done({ esitoOperazioneCarta: { esito: 0 } });
    },

    [`POST ${SERVLETS}/${PIN}`]: (call, bank, customer) => {
      if (!lineOf(call, customer)) return notFound();
      if (!isConfirmedByCode(bank, customer, PIN)) return notConfirmed();
      recordExecuted(bank, customer, 'Invio del PIN');
      return done();
    },

    [`POST ${SERVLETS}/${REISSUE}`]: ({ query }, bank, customer) => {
      const { customerIdentifier, agreement, person, lines } = customer;
      const line = lines.find(({ dossierNumber }) => dossierNumber === query.get('idPratica'));
      const card = line?.cards[0];
      const name = `${query.get('nome')} ${query.get('cognome')}`;
      const isHolder =
        query.get('numeroContoTitolare') === customerIdentifier + agreement &&
        name === `${person.name} ${person.surname}`.toUpperCase();
      if (!card || !isHolder) return notFound();
      if (!isConfirmedByCode(bank, customer, REISSUE)) return notConfirmed();
      if (card.arrives) return refused('Riemissione già richiesta');
      recordExecuted(bank, customer, 'Riemissione della carta');
      sendCard(card, 'D', bank.now());
      return done();
    },

    [`POST ${CARDS}/*/prepareActivate`]: prepareFor(activation),

    [`POST ${CARDS}/*/activate`]: (call, bank, customer) =>
      activation.execute(call, bank, customer, (card) => {
        card.status = '0';
        return data(OK);
      }),

    [`POST ${CARDS}/*/preparePinReminder`]: prepareFor(pinReminder),

    [`POST ${CARDS}/*/pinReminder`]: (call, bank, customer) =>
      pinReminder.execute(call, bank, customer, () => data(OK)),
  },
};
