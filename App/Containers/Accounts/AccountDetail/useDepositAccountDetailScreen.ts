import type { BankAccount } from '../../../Models/products';
import { callChannelPlainService } from '../../../Services/Http';
import { monitor } from '../../../Services/monitoring';
import { useProductServices } from '../../../Services/productServices';
import { dataOf, useRead } from '../../../Services/reads';
import type { Read } from '../../../Services/reads';
import { useSelector } from '../../../Store';
import { userSelectors } from '../../../Store/userSelectors';
import type { DateLike } from '../../../Utils/dates';
import { getContoDepositoTipologiaConto } from '../../../Utils/productLookup';
import { useSetHolders } from '../../Movements/MovementList/useSetHolders';
import { useJointHolders } from '../../Products/accountHolder';
import { accountTariff } from '../../Products/accountTariff';
import { depositAccountDetail } from '../../Products/depositAccountDetail';
import { useProductRequest } from '../../ProductServices/productPages';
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

const isLost = ({ data, failure }: Read<unknown>) => data === undefined && failure !== undefined;

const noAccount: BankAccount = { dossierNumber: '' };

export function useDepositAccountDetailScreen(numeroPratica: string) {
  const known = useSelector(userSelectors.getDepositAccountLightSingle(numeroPratica));
  const account = known ?? noAccount;
  const holder = useSelector(userSelectors.getNameBD) ?? '';
  const holders = useJointHolders(numeroPratica);
  useSetHolders(known, 'CDEP');
  const { getEnabledServices } = useProductServices();

  const detailRequest = useProductRequest(known, depositAccountDetail(account));
  const detail = useRead(detailRequest.key, detailRequest.ask, { waits: detailRequest.waits });
  const interestRequest = useProductRequest(known, {
    key: ['interest', numeroPratica],
    ask: () => getInterest(account),
  });
  const interest = useRead(interestRequest.key, interestRequest.ask, { waits: interestRequest.waits });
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
    { waits: !pricing },
  );

  const plan = detail.data?.depositRechargeType?.recurrentPlan;
  const lost = [detail, interest, tariff].filter(isLost);
  return {
    iban: account.iban ?? '',
    holders: holders || holder,
    type: isLost(detail)
      ? undefined
      : { value: plan ? getContoDepositoTipologiaConto(plan) : '', isLoading: detail.isLoading },
    rates: tariff.data ? rateBands(tariff.data, Number(account.availableBalance)) : [],
    interest: isLost(interest) ? undefined : { ...interest.data, isLoading: interest.isLoading },
    /** The failure because of which the page lacks some data. `retry` sends all failed requests again. */
    lost: lost[0] && {
      ...lost[0],
      data: undefined,
      retry: () => lost.forEach(({ retry }) => retry()),
    },
    offers: getEnabledServices(['PROF_ZYNERCLUB']),
  };
}
