import { closeFeedbackForm, useFeedbackFormOpen } from '../../Services/survey';
import { lateModule } from '../lateModule';
import { ZynDrawer } from '../ZynDrawer';

const useForm = lateModule(() => import('./FeedbackForm'));

function Content() {
  const form = useForm();
  return form ? <form.FeedbackForm /> : null;
}

/** Asks the customer for an opinion about the app. Rendered once, above all screens. */
export function FeedbackDrawer() {
  return (
    <ZynDrawer visible={useFeedbackFormOpen()} onClose={closeFeedbackForm} label="Il tuo parere">
      <Content />
    </ZynDrawer>
  );
}
