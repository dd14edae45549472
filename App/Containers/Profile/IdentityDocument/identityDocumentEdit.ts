import { fromContent } from '../../../Utils/contentText';
import type { ProfileEdit } from '../ProfileEdit/profileEdit';

export const texts = {
  title: fromContent(0, 'Documento di identità'),
  form: fromContent(1, 'Modifica il documento\ndi riconoscimento'),
  type: 'Tipo di documento',
  number: 'Numero',
  rear: 'Retro patente',
  issued: 'Data di emissione',
  expires: 'Data di scadenza',
  province: 'Provincia di emissione',
  municipality: 'Comune di emissione',
  places: { province: 'Provincia', municipality: 'Comune' },
  reload: "Carica di nuovo l'elenco delle province",
  extended: 'Per il decreto "Cura Italia" il tuo documento avrà validità fino al 30/09/2021',
  atBranch: 'Per la modifica di questo documento rivolgiti alla tua agenzia Zynera',
  proof: 'Per confermare le modifiche dovrai caricare\nun documento di identità valido',
  missing: (label: string) => `Il campo ${label} non è stato valorizzato`,
  wrong: (label: string) => `Il valore inserito nel campo ${label} non è corretto`,
  sampleRear: 'Il retropatente inserito non è corretto',
  rearHelp: { link: 'Dove trovo il codice?', button: 'Ho capito' },
  upload: {
    title: fromContent(2, "Fai l'upload del documento"),
    text: fromContent(
      2,
      'Aggiungi un tuo documento di identità in corso di validità in formato PDF oppure scatta una foto. Dimensione massima 10 Mb',
      'firstParameter',
    ),
    add: 'Aggiungi documento',
  },
  sides: {
    front: {
      title: fromContent(3, 'Aggiungi fronte \ndocumento'),
      text: fromContent(
        3,
        'Aggiungi il fronte del tuo documento di identità in corso di validità in formato PDF oppure scatta una foto. Dimensione massima 10 Mb',
        'subtitle',
      ),
      step: "Fai l'upload del documento",
    },
    rear: {
      title: fromContent(4, 'Aggiungi retro \ndocumento'),
      text: fromContent(
        4,
        'Aggiungi il retro del tuo documento di identità in corso di validità in formato PDF oppure scatta una foto. Dimensione massima 10 Mb',
        'subtitle',
      ),
      step: "Fai l'upload del retro del documento",
    },
  },
};

export const identityDocumentEdit: ProfileEdit = {
  route: 'UserProfileEditIdentificationDocument',
  page: 'homebanking.profilo.modificaDocumentoDiIdentita',
  service: 'modifica-documento-identita',
  log: 'UserProfileEditIdentificationDocument',
  section: 'Documento di riconoscimento',
  content: 'UserProfileEditDocuments',
  places: { summary: 5, end: 6 },
  steps: 3,
  startName: 'Modifica il documento di riconoscimento',
  preparation: { step_number: 2, step_name: texts.upload.title.builtIn },
  // For identity documents the error "F9014" means a wrong password only with the description "PASSWORD_INVALID".
  messageFor: ({ code, description }, defaultMessage) =>
    code.includes('F9014') && !description.includes('PASSWORD_INVALID') ? defaultMessage() : undefined,
  texts: {
    backToForm: texts.title.builtIn,
    cancelDrawer: {
      title: "Abbandona modifica documento d'identità",
      text: "Annullando la modifica del documento d'identità perderai i progressi fatti e dovrai ricominciare da capo. Sei sicuro di voler annullare la modifica del documento d'identità?",
    },
  },
};
