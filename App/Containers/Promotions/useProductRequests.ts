import type { IconName } from '../../Components/ZynIcon';
import type { Lead } from '../../Models/customer';
import type { IdProduct } from '../../Models/products';
import { navigate } from '../../Services/navigation';
import { trackLeadInteraction } from '../../Services/tracking';
import type { PageName } from '../../Services/tracking';
import { useSelector } from '../../Store';
import { userSelectors } from '../../Store/userSelectors';
import { partnerFolder } from '../../Utils/partners';
import { settings } from '../../Utils/settings';
import { isCreditCardOffered, isPersonalLoanOffered } from '../Products/offers';
import { bankingArea, openBankPage } from './leadPages';

interface ProductRequest {
  label: string;
  icon: IconName;
  productType?: IdProduct;
  /** `page` is the page that shows the product, for analytics. */
  onPress: (page?: PageName) => void;
}

/** Opens a request page on the bank's web site: for the customer's own offer, or the general one (`cmsPath`). */
const atBank =
  (path: string, { lead, cmsPath }: { lead?: Lead; cmsPath?: string }) =>
  (page?: PageName): void => {
    trackLeadInteraction(page, lead);
    const rest = lead ? `/${lead.referentialCode}` : `?cmsPath=${encodeURIComponent(cmsPath ?? '')}`;
    openBankPage(`${bankingArea()}/LEAD/${path}${rest}`);
  };

function requestCreditCard(page?: PageName): void {
  trackLeadInteraction(page);
  openBankPage(`${settings.baseURL}/clienti/webapp/card-request/#/card-request`, false);
}

/** The bank doesn't sell its modular policy to customers abroad (province "EE"), nor to those who already have one. */
function useIsPolicyOffered(): boolean {
  const { residency, domicile } = useSelector(userSelectors.getPersonaBD) ?? {};
  const [newest] = useSelector(userSelectors.getOndevaVisibleFromUI);
  const isSold = ![residency, domicile].some((address) => address?.province === 'EE');
  return isSold && (!newest?.status || ['INS', 'REC', 'CLO'].includes(newest.status));
}

export function useProductRequests() {
  const leads = useSelector(userSelectors.getLeads);
  const creditCards = useSelector(userSelectors.getCartaZyneraVisibleFromUI);
  const isPartner = !!partnerFolder(useSelector(userSelectors.getAgreement));
  const isPolicyOffered = useIsPolicyOffered();
  const leadFor = (kind: string) => leads.find(({ subType, referentialCode }) => subType === kind && !!referentialCode);
  const salaryLoan = leadFor('CQS');

  const contoCorrenteProductRequest: ProductRequest = {
    label: 'Conto Corrente',
    icon: 'icon-zyner-contocorrente',
    productType: 'C_COR',
    onPress: atBank('conto-corrente', { lead: leadFor('COC'), cmsPath: 'generici/conto-corrente-doppio-pricing1' }),
  };
  const contoDepositoProductRequest: ProductRequest = {
    label: 'Conto Deposito',
    icon: 'icon-zyner-contodeposito',
    productType: 'C_DEP',
    onPress: atBank('conto-deposito', { cmsPath: 'generici/conto-deposito-standard-v2' }),
  };
  const cartaDiCreditoProductRequest: ProductRequest | undefined = isCreditCardOffered(creditCards)
    ? { label: 'Carta di Credito', icon: 'icon-zyner-carta', productType: 'CA', onPress: requestCreditCard }
    : undefined;
  const prestitoPersonaleProductRequest: ProductRequest | undefined = isPersonalLoanOffered(leads)
    ? {
        label: 'Prestito Personale',
        icon: 'icon-zyner-prestiti',
        productType: 'PP',
        onPress: () => navigate('SimulatorePPPromoScreen'),
      }
    : undefined;
  const cessioneDelQuinto: ProductRequest | undefined = salaryLoan && {
    label: 'Cessione del Quinto',
    icon: 'icon-zyner-cessionedelquinto',
    productType: 'CQS',
    onPress: atBank('promo-cqs', { lead: salaryLoan }),
  };
  const polizzaLibera: ProductRequest | undefined = isPolicyOffered
    ? {
        label: 'Dudedaz Iderid',
        icon: 'icon-zyner-assicurazioni',
        productType: 'POLIZ_LIB',
        onPress: atBank('polizza-libera', { lead: leadFor('ASS'), cmsPath: 'generici/polizza-libera-open' }),
      }
    : undefined;

  const all = [
    contoCorrenteProductRequest,
    contoDepositoProductRequest,
    cartaDiCreditoProductRequest,
    cessioneDelQuinto,
    polizzaLibera,
    prestitoPersonaleProductRequest,
  ];
  return {
    /** Empty for customers of partners, who request products on the partner's own pages. */
    products: isPartner ? [] : all.flatMap((request) => request ?? []),
    contoCorrenteProductRequest,
    contoDepositoProductRequest,
    cartaDiCreditoProductRequest,
    prestitoPersonaleProductRequest,
  };
}
