import { fromContent } from '../../../Utils/contentText';
import type { ProfileEdit } from '../ProfileEdit/profileEdit';

export const texts = {
  title: fromContent(0, 'Informazioni professionali'),
  profession: 'Professione',
  form: fromContent(1, 'Modifica le informazioni\nprofessionali'),
  understood: 'Ok, capito',
};

/** The statements that the customer confirms or denies. Two of them also require a country. */
export const statements = [
  {
    name: 'work',
    label: 'Attività lavorativa',
    text: 'Svolgo, in tutto o in parte, la mia attività\nlavorativa in un paese diverso dall’Italia.',
    more: "Seleziona \"SI\" nel caso in cui lavori all'estero o il tuo reddito provenga, anche in parte, da attività svolta all'estero (frequenti e durature trasferte, impiego in aziende italiane all'estero, lavoro su piattaforme o strutture petrolifere all'estero, ecc).",
    country: 'Paese lavorativo',
  },
  {
    name: 'taxes',
    label: 'Residenza fiscale',
    text: 'Ho residenza fiscale in un paese diverso dall’Italia.',
    more: "Seleziona \"SI\" se i tuoi redditi derivano da un'attività lavorativa svolta per più di 183 giorni nell'arco dell'anno solare in un Paese estero, in cui hai anche la residenza anagrafica.",
    country: 'Paese fiscale',
  },
  {
    name: 'politics',
    label: 'Politica',
    text: 'Sono una persona politicamente esposta.',
    more: 'Seleziona "SI" :\n- se sei cittadino di uno Stato comunitario o di uno Stato extracomunitario e occupi o hai occupato importanti cariche pubbliche\n- se hai familiari diretti o persone con cui intrattieni legami stretti che occupano o hanno occupato importanti cariche pubbliche',
    country: undefined,
  },
] as const;

export const jobInfoEdit: ProfileEdit = {
  route: 'UserProfileEditJobInfo',
  page: 'homebanking.profilo.modificaInformazioniProfessionali',
  service: 'modifica-informazioni-professionali',
  log: 'UserProfileEditJobInfo',
  section: texts.title.builtIn,
  content: 'UserProfileEditJobInfo',
  places: { summary: 2, end: 3 },
  steps: 2,
  startName: 'Modifica le informazioni professionali',
  endName: 'Hai effettuato la modifica!',
  knownCodes: /F9014/,
  texts: {
    backToForm: 'Modifica le informazioni professionali',
    cancelDrawer: {
      title: 'Abbandona modifica informazioni professionali',
      text: 'Annullando la modifica delle informazioni professionali perderai i progressi fatti e dovrai ricominciare da capo. Sei sicuro di voler annullare la modifica delle informazioni professionali?',
    },
  },
};
