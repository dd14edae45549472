import type { LeaveQuestion } from '../../../Components/LeaveDrawer';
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
  /** They hear less of it: neither its product, nor who gives up, nor what the bank won't prepare. */
  isQuiet?: boolean;
  /** Where they count a change that the bank won't prepare, if not at the summary. */
  preparation?: { step_number: number; step_name: string };
  /** The codes that they note by what they mean here; the others by the bank's own text. */
  noted?: RegExp;
  reload?: 'GetProfile';
  /** Where this one says it in other words than the others; `undefined` for theirs. */
  messageFor?: (problem: Problem, usual: () => string) => string | undefined;
  texts: {
    /** The header of the summary leads back to it. */
    backToForm: string;
    cancelDrawer: LeaveQuestion;
  };
}
