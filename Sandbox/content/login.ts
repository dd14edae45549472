import type { CmsDocument } from '../../App/Models/content';

export const login: Record<string, CmsDocument> = {
  '/public/pre-login.contents.json': {
    areaZero: {
      components: [
        {
          imgRivedoPath: '/tutto-in-mano.png',
          title: 'La tua banca, in tasca',
          text: 'Saldi, carte e movimenti sempre con te: apri l’app e sai subito come va.',
        },
        {
          imgRivedoPath: '/carta-al-sicuro.png',
          title: 'Le tue carte, al sicuro',
          text: 'Non trovi la carta? Mettila in pausa in un attimo e riattivala quando salta fuori.',
        },
        {
          imgRivedoPath: '/firma-col-telefono.png',
          title: 'Confermi con un tocco',
          text: 'Il telefono firma per te ogni operazione: niente più codici da copiare.',
        },
        {
          imgRivedoPath: '/piccoli-progetti.png',
          title: 'Un passo alla volta',
          text: 'Metti da parte, paga un po’ per volta, realizza quello che hai in mente.',
          cta1label: 'Scopri i nostri prodotti',
          cta1link: 'bank:/prodotti',
        },
      ],
    },
  },

  '/public/login.contents.json': {
    areaZero: {
      components: [
        { title: 'Entra' },
        // Shown to customers who already have a token on three phones.
        {
          title: 'Sostituisci un token',
          text: 'Puoi attivare il token su tre telefoni al massimo. Scegli quale di questi non usi più: al suo posto metteremo quello che hai in mano.',
        },
      ],
    },
    areaSx: [
      { title: 'Trova una filiale', subtitle: 'icon-positionpin', cta1link: 'bank:/filiali' },
      { title: 'Apri un conto', subtitle: 'icon-zyner-contocorrente', cta1link: 'bank:/conti-correnti' },
      { title: 'Richiedi la carta', subtitle: 'icon-zyner-carta', cta1link: 'bank:/carte-di-credito' },
      { title: 'Calcola la rata', subtitle: 'icon-zyner-prestiti', cta1link: 'bank:/prestiti' },
      { title: 'Naviga sicuro', subtitle: 'icon-zyner-authorisation', cta1link: 'bank:/sicurezza' },
      { title: 'Contattaci', subtitle: 'icon-call', cta1link: 'bank:/contatti' },
    ],
  },

  '/public/rivedo-token-intro.contents.json': {
    areaZero: {
      components: [
        {
          title: 'Il tuo telefono firma per te',
          text: 'Attiva il mobile token: da quel momento ogni operazione si conferma con la tua password o con l’impronta, senza codici da copiare.',
        },
        {
          title: 'Sicuro anche dal computer',
          text: 'Quando entri dal sito ti arriva una notifica su questo telefono: la apri, controlli e confermi.',
        },
        {
          title: 'Fino a tre telefoni',
          text: 'Puoi attivare il token su tre telefoni. Basta un minuto e il codice che ti mandiamo via SMS.',
        },
      ],
    },
  },

  '/public/login/privacy.contents.json': {
    areaZero: {
      components: [
        {
          title: 'Informativa privacy',
          text: '<p>Trattiamo i tuoi dati solo per offrirti i servizi che ci chiedi, per proteggere il tuo denaro e per rispettare la legge.</p><p><b>Quali dati.</b> I tuoi dati anagrafici, i tuoi recapiti, i prodotti che hai con noi e le informazioni del telefono che servono a riconoscerlo.</p><p><b>Per quanto tempo.</b> Finché hai un rapporto con noi e poi per i dieci anni che la legge richiede.</p><p><b>I tuoi diritti.</b> Puoi chiedere in ogni momento di vedere, correggere o cancellare i tuoi dati: scrivici o passa in filiale.</p>',
        },
      ],
    },
  },
};
