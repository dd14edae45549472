import { useEffect, useRef, useState } from 'react';
import { reportFailure } from '../../../Services/failures';
import { callChannelPlainService } from '../../../Services/Http';
import { withLoader } from '../../../Services/loader';
import { ErrorMessages } from '../../../Utils/errorMessages';

const fiscalCodes = (code: string) =>
  callChannelPlainService<{ isValid?: boolean }>('POST', 'FiscalCodes', {
    body: code.length === 11 ? { vatCode: code } : { validateFiscalCode: { fiscalCode: code.toUpperCase() } },
  });

interface CheckOptions {
  /** Shows the loader meanwhile. */
  loading: boolean;
  /** Told `true` while the screen's button must wait for an accepted code. */
  setButtonCheck?: (blocked: boolean) => void;
}

/** Asks the bank whether a code exists. Only the answer to the latest question counts, and none once it is edited. */
export function useFiscalCodeCheck({ loading, setButtonCheck }: CheckOptions) {
  const [refused, setRefused] = useState(false);
  const [hasFailed, setHasFailed] = useState(false);
  const latest = useRef(0);
  useEffect(
    () => () => {
      latest.current += 1;
    },
    [],
  );

  function forget() {
    latest.current += 1;
    setRefused(false);
    setHasFailed(false);
    setButtonCheck?.(true);
  }

  async function check(code: string) {
    const question = ++latest.current;
    setHasFailed(false);
    try {
      const asked = fiscalCodes(code);
      const answer = await (loading ? withLoader(asked) : asked);
      // An expired session answers nothing: the login is on its way.
      if (!answer || question !== latest.current) return;
      const valid = isValid(answer.data);
      setRefused(!valid);
      setButtonCheck?.(!valid);
    } catch (failure) {
      if (question === latest.current) setHasFailed(true);
      reportFailure(failure, {
        log: 'FormControllerFiscalCode: fiscalCodes error',
        banner: ErrorMessages.errorMessage,
      });
    }
  }

  /** Nothing stands there, and nothing has to. */
  const release = () => setButtonCheck?.(false);

  return { refused, hasFailed, forget, release, check };
}

const isValid = (data?: { isValid?: boolean } | null) => data?.isValid === true;
