import { StyleSheet, View } from 'react-native';
import { ButtonNote } from '../../../Components/ButtonNote';
import { Fact } from '../../../Components/Fact';
import { ZynButton } from '../../../Components/ZynButton';
import type { CardUse } from '../../../Models/loans';
import { useSelector } from '../../../Store';
import { userSelectors } from '../../../Store/userSelectors';
import { Space } from '../../../Theme';
import { formatAmount, formatEuros, formatPercent, printValuta } from '../../../Utils/amounts';
import { printDate } from '../../../Utils/dates';
import { ServicePage } from '../ServicePage';
import { texts } from './texts';
import type { SectionId } from './useNextInstalment';

export const instalmentsOf = ({ durata, importoMensPromo }: CardUse): string =>
  `${durata ?? ''} rate da ${formatEuros(importoMensPromo)}`;

function describeRepayment(use: CardUse): string {
  const { descrizioneUtilizzo, tipoRimborsoOriginarioDescrizione: before, dataCambioTipoRimborso: changed } = use;
  const since = changed?.time ? ` il ${printDate(changed.time)}` : '';
  return `${descrizioneUtilizzo ?? ''}${before && changed ? ` - Modificato da ${before}${since}` : ''}`;
}

interface UsePageProps {
  section: SectionId;
  use: CardUse;
  onBack: () => void;
  onModify: () => void;
}

export function UsePage({ section, use, onBack, onModify }: UsePageProps) {
  const hasSecondPassword = !!useSelector(userSelectors.getBauPersonaRegistrato)?.pwdIILivPresente;
  const isPromotion = section === 'PROMO';
  const cents = isPromotion ? use.importoMensPromo : use.importoFin;
  // For purchases in euros, this repeats the amount above. For others, it is what the shop charged in its own currency.
  const charged = use.valuta === 'EUR' ? cents : use.importoFinValuta;
  const canModify = section === 'OCF' && hasSecondPassword && use.abilitazioneTipoRimborso === true;
  return (
    <ServicePage
      title={use.insegna ?? ''}
      back={texts.sections[section].total}
      onBack={onBack}
      bottom={
        canModify && (
          <View style={styles.bottom}>
            <ButtonNote text={texts.modifyNote} />
            <ZynButton buttonType="primary" text={texts.modify} onPress={onModify} />
          </View>
        )
      }
    >
      <Fact label="Descrizione" value={use.insegna} />
      <Fact label="Data" value={printDate(use.dataTransazione?.time)} />
      <Fact label="Importo" value={formatEuros(cents)} />
      <Fact
        label="Importo in valuta"
        value={charged == null ? undefined : formatAmount(charged) + printValuta(use.valuta)}
      />
      <Fact label="Rimborso" value={describeRepayment(use)} />
      {isPromotion && (
        <>
          <Fact label="Rate" value={instalmentsOf(use)} />
          <Fact label="TAN" value={formatPercent(use.tan)} />
          <Fact label="Costo totale promozionale" value={formatPercent(use.taeg)} />
          <Fact label="Importo totale dovuto" value={formatEuros(use.totaleDaRimborsare)} />
          <Fact label="Commissione" value={formatEuros(use.importoCommissione)} />
        </>
      )}
    </ServicePage>
  );
}

const styles = StyleSheet.create({ bottom: { gap: Space.medium } });
