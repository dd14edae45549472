import { ZynList } from '../../../Components/ZynList';
import { ZynListLoader } from '../../../Components/ZynListLoader';
import type { Records, TransactionType } from './records';
import { isPressable, rows } from './rows';

interface TransactionsListProps<Kind extends TransactionType> {
  type: Kind;
  list?: Records[Kind][] | null;
  onItemPress?: (record: Records[Kind]) => void;
  /** "Rateizza" and "Dettagli" of payments in instalments. */
  onLinkPress?: (record: Records[Kind]) => void;
  /** The customer's own name, for transfers between their accounts. */
  name?: string;
  isLoading?: boolean;
}

/** The customer's payments and requests of one kind. The screen says what stands there when there are none. */
export function TransactionsList<Kind extends TransactionType>(props: TransactionsListProps<Kind>) {
  const { type, list, onItemPress, onLinkPress, name, isLoading } = props;
  if (isLoading) return <ZynListLoader />;
  return list?.map((record, index) => (
    <ZynList
      key={index}
      {...rows[type](record, { name, onLinkPress })}
      onPressElement={onItemPress && isPressable(type) ? () => onItemPress(record) : undefined}
    />
  ));
}
