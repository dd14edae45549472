import { hyphenate } from './syllables';

const shown = (text: string) => hyphenate(text).replaceAll('\u00AD', '-').replaceAll('\u200B', '|');

test.each([
  ['ACCREDITO STIPENDIO/PENSIONE', 'ACCRE-DITO STI-PEN-DIO/|PENSIONE'],
  ['Trasferimento fondi', 'Tra-sfe-ri-mento fondi'],
  ['Versamento ricorrente', 'Ver-sa-mento ricor-rente'],
  ['Documentazioni', 'Docu-men-ta-zioni'],
  ['Operazione', 'Ope-ra-zione'],
  ['Rassegnazione', 'Ras-se-gna-zione'],
  ['Carta di debito', 'Carta di debito'],
  ['giovanna.bianchi@posta.example', 'giovanna.bianchi@posta.example'],
  ['IT93Z3605401600971047766715', 'IT93Z3605401600971047766715'],
])('%s', (text, parted) => {
  expect(shown(text)).toBe(parted);
});

test('words up to the given length get no hyphens', () => {
  const parted = hyphenate('Documenti e documentazioni: FERRAMENTA', 10);
  expect(parted.replaceAll('\u00AD', '-')).toBe('Documenti e docu-men-ta-zioni: FER-RA-MENTA');
});
