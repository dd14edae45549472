import { isTrivexApp } from '../../Utils/settings';
import { iconNames } from './names';
import type { IconName } from './names';

const iconsByName = new Map<string, IconName>(iconNames.map((name) => [name, name]));

/**
 * Finds the icon for a name that the bank sends or the app composes. If there is no such icon, removes endings such as
 * "-trivex", "-active" or "-in" until there is one.
 */
export function iconNamed(name: string | null | undefined, fallback: IconName = 'icon-base-icon'): IconName {
  for (let base = name ?? ''; base; base = base.slice(0, Math.max(0, base.lastIndexOf('-')))) {
    const found = iconsByName.get(base);
    if (found) return found;
  }
  return fallback;
}

/** Like `iconNamed`, but prefers the edition's own version of the icon. */
export const editionIconNamed = (name: string): IconName => iconNamed(isTrivexApp() ? `${name}-trivex` : name);
