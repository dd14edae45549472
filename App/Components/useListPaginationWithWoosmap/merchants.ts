import type { ChannelResponse } from '../../Models/bank';
import type { AccountMovementRow, MovementRow } from '../../Models/movements';
import type { IdProduct } from '../../Models/products';
import { callChannelPlainService } from '../../Services/Http';
import type { Merchant } from '../../Store/woosmapCacheSlice';

/** What a movement tells of the shop where it was made. */
export type ShopMovement = Pick<MovementRow, 'insegna'> &
  Partial<Pick<AccountMovementRow, 'descrizione' | 'reason' | 'isNotCounted' | 'abiCausal' | 'operationNumber'>>;

export type MerchantCache = Record<string, Merchant>;

/** The text that the card terminal wrote: the shop is asked for and remembered by it. */
export function getCacheKeyByProductType(type: IdProduct | undefined, movement: ShopMovement): string | undefined {
  if (type === 'CA') return movement.insegna ?? undefined;
  if (type === 'C_COR') return movement.descrizione || (movement.reason ?? undefined);
  return undefined;
}

/** Paid in a shop, for a utility, as a loan's instalment, otherwise. */
const PAYMENTS = ['43', '11', '15', '50'];

export const getIsWoosmapEnableForTransaction = (type: IdProduct | undefined, movement: ShopMovement): boolean =>
  type === 'CA' || (type === 'C_COR' && (!!movement.isNotCounted || PAYMENTS.includes(movement.abiCausal ?? '')));

/** The texts are anybody's: "constructor" is no known shop. */
export const entryOf = (cache: MerchantCache, key: string | undefined): Merchant | undefined =>
  key && Object.hasOwn(cache, key) ? cache[key] : undefined;

/** Names and logos of the shops that the bank knows; this service answers without an envelope. */
export async function getMerchantBrand(texts: string[]): Promise<Merchant[]> {
  const merchants = texts.map((text) => ({ dirty_name: text, custom_id: text }));
  const answer: (ChannelResponse & { merchants?: Merchant[] }) | undefined = await callChannelPlainService(
    'POST',
    'WoosmapMerchants',
    { body: { merchants } },
  );
  return answer?.merchants ?? [];
}
