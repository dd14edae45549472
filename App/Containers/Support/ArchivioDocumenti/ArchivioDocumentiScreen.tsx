import { InfoPage } from '../../../Components/InfoPage';
import { selectHomeTab } from '../../../Services/homeTabs';
import { navigate } from '../../../Services/navigation';

function goHome() {
  selectHomeTab('home');
  navigate('Home');
}

export const ArchivioDocumentiScreen = () => (
  <InfoPage
    drawing="empty"
    title="Archivio documenti"
    text="I documenti sono accanto al prodotto di cui parlano: apri un conto, una carta o un prestito e tocca «Estratto conto e documenti»."
    button={{ text: 'Vai ai tuoi prodotti', onPress: goHome }}
  />
);
