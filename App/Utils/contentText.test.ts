import { decodeHTML } from 'entities/decode';
import { decodeDocument, getCustomParam, toPlainText } from './contentText';

const clean = (text: string) => toPlainText(decodeHTML(text));

test.each([
  ['paragraphs', '<p>Uno.</p><p>Due.</p>', 'Uno.\n\nDue.'],
  ['line breaks, but not at the end', 'Uno<br>due</br>tre<br>', 'Uno\ndue\ntre'],
  ['escaped tags', '&lt;p&gt;Perch&egrave;&lt;/p&gt;', 'Perchè'],
  ['spaces and &nbsp; at both ends', '&nbsp;Saldo &#8364; ', 'Saldo €'],
  ['other tags, which are kept', '<b>Uno</b><br/>due<P>', '<b>Uno</b><br/>due<P>'],
])('converts a content text with %s', (_, text, expected) => expect(clean(text)).toBe(expected));

test("decoding changes only the components' texts", () => {
  const document = {
    areaZero: { components: [{ title: 'a&amp;b', text: 'c&amp;d' }, { title: 'no text' }, { text: null }] },
  };
  expect(decodeDocument(document, decodeHTML)).toEqual({
    areaZero: { components: [{ title: 'a&amp;b', text: 'c&d' }, { title: 'no text' }, { text: null }] },
  });
  expect(decodeDocument({}, decodeHTML)).toEqual({});
});

test('the search for a custom parameter ignores upper and lower case, unless it must be exact', () => {
  const component = { customParameters: [{}, { key: 'NOTE', value: 'first' }, { key: 'note', value: 'second' }] };
  expect(getCustomParam(component)).toBe('first');
  expect(getCustomParam(component, 'note', { exact: true })).toBe('second');
  expect(getCustomParam(component, 'note2')).toBeUndefined();
  expect(getCustomParam({})).toBeUndefined();
});
