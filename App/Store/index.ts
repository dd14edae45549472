import AsyncStorage from '@react-native-async-storage/async-storage';
import { combineReducers, configureStore, createListenerMiddleware, Tuple } from '@reduxjs/toolkit';
import { useSelector as useAnySelector } from 'react-redux';
import { REMEMBER_REHYDRATED, rememberEnhancer } from 'redux-remember';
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

/** Long-running listeners start here; they live in Services. */
export const startListening = listener.startListening;

/** Resolves when the stored preferences are back, or known to be unreadable. */
export const restored = new Promise<void>((resolve) => {
  startListening({ type: REMEMBER_REHYDRATED, effect: () => resolve() });
});

export const store = configureStore({
  reducer: rootReducer,
  middleware: () => new Tuple(listener.middleware),
  enhancers: (getDefaultEnhancers) =>
    // First, so that the listeners hear when the preferences are back.
    getDefaultEnhancers().prepend(
      // What can't be read or written is not worth a word: the app then starts with its defaults.
      rememberEnhancer(AsyncStorage, ['cachedData', 'doubts'], {
        prefix: 'root/',
        persistThrottle: 0,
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
