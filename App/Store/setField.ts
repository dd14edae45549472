import type { PayloadAction } from '@reduxjs/toolkit';

/** For slices whose actions store one field each: `setTab: setField<State>()('tab')`. */
export const setField =
  <State>() =>
  <Field extends keyof State>(field: Field) =>
  (state: State, { payload }: PayloadAction<State[Field]>): void => {
    state[field] = payload;
  };
