import type { PayloadAction } from '@reduxjs/toolkit';

/** Creates a reducer that sets one field of a slice: `setTab: setField<State>()('tab')`. */
export const setField =
  <State>() =>
  <Field extends keyof State>(field: Field) =>
  (state: State, { payload }: PayloadAction<State[Field]>): void => {
    state[field] = payload;
  };
