import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { Fact } from '../../../Components/Fact';
import { ZynText } from '../../../Components/ZynText';
import { cmsText, useCms } from '../../../Services/content';
import { navigateBack } from '../../../Services/navigation';
import { trackState } from '../../../Services/tracking';
import { useSelector } from '../../../Store';
import { userSelectors } from '../../../Store/userSelectors';
import { Space } from '../../../Theme';
import type { ProductPageProps } from '../productPages';
import { ServicePage } from '../ServicePage';
import { amount, rate } from './conditionPages';
import type { ConditionPage } from './conditionPages';

export function EconomicConditions({ row, dossierNumber, params }: ProductPageProps<ConditionPage>) {
  const { page, back, content, contentNames, costs } = row;
  const withExpiry = !!params.scadenzaCarta;
  const card = useSelector(userSelectors.getPraticaSmall(dossierNumber, { withExpiry }))?.datiCarta ?? {};
  const [text] = useCms(content ?? 'CreditCardConditions', { fetch: !!content });
  const named = (what: ConditionPage['contentNames'], builtIn: string) =>
    contentNames === what ? cmsText(text?.title, builtIn) : builtIn;
  useEffect(() => trackState(page), [page]);
  const { title, conditions, note } = costs(card);
  return (
    <ServicePage title={named('page', 'Condizioni economiche')} back={back} onBack={() => navigateBack()}>
      <ZynText as="heading">{named('section', 'Fido')}</ZynText>
      <Fact label="Fido concesso" value={amount(card.cra2)} />
      <View style={styles.rates}>
        <View style={styles.half}>
          <Fact label="TAN" value={rate(card.tan)} />
        </View>
        <View style={styles.half}>
          <Fact label="TAEG" value={rate(card.taeg)} />
        </View>
      </View>
      <ZynText as="heading" style={styles.next}>
        {title}
      </ZynText>
      {conditions.map(([label, value]) => (
        <Fact key={label} label={label} value={value} />
      ))}
      {note && <ZynText>{note}</ZynText>}
    </ServicePage>
  );
}

const styles = StyleSheet.create({
  rates: { flexDirection: 'row', gap: Space.medium },
  half: { flex: 1 },
  next: { marginTop: Space.large },
});
