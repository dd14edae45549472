import type { ReactNode } from 'react';
import { View } from 'react-native';
import type { Read } from '../../Services/reads';
import { actions, store } from '../../Store';
import { EmptyState } from '../EmptyState';
import type { EmptyStateProps } from '../EmptyState';
import { ZynListLoader } from '../ZynListLoader';

interface ReadStateProps<Data> {
  read: Pick<Read<Data>, 'data' | 'isLoading' | 'failure' | 'retry'>;
  children: (data: NonNullable<Data>) => ReactNode;
  /** The text or empty state to show if the bank answers without data. */
  empty?: string | EmptyStateProps;
  /** Which data counts as empty. Null always does. Default: an empty list. */
  isEmpty?: (data: NonNullable<Data>) => boolean;
  skeleton?: ReactNode;
  failureText?: string;
}

const isNothing = (data: unknown) => Array.isArray(data) && data.length === 0;

/**
 * Renders the result of `useRead`: a loader, an error with a retry button, an empty state, or the data. Old data stays
 * visible during a reload, and after a failed one.
 */
export function ReadState<Data>(props: ReadStateProps<Data>) {
  const { read, children, empty, isEmpty = isNothing, skeleton } = props;
  const { data, isLoading, retry } = read;
  if (isLoading) return skeleton ?? <ZynListLoader />;
  if (data === undefined) {
    const { failureText = 'Non siamo riusciti a caricare i dati.' } = props;
    const askAgain = () => {
      // Before the retry, close the message about the failed request.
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
