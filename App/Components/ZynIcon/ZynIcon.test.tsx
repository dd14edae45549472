import { render, screen } from '@testing-library/react-native';
import { iconNamed } from './iconNamed';
import { iconNames } from './names';
import type { IconName } from './names';
import { pictures } from './pictures';
import { ZynIcon } from './index';
import type { ZynIconProps } from './index';

/** Groups of icon names with the same meaning. Icons of one group may share a drawing. */
const sameMeaning: string[][] = [
  ['tab-bar-carta', 'icon-zyner-carta'],
  ['tab-bar-prestiti', 'icon-zyner-prestiti', 'icona-finanziamenti-desk', 'icon-prestiti'],
  ['icon-state-success-main', 'icon-state-success-main-icon'],
  ['icon-state-error-big', 'icon-state-error-big-icon'],
  ['icon-state-error-simple', 'icon-error'],
  ['icon-warning', 'icon-state-warning-outline'],
  ['icon-download-outline', 'icon-download'],
  ['icon-show', 'icon-form-eye-show'],
  ['icon-hide', 'icon-form-eye-hide'],
  ['icon-codice-cliente', 'icon-products-services-codicecliente'],
  ['icon-face-id', 'icon-faceid'],
  ['icon-touch-id', 'icon-touchid'],
  ['icon-zyner-token', 'icon-token'],
  ['icon-carousel', 'icon-carousel-inactive'],
  ['icon-arrow-go', 'go_to_not_selected'],
];

/** Removes the endings of an icon's name that only change its colour or size. */
function meaning(name: IconName): string {
  const plain = name.replace(
    /([-_]?(white|bianca|green|trivex|black|bluedark|blue|light|grey|small|large)|(?<=darvessa|lifestyle)2)+$/,
    '',
  );
  return sameMeaning.find((names) => names.some((same) => same === plain))?.[0] ?? plain;
}

test('every icon has a drawing, and icons with different meanings never share one', () => {
  const meanings = new Map<unknown, Set<string>>();
  for (const name of iconNames) {
    const drawing = pictures[name];
    meanings.set(drawing, (meanings.get(drawing) ?? new Set()).add(meaning(name)));
  }
  expect(meanings.has(undefined)).toBe(false);
  expect([...meanings.values()].filter((shared) => shared.size > 1).map((shared) => [...shared])).toEqual([]);
});

test.each<[string | undefined, IconName]>([
  ['icon-hide-trivex', 'icon-hide-trivex'],
  ['icon-zyner-limit-trivex', 'icon-zyner-limit'],
  ['tab-bar-carta-active-trivex', 'tab-bar-carta-active'],
  ['icon-nobody-drew-this', 'icon-base-icon'],
  ['constructor', 'icon-base-icon'],
  [undefined, 'icon-base-icon'],
])('a received icon name %s gives the icon %s', (received, name) => {
  expect(iconNamed(received)).toBe(name);
});

const size = () => {
  const { width, height } = screen.root.props.style.reduce((all: object, one: object) => ({ ...all, ...one }), {});
  return [width, height];
};

test.each<[string, ZynIconProps, [number, number]]>([
  ['width and height together set the size', { name: 'icon-info', width: 25, height: 25 }, [25, 25]],
  ['a width without a height is ignored', { name: 'icon-info', width: 25 }, [40, 40]],
  ['fontSize does not change a drawing', { name: 'icon-zyner-opzioniflessibili', fontSize: 200 }, [40, 40]],
  ['fontSize sets the size of an icon made for a line of text', { name: 'icon-state-wait', fontSize: 100 }, [100, 100]],
  ['the hourglass has a fixed size', { name: 'icon-zyner-clessidra', width: 80, height: 80 }, [40, 30]],
])('%s', (_, props, expected) => {
  render(<ZynIcon {...props} />);
  expect(size()).toEqual(expected);
});
