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
    /** A whole code takes all boxes, wherever it is pasted. Of a part, what its box doesn't take goes on into empty ones. */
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
