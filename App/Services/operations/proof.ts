import { store } from '../../Store';
import { userSelectors } from '../../Store/userSelectors';
import { generateExecuteData } from '../security';
import type { SecurityParam } from '../security';

/** What customers of the partner bank send besides: their password or code, what was signed, and the token's number. */
export type PartnerHeader = 'X-Pin' | 'X-Payload' | 'X-RsaSerial';

/** What shows the bank that the customer has confirmed this operation. */
export interface Proof {
  headers: Record<string, string>;
  /** For services that want it in the body as well. */
  security: SecurityParam;
  /** The phone's, also where it signs what the customer confirms with a code. */
  signature?: string;
}

/** What a proof is made of. */
interface Evidence {
  correlationId?: string;
  /** What the customer has given: a password or a code. */
  secret: string;
  /** Without it the code is the proof. */
  signature?: string;
  /** The key data that the phone signs. */
  signs?: object;
  tokenSerial: string;
}

const isPartners = () => !!userSelectors.getBDNdgKRT(store.getState());

const ALL: readonly PartnerHeader[] = ['X-Pin', 'X-Payload', 'X-RsaSerial'];

function partnerHeaders(wanted: readonly PartnerHeader[], { secret, signs, tokenSerial }: Evidence) {
  const now = Date.now();
  const headers: Record<PartnerHeader, string> = {
    'X-Pin': secret,
    'X-Payload': `${JSON.stringify(signs)}|${now}`,
    'X-RsaSerial': `${tokenSerial}|${now}`,
  };
  return Object.fromEntries(wanted.map((name) => [name, headers[name]]));
}

/** `wanted`: the partner bank's headers that the service reads, or `everybody` where all customers send them. */
export function makeProof(evidence: Evidence, wanted: readonly PartnerHeader[] | 'everybody' = ALL): Proof {
  const { correlationId, secret, signature, signs } = evidence;
  const more = wanted === 'everybody' ? ALL : isPartners() ? wanted : [];
  return {
    headers: {
      ...(correlationId && { 'X-RsaCorrelationId': correlationId }),
      'X-OTP': signature ?? secret,
      ...(signs && partnerHeaders(more, evidence)),
    },
    security: generateExecuteData(signature ?? secret, signature !== undefined && isPartners() ? secret : null),
    signature,
  };
}
