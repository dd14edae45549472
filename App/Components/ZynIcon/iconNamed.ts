import { iconNames } from './names';
import type { IconName } from './names';

const known = new Map<string, IconName>(iconNames.map((name) => [name, name]));

/**
 * For names that are received or put together while the app runs. One that doesn't exist loses its endings ("-trivex",
 * "-active", "-in") until it does.
 */
export function iconNamed(name: string | null | undefined, otherwise: IconName = 'icon-base-icon'): IconName {
  for (let base = name ?? ''; base; base = base.slice(0, Math.max(0, base.lastIndexOf('-')))) {
    const found = known.get(base);
    if (found) return found;
  }
  return otherwise;
}
