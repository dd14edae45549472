import { cmsText, useCms } from '../../../Services/content';
import type { Step } from './steps';
import type { Mode } from './useSignupScreen';

/** What the header says at each step, and how many of the four steps lie behind the customer. */
export function useTitles(ask: Step['ask'], mode?: Mode) {
  const general = useCms('RegisterComponent');
  const byNumber = useCms('RegisterClientCodeComponent');
  const byCode = useCms('RegisterPreregistrationCodeComponent');
  const document = mode === 'preregistration' ? byCode : byNumber;

  const headers: Record<Step['ask'], { title: string; backText: string; progress: number }> = {
    mode: { title: cmsText(general[0]?.title, 'Registrati'), backText: 'Prelogin', progress: 0.5 },
    number: { title: cmsText(document[1]?.title, 'Identificazione'), backText: 'Registrati', progress: 1.5 },
    fiscalCode: {
      title: cmsText(document[1]?.title, 'Identificazione'),
      backText: mode === 'preregistration' ? 'Codice preregistrazione' : 'Registrati',
      progress: 1.5,
    },
    code: {
      title: cmsText(document[2]?.title, 'Conferma via SMS'),
      backText: cmsText(document[1]?.title, 'Codice fiscale'),
      progress: 2.5,
    },
    username: { title: 'Nome utente', backText: 'Codice fiscale', progress: 3.5 },
    password: { title: 'Password', backText: 'Nome utente', progress: 3.5 },
    nothing: { title: '', backText: '', progress: 4 },
  };
  return { ...headers[ask], end: document.at(-1) };
}
