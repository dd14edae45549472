import { useState } from 'react';

/**
 * For a list of `SwipeRow`s, of which only one can be open. While `isRowOpen`, a press elsewhere should only call
 * `closeRow`.
 */
export function useOpenRow() {
  const [row, setRow] = useState<{ id: string; close: () => void }>();
  const closeRow = () => row?.close();
  return {
    isRowOpen: row !== undefined,
    closeRow,
    rowProps: (id: string) => ({
      onOpen: (close: () => void) => {
        if (row?.id !== id) closeRow();
        setRow({ id, close });
      },
      onClose: () => setRow((last) => (last?.id === id ? undefined : last)),
    }),
  };
}
