import { judgeLoad, pdfNameOf, signatureOf } from './addresses';

test.each([
  ['https://banca.example/a', 'load'],
  ['http://localhost:8081/a', 'load'],
  ['http://altro.example/a', 'loadSafely'],
  ['https://banca.example/estratto.PDF?anno=2025', 'download'],
  ['TEL:800000250', 'otherApp'],
  ['mailto:a@banca.example', 'otherApp'],
  ['about:blank', 'refuse'],
  ['file:///data/data/app/files/token', 'refuse'],
  ['content://media/1', 'refuse'],
  ['intent://x#Intent;scheme=https;end', 'refuse'],
  ['javascript:alert(1)', 'refuse'],
  ['data:text/html,ciao', 'refuse'],
])('the address %s: %s', (address, verdict) => expect(judgeLoad(address)).toBe(verdict));

test.each([
  ['https://banca.example/a/estratto.pdf', 'estratto'],
  ['https://banca.example/estratto%20conto%202025.pdf?x=1', 'estratto conto 2025'],
  ['https://banca.example/..%2F..%2Fx.pdf', 'x'],
  ['https://banca.example/%E0%A4%A.pdf', 'E0A4A'],
  ['https://banca.example/.pdf', 'documento'],
])('%s is saved as "%s"', (address, name) => expect(pdfNameOf(address)).toBe(name));

test.each([
  ['https://banca.example/fine?signatureCompleted=OK&x=1', 'OK'],
  ['https://banca.example/#/fine?signatureCompleted=KO', 'KO'],
  ['https://banca.example/fine?signatureCompleted=OK#fondo', 'OK'],
  ['https://banca.example/fine?signatureCompleted=', undefined],
  ['https://banca.example/fine', undefined],
])('%s reports the signature’s result as %s', (address, outcome) => expect(signatureOf(address)).toBe(outcome));
