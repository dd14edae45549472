import { createSlice } from '@reduxjs/toolkit';
import type { PayloadAction } from '@reduxjs/toolkit';
import { userSlice } from './userSlice';

export type MessageType = 'success' | 'error' | 'warning';
/** `inDrawer`: an open drawer shows that the app is busy, and the global loader below it stays hidden. */
export type LoaderType = 'transparent' | 'raised' | 'inDrawer';

interface FeedbackState {
  open: boolean;
  type: MessageType;
  mainMessage: string;
  subMessage: string;
  /** Counts the messages, so that a second message with the same text is still a change. */
  messages: number;
  /** The type of loader that each caller has requested. The loader is visible while there is any entry. */
  loaders: Record<string, LoaderType>;
  /** The bank's error shown below a form field; empty texts mean that there is no error. */
  apiError: { type: string; message: string };
}

const initialState: FeedbackState = {
  open: false,
  type: 'success',
  mainMessage: '',
  subMessage: '',
  messages: 0,
  loaders: {},
  apiError: { type: '', message: '' },
};

interface Feedback {
  type?: MessageType;
  mainMessage?: string;
  subMessage?: string;
}

const slice = createSlice({
  name: 'feedback',
  initialState,
  reducers: {
    /** Shows the message banner. Missing fields keep their last value, but a new `mainMessage` clears `subMessage`. */
    setFeedback(state, { payload }: PayloadAction<Feedback>) {
      state.open = true;
      state.messages += 1;
      state.type = payload.type || state.type;
      state.subMessage = payload.subMessage || (payload.mainMessage ? '' : state.subMessage);
      state.mainMessage = payload.mainMessage || state.mainMessage;
    },
    closeFeedback(state) {
      state.open = false;
    },
    /**
     * Don't dispatch directly: `showLoader` and `withLoader` also remove the loader. The loader doesn't block a second
     * tap.
     */
    setIsLoadingApi(state, { payload }: PayloadAction<{ holder: string; state: boolean; loaderType?: LoaderType }>) {
      if (payload.state) state.loaders[payload.holder] = payload.loaderType ?? 'transparent';
      else delete state.loaders[payload.holder];
    },
    setApiError(state, { payload }: PayloadAction<FeedbackState['apiError']>) {
      state.apiError = payload;
    },
  },
  extraReducers: (builder) =>
    // After a logout, unfinished requests of the old session must not keep the loader visible.
    builder.addCase(userSlice.actions.setLogged, (state, { payload }) => {
      if (!payload) state.loaders = {};
    }),
  selectors: {
    getApiError: (state) => state.apiError,
    getIsLoadingApi: (state) => Object.keys(state.loaders).length > 0,
    getLoaderTypeApi: (state): LoaderType =>
      (['inDrawer', 'raised'] as const).find((type) => Object.values(state.loaders).includes(type)) ?? 'transparent',
  },
});

export const feedbackSlice = slice;
export const feedbackSelectors = slice.selectors;
