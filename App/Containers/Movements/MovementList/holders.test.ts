import { toHolders } from './holders';

const person = (name: string, surname: string) => ({ person: { registry: { name, surname, fiscalNumber: name } } });

test('lists the customer first, then joint holders, delegates and proxies', () => {
  const customerRegistry = [
    { role: 'PRC CLT', customerData: [person('ADA', 'NERI'), person('BRUNO', 'DE ROSSI')] },
    { role: 'DEL', customerData: [person('CARLO', 'VILLA')] },
    { role: 'COI', customerData: [person('DORA', 'GALLI')] },
  ];
  expect(toHolders({ customerRegistry }).map(({ name, role }) => `${name} ${role}`)).toEqual([
    'Bruno De Rossi CLT',
    'Dora Galli COI',
    'Carlo Villa DEL',
    'Ada Neri PRC',
  ]);
  expect(toHolders({})).toEqual([]);
});
