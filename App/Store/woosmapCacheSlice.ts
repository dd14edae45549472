import { createSlice } from '@reduxjs/toolkit';
import type { PayloadAction } from '@reduxjs/toolkit';
import { userSlice } from './userSlice';

export interface Merchant {
  custom_id: string;
  clean_name?: string;
  logo_url?: string;
}

/** Names and logos of the shops in the customer's movements, cached until logout. */
export const woosmapCacheSlice = createSlice({
  name: 'woosmapCache',
  initialState: { cache: {} as Record<string, Merchant> },
  reducers: {
    setCacheEntries(state, { payload }: PayloadAction<Merchant[] | undefined>) {
      for (const entry of payload ?? []) state.cache[entry.custom_id] = entry;
    },
  },
  extraReducers: (builder) =>
    builder.addCase(userSlice.actions.setLogged, (state, { payload }) => {
      if (!payload) state.cache = {};
    }),
  selectors: {
    getWoosmapCache: (state) => state.cache,
  },
});

export const woosmapCacheSelectors = woosmapCacheSlice.selectors;
