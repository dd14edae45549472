import { actions, store } from '../Store';
import type { MessageType } from '../Store/feedbackSlice';

/** Shows a message in the banner above all screens. */
export const showMessage = (type: MessageType, mainMessage: string, subMessage?: string): void =>
  void store.dispatch(actions.setFeedback({ type, mainMessage, subMessage }));
