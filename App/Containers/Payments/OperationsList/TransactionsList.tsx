import { ZynList } from '../../../Components/ZynList';
import { ZynListLoader } from '../../../Components/ZynListLoader';
import type { Records, TransactionType } from './records';
import { isPressable, rows } from './rows';

interface TransactionsListProps<Kind extends TransactionType, Item extends Records[Kind]> {
  type: Kind;
  list?: Item[] | null;
  onItemPress?: (record: Item) => void;
  /** "Rateizza" and "Dettagli" of payments in instalments. */
  onLinkPress?: (record: Item) => void;
  /** The customer's own name, for transfers between their accounts. */
  name?: string;
  isLoading?: boolean;
}

/** The customer's payments and requests of one kind. The screen says what stands there when there are none. */
export function TransactionsList<Kind extends TransactionType, Item extends Records[Kind]>(
  props: TransactionsListProps<Kind, Item>,
) {
  const { type, list, onItemPress, onLinkPress, name, isLoading } = props;
  if (isLoading) return <ZynListLoader />;
  return list?.map((record, index) => (
    <ZynList
      key={index}
      {...rows[type](record, { name, onLinkPress: () => onLinkPress?.(record) })}
      onPressElement={onItemPress && isPressable(type) ? () => onItemPress(record) : undefined}
    />
  ));
}
