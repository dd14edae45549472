import { StyleSheet, View } from 'react-native';
import { ReadState } from '../../../Components/ReadState';
import { ZynButton } from '../../../Components/ZynButton';
import { cmsText, useCms } from '../../../Services/content';
import { navigateBack } from '../../../Services/navigation';
import { Space } from '../../../Theme';
import { Fact } from '../Fact';
import { HowItWorks } from '../HowItWorks';
import type { DocumentationParams } from '../params';
import type { ProductPageProps } from '../productPages';
import { ServicePage } from '../ServicePage';
import { DocumentationChange } from './DocumentationChange';
import type { DocumentationPage } from './documentationPages';
import { periodicities } from './periodicities';
import { texts } from './texts';
import { usePeriodicDocumentation } from './usePeriodicDocumentation';

/** How statements and other papers of a product reach the customer. */
export function PeriodicDocumentation(props: ProductPageProps<DocumentationPage, DocumentationParams>) {
  const { row, params } = props;
  const { product, page } = row;
  const { kind, documentation, failureText, isChanging, ...flow } = usePeriodicDocumentation(props);
  const components = useCms(row.content);
  const of = (place: number) => components[place] ?? {};

  const phoneHelp = (place: number) => (
    <HowItWorks
      light
      text={cmsText(of(place).subtitle, texts.howItWorks)}
      title={texts.phoneDrawer.title}
      explanation={cmsText(of(2).text, texts.phoneDrawer.text)}
      page={page}
    />
  );
  const formatHelp = (
    <HowItWorks
      light
      text={cmsText(of(0).subtitle, texts.howItWorks)}
      title={cmsText(of(0).title, texts.formatDrawer.title)}
      explanation={cmsText(of(0).text, texts.formatDrawer.text)}
      page={page}
    />
  );
  const tellsOfSlips = product === 'CA' || product === 'LCP' || product === 'VQ';

  if (isChanging && documentation.data) {
    return (
      <DocumentationChange
        known={documentation.data}
        titles={{
          change: cmsText(of(1).title, texts.change.titles[kind]),
          phone: cmsText(of(2).title, texts.phone.title),
        }}
        phoneHelp={tellsOfSlips && phoneHelp(2)}
        page={page}
        onReachPhone={flow.reachPhone}
        onStop={flow.stop}
        onChange={(choice) => flow.change(choice, cmsText(of(kind === 'account' ? 2 : 3).title, texts.done[kind]))}
      />
    );
  }
  return (
    <ServicePage
      title={cmsText(of(0).title, texts.title)}
      back={texts.back}
      onBack={() => navigateBack()}
      help={kind === 'account' ? formatHelp : tellsOfSlips && phoneHelp(0)}
      bottom={
        !params.debitCard && (
          <ZynButton
            buttonType="primary"
            text={texts.modify}
            disabled={product === 'PP' && !documentation.data}
            onPress={flow.begin}
          />
        )
      }
    >
      <ReadState read={documentation} failureText={failureText}>
        {({ isDigital, email, months }) => (
          <View style={styles.rows}>
            <Fact label={texts.format} value={isDigital ? texts.digital : texts.paper} />
            <Fact label={texts.email} value={email} />
            {kind === 'account' && (
              <Fact label={texts.periodicity} value={periodicities.find(({ value }) => value === months)?.label} />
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
