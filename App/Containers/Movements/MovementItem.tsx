import type { PagedItem } from '../../Components/useListPaginationWithWoosmap';
import { ZynList } from '../../Components/ZynList';
import { ZynTags } from '../../Components/ZynTags';
import type { CardUse } from '../../Models/loans';
import type { AccountMovementRow, MovementRow } from '../../Models/movements';
import type { IdProduct } from '../../Models/products';
import { checkAmountForIcon, getAmount, isAmountPositive } from '../../Utils/movementRows';
import { texts } from './texts';

/** A movement of any product: accounts and cards know different things of theirs. */
export type Movement = CardUse & Omit<Partial<AccountMovementRow>, keyof MovementRow>;

interface MovementItemProps {
  /** With the shop, where the bank knows it. */
  item: PagedItem<Movement>;
  product: IdProduct;
  /** The account's payments can be split into instalments. */
  canPayInInstalments?: boolean;
  onPress?: () => void;
  /** "Modifica rimborso", for uses of a card that can still be paid back otherwise. */
  onModify?: () => void;
}

/** A row of a product's movements. */
export function MovementItem({ item, product, canPayInInstalments, onPress, onModify }: MovementItemProps) {
  const { transaction: movement, woosmapEntry: shop } = item;
  const isAccount = product === 'C_COR' || product === 'C_DEP';
  return (
    <ZynList
      // A row keeps its height when the shop's name takes the place of a longer text.
      fills
      title={shop?.clean_name ?? movement.insegna ?? ''}
      date={movement.dataTransazione?.time}
      // The shop's own name stands above already.
      description={(!(isAccount && shop && !movement.isNotCounted) && movement.descrizioneUtilizzo) || undefined}
      amount={getAmount(movement)}
      // Of a card's uses only what was given back stands out; of a revolving credit's nothing.
      posSignedAmount={isAccount || (product !== 'CR' && isAmountPositive(movement))}
      conto={isAccount}
      woosmapList={product === 'C_COR' || product === 'CA'}
      listIcon={shop?.logo_url ?? checkAmountForIcon(product, movement)}
      downTag={canPayInInstalments && movement.installmentFlag && <ZynTags type="rateal" text="Rateizzabile" />}
      rightText={onModify && movement.abilitazioneTipoRimborso ? texts.changeRepayment : undefined}
      onPressLink={onModify}
      onPressElement={onPress}
    />
  );
}
