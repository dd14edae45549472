import type { Page } from 'playwright-core';
import type { Navigator } from '../App/Services/navigation';

/** What React keeps of the page; only this much of it is used. */
interface Fiber {
  /** Of the topmost one: it knows what was drawn last. */
  stateNode?: { current?: Fiber };
  child?: Fiber;
  sibling?: Fiber;
  memoizedProps?: {
    navigation?: {
      getParent?(): unknown;
      getState(): { routeNames: string[] };
      reset(state: object): void;
    };
  };
}

/**
 * Shows a screen by its route, alone, without the taps that lead there, and gives the names of all that its navigator has.
 * The app has no door for that: its navigation is found where React keeps it.
 */
export const showScreen = (page: Page, navigator: Navigator, name: string, params?: object): Promise<string[]> =>
  page.evaluate(
    async ([route, state, wanted]) => {
      const find = (isRoot: boolean) => {
        const root = document.getElementById('root') ?? document.body;
        const place = Object.keys(root).find((key) => key.startsWith('__reactContainer$')) ?? '';
        const waiting = [(root as unknown as Record<string, Fiber>)[place]?.stateNode?.current];
        while (waiting.length > 0) {
          const fiber = waiting.pop();
          const navigation = fiber?.memoizedProps?.navigation;
          if (navigation?.getParent && !navigation.getParent() === isRoot) return navigation;
          if (fiber?.sibling) waiting.push(fiber.sibling);
          if (fiber?.child) waiting.push(fiber.child);
        }
        return undefined;
      };
      find(true)?.reset({ index: 0, routes: [{ name: route, state }] });
      for (;;) {
        const names = find(false)?.getState().routeNames;
        // Until then the navigator from before is there.
        if (names?.includes(wanted)) return names;
        await new Promise((resolve) => setTimeout(resolve, 10));
      }
    },
    [`/${navigator}`, { index: 0, routes: [{ name, params }] }, name] as const,
  );
