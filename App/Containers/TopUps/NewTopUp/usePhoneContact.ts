import { useState } from 'react';
import { StepNotDone } from '../../../Components/StepFlow';
import { pickContact } from '../../../Device/contacts';
import type { Choose } from '../../../Device/contacts';
import { showMessage } from '../../../Services/feedback';
import { usePreloadedAddressBook } from '../../Payments/AddressBook/addressBook';
import type { AddressBookEntry } from '../../Payments/AddressBook/records';
import type { TopUp } from '../topUps';
import { bareNumber, nameProblem, numberProblem } from './phoneNumber';
import { texts } from './texts';
import type { PhoneContact } from './topUpPayment';

export interface SavedPhone extends AddressBookEntry {
  rivedoNumber?: string | null;
  /** The phone company's code. */
  rivedoCompany?: string | null;
}

const noContact: PhoneContact = { rivedoNumber: '', name: '', lastName: '' };

const contactOf = ({ rivedoNumber, rivedoCompany, identificationKey }: TopUp): PhoneContact => ({
  rivedoNumber: rivedoNumber ?? '',
  operatorName: rivedoCompany?.name,
  repeated: { identificationKey: identificationKey ?? null },
});

/**
 * The state of `ContactStep`. `old` is an earlier top-up to repeat, and is ignored once the customer chooses another
 * number.
 */
export function usePhoneContact(old: TopUp | undefined, choose: Choose) {
  usePreloadedAddressBook('phoneRivedos');
  const [page, setPage] = useState<'list' | 'data' | 'new'>(old ? 'new' : 'list');
  const [contact, setContact] = useState(old ? contactOf(old) : noContact);
  const [wantsSaving, setWantsSaving] = useState(false);
  const change = (changed: Partial<PhoneContact>) => setContact((last) => ({ ...last, ...changed }));
  const isTyped = page === 'new' && !contact.repeated;
  return {
    page,
    contact,
    change,
    isReady:
      !isTyped ||
      (!nameProblem(contact.name ?? '') &&
        !nameProblem(contact.lastName ?? '') &&
        numberProblem(contact.rivedoNumber) === undefined),
    wantsSaving: isTyped && wantsSaving,
    setWantsSaving,
    take: ({ contact: person, rivedoNumber, rivedoCompany }: SavedPhone) => {
      setContact({
        rivedoNumber: rivedoNumber ?? '',
        name: person?.name,
        lastName: person?.lastName,
        siaCode: rivedoCompany,
      });
      setPage('data');
    },
    type: () => {
      setContact(noContact);
      setPage('new');
    },
    goBack: () => {
      if (page === 'list') return;
      setContact(noContact);
      setPage('list');
      throw new StepNotDone();
    },
    pick: async () => {
      // An iPhone lists all contacts, even if the customer lets the app read only some of them.
      const picked = await pickContact(choose).catch(() => showMessage('warning', texts.contact.unreadable));
      if (!picked) return;
      const { name, numbers } = picked;
      if (numbers.length === 0) {
        showMessage('warning', `${texts.contact.noNumber} ${name}`);
        return;
      }
      const lines = numbers.map(({ number, label }) => [number, label].filter(Boolean).join(' - '));
      const place = numbers.length > 1 ? await choose(texts.contact.chooseNumber, lines) : 0;
      const chosen = place === undefined ? undefined : numbers[place];
      if (chosen) change({ rivedoNumber: bareNumber(chosen.number) });
    },
  };
}

export type PhoneContactState = ReturnType<typeof usePhoneContact>;
