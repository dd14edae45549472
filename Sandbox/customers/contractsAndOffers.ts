/*
 * Builds four customers whose differences lie in the age of their accounts and contracts and in
 * what the bank has sent them. Two small builders above the main function supply promotions and
 * inbox messages, which only the last customer gets. Accounts are made first and some are then
 * given a record, which has to wait until the data it refers to exists. Times of products,
 * promotions and messages count back or forward from now, so a promotion stays valid and a new
 * account stays new whenever the data is built.
 */
import type { Lead } from '../../App/Models/customer';
import type { InboxMessage } from '../../App/Models/push';
import { newCustomer } from '../customer';
import type { Customer } from '../customer';
import { withHistory, withSpending } from '../history';
import { newAccount, newCreditCard, newDebitCard, post } from '../products';

const HOUR = 3_600_000;
const DAY = 24 * HOUR;

const milano = { birthPlaceCode: 'F205', birthCity: 'Milano', birthProvince: 'MI' };
/**
 * Shared by the two customers with a longer account history; the newest account gets its movements
 * one by one instead.
 */
const salary = { from: 'VETRERIA SANT’ELENA SRL', cents: 187_400 };

/**
 * Makes a promotion that began 20 days ago and runs 40 more, so it is in force at now. The id is
 * derived from referentialCode, for example CCU24 gives L-CCU24, so codes must differ within a
 * customer or two promotions share an id.
 */
const lead = (now: number, subType: string, referentialCode: string, descr: string): Lead => ({
  idLead: `L-${referentialCode}`,
  subType,
  referentialCode,
  descr,
  validityStartDate: now - 20 * DAY,
  validityEndDate: now + 40 * DAY,
});

/**
 * Listed from newest to oldest, with ids falling in step; keep both when adding one. The two
 * latest are unread and the other three read, so both states are present. Bodies are HTML, while
 * titles and extras are plain text. The welcome message is 380 days old, the same age as the
 * account of the customer who receives it, so change the two together.
 */
const messages = (now: number): InboxMessage[] => [
  {
    id: 'MSG-1005',
    title: 'Il tuo nuovo PIN è in viaggio',
    sentDate: now - 3 * HOUR,
    isRead: false,
    extras: { prodotto: 'Carta di debito', sottotitolo: 'Arriva per posta entro cinque giorni lavorativi' },
    body: '<p>Abbiamo spedito il nuovo PIN della tua carta di debito all’indirizzo di casa.</p><p>Quando la busta arriva, controlla che sia <b>chiusa e intatta</b>. Se non lo è, metti in pausa la carta dall’app e chiamaci.</p>',
  },
  {
    id: 'MSG-1004',
    title: 'Lo stipendio è arrivato',
    sentDate: now - 2 * DAY,
    isRead: false,
    extras: { prodotto: 'Conto corrente', sottotitolo: 'Lo trovi tra i movimenti del conto' },
    body: '<p>Abbiamo accreditato lo stipendio sul tuo conto.</p><p>Vuoi metterne da parte un po’ ogni mese? Con il <b>versamento ricorrente</b> il conto deposito cresce da solo.</p>',
  },
  {
    id: 'MSG-1003',
    title: 'Cambiano i limiti di prelievo',
    sentDate: now - 9 * DAY,
    isRead: true,
    extras: {
      prodotto: 'Carta di debito',
      sottotitolo: 'Dal mese prossimo puoi prelevare fino a 600 euro al giorno, anche all’estero',
    },
    body: '<p>Dal primo del mese prossimo il limite giornaliero di prelievo passa da 500 a <b>600 euro</b>.</p><ul><li>Non devi fare nulla</li><li>Puoi abbassarlo quando vuoi da “Gestione limiti”</li></ul>',
  },
  {
    id: 'MSG-1002',
    title: 'Attenzione ai falsi SMS',
    sentDate: now - 24 * DAY,
    isRead: true,
    extras: { prodotto: 'Sicurezza', sottotitolo: 'Non ti chiediamo mai password e codici' },
    body: '<p>In questi giorni girano SMS che sembrano nostri e portano a siti falsi.</p><ul><li>Non ti chiediamo <b>mai</b> la password o un codice per telefono, SMS o e-mail</li><li>Non aprire i collegamenti: entra sempre dall’app</li></ul>',
  },
  {
    id: 'MSG-1001',
    title: 'Benvenuta in Zynera',
    sentDate: now - 380 * DAY,
    isRead: true,
    extras: { prodotto: 'Zynera', sottotitolo: 'Tre cose da fare subito' },
    body: '<ol><li>Attiva la carta di debito</li><li>Scegli le tue operazioni preferite</li><li>Accredita lo stipendio</li></ol>',
  },
];

/** Test customers for contracts, new account holders, promotions and the bank's messages. */
export const contractsAndOffers = (now: number): Customer[] => {
  // Opened only five days ago, so it gets two posted movements and no salary history.
  const newest = newAccount('chiara.leoni', now, { opened: now - 5 * DAY, holders: 2 });
  post(newest, { at: newest.opened, cents: 250_000, cause: '48', text: 'BONIFICO DA CHIARA LEONI' });
  // A negative amount is money going out. After the opening transfer of 2,500.00 euros this leaves
  // 2,500.00 − 38.50 = 2,461.50. At 26 hours ago it is safely later than the opening.
  post(newest, { at: now - 26 * HOUR, cents: -3_850, cause: '43', text: 'FORNO SAN GIORGIO', provenance: '0801' });
  // Built as a credit card, with the fields in general setting it apart as Tolvena. The empty
  // cards list means no plastic card comes with it. It opens a day after the account it is linked
  // to.
  const tolvena = newCreditCard('chiara.leoni tolvena', now, {
    opened: now - 4 * DAY,
    cards: [],
    general: { cardType: '001', reference: 'XBD', rotativeCredit: 'N', privativeCreditLine: 'N', trivex: 'N' },
  });
  // Links the account to the Tolvena line by its dossier number, so the line must be made first.
  // The assignment replaces the whole record; add further fields to this object, not in an earlier
  // assignment.
  newest.record = { dossierInstallmentNumber: tolvena.dossierNumber };
  // 2,200 days are about six years, which makes this the account with the old contract.
  const old = withHistory(newAccount('teresa.basso', now, { opened: now - 2_200 * DAY }), now, {
    balance: 431_870,
    salary,
  });
  const basic = withHistory(newAccount('irene.marini', now, { opened: now - 380 * DAY }), now, {
    balance: 146_320,
    salary,
  });
  // Set on the account that withHistory returned, which is also the one handed to the customer.
  // Like the assignment above, it replaces any earlier record as a whole.
  basic.record = { productType: 'CBI' };
  // Some traits come from what a customer lacks: the empty contacts list is what leaves Teresa
  // without an e-mail address. Fabio's card is 60 days old to leave room for its two months of
  // spending, so move the two together. His requests are made from product codes, each used three
  // times: PP gives dossier number 9000000000PP, ticket PP and product code PP.
  return [
    newCustomer({
      username: 'chiara.leoni',
      about: 'Conto appena aperto: può aggiungere un intestatario e scaricare i contratti, anche quello di Tolvena.',
      person: { name: 'Chiara', surname: 'Leoni', sex: 'F', birthDate: '1991-03-08', ...milano },
      accounts: [newest],
      debitCards: [newDebitCard(newest, now)],
      lines: [tolvena],
    }),
    newCustomer({
      username: 'teresa.basso',
      about: 'Contratti di anni fa, solo su carta: quello del conto non può chiederlo, perché non ha un’e-mail.',
      person: {
        name: 'Teresa',
        surname: 'Basso',
        sex: 'F',
        birthDate: '1957-12-19',
        ...milano,
        profile: { contacts: [] },
      },
      accounts: [old],
      debitCards: [newDebitCard(old, now)],
      lines: [withSpending(newCreditCard('teresa.basso', now), now)],
    }),
    newCustomer({
      username: 'fabio.sala',
      about: 'Ha chiesto un conto corrente e un prestito; la sua carta di credito è nuova e il contratto si scarica.',
      person: { name: 'Fabio', surname: 'Sala', sex: 'M', birthDate: '1988-06-02', ...milano },
      lines: [withSpending(newCreditCard('fabio.sala', now, { opened: now - 60 * DAY }), now, { months: 2 })],
      requests: ['CCS', 'PP'].map((code) => ({
        identifier: { dossierNumber: `9000000000${code}`, ticketID: code },
        productInfo: { code },
      })),
    }),
    newCustomer({
      username: 'irene.marini',
      about: 'Promozioni e messaggi. Conto di base: dal 31 marzo al 30 maggio carica l’ISEE.',
      person: { name: 'Irene', surname: 'Marini', sex: 'F', birthDate: '1995-09-27', ...milano },
      accounts: [basic],
      debitCards: [newDebitCard(basic, now)],
      lines: [withSpending(newCreditCard('irene.marini', now), now)],
      leads: [
        lead(now, 'CCU', 'CCU24', 'Canone gratis con lo stipendio'),
        lead(now, 'RISP', 'RISP24', 'Conto deposito 3%'),
        lead(now, 'UTI', 'UTI24', 'Rata rimandata'),
        lead(now, 'PP', 'PP01', 'Prestito personale'),
      ],
      inbox: messages(now),
    }),
  ];
};
