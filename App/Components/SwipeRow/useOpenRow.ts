import { useState } from 'react';

/** For a list of swipe rows: one lies aside at a time, and whatever is touched next puts it back first. */
export function useOpenRow() {
  const [row, setRow] = useState<{ id: string; close: () => void }>();
  const closeRow = () => row?.close();
  return {
    isRowOpen: row !== undefined,
    closeRow,
    /** What the row of that name tells of itself. */
    heed: (id: string) => ({
      onOpen: (close: () => void) => {
        if (row?.id !== id) closeRow();
        setRow({ id, close });
      },
      onClose: () => setRow((last) => (last?.id === id ? undefined : last)),
    }),
  };
}
