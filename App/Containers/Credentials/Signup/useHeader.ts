import { useCms, useTexts } from '../../../Services/content';
import type { Step } from './steps';
import { identificationTexts, texts } from './texts';
import type { Mode } from './useSignupScreen';

const pages = {
  client: 'RegisterClientCodeComponent',
  preregistration: 'RegisterPreregistrationCodeComponent',
} as const;

/** The header of each registration step, and how many of the four steps are done. */
export function useHeader(ask: Step['ask'], mode: Mode = 'client') {
  const { title } = useTexts('RegisterComponent', texts);
  const t = useTexts(pages[mode], identificationTexts);
  const headers: Record<Step['ask'], { title: string; backText: string; progress: number }> = {
    mode: { title, backText: 'Indietro', progress: 0.5 },
    number: { title: t.identification, backText: 'Registrati', progress: 1.5 },
    fiscalCode: {
      title: t.identification,
      backText: mode === 'preregistration' ? 'Codice preregistrazione' : 'Registrati',
      progress: 1.5,
    },
    code: { title: t.code, backText: t.backFromCode, progress: 2.5 },
    username: { title: 'Nome utente', backText: 'Codice fiscale', progress: 3.5 },
    password: { title: 'Password', backText: 'Nome utente', progress: 3.5 },
    nothing: { title: '', backText: '', progress: 4 },
  };
  // The confirmation's texts are the last ones in each content document, but not at the same position.
  return { ...headers[ask], end: useCms(pages[mode]).at(-1) };
}
