import type { BankAccount } from '../../../Models/products';
import { PayingAccount } from '../../Payments/PayingAccount';
import { texts } from './texts';

const { step1 } = texts;

interface AccountStepProps {
  accounts: BankAccount[];
  account?: BankAccount;
  choose: (dossierNumber: string) => void;
}

/** One step of the forms: which account pays. */
export const AccountStep = ({ accounts, account, choose }: AccountStepProps) => (
  <PayingAccount
    accounts={accounts}
    selected={account}
    onSelect={choose}
    heading={step1.titleSection}
    titleOf={() => step1.cardTitle}
  />
);
