import type { TextInput } from 'react-native';

/** Phones keep the cursor in its place when the app changes a typed text. See `keepCursor.web.ts`. */
export const keepCursor: (input: TextInput | null, text: string) => void = () => undefined;

/** Phones accept changes of an unfinished word. See `keepCursor.web.ts`. */
export const isComposing: () => boolean = () => false;
