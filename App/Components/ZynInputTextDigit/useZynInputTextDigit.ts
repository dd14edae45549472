import { useRef } from 'react';
import type { TextInput } from 'react-native';

interface DigitRow {
  fields: number;
  digitsNumber: number;
  value?: string[] | '';
  setValue: (texts: string[]) => void;
  onFocusAction?: () => void;
  onBlurAction?: () => void;
}

export function useZynInputTextDigit({ fields, digitsNumber, value, setValue, onFocusAction, onBlurAction }: DigitRow) {
  const boxes = useRef<(TextInput | null)[]>([]);
  // Customers may type faster than React re-renders, so each key builds on the latest texts kept here.
  const latest = useRef<{ given: typeof value; texts: string[] }>(undefined);
  const blurTimer = useRef<ReturnType<typeof setTimeout>>(undefined);

  const read = () => {
    if (latest.current?.given !== value) latest.current = undefined;
    return latest.current?.texts ?? Array.from({ length: fields }, (_, box) => (value || [])[box] ?? '');
  };

  return {
    boxes,
    /** A complete pasted code fills all boxes. A part of the code fills the current box and the empty ones after it. */
    handleTextChange(typed: string, index: number) {
      let rest = typed.replace(/\D/g, '');
      const isWhole = rest.length === fields * digitsNumber;
      const texts = isWhole ? [] : [...read()];
      let box = isWhole ? 0 : index;
      do {
        texts[box] = rest.slice(0, digitsNumber);
        rest = rest.slice(digitsNumber);
        box += 1;
      } while (rest && box < fields && !texts[box]);
      latest.current = { given: value, texts };
      setValue(texts);
      const full = texts[box - 1]?.length === digitsNumber;
      if (full) boxes.current[box]?.focus();
      else if (!typed) boxes.current[index - 1]?.focus();
    },
    handleKeyPress(key: string, index: number) {
      if (key === 'Backspace' && !read()[index]) boxes.current[index - 1]?.focus();
    },
    /**
     * Calls `onBlurAction` only if no other box gets the focus next: moving from box to box doesn't count as leaving
     * the code.
     */
    handleBlur() {
      blurTimer.current = setTimeout(() => onBlurAction?.());
    },
    handleFocus() {
      clearTimeout(blurTimer.current);
      onFocusAction?.();
    },
  };
}
