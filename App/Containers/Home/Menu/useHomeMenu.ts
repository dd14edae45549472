import { shallowEqual } from 'react-redux';
import { useUnseenUpdates } from '../../../Components/HomeHeaderButtons/useUnseenUpdates';
import type { IconName } from '../../../Components/ZynIcon';
import type { Dossier } from '../../../Models/products';
import {
  goToCarteTab,
  goToContiTab,
  goToLoansTab,
  goToMenuTab,
  PromotionsTab,
  selectHomeTab,
} from '../../../Services/homeTabs';
import { navigate } from '../../../Services/navigation';
import { useProductServices } from '../../../Services/productServices';
import { openFeedbackForm } from '../../../Services/survey';
import { useSelector } from '../../../Store';
import type { RootState } from '../../../Store';
import { userSelectors } from '../../../Store/userSelectors';
import { isTrivexApp } from '../../../Utils/settings';
import { sort } from '../../../Utils/text';
import { useInsuranceProducts } from '../../Products/useInsuranceProducts';
import { useProductRequests } from '../../Promotions/useProductRequests';
import { openInsurance } from '../openInsurance';
import { useLogout } from './useLogout';

interface MenuEntry {
  icon: IconName;
  title: string;
  badge?: number;
  onPress: () => void;
}

interface MenuSection {
  name: string;
  showAll?: () => void;
  entries: MenuEntry[];
}

interface Family {
  title: string;
  icon: IconName;
  list: (state: RootState) => Dossier[];
  open: (dossierNumber: string) => void;
}

const accountsAndCards: Family[] = [
  {
    title: 'Conto corrente',
    icon: 'icon-zyner-contocorrente',
    list: userSelectors.getBankAccountLightVisibleFromUI,
    open: goToContiTab,
  },
  {
    title: 'Conto deposito',
    icon: 'icon-zyner-contodeposito',
    list: userSelectors.getDepositAccountLightVisibleFromUI,
    open: goToContiTab,
  },
  {
    title: 'Carta di debito',
    icon: 'icon-zyner-carta',
    list: userSelectors.getDebitCardLightVisibleFromUI,
    open: goToCarteTab,
  },
  {
    title: 'Carta di credito',
    icon: 'icon-zyner-carta',
    list: userSelectors.getCartaZyneraVisibleFromUI,
    open: goToCarteTab,
  },
];

const trivexLine: Family = {
  title: 'Trivex',
  icon: 'icon-zyner-prestiti',
  list: userSelectors.getTrivexVisibleFromUI,
  open: goToLoansTab,
};

const loans: Family[] = [
  {
    title: 'Prestito personale',
    icon: 'icon-zyner-prestiti',
    list: userSelectors.getStandardLoanLightVisibleFromUI,
    open: goToLoansTab,
  },
  {
    title: 'Linea di credito',
    icon: 'icon-zyner-prestiti',
    list: userSelectors.getLineeDiCreditoVisibleFromUI,
    open: goToLoansTab,
  },
  {
    title: 'Credito rotativo',
    icon: 'icon-zyner-rataunica',
    list: userSelectors.getCrVisibleFromUI,
    open: goToLoansTab,
  },
  {
    title: 'Cessione del quinto',
    icon: 'icon-zyner-cessionedelquinto',
    list: userSelectors.getCqsLightVisibleFromUI,
    open: goToLoansTab,
  },
  trivexLine,
];

/** Menu entries for those product families that the customer has. Each opens the newest product of its family. */
function useProductEntries(families: Family[], closeDrawer: () => void): MenuEntry[] {
  const dossiers = useSelector(
    (state) => families.map(({ list }) => sort(list(state), 'activationDate')[0]?.dossierNumber),
    shallowEqual,
  );
  return families.flatMap(({ title, icon, open }, index) => {
    const dossierNumber = dossiers[index];
    if (!dossierNumber) return [];
    const onPress = () => {
      closeDrawer();
      open(dossierNumber);
    };
    return { title, icon, onPress };
  });
}

export function useHomeMenu(closeDrawer: () => void) {
  const { getIsServiceEnabled } = useProductServices();
  const updates = useUnseenUpdates();
  const cards = useProductEntries(accountsAndCards, closeDrawer);
  const credit = useProductEntries(isTrivexApp() ? [trivexLine] : loans, closeDrawer);

  const closeAndOpen = (open: () => void) => () => {
    closeDrawer();
    open();
  };
  const [insurance] = useInsuranceProducts();
  const insurances: MenuEntry[] = insurance
    ? [
        {
          title: 'Assicurazione',
          icon: 'icon-zyner-assicurazioni',
          onPress: closeAndOpen(() => openInsurance(insurance)),
        },
      ]
    : [];
  const closeAndOpenOffers = (initialSelectedTab?: number) =>
    closeAndOpen(() => goToMenuTab('PROMOTIONS', { initialSelectedTab }));
  const hasPromotions = useSelector(userSelectors.getLeads).length > 0;
  const canAsk = useProductRequests().products.length > 0 && getIsServiceEnabled('PROF_RICHIESTA_PRODOTTI');
  const promotions: MenuEntry = {
    title: 'Promozioni',
    icon: 'icon-zyner-promo',
    onPress: closeAndOpenOffers(PromotionsTab.PROMOZIONI),
  };
  const newProducts: MenuEntry = {
    title: 'Richiedi Prodotti',
    icon: 'icon-add',
    onPress: closeAndOpenOffers(PromotionsTab.PRODOTTI),
  };
  const profile: MenuEntry = {
    title: 'Profilo utente',
    icon: 'icon-zyner-profilo',
    onPress: closeAndOpen(() => goToMenuTab('PROFILE')),
  };
  const requests: MenuEntry = {
    title: 'Le tue richieste',
    icon: 'icon-zyner-clessidra',
    badge: updates.count,
    onPress: () => {
      updates.markSeen();
      navigate('LeTueRichieste', { prevScreen: 'Menù' });
    },
  };
  const messages: MenuEntry = {
    title: 'I tuoi messaggi',
    icon: 'icon-zyner-messages-green',
    onPress: () => navigate('MessageCenterScreen'),
  };
  const help: MenuEntry = { title: 'Assistenza', icon: 'icon-help-circle', onPress: () => navigate('Assistenza') };
  const feedback: MenuEntry = {
    title: 'Feedback',
    icon: 'icon-zyner-comunicazioni-green',
    onPress: openFeedbackForm,
  };

  const sections: MenuSection[] = isTrivexApp()
    ? [
        { name: 'Prestiti', showAll: closeAndOpen(() => selectHomeTab('loan')), entries: credit },
        { name: 'Profilo', entries: [profile] },
      ]
    : [
        { name: 'Conti e carte', showAll: closeAndOpen(() => selectHomeTab('contiCards')), entries: cards },
        { name: 'Prestiti', showAll: closeAndOpen(() => selectHomeTab('loan')), entries: credit },
        { name: 'Assicurazioni', showAll: closeAndOpen(() => goToMenuTab('INSURANCES')), entries: insurances },
        {
          name: 'Per te',
          showAll: closeAndOpenOffers(),
          entries: [...(hasPromotions ? [promotions] : []), ...(canAsk ? [newProducts] : [])],
        },
        { name: 'Profilo', entries: [profile, requests] },
        { name: 'Comunicazioni', entries: [messages] },
        { name: 'Supporto', entries: [...(getIsServiceEnabled('PROF_ASSISTENZA') ? [help] : []), feedback] },
      ];
  return { sections: sections.filter(({ entries }) => entries.length > 0), ...useLogout() };
}
