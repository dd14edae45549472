import { actions, store } from '../Store';
import type { MessageType } from '../Store/feedbackSlice';

export const showMessage = (type: MessageType, mainMessage: string, subMessage?: string): void =>
  void store.dispatch(actions.setFeedback({ type, mainMessage, subMessage }));
