import AsyncStorage from '@react-native-async-storage/async-storage';
import { combineReducers, configureStore, createAction, createListenerMiddleware, Tuple } from '@reduxjs/toolkit';
import { useSelector as useAnySelector } from 'react-redux';
import { REMEMBER_PERSISTED, REMEMBER_REHYDRATED, rememberEnhancer } from 'redux-remember';
import { appSlice } from './appSlice';
import { cachedDataSlice } from './cachedDataSlice';
import { contentSlice } from './contentSlice';
import { doubtsSlice } from './doubtsSlice';
import { feedbackSlice } from './feedbackSlice';
import { homeSlice } from './homeSlice';
import { userSlice } from './userSlice';
import { woosmapCacheSlice } from './woosmapCacheSlice';

export const rootReducer = combineReducers({
  app: appSlice.reducer,
  feedback: feedbackSlice.reducer,
  home: homeSlice.reducer,
  content: contentSlice.reducer,
  user: userSlice.reducer,
  cachedData: cachedDataSlice.reducer,
  doubts: doubtsSlice.reducer,
  woosmapCache: woosmapCacheSlice.reducer,
});

export type RootState = ReturnType<typeof rootReducer>;

const listener = createListenerMiddleware<RootState>();

/** Registers a listener for store actions. The listeners themselves are in `Services`. */
export const startListening = listener.startListening;

/** Resolves once the saved preferences are loaded, and also if they can't be read. */
export const preferencesRestored = new Promise<void>((resolve) => {
  startListening({ type: REMEMBER_REHYDRATED, effect: () => resolve() });
});

type SavedState = Pick<RootState, 'cachedData' | 'doubts'>;

const persisted = createAction<SavedState>(REMEMBER_PERSISTED);

/** Resolves when the phone has saved a state that meets the condition, or after the timeout, in ms. */
export const whenSaved = (condition: (saved: SavedState) => boolean, timeout: number): Promise<void> =>
  new Promise((resolve) => {
    const timer = setTimeout(stop, timeout);
    const stopListening = startListening({
      actionCreator: persisted,
      effect: ({ payload }) => {
        if (condition(payload)) stop();
      },
    });
    function stop() {
      clearTimeout(timer);
      stopListening();
      resolve();
    }
  });

export const store = configureStore({
  reducer: rootReducer,
  middleware: () => new Tuple(listener.middleware),
  enhancers: (getDefaultEnhancers) =>
    // `rememberEnhancer` must come first, so that the listeners receive the action that reports the loaded preferences.
    getDefaultEnhancers().prepend(
      // Ignore read and write errors: the app then starts with its default preferences.
      rememberEnhancer(AsyncStorage, ['cachedData', 'doubts'], {
        prefix: 'root/',
        // Not `persistThrottle`, which compares times: after the phone's clock was set back, nothing would be saved.
        persistDebounce: 1,
        errorHandler: () => {},
      }),
    ),
});

export const actions = {
  ...appSlice.actions,
  ...feedbackSlice.actions,
  ...homeSlice.actions,
  ...userSlice.actions,
  ...cachedDataSlice.actions,
  ...woosmapCacheSlice.actions,
  ...contentSlice.actions,
  ...doubtsSlice.actions,
};

export const useSelector = useAnySelector.withTypes<RootState>();
