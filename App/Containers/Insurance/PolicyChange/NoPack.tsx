import { InfoPage } from '../../../Components/InfoPage';
import { navigate } from '../../../Services/navigation';

/** Shown when a link opens the screen without naming a pack, or when the policy no longer has the pack. */
export const NoPack = ({ title }: { title: string }) => (
  <InfoPage
    drawing="empty"
    title={title}
    text="Scegli prima un pacchetto della tua polizza."
    button={{ text: 'Vai ai pacchetti', onPress: () => navigate('ModifyOndeva') }}
  />
);
