import { ZynStateDot } from '../../../Components/ZynStateDot';
import { ProductDetail } from '../../ProductServices/ProductDetail';
import type { DetailPage } from '../../ProductServices/ProductDetail/detailPages';
import { texts } from '../../ProductServices/ProductDetail/texts';
import type { ProductPageProps } from '../../ProductServices/productPages';
import { useDossier } from '../useDossier';
import { euros } from './euros';

export function RotativeCreditDetailScreen({ row, dossierNumber }: ProductPageProps<DetailPage>) {
  const { dossier, state } = useDossier(dossierNumber);
  const { isLoading } = state;
  const isActive = state.data?.statoCarta?.codiceBlocco === '00';
  const dot = <ZynStateDot active={isActive} text={isActive ? 'Attiva' : 'Bloccata'} />;
  return (
    <ProductDetail
      row={row}
      dossierNumber={dossierNumber}
      rows={[
        { label: texts.CR.state, value: state.data ? dot : 'Non disponibile', isLoading },
        { label: texts.CR.number, value: state.data?.numeroPratica ?? '', isLoading },
        {
          label: texts.CR.available,
          // If the bank sends no current amount, shows the one loaded at the login, as the credit line's card does.
          value: euros(state.data?.statoCarta?.importoDisponibilita ?? dossier?.datiCarta?.disponibile),
        },
        { label: texts.CR.granted, value: euros(dossier?.datiCarta?.cra2) },
      ]}
    />
  );
}

/** The detail page of a plain credit line: one without a card, or one of the bank's employees. */
export function CreditLineDetailScreen({ row, dossierNumber, params }: ProductPageProps<DetailPage>) {
  const { dossier, state } = useDossier(dossierNumber, {
    withExpiry: !!params.scadenzaCarta,
    log: 'ko chiamata a statoPratica',
  });
  const { isLoading } = state;
  return (
    <ProductDetail
      row={row}
      dossierNumber={dossierNumber}
      rows={[
        { label: texts.LC.number, value: state.data?.numeroPratica ?? '', isLoading },
        { label: texts.LC.available, value: euros(state.data?.statoCarta?.importoDisponibilita), isLoading },
        { label: texts.LC.granted, value: euros(dossier?.datiCarta?.cra1) },
      ]}
    />
  );
}
