import { InfoPage } from '../../../Components/InfoPage';
import { navigate } from '../../../Services/navigation';

/** A link has opened a change without saying of what, or the pack isn't there any more. */
export const NoPack = ({ title }: { title: string }) => (
  <InfoPage
    drawing="empty"
    title={title}
    text="Scegli prima un pacchetto della tua polizza."
    button={{ text: 'Vai ai pacchetti', onPress: () => navigate('ModifyOndeva') }}
  />
);
