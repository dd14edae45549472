import { reportFailure } from '../../Services/failures';
import type { Report } from '../../Services/failures';
import { useRead } from '../../Services/reads';
import { useSelector } from '../../Store';
import { userSelectors } from '../../Store/userSelectors';
import { ErrorMessages } from '../../Utils/errorMessages';
import { statoPratica } from '../Products/productReads';

interface DossierOptions extends Pick<Report, 'log' | 'at'> {
  /** Ignores dossiers without a card's expiry date. */
  withExpiry?: boolean;
  /** Set for demo products: the bank doesn't know them, so nothing is loaded. */
  waits?: boolean;
}

/** The data of a loan or credit line: `dossier` as loaded at the login, `state` as loaded now. */
export function useDossier(dossierNumber: string, { withExpiry, waits, ...report }: DossierOptions = {}) {
  const dossier = useSelector(userSelectors.getPraticaSmall(dossierNumber, { withExpiry }));
  const { key, ask } = statoPratica(dossierNumber);
  const state = useRead(key, ask, {
    waits,
    onFail: (failure) => reportFailure(failure, { ...report, banner: ErrorMessages['appjson.generic'] }),
  });
  return { dossier, state };
}
