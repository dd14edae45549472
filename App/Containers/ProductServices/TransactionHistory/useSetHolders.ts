import { useEffect } from 'react';
import type { AccountHolder } from '../../../Models/customer';
import type { BankAccount } from '../../../Models/products';
import { callChannelPlainService } from '../../../Services/Http';
import { writeLog } from '../../../Services/logging';
import { actions, store, useSelector } from '../../../Store';
import { userSelectors } from '../../../Store/userSelectors';
import { formatCapitalizeWordsString as capitalized } from '../../../Utils/text';
import { toHolders } from './holders';
import type { HoldersAnswer } from './holders';

type ProductType = 'CC' | 'CDEP';

async function loadHolders(dossierNumber: string, enciphered: string | undefined, productType: ProductType) {
  const query = { dossierNumber: enciphered, productType };
  const setHolders = (holders?: AccountHolder[]) =>
    store.dispatch(actions.setProductsHolders({ dossierNumber, holders }));
  try {
    const answer = await callChannelPlainService<HoldersAnswer>('GET', 'GetHolders', { query });
    if (answer) setHolders(toHolders(answer.data ?? {}));
  } catch (error) {
    writeLog('ERROR', 'ko get holders', error);
    setHolders();
  }
}

/** Finds out who an account belongs to: an export names them. */
export function useSetHolders(account: BankAccount | undefined, productType: ProductType): void {
  const name = capitalized(useSelector(userSelectors.getNameBD));
  const cf = useSelector(userSelectors.getCodiceFiscaleBD);
  const { dossierNumber, dossierNumber_enc, activeHoldersNumber } = account ?? {};
  const alone = activeHoldersNumber === 1;
  const several = !alone && !!activeHoldersNumber;

  useEffect(() => {
    if (!dossierNumber || !alone || !name || !cf) return;
    store.dispatch(actions.setProductsHolders({ dossierNumber, holders: [{ name, cf, role: 'CLT' }] }));
  }, [dossierNumber, alone, name, cf]);

  useEffect(() => {
    if (dossierNumber && several) void loadHolders(dossierNumber, dossierNumber_enc, productType);
  }, [dossierNumber, dossierNumber_enc, several, productType]);
}
