import type { BankAccount } from '../../../Models/products';
import { reportFailure } from '../../../Services/failures';
import { callChannelPlainService } from '../../../Services/Http';
import { monitor } from '../../../Services/monitoring';
import { useProductServices } from '../../../Services/productServices';
import { dataOf, useRead } from '../../../Services/reads';
import { useSelector } from '../../../Store';
import { userSelectors } from '../../../Store/userSelectors';
import type { DateLike } from '../../../Utils/dates';
import { getContoDepositoTipologiaConto } from '../../../Utils/productLookup';
import { useSetHolders } from '../../Movements/MovementList/useSetHolders';
import { useJointHolders } from '../../Products/accountHolder';
import { accountTariff } from '../../Products/accountTariff';
import { depositAccountDetail } from '../../Products/depositAccountDetail';
import { rateBands } from './rateBands';

/** Amounts in euros. Strings may have a decimal comma or a decimal point. */
interface Interest {
  grossInterest: string | number;
  netInterest: string | number;
  interestDate?: DateLike | null;
}

const info = monitor('HB_CONTO_DEPOSITO', 'info_servizi');

async function getInterest({ iban_enc }: BankAccount): Promise<Interest | undefined> {
  const answer = await callChannelPlainService<{ depositAccountReadDetails?: Partial<Interest> | null }>(
    'GET',
    'DepositAccountTaxDetail',
    { pathParts: [iban_enc ?? ''], monitoring: info.first('check_taxInfo') },
  );
  if (!answer) return undefined;
  const { grossInterest, netInterest, interestDate } = dataOf(answer)?.depositAccountReadDetails ?? {};
  if (grossInterest == null || netInterest == null) throw new Error('The bank has no interest for the account');
  return { grossInterest, netInterest, interestDate };
}

const onFail = (failure: unknown) => reportFailure(failure, { banner: 'Server error' });

const noAccount: BankAccount = { dossierNumber: '' };

export function useDepositAccountDetailScreen(numeroPratica: string) {
  const known = useSelector(userSelectors.getDepositAccountLightSingle(numeroPratica));
  const account = known ?? noAccount;
  const holder = useSelector(userSelectors.getNameBD) ?? '';
  const holders = useJointHolders(numeroPratica);
  useSetHolders(known, 'CDEP');
  const { getEnabledServices } = useProductServices();

  const detailRequest = depositAccountDetail(account);
  const detail = useRead(detailRequest.key, detailRequest.ask, { waits: !known, onFail });
  const interest = useRead(['interest', numeroPratica], () => getInterest(account), { waits: !known, onFail });
  const pricing = detail.data?.pricing ?? '';
  const { key, ask } = accountTariff(pricing);
  const tariff = useRead(
    [...key, 'rates'],
    async () => {
      const entries = await ask();
      // Without a rate that starts at 0 euros, `rateBands` throws, and the tariff counts as failed to load.
      if (entries) rateBands(entries, 0);
      return entries;
    },
    { waits: !pricing, onFail },
  );

  const plan = detail.data?.depositRechargeType?.recurrentPlan;
  return {
    iban: account.iban ?? '',
    holders: holders || holder,
    type: { value: plan ? getContoDepositoTipologiaConto(plan) : '', isLoading: !!known && detail.isLoading },
    rates: tariff.data ? rateBands(tariff.data, Number(account.availableBalance)) : [],
    interest: { ...interest.data, isLoading: !!known && interest.isLoading },
    offers: getEnabledServices(['PROF_ZYNERCLUB']),
  };
}
