import { useEffect } from 'react';
import { ReadState } from '../../../Components/ReadState';
import { useTexts } from '../../../Services/content';
import { ErrorCMSType, getErrorMessageFromCMS } from '../../../Services/errorTexts';
import { reportFailure } from '../../../Services/failures';
import { useRead } from '../../../Services/reads';
import { trackState } from '../../../Services/tracking';
import { fromContent } from '../../../Utils/contentText';
import { PaymentRecap } from '../../Payments/PaymentRecap';
import { ProfilePage } from '../ProfilePage';
import { getIbanBanks, IBANS } from './BankAccountsService';

const PAGE = 'homebanking.profilo.datiUtente.coordinateBancarie';
const texts = { title: fromContent(0, 'Coordinate bancarie') };

export function UserProfileBankAccountDetailScreen() {
  const t = useTexts('UserDataBankAccount', texts);
  useEffect(() => trackState(PAGE), []);
  const ibans = useRead(IBANS, getIbanBanks, {
    onFail: (failure) =>
      reportFailure(failure, {
        log: 'ibanBanks response KO',
        at: { page: PAGE, step_number: 1, step_name: texts.title.builtIn },
        message: getErrorMessageFromCMS(failure, ErrorCMSType.USER_DATA),
      }),
  });
  return (
    <ProfilePage title={t.title}>
      <ReadState read={ibans} empty="Nessuna informazione disponibile">
        {(list) => (
          <PaymentRecap sections={[{ rows: list.slice(0, 2).map((iban, index) => [`IBAN ${index + 1}`, iban]) }]} />
        )}
      </ReadState>
    </ProfilePage>
  );
}
