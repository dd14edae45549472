import { closeFeedbackForm, useFeedbackFormOpen } from '../../Services/survey';
import { lateModule } from '../lateModule';
import { ZynDrawer } from '../ZynDrawer';

const useForm = lateModule(() => import('./FeedbackForm'));

function Content() {
  const form = useForm();
  return form ? <form.FeedbackForm /> : null;
}

/** What the customer wants to tell the bank about the app. Stands once, above all screens. */
export function FeedbackDrawer() {
  return (
    <ZynDrawer visible={useFeedbackFormOpen()} onClose={closeFeedbackForm} label="Il tuo parere">
      <Content />
    </ZynDrawer>
  );
}
