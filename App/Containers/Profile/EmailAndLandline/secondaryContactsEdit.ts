import { fromContent } from '../../../Utils/contentText';
import type { ProfileEdit } from '../ProfileEdit/profileEdit';

export const texts = {
  title: fromContent(0, 'Recapiti secondari'),
  subtitle: fromContent(
    0,
    'I recapiti che inserisci non saranno utilizzati\ncome token o per le comunicazioni',
    'subtitle',
  ),
  email: 'Email',
  home: 'Telefono fisso abitazione (facoltativo)',
  work: 'Telefono fisso lavoro (facoltativo)',
  form: fromContent(1, 'Modifica recapiti\nsecondari'),
  wrongEmail: 'Inserire una email corretta',
  wrongPhone: 'Inserire un numero di telefono valido',
};

export const secondaryContactsEdit: ProfileEdit = {
  route: 'UserProfileEditSecondaryContacts',
  page: 'homebanking.profilo.modificaContattiSecondari',
  service: 'modifica-contatti-secondari',
  log: 'UserProfileEditSecondaryContacts',
  section: texts.title.builtIn,
  content: 'SecondaryContacts',
  places: { summary: 2, end: 3 },
  steps: 2,
  startName: 'Modifica recapiti secondari',
  endName: 'Hai effettuato la modifica!',
  reload: 'GetProfile',
  texts: {
    backToForm: 'Modifica recapiti secondari',
    cancelDrawer: {
      title: 'Abbandona modifica recapiti secondari',
      text: 'Annullando la modifica recapiti secondari perderai i progressi fatti e dovrai ricominciare da capo. Sei sicuro di voler annullare la modifica recapiti secondari?',
    },
  },
};
