import { createAction, createSlice } from '@reduxjs/toolkit';
import type { PayloadAction } from '@reduxjs/toolkit';
import { REMEMBER_REHYDRATED } from 'redux-remember';
import { getCurrentDate } from '../Utils/calendar';

/** An operation was sent, and nobody knows whether the bank has executed it. */
export interface Doubt {
  /** When it was sent. */
  since: number;
  isPayment: boolean;
}

/** By customer, then by the kind of operation. Says nothing of what was ordered, because it is stored on the phone. */
type DoubtsState = Record<string, Record<string, Doubt>>;

const initialState: DoubtsState = {};

const rehydrated = createAction<{ doubts?: DoubtsState }>(REMEMBER_REHYDRATED);

/** After a day the lists of movements and payments show what was executed. */
const LIFETIME = 24 * 60 * 60 * 1000;

/** The phone's clock may have been set back since. */
export const isDoubtCurrent = ({ since }: Doubt): boolean => Math.abs(getCurrentDate().getTime() - since) < LIFETIME;

/** Only doubts about payments survive the closing of the app. Storage may hold anything. */
const restore = (stored: Record<string, Doubt> | null) =>
  Object.fromEntries(Object.entries(stored ?? {}).filter(([, doubt]) => doubt?.isPayment && isDoubtCurrent(doubt)));

export const doubtsSlice = createSlice({
  name: 'doubts',
  initialState,
  reducers: {
    setDoubt(state, { payload }: PayloadAction<{ customer: string; kind: string; doubt: Doubt }>) {
      (state[payload.customer] ??= {})[payload.kind] = payload.doubt;
    },
    removeDoubt(state, { payload: { customer, kind } }: PayloadAction<{ customer: string; kind: string }>) {
      delete state[customer]?.[kind];
    },
  },
  extraReducers: (builder) =>
    builder.addCase(rehydrated, (state, { payload: { doubts } }) => {
      for (const [customer, stored] of Object.entries(doubts ?? {})) {
        state[customer] = { ...restore(stored), ...state[customer] };
      }
    }),
});
