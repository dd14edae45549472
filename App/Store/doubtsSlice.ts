import { createAction, createSlice } from '@reduxjs/toolkit';
import type { PayloadAction } from '@reduxjs/toolkit';
import { REMEMBER_REHYDRATED } from 'redux-remember';

/**
 * An operation was sent, and nobody knows whether the bank has executed it. Says nothing of what was ordered, because it
 * is stored on the phone.
 */
interface Doubt {
  id: string;
  customer: string;
  /** Of the operation. */
  kind: string;
  /** When it was sent. */
  since: number;
  isPayment: boolean;
}

const initialState: Doubt[] = [];

const rehydrated = createAction<{ doubts?: Doubt[] }>(REMEMBER_REHYDRATED);

/** After a day the lists of movements and payments show what was executed. */
const LIFETIME = 24 * 60 * 60 * 1000;

/**
 * The phone's clock may have been set back since. The bank's calendar reads the same clock, but would come into the first
 * download.
 */
export const isDoubtCurrent = ({ since }: Doubt): boolean => Math.abs(new Date().getTime() - since) < LIFETIME;

export const doubtsSlice = createSlice({
  name: 'doubts',
  initialState,
  reducers: {
    setDoubt: (state, { payload }: PayloadAction<Doubt>) => [...state.filter(({ id }) => id !== payload.id), payload],
    /** All that are like the given one. */
    removeDoubts: (state, { payload }: PayloadAction<Pick<Doubt, 'id'> | Pick<Doubt, 'customer' | 'kind'>>) =>
      state.filter((doubt) => Object.entries(payload).some(([name, value]) => doubt[name as keyof Doubt] !== value)),
  },
  extraReducers: (builder) =>
    // Only doubts about payments survive the closing of the app. Storage may hold anything.
    builder.addCase(rehydrated, (state, { payload: { doubts } }) =>
      Array.isArray(doubts) ? [...doubts.filter((one) => one?.isPayment && isDoubtCurrent(one)), ...state] : state,
    ),
});
