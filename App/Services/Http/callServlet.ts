import { removeDiacritics } from '../../Utils/diacritics';
import { callService } from './index';

/** A servlet service that can't read accents. */
export const callServlet = <T = unknown[]>(...[service, body, options]: Parameters<typeof callService>) =>
  callService<T>(service, JSON.parse(removeDiacritics(JSON.stringify(body ?? null))), options);
