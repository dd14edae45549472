/*
 * Holds the built-in Italian texts of the home page: tabs, cards and accounts, loans, credit lines
 * and insurance. It is plain data in one object, built once when the module loads. The loan drawer
 * takes a phone number from `settings`, so that module has to be evaluated before this one.
 * `satisfies` checks the object against the homepage branch of `TextTree` and still keeps its
 * inferred type. Strings under `html`, and `text1` to `text3` of the loan drawer, carry markup,
 * while the others are plain text.
 */
import { settings } from '../../Utils/settings';
import type { TextTree } from './tree';

/**
 * `text2` of the loan drawer reads `settings.customerServiceNumber` while this literal is
 * evaluated, so a later change of the setting doesn't reach the text; an undefined number would
 * print as 'al numero undefined'. In `confirmCardStateDialog` the title depends on card type and
 * action, 2 x 2 = 4 strings, whereas sub-text and feedback depend on the action alone, 2 each:
 * pausing a debit card goes with `titleDebitPause`, `subTextPause` and `pausedFeedback`. A new key
 * must be added to `TextTree` as well, or `satisfies` refuses it.
 */
export const homepageTexts = {
  homeTab: { premi: 'I tuoi premi', scontiCarta: 'Sconti con la carta', zynerClub: 'Zynera Club' },
  cardsAndAccounts: {
    title: 'Conti e carte',
    accountsTab: 'CONTI',
    cardsTab: 'CARTE',
    transactions: 'I tuoi movimenti',
    showAll: 'Vedi tutti',
    showAllButton: 'Tutti i movimenti',
    notCounted: 'NON CONTABILIZZATO',
    scopri_CA: {
      title: 'Carta di Credito Zynera',
      html: '<p>Fai i tuoi acquisti oggi e scegli come rimborsarli:</p><ul><li>A fine mese o a rate, decidi tu ogni volta</li><li>Controlli spese e limiti direttamente dalla App</li></ul>',
    },
    scopri_C_DEB: {
      title: 'Carta di Debito Zynera',
      html: '<p>Il tuo conto corrente sempre con te:</p><ul><li>Paghi nei negozi e online, in Italia e nel mondo</li><li>Prelevi contanti e scegli tu i limiti di spesa</li></ul>',
    },
    scopri_C_COR: {
      title: 'Conto Corrente Zynera',
      html: '<p>Un conto semplice, da gestire quando e dove vuoi:</p><ul><li>Lo apri online in pochi minuti</li><li>Bonifici, ricariche e pagamenti sono a portata di App</li></ul>',
    },
    confirmCardStateDialog: {
      dismiss: 'Annulla',
      confirm: 'Conferma',
      titleCreditPause: 'Metti in pausa la tua carta di credito',
      titleDebitPause: 'Metti in pausa la tua carta di debito',
      titleCreditResume: 'Abilita la tua carta di credito',
      titleDebitResume: 'Abilita la tua carta di debito',
      subTextPause:
        'Blocca temporaneamente la tua carta per gli acquisti e i prelievi. Potrai riattivarla in ogni momento.',
      subTextResume: 'Abilita la carta per gli acquisti e prelievi. Potrai metterla in pausa in ogni momento.',
      pausedFeedback: 'La carta è stata bloccata temporaneamente!',
      resumedFeedback: 'La carta è stata abilitata!',
    },
    card: {
      balance: 'Saldo disponibile',
      cardNumber: 'Numero carta',
      cardState: 'Stato',
      pause: 'Metti in pausa',
      resume: 'Riabilita',
      creditCardTitle: 'Carta di credito',
      debitCardTitle: 'Carta di debito',
      bankAccountNumber: 'Conto corrente',
      iban: 'Iban',
      contoCorrenteTitle: 'Conto Corrente',
      contoDepositoTitle: 'Conto Deposito',
    },
  },
  loan: {
    title: 'Prestiti',
    trivexTitle: 'Trivex',
    card: {
      productLabel: 'Prestito personale',
      amountLabel: 'Importo finanziato',
      dezeLabel: 'Importo residuo',
      loanState: 'Stato',
      owner: 'Sottoscritto presso',
      rateAmount: 'Importo rata',
      remainingRates: 'Rate residue',
      nextRate: 'Prossima rata',
      expiration: 'Scadenza',
      linkDrawer: 'Vuoi saldare?',
      drawer: {
        title: 'Estinzione anticipata',
        text: 'Se vuoi estinguere il prestito, devi contattare il Centro Clienti Zynera più vicino per avere il conteggio estintivo corretto e le istruzioni su come procedere per la chiusura.',
        text1: "<p>Contattaci per avere conferma dell'importo e le indicazioni per estinguere il tuo prestito.</p>",
        text2: `<p>Per avere conferma dell'importo e le indicazioni per estinguere il tuo prestito, contattaci al numero ${settings.customerServiceNumber}, dal Lunedì al Sabato 9:00-22:00</p>`,
        text3:
          "<p><b>E' importante che tu non effettui in autonomia un bonifico a nostro favore, perché questo potrebbe creare problemi nella chiusura della tua pratica.</b></p>",
      },
    },
    scopri_PP: {
      title: 'Richiedi un Prestito Personale Zynera',
      html: '<p>Realizza i tuoi progetti con un finanziamento 100% online:</p><ul><li>Facile da chiedere, veloce da ottenere</li><li>Cambi rata quando vuoi e puoi saltarne una ogni anno</li></ul>',
    },
  },
  lineaDiCredito: {
    card: {
      productLabel: 'Linea di credito',
      fidoAvailableLabel: 'Fido disponibile',
      fidoGrantedLabel: 'Fido concesso',
    },
  },
  cessioneQuinto: {
    estrattoContoDocumenti: 'Estratto conto e documenti',
    card: {
      productLabel: 'Cessione del quinto',
      amountLabel: 'Importo finanziato',
      dateLabel: 'Data finanziamento',
      state: 'Stato',
      saldato: 'Saldato',
    },
  },
  creditoRotativo: {
    card: {
      productLabel: 'Credito rotativo',
      inProgress: 'In corso',
      blocked: 'Bloccato',
      state: 'Stato',
      expired: 'Scaduto',
      closed: 'Chiuso',
    },
  },
  clp: { state: 'Stato', scadenza: 'Scadenza', fidoDisponibile: 'Fido disponibile' },
  polizzaLibera: {
    title: 'Assicurazioni',
    card: { label: 'Dudedaz iderid', premio: 'Premio mensile', numeroPratica: 'Numero pratica Zynera' },
  },
  assicurazioneStandAlone: {
    card: {
      tipoAssicurazione: 'Tipo di assicurazione',
      prodotto: 'Prodotto',
      scadenza: 'Scadenza',
      stato: 'Stato',
    },
  },
  list: { modify: 'Modifica rimborso' },
} satisfies TextTree['homepage'];
