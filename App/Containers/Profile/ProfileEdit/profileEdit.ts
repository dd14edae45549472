import type { LeaveQuestion } from '../../../Components/LeaveDrawer';
import type { Problem } from '../../../Components/useOperation';
import type { ContentPage } from '../../../Services/Http';
import type { RouteName } from '../../../Services/navigation';
import type { PageName } from '../../../Services/tracking';

/** Describes how the edit of one section of the customer's data differs from the others. */
export interface ProfileEdit {
  route: RouteName;
  /** The screen's name in analytics. */
  page: PageName;
  /** The section's name in analytics and marketing events. */
  service: string;
  /** The section's name in the bank's log. */
  log: string;
  /** The section's name in the message that some of its fields are missing. */
  section?: string;
  content: ContentPage;
  /** The positions of the summary's and the confirmation's texts in the content document. */
  places: { summary: number; end: number };
  steps: 2 | 3;
  /** The names of the first and the last step in analytics. */
  startName: string;
  endName?: string;
  /** Analytics record less about such an edit: no product name, no cancelled edits and no failed preparations. */
  tracksLess?: boolean;
  /** The step that analytics record for a failed preparation. By default it is the summary. */
  preparation?: { step_number: number; step_name: string };
  /** For errors with these codes, analytics record the app's own text instead of the content document's. */
  knownCodes?: RegExp;
  reload?: 'GetProfile';
  /** Returns the section's own message for a problem, or `undefined` for the message that all sections share. */
  messageFor?: (problem: Problem, defaultMessage: () => string) => string | undefined;
  texts: {
    /** The text of the summary's back button, which leads to the form. */
    backToForm: string;
    cancelDrawer: LeaveQuestion;
  };
}
