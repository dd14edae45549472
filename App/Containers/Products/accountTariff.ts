import { callChannelPlainService } from '../../Services/Http';
import { dataOf } from '../../Services/reads';

/** A line of an account's tariff: what something costs, or brings, between two amounts. */
export interface TariffEntry {
  name?: string | null;
  minAmount?: number | null;
  maxAmount?: number | null;
  /** With a point, as in "2.50". */
  value?: string | null;
}

/** What an account costs and brings. `arrangement` is the account's `pricing`. */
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
