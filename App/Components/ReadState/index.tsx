import type { ReactNode } from 'react';
import { View } from 'react-native';
import type { Read } from '../../Services/reads';
import { actions, store } from '../../Store';
import { EmptyState } from '../EmptyState';
import type { EmptyStateProps } from '../EmptyState';
import { ZynListLoader } from '../ZynListLoader';

interface ReadStateProps<Data> {
  read: Pick<Read<Data>, 'data' | 'isLoading' | 'failure' | 'retry'>;
  /** Draws what there is. */
  children: (data: NonNullable<Data>) => ReactNode;
  /** What the customer reads when there is nothing: that is an answer, and no failure. */
  empty?: string | EmptyStateProps;
  /** Where nothing is more than null or an empty list. */
  isEmpty?: (data: NonNullable<Data>) => boolean;
  /** Has the shape of what is on its way; without it rows, as wide as the place is. */
  skeleton?: ReactNode;
  failureText?: string;
}

const isNothing = (data: unknown) => Array.isArray(data) && data.length === 0;

/**
 * Draws what a screen reads from the bank, in whatever state it is: on its way, failed, nothing there, or there. What is
 * known stays while it is asked anew, and when that fails.
 */
export function ReadState<Data>(props: ReadStateProps<Data>) {
  const { read, children, empty, isEmpty = isNothing, skeleton } = props;
  const { data, isLoading, retry } = read;
  if (isLoading) return skeleton ?? <ZynListLoader />;
  if (data === undefined) {
    const { failureText = 'Non siamo riusciti a caricare i dati.' } = props;
    const askAgain = () => {
      // What went wrong before is no answer to this.
      store.dispatch(actions.closeFeedback());
      retry();
    };
    return (
      <View role="alert">
        <EmptyState drawing="error" text={failureText} button="Riprova" onPress={askAgain} />
      </View>
    );
  }
  if (data === null || isEmpty(data)) {
    return <EmptyState {...(typeof empty === 'object' ? empty : { text: empty ?? "Non c'è niente da mostrare." })} />;
  }
  return children(data);
}
