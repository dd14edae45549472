import { InfoPage } from '../../../Components/InfoPage';
import { navigate } from '../../../Services/navigation';

/** Shown when a link names no pack, when the policy no longer has the pack, or when the bank doesn't offer it. */
export const NoPack = ({ title }: { title: string }) => (
  <InfoPage
    drawing="empty"
    title={title}
    text="Scegli prima un pacchetto della tua polizza."
    button={{ text: 'Vai ai pacchetti', onPress: () => navigate('ModifyOndeva') }}
  />
);
