import type { PagedItem } from '../../Components/useListPaginationWithWoosmap';
import { ZynList } from '../../Components/ZynList';
import { ZynTags } from '../../Components/ZynTags';
import type { CardUse } from '../../Models/loans';
import type { AccountMovementRow, MovementRow } from '../../Models/movements';
import type { IdProduct } from '../../Models/products';
import { checkAmountForIcon, getAmount, isAmountPositive } from '../../Utils/movementRows';
import { texts } from './texts';

/** A movement of any product. Accounts and cards fill in different fields. */
export type Movement = CardUse & Omit<Partial<AccountMovementRow>, keyof MovementRow>;

interface MovementItemProps {
  item: PagedItem<Movement>;
  product: IdProduct;
  canPayInInstalments?: boolean;
  onPress?: () => void;
  /** Handles "Modifica rimborso", which shows on card payments whose repayment can still be changed. */
  onModify?: () => void;
}

export function MovementItem({ item, product, canPayInInstalments, onPress, onModify }: MovementItemProps) {
  const { transaction: movement, woosmapEntry: shop } = item;
  const isAccount = product === 'C_COR' || product === 'C_DEP';
  return (
    <ZynList
      // Keeps the row's height when a short shop name replaces a longer title.
      fills
      title={shop?.clean_name ?? movement.insegna ?? ''}
      date={movement.dataTransazione?.time}
      // For accounts, the shop's name replaces the description. Only unbooked movements keep it: it says that they
      // aren't booked.
      description={(!(isAccount && shop && !movement.isNotCounted) && movement.descrizioneUtilizzo) || undefined}
      amount={getAmount(movement)}
      // Accounts show all amounts with a sign and a colour, cards and credit lines only refunds, revolving credits
      // none.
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
