import type { BauPersona } from '../../../Models/customer';
import { callService, callServiceRaw } from '../../../Services/Http';
import { callServlet } from '../../../Services/Http/callServlet';

interface Identity {
  /** The client number with the digits of the agreement; empty if the customer has a pre-registration code. */
  clientNumber: string;
  /** The code from the bank's e-mail; empty if the customer has a client number. */
  preregistrationCode: string;
  fiscalCode: string;
}

interface ContextAnswer {
  returnCodeList?: string[];
  returnDescList?: string[];
}

/** Returns the reason why the bank accepts no registrations, or undefined if it accepts them. */
async function getContextAttributes(): Promise<string | undefined> {
  const query = { landingPage: '/register' };
  const answer = await callServiceRaw('GetContextAttributes', undefined, { method: 'GET', query });
  const { returnCodeList = [], returnDescList = [] } = answer.json<ContextAnswer>();
  return returnCodeList[0] === '0' ? undefined : (returnDescList[0] ?? '');
}

const initUserSession = () => callService('GetAllUserInfo', undefined, { query: { forceNewAC: 'true' } });

/**
 * Opens a session for a visitor; call this before the registration's other requests. Returns the reason if the bank
 * accepts no registrations. Returns undefined if it does, or if the requests fail: the customer can try anyway.
 */
export async function openRegistration(): Promise<string | undefined> {
  const [refusal] = await Promise.allSettled([getContextAttributes(), initUserSession()]);
  return refusal.status === 'fulfilled' ? refusal.value : undefined;
}

/** Asks the bank to send a code by SMS. The second value of the answer is the code's ID. */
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

/**
 * Checks the code, and returns the customer's data. After a wrong code the bank reports success, but returns no
 * customer.
 */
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
