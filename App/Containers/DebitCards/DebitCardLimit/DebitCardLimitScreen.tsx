import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { Shimmer } from '../../../Components/Shimmer';
import { TextLink } from '../../../Components/TextLink';
import { ZynContainer } from '../../../Components/ZynContainer';
import { ZynHeader } from '../../../Components/ZynHeader';
import { ZynSafeAreaColored } from '../../../Components/ZynSafeAreaColored';
import { ZynStateDot } from '../../../Components/ZynStateDot';
import { ZynText } from '../../../Components/ZynText';
import { cmsText, useCms } from '../../../Services/content';
import { navigate, navigateBack } from '../../../Services/navigation';
import { trackState } from '../../../Services/tracking';
import { ApplicationStyles, Palette, Space } from '../../../Theme';
import { formatEuros } from '../../../Utils/amounts';
import { HowItWorks } from '../../ProductServices/HowItWorks';
import type { ProductPage, ProductPageProps } from '../../ProductServices/productPages';
import { kinds } from '../EditLimits/limits';
import type { LimitKind } from '../EditLimits/limits';
import { texts } from './texts';
import { useDebitCardLimit } from './useDebitCardLimit';

export const debitCardLimitPage = {
  product: 'C_DEB',
  content: 'DebitCardEditLimitComponent',
  page: 'homebanking.prodotti.cartaDiDebito.gestioneLimiti',
} satisfies ProductPage;

/** What may be spent with a debit card, at the cash machine and in shops. */
export function DebitCardLimitScreen({ row: { page }, dossierNumber }: ProductPageProps) {
  const { settings, canEdit } = useDebitCardLimit(dossierNumber);
  const [text] = useCms(debitCardLimitPage.content);
  const title = cmsText(text?.title, texts.bigTitle);
  useEffect(() => trackState(page), [page]);

  const { limit, grevo } = settings.data ?? {};
  const sectionOf = (kind: LimitKind) => {
    const { daily, monthly, raised } = kinds[kind];
    const amountOf = (name: typeof daily | typeof monthly) =>
      settings.isLoading ? (
        <Shimmer style={styles.loading} />
      ) : (
        <ZynText as="label">{formatEuros(limit?.[name])}</ZynText>
      );
    return (
      <View style={styles.section}>
        <View style={styles.heading}>
          <ZynText as="heading" style={styles.title}>
            {texts[kind].title}
          </ZynText>
          {canEdit && limit && (
            <TextLink
              text={texts.edit}
              label={`${texts.edit}: ${texts[kind].title}`}
              onPress={() => navigate('EditLimits', { kind, numeroPratica: dossierNumber, limit, grevo: grevo ?? {} })}
            />
          )}
        </View>
        <View>
          <ZynText as="caption">{texts.dailyLimit}</ZynText>
          {amountOf(daily)}
        </View>
        <View>
          <ZynText as="caption">{texts.monthlyLimit}</ZynText>
          {amountOf(monthly)}
        </View>
        <View>
          <ZynText as="caption">{texts[kind].raise}</ZynText>
          {settings.isLoading ? <Shimmer style={styles.loading} /> : <ZynStateDot active={!!grevo?.[raised]} />}
        </View>
      </View>
    );
  };

  return (
    <ZynSafeAreaColored>
      <ZynHeader bigTitle={title} backButtonText={texts.back} onPressBackButton={() => navigateBack()}>
        <HowItWorks
          light
          text={cmsText(text?.subtitle, texts.howTo)}
          title={title}
          explanation={cmsText(text?.text, texts.howToText)}
          page={page}
        />
      </ZynHeader>
      <ZynContainer style={styles.page}>
        {!!settings.failure && !settings.data && (
          <View role="alert">
            <ZynText>{texts.failed}</ZynText>
            <TextLink text={texts.retry} onPress={settings.retry} />
          </View>
        )}
        {sectionOf('atm')}
        <View style={styles.line} />
        {sectionOf('pos')}
      </ZynContainer>
    </ZynSafeAreaColored>
  );
}

const styles = StyleSheet.create({
  page: { ...ApplicationStyles.column, gap: Space.huge, padding: Space.page, paddingTop: Space.huge },
  section: { gap: Space.large },
  heading: { flexDirection: 'row', alignItems: 'center', gap: Space.medium, minHeight: 44 },
  title: { flex: 1 },
  line: { height: 1, backgroundColor: Palette.line.main },
  loading: { width: 96, marginVertical: 6 },
});
