import type { RefObject } from 'react';
import type { View } from 'react-native';

// Empty on phones: their screen readers only need the role "dialog". Browsers use `focus.web.ts`.

export function useDialog(_view: RefObject<View | null>, _name: string | undefined, _onEscape: () => void): void {}

export function useFocusBack(_open: boolean): void {}
