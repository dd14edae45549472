import { useEffect } from 'react';
import type { AccountHolder } from '../../../Models/customer';
import type { BankAccount } from '../../../Models/products';
import { callChannelPlainService } from '../../../Services/Http';
import { writeLog } from '../../../Services/logging';
import { useRead } from '../../../Services/reads';
import { thisSession } from '../../../Services/thisSession';
import { actions, store, useSelector } from '../../../Store';
import { userSelectors } from '../../../Store/userSelectors';
import { formatPersonName } from '../../../Utils/text';
import { toHolders } from './holders';
import type { HoldersAnswer } from './holders';

type ProductType = 'CC' | 'CDEP';

/** Loads the holders of an account into the store. Exported files name them. */
export function useSetHolders(account: BankAccount | undefined, productType: ProductType): void {
  const name = formatPersonName(useSelector(userSelectors.getNameBD));
  const cf = useSelector(userSelectors.getCodiceFiscaleBD);
  const { dossierNumber, dossierNumber_enc, activeHoldersNumber } = account ?? {};
  const alone = activeHoldersNumber === 1;
  const several = !alone && !!activeHoldersNumber;

  useEffect(() => {
    if (!dossierNumber || !alone || !name || !cf) return;
    store.dispatch(actions.setProductsHolders({ dossierNumber, holders: [{ name, cf, role: 'CLT' }] }));
  }, [dossierNumber, alone, name, cf]);

  const setHolders = (holders?: AccountHolder[]) =>
    dossierNumber && store.dispatch(actions.setProductsHolders({ dossierNumber, holders }));
  useRead(
    ['holders', dossierNumber],
    async () => {
      const isCurrent = thisSession();
      const query = { dossierNumber: dossierNumber_enc, productType };
      const answer = await callChannelPlainService<HoldersAnswer>('GET', 'GetHolders', { query });
      if (answer && isCurrent()) setHolders(toHolders(answer.data ?? {}));
      return answer && null;
    },
    {
      waits: !dossierNumber || !several,
      onFail(failure) {
        writeLog('ERROR', 'ko get holders', failure);
        setHolders();
      },
    },
  );
}
