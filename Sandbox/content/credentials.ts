import type { CmsDocument } from '../../App/Models/content';

const page = (...components: { title?: string; subtitle?: string }[]): CmsDocument => ({ areaZero: { components } });

const registered = {
  title: 'Hai completato la registrazione con successo!',
  subtitle: "Riceverai un'email di conferma.",
};

export const credentials: Record<string, CmsDocument> = {
  '/public/registrazione.contents.json': page({ title: 'Registrati' }),
  '/public/registrazione/codice-cliente.contents.json': page(
    {},
    { title: 'Identificazione' },
    { title: 'Conferma via SMS' },
    registered,
  ),
  '/public/registrazione/codice-pre-registrazione.contents.json': page(
    {},
    { title: 'Identificazione' },
    { title: 'Conferma via SMS' },
    registered,
  ),
  '/public/recupera-credenziali.contents.json': page({ title: 'Recupero dati' }),
  '/public/recupera-credenziali/nome-utente.contents.json': page({ title: 'Recupera il nome utente' }),
  '/public/recupera-credenziali/password.contents.json': page({ title: 'Recupera la tua password' }),
  '/public/recupera-credenziali/recupero-psw-con-token.contents.json': page({ title: 'Inserisci la nuova password' }),
};
