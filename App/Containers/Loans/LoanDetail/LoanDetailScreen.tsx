import { ZynStateDot } from '../../../Components/ZynStateDot';
import { navigate } from '../../../Services/navigation';
import { formatEuros } from '../../../Utils/amounts';
import { printDate } from '../../../Utils/dates';
import { formatCapitalizeStrOnlyFirstWord } from '../../../Utils/text';
import type { ProductLoanState } from '../../Products/genericProducts';
import { getRemainingDebt } from '../../Products/ProductCard/loanFaces';
import { ProductDetail } from '../../ProductServices/ProductDetail';
import type { DetailPage } from '../../ProductServices/ProductDetail/detailPages';
import { texts as allTexts } from '../../ProductServices/ProductDetail/texts';
import type { ProductPageProps } from '../../ProductServices/productPages';
import { ServiceEntries } from '../../ProductServices/ServiceEntries';
import { useLoanDetailScreen } from './useLoanDetailScreen';

const texts = allTexts.PP;

export interface LoanDetailParams {
  loanState?: ProductLoanState;
}

/** The texts for ended loans. The list of products knows how a loan ended, the loan's own data doesn't. */
const ended: Partial<Record<ProductLoanState, string>> = { SOLD: 'Credito ceduto', CLOSED: 'Chiuso' };

const orDash = (value: string | number | null | undefined, unit = '') => (value ? `${value}${unit}` : '-');

export function LoanDetailScreen({ row, dossierNumber, params }: ProductPageProps<DetailPage, LoanDetailParams>) {
  const { state, funded, plan, isPlanLoading, services } = useLoanDetailScreen(row, dossierNumber);
  const { isLoading } = state;
  const { insegna, scadenza, dataScadenza, dataUltScadenza, statoClassico } = state.data ?? {};
  const end = params.loanState && ended[params.loanState];
  const position = end ?? statoClassico?.descrizionePosizione;
  const isActive = position === 'IN CORSO';
  const instalment = statoClassico?.importoMensile;
  const debt = getRemainingDebt(state.data);
  const dateWhileActive = (time: number | null | undefined) => (isActive && printDate(time)) || '-';

  return (
    <ProductDetail
      row={row}
      dossierNumber={dossierNumber}
      rows={[
        {
          label: texts.state,
          value: position ? (
            <ZynStateDot active={isActive} text={formatCapitalizeStrOnlyFirstWord(position)} />
          ) : (
            'Non disponibile'
          ),
          isLoading: isLoading && !end,
        },
        { label: texts.number, value: dossierNumber },
        { label: texts.shop, value: orDash(insegna), isLoading },
        { label: texts.duration, value: orDash(statoClassico?.durata, ' mesi'), isLoading },
        {
          label: texts.instalment,
          value: instalment == null || (end && !instalment) ? '-' : formatEuros(instalment),
          isLoading,
        },
        { label: texts.dueDay, value: orDash(scadenza, ' del mese'), isLoading },
        { label: texts.next, value: dateWhileActive(dataScadenza?.time), isLoading },
        { label: texts.expiry, value: dateWhileActive(dataUltScadenza?.time), isLoading },
        { label: texts.funded, value: formatEuros(funded) },
        ...(isActive
          ? [
              {
                label: texts.left,
                value: debt ? formatEuros(debt) : '-',
                link: {
                  text: texts.settle,
                  onPress: () => navigate('LoanEarlyRepayment', { numeroPratica: dossierNumber }),
                },
              },
            ]
          : []),
        { label: texts.plan, value: plan ?? '-', isLoading: isPlanLoading },
      ]}
    >
      <ServiceEntries entries={services} />
    </ProductDetail>
  );
}
