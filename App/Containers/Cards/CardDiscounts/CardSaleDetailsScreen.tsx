import { useEffect } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { CopyButton } from '../../../Components/CopyButton';
import { Fact } from '../../../Components/Fact';
import { HTMLBlock } from '../../../Components/HTMLBlock';
import { InfoPage } from '../../../Components/InfoPage';
import { ZynText } from '../../../Components/ZynText';
import { navigateBack } from '../../../Services/navigation';
import type { ScreenProps } from '../../../Services/navigation';
import { trackState } from '../../../Services/tracking';
import { Space } from '../../../Theme';
import { generateCmsImageUri } from '../../../Utils/text';
import { ServicePage } from '../../ProductServices/ServicePage';

interface CardSale {
  backButtonText: string;
  bigTitle: string;
  /** Description of the discount, as HTML. */
  text: string;
  image: string;
  /** The code to enter in the partner's shop. Empty if the discount needs none. */
  code: string;
}

/** A link from outside opens the screen without a discount. */
export interface CardSaleParams {
  props?: CardSale;
}

const PAGE = 'homebanking.prodotti.cartaDiCredito.dettaglioCarta.scontiConLaCarta.dettaglio';

export const CardSaleDetailsScreen = ({ route }: ScreenProps<'CreditCardSalesDetails'>) =>
  route.params?.props ? (
    <SaleDetails {...route.params.props} />
  ) : (
    <InfoPage drawing="empty" title="Sconti con la carta" text="Per vedere uno sconto, toccalo nella lista." />
  );

function SaleDetails({ backButtonText, bigTitle, text, image, code }: CardSale) {
  useEffect(() => trackState(PAGE), []);
  return (
    <ServicePage title={bigTitle} back={backButtonText} onBack={() => navigateBack()}>
      {!!image && <Image source={{ uri: generateCmsImageUri(image) }} resizeMode="contain" style={styles.picture} />}
      {!!code && (
        <View style={styles.code}>
          <View style={styles.fill}>
            <Fact label="Codice" value={code} />
          </View>
          <CopyButton label="Copia il codice" text={code} />
        </View>
      )}
      {!!text && (
        <View>
          <ZynText as="caption">Descrizione</ZynText>
          <HTMLBlock source={text} />
        </View>
      )}
    </ServicePage>
  );
}

const styles = StyleSheet.create({
  picture: { alignSelf: 'center', width: 246, height: 158 },
  code: { flexDirection: 'row', alignItems: 'center', gap: Space.medium },
  fill: { flex: 1 },
});
