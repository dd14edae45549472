import { ZynList } from '../../../Components/ZynList';
import { ZynListLoader } from '../../../Components/ZynListLoader';
import type { Records, TransactionType } from './records';
import { isPressable, rows } from './rows';

interface TransactionsListProps<Kind extends TransactionType, Item extends Records[Kind]> {
  type: Kind;
  list?: Item[] | null;
  onItemPress?: (record: Item) => void;
  /** Called for the links "Rateizza" and "Dettagli", which only the two `TOLVENA_…` lists have. */
  onLinkPress?: (record: Item) => void;
  /** The customer's name. Shown for transfers between own accounts if the bank sends no payee. */
  name?: string;
  isLoading?: boolean;
}

/** A list of payments or requests of one kind. Draws nothing for an empty list: the screen has to explain it. */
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
