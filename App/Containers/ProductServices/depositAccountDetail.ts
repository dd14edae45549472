import { callChannelPlainService } from '../../Services/Http';
import { monitor } from '../../Services/monitoring';
import { dataOf } from '../../Services/reads';
import type { BankAccount } from '../../Models/products';

/** What the list of products doesn't say of a deposit account. */
export interface DepositAccountDetail {
  /** The current account that it belongs to, here or at another bank. */
  referenceCurrentAccount?: { iban?: string | null } | null;
}

const info = monitor('HB_CONTO_DEPOSITO', 'info_servizi');

/** Null when the bank knows nothing of it; nothing when the session has expired. */
export async function getDepositAccountDetail({
  dossierNumber_enc,
}: BankAccount): Promise<DepositAccountDetail | null | undefined> {
  const data = dataOf(
    await callChannelPlainService<{ depositAccountDetails?: DepositAccountDetail | null }>(
      'GET',
      'DepositAccountDetail',
      { pathParts: [dossierNumber_enc ?? ''], monitoring: info.first('check_recurrentTransfer') },
    ),
  );
  return data === undefined ? undefined : (data?.depositAccountDetails ?? null);
}
