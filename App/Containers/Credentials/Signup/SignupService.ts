import type { BauPersona } from '../../../Models/customer';
import { callService, callServiceRaw } from '../../../Services/Http';
import { callServlet } from '../../../Services/Http/callServlet';

/** How a customer who has no user name yet says who they are. */
interface Identity {
  /** With the digits of the agreement, or empty. */
  clientNumber: string;
  /** From the bank's e-mail, or empty. */
  preregistrationCode: string;
  fiscalCode: string;
}

interface ContextAnswer {
  returnCodeList?: string[];
  returnDescList?: string[];
}

/** Gives the reason when the bank takes no registrations. */
async function getContextAttributes(): Promise<string | undefined> {
  const query = { landingPage: '/register' };
  const answer = await callServiceRaw('GetContextAttributes', undefined, { method: 'GET', query });
  const { returnCodeList = [], returnDescList = [] } = answer.json<ContextAnswer>();
  return returnCodeList[0] === '0' ? undefined : (returnDescList[0] ?? '');
}

const initUserSession = () => callService('GetAllUserInfo', undefined, { query: { forceNewAC: 'true' } });

/** The bank wants to hear of a visitor before it answers one. Silence is no reason not to try. */
export async function openRegistration(): Promise<string | undefined> {
  const [refusal] = await Promise.allSettled([getContextAttributes(), initUserSession()]);
  return refusal.status === 'fulfilled' ? refusal.value : undefined;
}

/** Has a code sent to the customer. The second value identifies it. */
export const getCustomerNumberOTP = ({ clientNumber, preregistrationCode, fiscalCode }: Identity) =>
  callService<[unknown, string?]>('RecognizeUserOTP', {
    riconoscimento: {
      numCliente: clientNumber,
      codicePreregistrazione: preregistrationCode,
      codFiscale: fiscalCode,
      captcha: null,
      tipoRiconoscimento: clientNumber ? '1' : '4',
      mostraTendinaRiconoscimento: false,
    },
  });

interface TypedCode {
  code: string;
  otpId: string;
  attempt: number;
}

/** A wrong code is no refusal: then nobody comes back. */
export const recognizeUserByOTP = ({ code, otpId, attempt }: TypedCode) =>
  callService<[BauPersona?]>('RecoverUserFromOtp', { otpChiaro: code, otpId, attempt });

const accessData = (persona: BauPersona, userId: string, password: string) => {
  const { codice = '', telefonoAbitazione, telefonoCellulare } = persona.cliente ?? {};
  return {
    persona: { ...persona, numeroClienteFE: `${codice}${persona.accordo ?? ''}` },
    credenziali: { userId, password, passwordConfirm: password, fraseRiconoscimento: '' },
    recapiti: { telefono: telefonoAbitazione, cellulare: telefonoCellulare, email: '', emailConfirm: '' },
    privacy: { legge675: false, qualita: false, promozioni: false, societaTerze: false },
  };
};

export const controlloDisponibilitaUsername = (persona: BauPersona, userId: string) =>
  callServlet('VerifyUsernameAvailability', accessData(persona, userId, ''));

export const registerUserData = (persona: BauPersona, userId: string, password: string) =>
  callServlet('VerifyAccessDataUser', accessData(persona, userId, password));
