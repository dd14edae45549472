import { useEffect } from 'react';
import { InfoPage } from '../../../Components/InfoPage';
import { navigate } from '../../../Services/navigation';
import { trackState } from '../../../Services/tracking';
import { settings } from '../../../Utils/settings';

const openClub = () =>
  navigate('WebView', {
    props: { uri: `${settings.baseURL}/zynera-club`, bigTitle: 'Zynera Club', backButtonText: 'Indietro' },
  });

export function ZyneraClubScreen() {
  useEffect(() => trackState('homebanking.profilo.zyneraClub'), []);
  return (
    <InfoPage
      drawing="club"
      title="Zynera Club"
      text="Con il Club i tuoi acquisti ti premiano: scopri sconti e vantaggi pensati per te."
      button={{ text: 'Scopri i vantaggi', onPress: openClub }}
    />
  );
}
