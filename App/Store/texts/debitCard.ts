import type { TextTree } from './tree';

export const debitCardTexts = {
  cardActivation: {
    drawerTitle: 'Attiva la carta',
    cancel: 'Annulla',
    drawerText: 'Proseguendo attiverai la tua carta di debito',
    drawerButton: 'Conferma con OTP',
    successText: 'Hai attivato la carta di debito!',
    text: '',
  },
  cardPinRequest: {
    drawerTitle: 'Riemissione PIN',
    cancel: 'Annulla',
    drawerText: 'Proseguendo invierai una richiesta di riemissione PIN per la tua carta di debito',
    drawerButton: 'Conferma con OTP',
    title: 'Hai richiesto\n un nuovo PIN!',
    text: 'Ti abbiamo inviato una email con tutte le informazioni su come procedere\n',
    button1: 'Torna alle impostazioni',
    button2: 'Torna a Conti e carte',
  },
  carbonFootprint: {
    index: {
      title: 'Carbon footprint',
      back: 'Indietro',
      howTo: 'Come funziona?',
      activate: 'Attiva il servizio',
      deactivate: 'Disattiva il servizio',
      howToDrawer: {
        title: 'Carbon footprint',
        description: '',
        button: 'Ok, capito',
      },
      activationDrawer: {
        title: 'Attiva il servizio',
        description:
          'Proseguendo potrai vedere quanta CO₂ producono gli acquisti che fai con la tua carta di debito. Il servizio è gratuito e puoi disattivarlo quando vuoi.',
        button: 'Attiva',
        cancel: 'Annulla',
      },
      deactivationDrawer: {
        title: 'Disattiva il servizio',
        description:
          'Proseguendo non calcoleremo più la CO₂ prodotta dai tuoi acquisti. Potrai riattivare il servizio quando vuoi.',
        button: 'Disattiva',
        cancel: 'Annulla',
      },
      reactivationDrawer: {
        title: 'Riattiva il servizio',
        description: 'Bentornato! Proseguendo ricominceremo a calcolare la CO₂ prodotta dai tuoi acquisti.',
        button: 'Riattiva',
        cancel: 'Annulla',
      },
    },
  },
  sustainableLifestyle: {
    index: {
      title: 'Impronta ecologica',
      back: 'Indietro',
      whatIsIt: "Che cos'è?",
      infoData: 'Come leggere i dati',
      activate: 'Attiva il servizio',
      deactivate: 'Disattiva il servizio',
      okEmissionsText: 'Continua così! Questo mese i tuoi acquisti hanno prodotto meno CO₂ del mese scorso.',
      warningEmissionsText: 'Questo mese i tuoi acquisti hanno prodotto più CO₂ del mese scorso.',
      whatIsItDrawer: {
        title: 'Impronta ecologica',
        description:
          "L'impronta ecologica ti dice quanta CO₂ producono gli acquisti che fai con la tua carta di debito. Conoscerla è il primo passo per ridurla.",
        button: 'Ok, capito',
      },
      activationDrawer: {
        title: 'Attiva il servizio',
        description:
          "Proseguendo potrai seguire mese per mese l'impronta ecologica dei tuoi acquisti. Il servizio è gratuito e puoi disattivarlo quando vuoi.",
        button: 'Attiva',
        cancel: 'Annulla',
      },
      deactivationDrawer: {
        title: 'Disattiva il servizio',
        description:
          "Proseguendo non calcoleremo più l'impronta ecologica dei tuoi acquisti. Potrai riattivare il servizio quando vuoi.",
        button: 'Disattiva',
        cancel: 'Annulla',
      },
      reactivationDrawer: {
        title: 'Riattiva il servizio',
        description: "Bentornato! Proseguendo ricominceremo a calcolare l'impronta ecologica dei tuoi acquisti.",
        button: 'Riattiva',
        cancel: 'Annulla',
      },
      infoDataDrawer: {
        title: 'Di cosa si tratta?',
        description:
          'Per ogni acquisto stimiamo i chili di CO₂ in base alla categoria del negozio e a quanto hai speso. È una stima: ti aiuta a capire dove puoi migliorare.',
        button: 'Ok, capito',
      },
      categoryDrawer: { title: 'Le categorie dei tuoi acquisti', description: '', button: 'Ok, capito' },
      aworldSignupCard: {
        title: 'Piccoli gesti, grandi risultati',
        description: 'Iscriviti ad AWorld: trovi consigli e sfide per vivere ogni giorno in modo più sostenibile.',
        button: 'Iscriviti',
      },
    },
  },
} satisfies Partial<TextTree['debitCard']>;
