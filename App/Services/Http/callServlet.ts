import { removeDiacritics } from '../../Utils/diacritics';
import { callService } from './index';

/** Calls a servlet that can't read accented letters: removes the accents from `body` first. */
export const callServlet = <T = unknown[]>(...[service, body, options]: Parameters<typeof callService>) =>
  callService<T>(service, JSON.parse(removeDiacritics(JSON.stringify(body ?? null))), options);
