/** The theme takes its sizes from the window when it is first loaded. */
function onWindow(width: number, height: number, ratio = 2): typeof import('./fonts') {
  jest.resetModules();
  jest.doMock('react-native', () => ({
    Dimensions: { get: () => ({ width, height }) },
    PixelRatio: { roundToNearestPixel: (size: number) => Math.round(size * ratio) / ratio },
  }));
  return jest.requireActual('./fonts');
}

test('letters keep their nominal size on a window of 400 points, and follow a smaller one', () => {
  const nominal = { h1: 38, h2: 34, h3: 30, large: 24, regular: 17, medium: 15, small: 13, xsmall: 11, input: 19 };
  expect(onWindow(400, 800).Fonts.size).toEqual({ ...nominal, icons: 40 });
  expect(onWindow(360, 640, 3).Fonts.size).toMatchObject({ h1: 34, h2: 31, large: 22, regular: 15, icons: 40 });
});

test.each([
  ['Scegli il conto corrente di addebito', 244],
  ["Modifica l'importo della tua rata", 223],
  ['Dettaglio linea di credito', 171],
  ['CODICE PRE REGISTRAZIONE', 187],
])('the width of "%s" is known closely enough to tell whether it fits', (text, measured) => {
  const width = onWindow(400, 800).widthOf(text, 14);
  expect(width).toBeGreaterThanOrEqual(measured * 0.99);
  expect(width).toBeLessThan(measured * 1.07);
});
