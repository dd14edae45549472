import { createSlice } from '@reduxjs/toolkit';
import type { PayloadAction } from '@reduxjs/toolkit';
import type { CmsDocument } from '../Models/content';

/** Downloaded content documents, by page name. They are kept until the app closes. */
export const contentSlice = createSlice({
  name: 'content',
  initialState: { documents: {} as Record<string, CmsDocument | undefined> },
  reducers: {
    setDocument(state, { payload }: PayloadAction<{ page: string; document: CmsDocument }>) {
      state.documents[payload.page] = payload.document;
    },
  },
  selectors: {
    getDocument: (state, page: string) => state.documents[page],
  },
});

export const contentSelectors = contentSlice.selectors;
