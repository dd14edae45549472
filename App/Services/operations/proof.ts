import { store } from '../../Store';
import { userSelectors } from '../../Store/userSelectors';
import { generateExecuteData } from '../security';
import type { SecurityParam } from '../security';

/** What shows the bank that the customer has confirmed this operation. */
export interface Proof {
  headers: Record<string, string>;
  /** For services that want it in the body as well. */
  security: SecurityParam;
}

interface Signed {
  signature: string;
  signs: object;
  tokenSerial: string;
  password: string;
}

const correlation = (id?: string): Record<string, string> => (id ? { 'X-RsaCorrelationId': id } : {});

export const proofByCode = (code: string, correlationId?: string): Proof => ({
  headers: { ...correlation(correlationId), 'X-OTP': code },
  security: generateExecuteData(code),
});

/** Customers of the partner bank send their password and what was signed along with the signature. */
export function proofBySignature({ signature, signs, tokenSerial, password }: Signed, correlationId?: string): Proof {
  const headers = { ...correlation(correlationId), 'X-OTP': signature };
  if (!userSelectors.getBDNdgKRT(store.getState())) return { headers, security: generateExecuteData(signature) };
  const now = Date.now();
  return {
    headers: {
      ...headers,
      'X-Pin': password,
      'X-Payload': `${JSON.stringify(signs)}|${now}`,
      'X-RsaSerial': `${tokenSerial}|${now}`,
    },
    security: generateExecuteData(signature, password),
  };
}
