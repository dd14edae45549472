import { useRef } from 'react';
import { writeLog } from '../../Services/logging';

type Handlers = Record<string, ((...given: never[]) => unknown) | undefined>;

type Guarded<Given extends Handlers> = {
  [Name in keyof Given]: (
    ...given: Given[Name] extends (...given: infer Taken) => unknown ? Taken : []
  ) => Promise<void>;
};

/** Runs each handler of a controller's table once at a time: whoever calls it meanwhile is done at once. */
export function useSingleCallOnPageNext<Given extends Handlers>(
  onPageNext: Given,
): { onPageNextWithSingleCall: Guarded<Given> } {
  const busy = useRef(new Set<string>());

  const guard =
    (name: string, handler: Given[string]) =>
    async (...given: never[]): Promise<void> => {
      if (busy.current.has(name)) return;
      busy.current.add(name);
      try {
        if (handler) await handler(...given);
      } catch (error) {
        writeLog('ERROR', 'useSingleCallOnPageNext: exception calling actionNext()', error);
        busy.current.delete(name);
        return Promise.reject(error);
      }
      busy.current.delete(name);
    };

  const guarded = Object.entries(onPageNext).map(([name, handler]) => [name, guard(name, handler as Given[string])]);
  return { onPageNextWithSingleCall: Object.fromEntries(guarded) as Guarded<Given> };
}
