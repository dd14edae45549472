import { callChannelPlainService } from '../../Services/Http';
import { deviceRecord } from '../../Services/Http/headers';
import type { OperationDrawerType, Request } from './takeIn';

export type Action = 'CONFERMA' | 'ANNULLA' | 'TIMEOUT';

/** How the customer has shown that it is them. */
const methods: Partial<Record<OperationDrawerType, string>> = { PASSWORD: 'PSW', BIOMETRICS: 'OOB' };

const nobody = { branchId: '', principal: '', foVe: '' };

/** Tells the bank what the customer says to a request, or that they say nothing. */
export function sendOtp(action: Action, request: Request, kind?: OperationDrawerType, password = '') {
  const { customerIdentifier, agreement, correlationID, reqID, type, code } = request;
  const confirms = action === 'CONFERMA';
  return callChannelPlainService('POST', 'Otps', {
    headers: { 'X-Pin': confirms ? password : '', 'X-Otp': confirms ? code : '' },
    body: {
      action,
      type,
      reqID,
      transactionId: correlationID,
      security: {
        pin: password,
        onetimepwd: code,
        channel: '',
        envelopeNumber: '',
        password: '',
        pinPosition: '',
        tokenId: '',
        userId: '',
        verifyFlag: '',
      },
      client: { channel: '', ipAddress: '', userAgent: '' },
      customer: { ndg: '', agreement, customerIdentifier },
      operator: nobody,
      channelId: deviceRecord().idfv,
      modAuth: kind && methods[kind],
    },
  });
}
