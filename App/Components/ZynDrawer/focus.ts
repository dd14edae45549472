import type { RefObject } from 'react';
import type { View } from 'react-native';

// A phone's screen reader needs no more than the dialog's role.

export function useDialog(_view: RefObject<View | null>, _name: string | undefined, _onEscape: () => void): void {}

export function useFocusBack(_open: boolean): void {}
