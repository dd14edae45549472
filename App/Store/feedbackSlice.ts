import { createSlice } from '@reduxjs/toolkit';
import type { PayloadAction } from '@reduxjs/toolkit';
import { userSlice } from './userSlice';

export type MessageType = 'success' | 'error' | 'warning';
export type LoaderType = 'transparent' | 'raised';

interface FeedbackState {
  open: boolean;
  type: MessageType;
  mainMessage: string;
  subMessage: string;
  /** Counts the messages, so that the same text shown twice is noticed. */
  messages: number;
  /** The look that each holder asks for, by the holder's own key. */
  loaders: Record<string, LoaderType>;
  /** The inline error of the registration forms; empty texts mean none. */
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
    /** Shows the banner. Fields that are missing keep their last value; a new first line clears the second. */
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
    /** Call `showLoader` or `withLoader` instead: they also remove it. The loader doesn't prevent a second tap. */
    setIsLoadingApi(state, { payload }: PayloadAction<{ holder: string; state: boolean; loaderType?: LoaderType }>) {
      if (payload.state) state.loaders[payload.holder] = payload.loaderType ?? 'transparent';
      else delete state.loaders[payload.holder];
    },
    setApiError(state, { payload }: PayloadAction<FeedbackState['apiError']>) {
      state.apiError = payload;
    },
  },
  extraReducers: (builder) =>
    // Requests of a session that has ended must not keep the loader up.
    builder.addCase(userSlice.actions.setLogged, (state, { payload }) => {
      if (!payload) state.loaders = {};
    }),
  selectors: {
    getApiError: (state) => state.apiError,
    getIsLoadingApi: (state) => Object.keys(state.loaders).length > 0,
    getLoaderTypeApi: (state): LoaderType =>
      Object.values(state.loaders).includes('raised') ? 'raised' : 'transparent',
  },
});

export const feedbackSlice = slice;
export const feedbackSelectors = slice.selectors;
