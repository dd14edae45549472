import { useState } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { ZynCard } from '../../../Components/ZynCard';
import { ZynIcon } from '../../../Components/ZynIcon';
import type { BankAccount, BankAccountDetail } from '../../../Models/products';
import { navigate } from '../../../Services/navigation';
import { useSelector } from '../../../Store';
import { userSelectors } from '../../../Store/userSelectors';
import { settings } from '../../../Utils/settings';
import { getInfoIbanSepa } from '../../../Utils/validation';
import { useAccountHolder } from '../../Products/accountHolder';
import { ZynCointestatarioDrawer } from './ZynCointestatarioDrawer';

/** Opens the bank's web form for the second holder. */
function openJoinAccount(account: BankAccount, detail: BankAccountDetail = {}): void {
  // The bank sends `dossierNumber_enc` already escaped for addresses: don't escape it again.
  const query = [
    `accordo=${detail.promotionCode ?? ''}`,
    'productCode=CC',
    `productType=${detail.type?.code ?? ''}`,
    'flex=true',
    `id=${account.dossierNumber}`,
    `id_enc=${account.dossierNumber_enc ?? ''}`,
  ].join('&');
  navigate('WebView', {
    props: {
      uri: `${settings.baseURL}/appBD/webapp/customer-acquisition/#/eir?${query}`,
      bigTitle: 'Aggiungi intestatario conto',
      backButtonText: 'Carte e conti',
      sharedCookiesEnabled: true,
    },
  });
}

/** Lets a second holder join a new current account. Renders nothing for accounts that no one can join any more. */
export function JoinAccount({ account, style }: { account: BankAccount; style?: StyleProp<ViewStyle> }) {
  const [isOpen, setIsOpen] = useState(false);
  const holder = useAccountHolder(account);
  const [bank] = useSelector(userSelectors.getBdBanks);
  const offer = useSelector(userSelectors.getBankAccountCoJointActive)[account.dossierNumber];
  if (!offer?.coJointActive) return null;

  const { iban, accountNumber } = getInfoIbanSepa(account.iban);
  const [name, branch] = bank?.holder?.split('|') ?? [];
  const close = () => setIsOpen(false);
  return (
    <>
      <ZynCard
        goToButton
        title="Aggiungi intestatario conto"
        leftImage={<ZynIcon name="icon-codice-cliente" width={40} height={40} />}
        onPress={() => setIsOpen(true)}
        style={style}
      />
      <ZynCointestatarioDrawer
        visible={isOpen}
        intestatario={holder}
        iban={iban}
        numeroConto={accountNumber}
        banca={name || 'Zynera Zuziv Spa'}
        bankBranch={branch}
        onClose={close}
        onConfirm={() => {
          openJoinAccount(account, offer.bankAccountDetail);
          close();
        }}
      />
    </>
  );
}
