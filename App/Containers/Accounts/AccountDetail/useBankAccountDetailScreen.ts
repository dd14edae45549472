import type { BankAccount } from '../../../Models/products';
import { reportFailure } from '../../../Services/failures';
import { callChannelPlainService } from '../../../Services/Http';
import { useProductServices } from '../../../Services/productServices';
import { dataOf, useRead } from '../../../Services/reads';
import { useSelector } from '../../../Store';
import { userSelectors } from '../../../Store/userSelectors';
import { ErrorMessages } from '../../../Utils/errorMessages';
import { getInfoIbanSepa } from '../../../Utils/validation';
import { useSetHolders } from '../../Movements/MovementList/useSetHolders';
import { useAccountHolder, useJointHolders } from '../../Products/accountHolder';

interface References {
  customerProductsLight?: { bankAccountLight?: { iban?: string | null; bic?: string | null }[] | null }[] | null;
}

async function getBic(iban: string): Promise<string | undefined> {
  const answer = await callChannelPlainService<References>('GET', 'GetBankAccountDetails');
  if (!answer) return undefined;
  const accounts = dataOf(answer)?.customerProductsLight?.[0]?.bankAccountLight ?? [];
  const found = accounts.find((account) => account.iban === iban);
  if (!found) throw new Error('The bank has no references for the account');
  return found.bic ?? '';
}

export function useBankAccountDetailScreen(numeroPratica: string) {
  const account: BankAccount | undefined = useSelector(userSelectors.getBankAccountLightSingle(numeroPratica));
  const holder = useAccountHolder(account ?? { dossierNumber: numeroPratica });
  const holders = useJointHolders(numeroPratica);
  useSetHolders(account, 'CC');
  const [bank] = useSelector(userSelectors.getBdBanks);
  const [bankName, branch = ''] = bank?.holder?.split('|') ?? [];
  const { getEnabledServices } = useProductServices();

  const iban = account?.iban ?? '';
  const references = useRead(['bic', iban], () => getBic(iban), {
    onFail: (failure) =>
      reportFailure(failure, {
        log: 'BankAccountDetailScreen: ko get bank account details',
        banner: ErrorMessages['appjson.generic'],
      }),
  });

  const coordinates = getInfoIbanSepa(iban);
  // Until `references` is loaded, shows the BIC that the home screen may already have stored in `account`.
  const bic = references.data ?? account?.bic ?? '';
  const shown = { bic, holder, bank: bankName || 'Zynera Zuziv Spa', branch };
  return {
    account,
    coordinates,
    ...shown,
    /** The names of all holders of a joint account, otherwise the name of the only holder. */
    holders: holders || holder,
    isBicLoading: references.isLoading && !bic,
    message: [
      `Iban: ${coordinates.iban}`,
      `Numero conto: ${coordinates.accountNumber}`,
      `Intestato a: ${shown.holder}`,
      `ABI: ${coordinates.abiCode}`,
      `CAB: ${coordinates.cabCode}`,
      `SWIFT/BIC: ${shown.bic}`,
      `Banca: ${shown.bank}`,
      `Filiale di: ${shown.branch}`,
    ].join('\r\n'),
    offers: getEnabledServices([{ key: 'PROF_ZYNERCLUB', params: { numeroPratica } }]),
  };
}
