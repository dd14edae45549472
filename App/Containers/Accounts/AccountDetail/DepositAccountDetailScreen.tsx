import { CopyButton } from '../../../Components/CopyButton';
import { ReadState } from '../../../Components/ReadState';
import { ZynIconButton } from '../../../Components/ZynIconButton';
import { navigate } from '../../../Services/navigation';
import { centsOf, formatEuros } from '../../../Utils/amounts';
import { printDate } from '../../../Utils/dates';
import { ProductDetail } from '../../ProductServices/ProductDetail';
import type { DetailPage } from '../../ProductServices/ProductDetail/detailPages';
import { texts as allTexts } from '../../ProductServices/ProductDetail/texts';
import type { ProductPageProps } from '../../ProductServices/productPages';
import { ServiceEntries } from '../../ProductServices/ServiceEntries';
import { useDepositAccountDetailScreen } from './useDepositAccountDetailScreen';

const texts = allTexts.C_DEP;

const euros = (amount: string | number | undefined) => (amount === undefined ? '' : formatEuros(centsOf(amount)));

export function DepositAccountDetailScreen({ row, dossierNumber }: ProductPageProps<DetailPage>) {
  const { iban, holders, type, rates, interest, lost, offers } = useDepositAccountDetailScreen(dossierNumber);
  const isLoading = interest?.isLoading;
  const editPlan = (
    <ZynIconButton
      name="icon-edit"
      label="Modifica il versamento ricorrente"
      onPress={() => navigate('DepositAccountRecurringPayment', { numeroPratica: dossierNumber })}
    />
  );
  return (
    <ProductDetail
      row={row}
      dossierNumber={dossierNumber}
      rows={[
        { label: texts.iban, value: iban, action: <CopyButton label="Copia l'IBAN" text={iban} /> },
        { label: texts.holder, value: holders },
        ...(type ? [{ label: texts.type, ...type, action: editPlan }] : []),
        { label: texts.number, value: dossierNumber },
        ...rates,
        ...(interest
          ? [
              [
                { label: texts.gross, value: euros(interest.grossInterest), isLoading },
                { label: texts.net, value: euros(interest.netInterest), isLoading },
              ],
              { label: texts.interestFrom, value: printDate(interest.interestDate), isLoading },
            ]
          : []),
      ]}
    >
      {lost && (
        <ReadState read={lost} failureText="Non siamo riusciti a caricare tutti i dati del conto.">
          {() => null}
        </ReadState>
      )}
      <ServiceEntries title={texts.offers} entries={offers} />
    </ProductDetail>
  );
}
