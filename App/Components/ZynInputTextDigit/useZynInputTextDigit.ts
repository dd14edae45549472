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
  // Keys may come faster than redraws: what is typed next builds on what was typed last.
  const newest = useRef<{ given: typeof value; texts: string[] }>(undefined);
  const leaving = useRef<ReturnType<typeof setTimeout>>(undefined);

  const read = () => {
    if (newest.current?.given !== value) newest.current = undefined;
    return newest.current?.texts ?? Array.from({ length: fields }, (_, box) => (value || [])[box] ?? '');
  };

  return {
    boxes,
    /** What a pasted code has more than its box takes goes on into the empty boxes after it. */
    handleTextChange(typed: string, index: number) {
      const texts = [...read()];
      let rest = typed.replace(/\D/g, '');
      let box = index;
      do {
        texts[box] = rest.slice(0, digitsNumber);
        rest = rest.slice(digitsNumber);
        box += 1;
      } while (rest && box < fields && !texts[box]);
      newest.current = { given: value, texts };
      setValue(texts);
      const full = texts[box - 1]?.length === digitsNumber;
      if (full) boxes.current[box]?.focus();
      else if (!typed) boxes.current[index - 1]?.focus();
    },
    handleKeyPress(key: string, index: number) {
      if (key === 'Backspace' && !read()[index]) boxes.current[index - 1]?.focus();
    },
    /** Going from box to box is not leaving. */
    handleBlur() {
      leaving.current = setTimeout(() => onBlurAction?.());
    },
    handleFocus() {
      clearTimeout(leaving.current);
      onFocusAction?.();
    },
  };
}
