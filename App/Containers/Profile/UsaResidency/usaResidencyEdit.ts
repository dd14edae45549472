import { fromContent } from '../../../Utils/contentText';
import type { ProfileEdit } from '../ProfileEdit/profileEdit';

const fatca = 'Autocertificazione ai fini della normativa FATCA.';

export const texts = {
  title: fromContent(0, 'Modifica la cittadinanza,\nresidenza e domicilio USA'),
  statement: 'Ho la cittadinanza americana o sono nato, residente o domiciliato in USA.',
  fatca,
  whatIsIt: 'Che cos’è?',
  more: "Ai fini della normativa FATCA (Foreign Account Tax Compliance Act) devi caricare un'autocertificazione che riporti:\n- i tuoi dati identificativi (cognome, nome, luogo e data di nascita, codice fiscale, gli estremi del documento d'identità che ha inserito nella form, l'indirizzo di residenza e, se differente, anche di domicilio)\n- TIN (Taxpayer Identification Number) attribuito dal Governo Americano\n- data e firma",
  understood: 'Ok, capito',
  note: 'Per confermare le modifiche dovrai caricare un documento FATCA valido',
  add: 'Aggiungi documento FATCA',
  upload: {
    title: fromContent(1, 'Aggiungi autocertificazione FATCA'),
    text: fromContent(
      1,
      'Carica il documento in formato PDF oppure scatta una foto. Dimensione massima 10 Mb',
      'subtitle',
    ),
  },
  answer: 'Cittadinanza, residenza o domicilio in USA',
};

export const usaResidencyEdit: ProfileEdit = {
  route: 'UserProfileEditUSAResidency',
  page: 'homebanking.profilo.modificaInfoUSA',
  service: 'modifica-info-usa',
  log: 'UserProfileEditUSAResidency',
  content: 'UserProfileEditResidency',
  places: { summary: 2, end: 3 },
  steps: 3,
  startName: texts.title.builtIn,
  texts: {
    backToForm: 'Modifica la cittadinanza, residenza e domicilio USA',
    cancelDrawer: {
      title: 'Abbandona modifica la cittadinanza, residenza e domicilio USA',
      text: 'Annullando la modifica della cittadinanza, residenza e domicilio USA perderai i progressi fatti e dovrai ricominciare da capo. Sei sicuro di voler annullare la modifica della cittadinanza, residenza e domicilio USA?',
    },
  },
};
