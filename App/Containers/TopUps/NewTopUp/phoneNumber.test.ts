import { bareNumber, numberProblem } from './phoneNumber';

test.each([
  ['+39 333 123-4567', '3331234567'],
  ['(347) 765 4321', '3477654321'],
  ['0039 333 1234567', '00393331234567'],
  // Phones store numbers with invisible marks for the direction of the text.
  ['\u202a+39 333 1234567\u202c', '3331234567'],
])('reads the number "%s" from the contacts', (text, expected) => expect(bareNumber(text)).toBe(expected));

test.each([
  ['3331234567', true],
  ['333123456', true],
  ['33312345', false],
  ['0331234567', false],
  ['333 1234567', false],
  ['', false],
])('checks the typed number "%s"', (text, isValid) => expect(numberProblem(text) === undefined).toBe(isValid));
