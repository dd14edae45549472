import type { Choose, PhoneContact } from './index';

/** Browsers have no address book, so the browser build offers these invented contacts. */
const contacts: PhoneContact[] = [
  { name: 'Marta Bianchi', numbers: [{ number: '+39 333 123-4567', label: 'cellulare' }] },
  {
    name: 'Paolo Riva',
    numbers: [
      { number: '(347) 765 4321', label: 'casa' },
      { number: '+39 3201112223', label: 'lavoro' },
    ],
  },
  { name: 'Trattoria del Molo', numbers: [] },
];

export async function pickContact(choose: Choose): Promise<PhoneContact | undefined> {
  const index = await choose(
    'I tuoi contatti',
    contacts.map(({ name }) => name),
  );
  return index === undefined ? undefined : contacts[index];
}
