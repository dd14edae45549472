import { useEffect, useState } from 'react';
import { ZynButton } from '../../../Components/ZynButton';
import { navigate } from '../../../Services/navigation';
import { printAllPermissionStatus, requestAllRequiredPermissions } from '../../../Services/permissions';
import { trackState } from '../../../Services/tracking';
import { actions, store } from '../../../Store';
import { StartupPage } from '../StartupPage';

const texts = [
  "Abbiamo bisogno della tua autorizzazione per visualizzare il tuo numero di telefono e gestire i dati sulla tua posizione, mentre usi l'App.",
  "Perché ti chiediamo questi consensi? Per garantirti il corretto funzionamento dell'App e la massima sicurezza quando utilizzi i servizi di home banking.",
];

export function PermissionsScreen() {
  const [asking, setAsking] = useState(false);
  useEffect(() => trackState('areaPubblica.autorizzazioni'), []);

  const ask = async () => {
    setAsking(true);
    const granted = await requestAllRequiredPermissions();
    void printAllPermissionStatus();
    setAsking(false);
    if (granted) navigate('Loader');
    else store.dispatch(actions.setPermissionsDrawerOpen(true));
  };

  return (
    <StartupPage
      title="Ciao, ci siamo quasi!"
      texts={texts}
      button={<ZynButton buttonType="primary" text="Ho capito" isLoading={asking} onPress={ask} />}
    />
  );
}
