import { fromContent } from '../../../Utils/contentText';
import type { ProfileEdit } from '../ProfileEdit/profileEdit';

export const texts = { title: fromContent(0, 'Modifica stato civile'), label: 'Stato civile' };

export const maritalStatusEdit: ProfileEdit = {
  route: 'UserProfileEditMaritalStatus',
  page: 'homebanking.profilo.modificaStatoCivile',
  service: 'modifica-stato-civile',
  log: 'UserProfileEditMaritalStatus',
  section: 'Stato civile',
  content: 'StatoCivile',
  places: { summary: 1, end: 2 },
  steps: 2,
  startName: texts.title.builtIn,
  tracksLess: true,
  knownCodes: /F9014|005VE0129/,
  // After a wrong password this form shows the content document's text for the error, not the usual message.
  messageFor: ({ code }, defaultMessage) => (code.includes('F9014') ? defaultMessage() : undefined),
  texts: {
    backToForm: texts.title.builtIn,
    cancelDrawer: {
      title: 'Abbandona modifica stato civile',
      text: 'Annullando la modifica dello stato civile perderai i progressi fatti e dovrai ricominciare da capo. Sei sicuro di voler annullare la modifica dello stato civile?',
    },
  },
};
