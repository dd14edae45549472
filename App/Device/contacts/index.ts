import { Contact, requestPermissionsAsync } from 'expo-contacts';

export interface PhoneContact {
  name: string;
  numbers: { number: string; label?: string }[];
}

/** Asks the customer for one of several, by its position; nothing when they give up. */
export type Choose = (title: string, options: string[]) => Promise<number | undefined>;

/** Lets the customer choose somebody among the phone's contacts, in its own list. Nothing when they give up or refuse. */
export async function pickContact(_choose: Choose): Promise<PhoneContact | undefined> {
  const { granted } = await requestPermissionsAsync();
  const contact = granted ? await Contact.presentPicker() : null;
  if (!contact) return undefined;
  const [name, phones] = await Promise.all([contact.getFullName(), contact.getPhones()]);
  return { name, numbers: phones.flatMap(({ number, label }) => (number ? [{ number, label }] : [])) };
}
