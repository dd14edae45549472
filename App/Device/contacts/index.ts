import { Contact, requestPermissionsAsync } from 'expo-contacts';

export interface PhoneContact {
  name: string;
  numbers: { number: string; label?: string }[];
}

/** Lets the customer choose one of the options. Resolves with its index, or undefined if the customer cancels. */
export type Choose = (title: string, options: string[]) => Promise<number | undefined>;

/**
 * Opens the phone's own list of contacts. Resolves with undefined if the customer cancels or doesn't allow the app to
 * read contacts.
 */
export async function pickContact(_choose: Choose): Promise<PhoneContact | undefined> {
  const { granted } = await requestPermissionsAsync();
  const contact = granted ? await Contact.presentPicker() : null;
  if (!contact) return undefined;
  const [name, phones] = await Promise.all([contact.getFullName(), contact.getPhones()]);
  return { name, numbers: phones.flatMap(({ number, label }) => (number ? [{ number, label }] : [])) };
}
