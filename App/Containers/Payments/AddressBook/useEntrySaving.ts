import { useRef } from 'react';
import { useOperation } from '../../../Components/useOperation';
import type { Problem } from '../../../Components/useOperation';
import { ErrorCMSType, getErrorMessageFromCMS } from '../../../Services/errorTexts';
import { addressEntrySave, isEntryAlreadySaved } from './addressBook';

interface SavingHandlers {
  /** Called when the entry is in the address book. */
  onSaved: () => void;
  onProblem: (problem: Problem & { message: string }) => void;
}

/**
 * Returns a function that saves an entry in the address book before a payment goes on. The function also resolves if
 * the address book already has the entry: that is no reason to stop the payment.
 */
export function useEntrySaving({ onSaved, onProblem }: SavingHandlers) {
  const isKnown = useRef(false);
  const { perform } = useOperation(addressEntrySave, {
    messageFor: ({ kind, failure }) => {
      if (isEntryAlreadySaved(failure)) return 'Contatto già presente in rubrica';
      return kind === 'refused' || kind === 'unprepared'
        ? getErrorMessageFromCMS(failure, ErrorCMSType.ADDRESS_BOOK)
        : undefined;
    },
    onDone: onSaved,
    onProblem: (problem) => {
      isKnown.current = isEntryAlreadySaved(problem.failure);
      if (isKnown.current) onSaved();
      else onProblem(problem);
    },
  });
  return async (entry: Parameters<typeof perform>[0]): Promise<void> => {
    isKnown.current = false;
    await perform(entry).catch((reason: unknown) => {
      if (!isKnown.current) throw reason;
    });
  };
}
