import { callChannelPlainService } from '../../../Services/Http';
import { monitor } from '../../../Services/monitoring';

/** By `messageResponse.code` each of these says whether it has done what it was asked. */
interface Done {
  messageResponse?: { code?: string | null } | null;
}

/** Whose new password the bank waits for, and which code it has sent them. */
export interface PendingReset {
  userId?: string;
  phoneNumber?: string;
  otpId?: string;
}

const recovery = monitor('HB_TRASV', 'credential');

/** E-mails the user name. */
export const recoveryCredentials = (fiscalCode: string, phoneNumber: string) =>
  callChannelPlainService<Done>('GET', 'Reactivation', {
    query: { fiscalCode: fiscalCode.toUpperCase(), phoneNumber },
    monitoring: recovery.first('recoverCredential', 'username'),
  });

/** E-mails a link that leads to a new password. */
export const createToken = (userId: string, phoneNumber: string) =>
  callChannelPlainService<Done>('POST', 'CreateToken', {
    body: { usercredential: { userId, phoneNumber } },
    monitoring: recovery.first('recoverCredential', 'password'),
  });

/** Has a code sent to whom the link belongs to. */
export const editPassword = (tokenId: string) =>
  callChannelPlainService<Done & { usercredential?: PendingReset | null }>('POST', 'Reactivation', {
    body: { usercredential: { tokenId } },
    monitoring: recovery.first('preparePassword'),
  });

export const confirmNewPassword = ({ userId, phoneNumber, otpId }: PendingReset, password: string, code: string) =>
  callChannelPlainService<Done>('POST', 'Reactivation', {
    pathParts: ['execute'],
    body: {
      usercredential: { password, confirmPassword: password, userId, phoneNumber, otpId, otpUncoded: code },
    },
    monitoring: recovery.next('executePassword'),
  });
