import { reportFailure } from '../../Services/failures';
import type { Report } from '../../Services/failures';
import { useRead } from '../../Services/reads';
import { useSelector } from '../../Store';
import { userSelectors } from '../../Store/userSelectors';
import { ErrorMessages } from '../../Utils/errorMessages';
import { statoPratica } from '../Products/questions';

interface DossierOptions extends Pick<Report, 'log' | 'at'> {
  /** Only a record with a card's expiry will do. */
  withExpiry?: boolean;
  /** The bank doesn't know this one. */
  waits?: boolean;
}

/** What the servlets have said of a loan or line since the login, and what they say now. */
export function useDossier(dossierNumber: string, { withExpiry, waits, ...report }: DossierOptions = {}) {
  const dossier = useSelector(userSelectors.getPraticaSmall(dossierNumber, { withExpiry }));
  const { key, ask } = statoPratica(dossierNumber);
  const state = useRead(key, ask, {
    waits,
    onFail: (failure) => reportFailure(failure, { ...report, banner: ErrorMessages['appjson.generic'] }),
  });
  return { dossier, state };
}
