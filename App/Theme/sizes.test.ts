/** Loads the fonts module for a window of this size, because the module reads the window's size only while it loads. */
function loadFontsForWindow(width: number, height: number, ratio = 2): typeof import('./fonts') {
  jest.resetModules();
  jest.doMock('react-native', () => ({
    Dimensions: { get: () => ({ width, height }) },
    PixelRatio: { roundToNearestPixel: (size: number) => Math.round(size * ratio) / ratio },
  }));
  return jest.requireActual('./fonts');
}

test('a window of 400 points has the designed font sizes, a narrower window smaller ones', () => {
  const sizes = {
    h1: 38,
    h2: 34,
    h3: 30,
    large: 24,
    regular: 17,
    medium: 15,
    small: 13,
    xsmall: 11,
    input: 19,
  };
  expect(loadFontsForWindow(400, 800).Fonts.size).toEqual({ ...sizes, icons: 40 });
  expect(loadFontsForWindow(360, 640, 3).Fonts.size).toMatchObject({
    h1: 34,
    h2: 31,
    large: 22,
    regular: 15,
    icons: 40,
  });
});

test.each([
  ['Scegli il conto corrente di addebito', 244],
  ["Modifica l'importo della tua rata", 223],
  ['Dettaglio linea di credito', 171],
  ['CODICE PRE REGISTRAZIONE', 187],
])('the estimated width of "%s" is close to the measured width', (text, measured) => {
  const width = loadFontsForWindow(400, 800).estimateTextWidth(text, 14);
  expect(width).toBeGreaterThanOrEqual(measured * 0.99);
  expect(width).toBeLessThan(measured * 1.07);
});
