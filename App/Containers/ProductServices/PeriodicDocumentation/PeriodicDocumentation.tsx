import { StyleSheet, View } from 'react-native';
import { Fact } from '../../../Components/Fact';
import { HowItWorks } from '../../../Components/HowItWorks';
import { ReadState } from '../../../Components/ReadState';
import { ZynButton } from '../../../Components/ZynButton';
import { navigateBack } from '../../../Services/navigation';
import { Space } from '../../../Theme';
import type { DocumentationParams } from '../params';
import type { ProductPageProps } from '../productPages';
import { ServicePage } from '../ServicePage';
import { DocumentationChange } from './DocumentationChange';
import type { DocumentationPage } from './documentationPages';
import { periodicities } from './periodicities';
import { usePeriodicDocumentation } from './usePeriodicDocumentation';

export function PeriodicDocumentation(props: ProductPageProps<DocumentationPage, DocumentationParams>) {
  const { row, params } = props;
  const { product, page } = row;
  const flow = usePeriodicDocumentation(props);
  const { t, kind, documentation } = flow;

  const phoneHelp = (link: string) => (
    <HowItWorks light link={link} title={t.phoneHelp.title} text={t.phoneHelp.text} page={page} />
  );
  const formatHelp = <HowItWorks light {...t.formatHelp} page={page} />;
  const hasSlipHelp = product === 'CA' || product === 'LCP' || product === 'VQ';

  if (flow.toChange) {
    return (
      <DocumentationChange
        current={flow.toChange}
        flow={flow}
        phoneHelp={hasSlipHelp && phoneHelp(t.phoneHelp.linkAtPhone)}
        page={page}
      />
    );
  }
  return (
    <ServicePage
      title={t.title}
      back={t.back}
      onBack={() => navigateBack()}
      help={kind === 'account' ? formatHelp : hasSlipHelp && phoneHelp(t.phoneHelp.link)}
      bottom={
        !params.debitCard && (
          <ZynButton
            buttonType="primary"
            text={t.modify}
            disabled={product === 'PP' && !documentation.data}
            onPress={flow.begin}
          />
        )
      }
    >
      <ReadState read={documentation} empty={flow.emptyText}>
        {({ isDigital, email, months }) => (
          <View style={styles.rows}>
            <Fact label={t.format} value={isDigital ? t.digital : t.paper} />
            <Fact label={t.email} value={email} />
            {kind === 'account' && (
              <Fact label={t.periodicity} value={periodicities.find(({ value }) => value === months)?.label} />
            )}
          </View>
        )}
      </ReadState>
    </ServicePage>
  );
}

const styles = StyleSheet.create({
  rows: { gap: Space.large },
});
