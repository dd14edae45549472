import type { BankAccount } from '../../../Models/products';
import { PayingAccount } from '../../Payments/PayingAccount';
import { texts } from './texts';

interface AccountStepProps {
  accounts: BankAccount[];
  account?: BankAccount;
  choose: (dossierNumber: string) => void;
}

export const AccountStep = ({ accounts, account, choose }: AccountStepProps) => (
  <PayingAccount
    accounts={accounts}
    selected={account}
    onSelect={choose}
    heading={texts.account.heading}
    titleOf={() => texts.account.card}
  />
);
