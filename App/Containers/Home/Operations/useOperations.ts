import type { IdProduct } from '../../../Models/products';
import { reportFailure } from '../../../Services/failures';
import { goToLoansTab } from '../../../Services/homeTabs';
import { useProductServices } from '../../../Services/productServices';
import { useRead } from '../../../Services/reads';
import { useSelector } from '../../../Store';
import { userSelectors } from '../../../Store/userSelectors';
import { ErrorMessages } from '../../../Utils/errorMessages';
import type { ServiceKey } from '../../../Utils/productCatalog';
import { isTrivexApp } from '../../../Utils/settings';
import { useProductSettings } from '../../Products/Menus/useProductSettings';
import type { ProductMenuEntry } from '../../Products/Menus/useProductSettings';
import { statoPratica } from '../../Products/productReads';
import { openCardService } from '../cardServices';

export type Operation = ProductMenuEntry;

export interface OperationsSection {
  name: string;
  entries: Operation[];
}

/**
 * How the customer pays a credit line. Undefined until loaded. Only for lines paid by slip do the operations include
 * printing a slip.
 */
function useTipoPag(dossierNumber = ''): string | null | undefined {
  const { key, ask } = statoPratica(dossierNumber);
  const read = useRead(key, ask, {
    waits: !dossierNumber,
    onFail: (failure) =>
      reportFailure(failure, {
        log: 'HomeOperations: getStatoPratica ERROR',
        banner: ErrorMessages['appjson.generic'],
      }),
  });
  return read.data?.tipoPag;
}

/** The customer's card, if there is only one. With several cards, the customer chooses one on another screen. */
const onlyCard = <Product>(cards: Product[]) => (cards.length === 1 && cards[0] ? { product: cards[0] } : undefined);

const nothing = () => {};

/** The upload of a document opens above the list of operations, so the list stays open. */
const UPLOAD = 'BankAccountUploadVerificaContoBase';

export function useOperations(closeDrawer: () => void, openUpload = nothing): OperationsSection[] {
  const { getEnabledServices } = useProductServices();
  const accounts = useSelector(userSelectors.getBankAccountLightVisibleFromUI);
  const deposits = useSelector(userSelectors.getDepositAccountLightVisibleFromUI);
  const creditCards = useSelector(userSelectors.getCartaZyneraVisibleFromUI);
  const debitCards = useSelector(userSelectors.getDebitCardLightVisibleFromUI);
  const loans = useSelector(userSelectors.getStandardLoanLightVisibleFromUI);
  const revolving = useSelector(userSelectors.getCrVisibleFromUI);
  const creditLines = useSelector(userSelectors.getLineeDiCreditoVisibleFromUI);
  const [privativeLine] = useSelector(userSelectors.getLineeDiCreditoPrivativeVisibleFromUI);
  const [trivexLine] = useSelector(userSelectors.getTrivexVisibleFromUI);
  const privativeTipoPag = useTipoPag(isTrivexApp() ? undefined : privativeLine?.dossierNumber);
  const trivexTipoPag = useTipoPag(trivexLine?.dossierNumber);

  const { getAllServicesAndSettings } = useProductSettings({
    DebitCardPinRequest: () => openCardService('pinRequest', 'C_DEB', onlyCard(debitCards)),
    CreditCardPinRequest: () => openCardService('pinRequest', 'CA', onlyCard(creditCards)),
    [UPLOAD]: openUpload,
    GoToLoanTab: () => goToLoansTab(creditLines[0]?.dossierNumber),
  });

  const byAccount = accounts.length > 0;
  const byCard = creditCards.length > 0;
  const payments: [ServiceKey, boolean][] = [
    ['PAG_BONIFICI', byAccount],
    ['PAG_GIROCONTI', byAccount],
    ['PAG_BOLLETTINI', byAccount || byCard],
    ['PAG_RICARICHE', byAccount || byCard],
    ['PAG_RATA', loans.length > 0 || byCard],
    ['PAG_F23_F24', byAccount],
  ];
  const sectionFor = (name: string, type: IdProduct, held: unknown[], details = {}): OperationsSection => ({
    name,
    entries: held.length > 0 ? getAllServicesAndSettings({ type, ...details }) : [],
  });

  const trivex = sectionFor('Trivex', 'VQ', trivexLine ? [trivexLine] : [], {
    dossierNumber: trivexLine?.dossierNumber,
    tipoPag: trivexTipoPag,
  });
  const sections = isTrivexApp()
    ? [trivex]
    : [
        {
          name: 'Pagamenti',
          entries: getEnabledServices(payments.flatMap(([key, isPossible]) => (isPossible ? key : []))),
        },
        sectionFor('Conto corrente', 'C_COR', accounts),
        sectionFor('Conto deposito', 'C_DEP', deposits),
        sectionFor('Carta di credito', 'CA', creditCards),
        sectionFor('Carta di debito', 'C_DEB', debitCards),
        sectionFor('Prestito personale', 'PP', loans),
        sectionFor('Credito rotativo', 'CR', revolving),
        sectionFor('Linea di credito', 'LC', creditLines),
        sectionFor('Linea di credito privativa', 'LCP', privativeLine ? [privativeLine] : [], {
          tipoPag: privativeTipoPag,
        }),
        trivex,
      ];

  return sections
    .filter(({ entries }) => entries.length > 0)
    .map(({ name, entries }) => ({
      name,
      entries: entries.map((entry) => ({
        ...entry,
        onPress: () => {
          if (entry.screen !== UPLOAD) closeDrawer();
          entry.onPress();
        },
      })),
    }));
}

/** Finds operations by their screen names, in the given order. Skips operations that the customer no longer has. */
export function findOperations(screens: string[], sections: OperationsSection[]): Operation[] {
  const all = sections.flatMap(({ entries }) => entries);
  return screens.flatMap((screen) => all.find((entry) => entry.screen === screen) ?? []);
}
