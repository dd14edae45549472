import { ZynStateDot } from '../../../Components/ZynStateDot';
import { ProductDetail } from '../../ProductServices/ProductDetail';
import type { DetailPage } from '../../ProductServices/ProductDetail/detailPages';
import { texts } from '../../ProductServices/ProductDetail/texts';
import type { ProductPageProps } from '../../ProductServices/productPages';
import { useDossier } from '../useDossier';
import { euros } from './euros';

/** A revolving credit's own page. */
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
          // The dossier is as old as the login. The line's card shows the same.
          value: euros(state.data?.statoCarta?.importoDisponibilita ?? dossier?.datiCarta?.disponibile),
        },
        { label: texts.CR.granted, value: euros(dossier?.datiCarta?.cra2) },
      ]}
    />
  );
}

/** The own page of the line that employees have. */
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
