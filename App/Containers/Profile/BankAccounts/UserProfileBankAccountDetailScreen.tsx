import { useEffect } from 'react';
import { ReadState } from '../../../Components/ReadState';
import { cmsText, useCms } from '../../../Services/content';
import { ErrorCMSType, getErrorMessageFromCMS } from '../../../Services/errorTexts';
import { reportFailure } from '../../../Services/failures';
import { useRead } from '../../../Services/reads';
import { trackState } from '../../../Services/tracking';
import { PaymentRecap } from '../../Payments/PaymentRecap';
import { ProfilePage } from '../ProfilePage';
import { getIbanBanks, IBANS } from './BankAccountsService';

const PAGE = 'homebanking.profilo.datiUtente.coordinateBancarie';
const TITLE = 'Coordinate bancarie';

/** The accounts that the bank has on record with the customer's data. */
export function UserProfileBankAccountDetailScreen() {
  const [text] = useCms('UserDataBankAccount');
  useEffect(() => trackState(PAGE), []);
  const ibans = useRead(IBANS, getIbanBanks, {
    onFail: (failure) =>
      reportFailure(failure, {
        log: 'ibanBanks response KO',
        at: { page: PAGE, step_number: 1, step_name: TITLE },
        message: getErrorMessageFromCMS(failure, ErrorCMSType.USER_DATA),
      }),
  });
  return (
    <ProfilePage title={cmsText(text?.title, TITLE)}>
      <ReadState read={ibans} empty="Nessuna informazione disponibile">
        {(list) => (
          <PaymentRecap sections={[{ rows: list.slice(0, 2).map((iban, index) => [`IBAN ${index + 1}`, iban]) }]} />
        )}
      </ReadState>
    </ProfilePage>
  );
}
