import type { Problem } from '../../../Components/useOperation';
import type { ContentPage } from '../../../Services/Http';
import type { RouteName } from '../../../Services/navigation';
import type { PageName } from '../../../Services/tracking';

/** One section of the customer's data that can be changed: all that tells its change from the others. */
export interface ProfileEdit {
  route: RouteName;
  /** For analytics. */
  page: PageName;
  /** Its name for marketing and analytics. */
  service: string;
  /** Its name in the bank's log. */
  log: string;
  /** Its name where the bank misses something in it. */
  section?: string;
  content: ContentPage;
  /** Where the content document has the texts of the summary and of the end. */
  places: { summary: number; end: number };
  steps: 2 | 3;
  /** What analytics call its beginning and its end. */
  startName: string;
  endName?: string;
  reload?: 'GetProfile';
  /** Where this one says it in other words than the others; `undefined` for theirs. */
  messageFor?: (problem: Problem, usual: () => string) => string | undefined;
  texts: {
    /** The header of the summary leads back to it. */
    backToForm: string;
    cancelDrawer: { title: string; text: string; button: string };
  };
}
