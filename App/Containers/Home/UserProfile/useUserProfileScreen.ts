import { EditionIcons } from '../../../Components/EditionIcons';
import type { IconName } from '../../../Components/ZynIcon';
import { showPreferenceCentre } from '../../../Device/consent';
import { navigate } from '../../../Services/navigation';
import { useProductServices } from '../../../Services/productServices';
import { useSelector } from '../../../Store';
import { userSelectors } from '../../../Store/userSelectors';
import { isZyneraApp } from '../../../Utils/settings';
import type { ServiceKey } from '../../../Utils/productCatalog';

interface ProfileEntry {
  title: string;
  icon: IconName;
  /** The entry shows only while the bank enables this service. Undefined: the entry always shows. */
  service?: ServiceKey;
  visible?: boolean;
  onPress: () => void;
}

export function useUserProfileScreen() {
  const { getIsServiceEnabled } = useProductServices();
  const isBancario = useSelector(userSelectors.getIsBancario);
  const { registry } = useSelector(userSelectors.getPersonaBD) ?? {};

  const sections: { name?: string; entries: ProfileEntry[] }[] = [
    {
      entries: [
        {
          title: 'Dati utente',
          icon: EditionIcons.codiceCliente,
          service: 'PROF_DATI_ANAGRAFICI',
          onPress: () => navigate('UserProfileData'),
        },
        {
          title: 'Zynera Club',
          icon: 'icon-zyner-zynera-club',
          service: 'PROF_ZYNERCLUB',
          visible: isZyneraApp(),
          onPress: () => navigate('ZyneraClub'),
        },
        {
          title: 'Richieste in corso',
          icon: EditionIcons.attivitaInCorso,
          service: 'PROF_ATTIVITA',
          visible: isZyneraApp(),
          onPress: () => navigate('PendingRequests'),
        },
        { title: 'Gestione Cookie', icon: EditionIcons.cookies, onPress: showPreferenceCentre },
      ],
    },
    {
      name: 'Sicurezza',
      entries: [
        {
          title: 'Autorizzazioni terze parti',
          icon: 'icon-autorizzazioneterzeparti',
          service: 'PROF_AUTORIZZAZIONI',
          visible: isZyneraApp(),
          onPress: () => navigate('ThirdPartAuthorization'),
        },
        {
          title: 'Modifica password',
          icon: 'icon-zyner-preregistrazione',
          service: 'PROF_CAMBIO_PASSWORD',
          onPress: () => navigate('ChangePassword'),
        },
        {
          title: 'I tuoi Token',
          icon: EditionIcons.token,
          service: 'PROF_GESTIONE_TOKEN',
          visible: isBancario,
          onPress: () => navigate('UserProfileEditToken'),
        },
        {
          title: 'Il tuo numero di cellulare',
          icon: EditionIcons.token,
          service: 'PROF_GESTIONE_CELLULARE',
          onPress: () => navigate('UserProfileEditPhoneNumber'),
        },
      ],
    },
    {
      name: 'Supporto',
      entries: [
        {
          title: 'Assistenza',
          icon: 'icon-help-circle',
          service: 'PROF_ASSISTENZA',
          visible: isZyneraApp(),
          onPress: () => navigate('Assistenza'),
        },
      ],
    },
  ];

  const isOffered = ({ service, visible = true }: ProfileEntry) =>
    visible && (!service || getIsServiceEnabled(service));
  return {
    names: [registry?.name, registry?.surname],
    sections: sections
      .map(({ name, entries }) => ({ name, entries: entries.filter(isOffered) }))
      .filter(({ entries }) => entries.length > 0),
  };
}
