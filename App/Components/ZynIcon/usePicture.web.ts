import { useSyncExternalStore } from 'react';
import type { IconName } from './names';
import type { Picture } from './ownPictures';

let pictures: Record<IconName, Picture> | undefined;
let loading: Promise<void> | undefined;
const waiting = new Set<() => void>();

/** The pictures come in a download of their own, which the first icon starts when nobody has asked for it earlier. */
export function loadIcons(): Promise<void> {
  loading ??= import('./pictures').then(
    (module) => {
      pictures = module.pictures;
      for (const redraw of waiting) redraw();
    },
    () => {
      loading = undefined;
    },
  );
  return loading;
}

function subscribe(redraw: () => void) {
  waiting.add(redraw);
  if (!pictures) void loadIcons();
  return () => waiting.delete(redraw);
}

export const usePicture = (name: IconName): Picture | undefined =>
  useSyncExternalStore(subscribe, () => pictures?.[name]);
