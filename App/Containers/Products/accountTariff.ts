import { callChannelPlainService } from '../../Services/Http';
import { dataOf } from '../../Services/reads';

/** A fee or an interest rate of an account, for amounts from `minAmount` to `maxAmount`. */
export interface TariffEntry {
  name?: string | null;
  minAmount?: number | string | null;
  maxAmount?: number | string | null;
  /** Usually a text with a decimal point, such as "2.50". */
  value?: number | string | null;
}

/** An account's fees and interest rates. `arrangement` is the account's `pricing`. */
export const accountTariff = (arrangement: string) => ({
  key: ['accountTariff', arrangement] as const,
  async ask(): Promise<TariffEntry[] | undefined> {
    const answer = await callChannelPlainService<{ economicCondition?: TariffEntry[] | null }>(
      'GET',
      'GetBonificoPricing',
      { query: { arrangementId: arrangement } },
    );
    return answer && (dataOf(answer)?.economicCondition ?? []);
  },
});
