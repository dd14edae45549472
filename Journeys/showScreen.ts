import type { Page } from 'playwright-core';
import type { Navigator } from '../App/Services/navigation';

/** React's internal record of a component, with only the fields that `showScreen` uses. */
interface Fiber {
  /** Only set in the root record. `current` is the top of the component tree that React has rendered last. */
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
 * Replaces all open screens with this one, and returns the names of all screens in its navigator. The test can't call
 * the app's own `show` in the browser, so it takes the navigation object from React's internal data.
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
        // Until React has rendered the new navigator, `find` returns the previous one.
        if (names?.includes(wanted)) return names;
        await new Promise((resolve) => setTimeout(resolve, 10));
      }
    },
    [`/${navigator}`, { index: 0, routes: [{ name, params }] }, name] as const,
  );
