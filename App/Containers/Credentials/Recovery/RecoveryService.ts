import { BankFailure } from '../../../Models/bank';
import { callChannelPlainService } from '../../../Services/Http';
import { monitor } from '../../../Services/monitoring';

/** What the recovery services answer. `messageResponse.code` says whether the request has succeeded. */
interface RecoveryAnswer {
  messageResponse?: { code?: string | null } | null;
}

/** The customer whose password is being reset, and the ID of the code that the bank has sent them. */
export interface PendingReset {
  userId?: string;
  phoneNumber?: string;
  otpId?: string;
}

const recovery = monitor('HB_TRASV', 'credential');

/** Rejects if the answer has neither errors nor a code: it doesn't say that the bank has done anything. */
async function call<Answer extends RecoveryAnswer>(...request: Parameters<typeof callChannelPlainService>) {
  const answer = await callChannelPlainService<Answer>(...request);
  if (answer && !answer.errors?.length && !answer.data?.messageResponse?.code) throw new BankFailure('malformed');
  return answer;
}

/** Asks the bank to e-mail the customer's user name. */
export const recoveryCredentials = (fiscalCode: string, phoneNumber: string) =>
  call('GET', 'Reactivation', {
    query: { fiscalCode: fiscalCode.toUpperCase(), phoneNumber },
    monitoring: recovery.first('recoverCredential', 'username'),
  });

/** Asks the bank to e-mail a link for setting a new password. */
export const createToken = (userId: string, phoneNumber: string) =>
  call('POST', 'CreateToken', {
    body: { usercredential: { userId, phoneNumber } },
    monitoring: recovery.first('recoverCredential', 'password'),
  });

/** Asks the bank to send an SMS code to the customer to whom the link's token belongs. */
export const editPassword = (tokenId: string) =>
  call<RecoveryAnswer & { usercredential?: PendingReset | null }>('POST', 'Reactivation', {
    body: { usercredential: { tokenId } },
    monitoring: recovery.first('preparePassword'),
  });

export const confirmNewPassword = ({ userId, phoneNumber, otpId }: PendingReset, password: string, code: string) =>
  call('POST', 'Reactivation', {
    pathParts: ['execute'],
    body: {
      usercredential: { password, confirmPassword: password, userId, phoneNumber, otpId, otpUncoded: code },
    },
    monitoring: recovery.next('executePassword'),
  });
