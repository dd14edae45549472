import { useState } from 'react';

/**
 * For a form that sends back the bank's data: the latest data of a read. If an answer gets lost and the data is
 * discarded, an open form keeps it, so that the customer can send the form again.
 */
export function useFormData<Data>(data: Data | undefined, isFormOpen: boolean): Data | undefined {
  const [latest, setLatest] = useState(data);
  if (data !== latest && (data !== undefined || !isFormOpen)) setLatest(data);
  return data === undefined && isFormOpen ? latest : data;
}
