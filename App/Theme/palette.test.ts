import type { Palette } from './palette';

function paletteOf(APP?: string): typeof Palette {
  globalThis.__SETTINGS__ = { APP } as typeof globalThis.__SETTINGS__;
  jest.resetModules();
  return jest.requireActual('./palette').Palette;
}

function luminance(colour: string): number {
  const [red = 0, green = 0, blue = 0] = [1, 3, 5].map((start) => {
    const channel = parseInt(colour.slice(start, start + 2), 16) / 255;
    return channel <= 0.04045 ? channel / 12.92 : ((channel + 0.055) / 1.055) ** 2.4;
  });
  return 0.2126 * red + 0.7152 * green + 0.0722 * blue;
}

function contrast(colour1: string, colour2: string): number {
  const [dark = 0, light = 0] = [luminance(colour1), luminance(colour2)].toSorted((a, b) => a - b);
  return (light + 0.05) / (dark + 0.05);
}

test('an unknown edition has the colours of Trivex', () => {
  expect(paletteOf('TRIVEX').header).toEqual({ backgroundColor: '#CB0202' });
  expect(paletteOf('SOMETHING').header).toEqual({ backgroundColor: '#CB0202' });
  expect(paletteOf('ZYNERA').header).toEqual({ backgroundColor: '#1a8162' });
});

test.each(['ZYNERA', 'TRIVEX'])('texts have enough contrast with their background in %s', (edition) => {
  const { text, surface, tint, header, link, message, advertisingButton, card, lightColorIcon, tag, button } =
    paletteOf(edition);
  const pairs = [
    [text.main, surface.main],
    [text.main, surface.soft],
    [text.main, tint.soft],
    [text.main, message.success],
    [text.main, message.warning],
    [text.main, message.error],
    [text.secondary, surface.main],
    [text.disabled, surface.disabled],
    [text.error, surface.main],
    [text.color, surface.main],
    [link.color, surface.main],
    [text.onColor, header.backgroundColor],
    [text.onColor, advertisingButton.backgroundColor],
    [card.title.color, card.containerSelected.backgroundColor],
    [lightColorIcon.color, lightColorIcon.backgroundColor],
    [tag.ok.color, tag.ok.backgroundColor],
    [tag.progress.color, tag.progress.backgroundColor],
    [button.primary.textColor, button.primary.backgroundColor],
  ] as const;
  expect(pairs.filter(([ink, ground]) => contrast(ink, ground) < 4.5)).toEqual([]);
});

test.each(['ZYNERA', 'TRIVEX'])('icons have enough contrast with their background in %s', (edition) => {
  const { icon, surface, tabBar, tint, state, message, iconArrowRight, button } = paletteOf(edition);
  const pairs = [
    [icon.primary, surface.main],
    [icon.primary, surface.soft],
    [icon.primary, tint.soft],
    [icon.primary, tabBar.menuIcon.backgroundColor],
    [tabBar.operationsIcon.color, tabBar.operationsIcon.backgroundColor],
    [iconArrowRight.fill, iconArrowRight.backgroundColor],
    [button.secondary.iconColor, surface.main],
    [state.success, message.success],
    [state.warning, message.warning],
    [state.error, message.error],
  ] as const;
  expect(pairs.filter(([ink, ground]) => contrast(ink, ground) < 3)).toEqual([]);
});
