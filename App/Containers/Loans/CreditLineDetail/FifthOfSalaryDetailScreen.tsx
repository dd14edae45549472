import { ZynStateDot } from '../../../Components/ZynStateDot';
import { navigate } from '../../../Services/navigation';
import { printDate } from '../../../Utils/dates';
import { formatCapitalizeStrOnlyFirstWord } from '../../../Utils/text';
import { ProductDetail } from '../../ProductServices/ProductDetail';
import type { DetailPage } from '../../ProductServices/ProductDetail/detailPages';
import { texts as allTexts } from '../../ProductServices/ProductDetail/texts';
import type { ProductPageProps } from '../../ProductServices/productPages';
import { useDossier } from '../useDossier';
import { euros } from './euros';

const texts = allTexts.CQS;

/** The detail page of a loan that is repaid from the customer's salary. */
export function FifthOfSalaryDetailScreen({ row, dossierNumber }: ProductPageProps<DetailPage>) {
  const { dossier, state } = useDossier(dossierNumber);
  const { isLoading } = state;
  const { descrizionePosizione: position, durata } = state.data?.statoClassico ?? {};
  return (
    <ProductDetail
      row={row}
      dossierNumber={dossierNumber}
      onPressBack={() => navigate('Home')}
      rows={[
        {
          label: texts.state,
          value: position ? (
            <ZynStateDot active={position === 'IN CORSO'} text={formatCapitalizeStrOnlyFirstWord(position)} />
          ) : (
            'Non disponibile'
          ),
          isLoading,
        },
        { label: texts.number, value: dossierNumber },
        { label: texts.fundedOn, value: printDate(dossier?.dataFinanziamento?.time) },
        { label: texts.funded, value: euros(dossier?.importoFinanziato) },
        { label: texts.instalment, value: euros(dossier?.importoMensilitaReale) },
        { label: texts.expiry, value: printDate(dossier?.dataScadenza?.time) },
        { label: texts.duration, value: durata == null ? '' : `${durata} mesi`, isLoading },
      ]}
    />
  );
}
