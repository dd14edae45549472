import { StyleSheet } from 'react-native';
import { HomeHeaderButtons } from '../../../Components/HomeHeaderButtons';
import { ZynContainer } from '../../../Components/ZynContainer';
import { ZynHeader } from '../../../Components/ZynHeader';
import { ZynSafeAreaColored } from '../../../Components/ZynSafeAreaColored';
import { ApplicationStyles, Space } from '../../../Theme';
import { BankAccountUploadVerificaContoBase } from '../IncomeDocument';
import type { ProductPageProps } from '../productPages';
import { JoinAccount } from '../SecondHolder';
import { ServiceEntries } from '../ServiceEntries';
import { useServicesSettings } from './useServicesSettings';

export function ServicesSettings(props: ProductPageProps) {
  const { account, services, settings, upload } = useServicesSettings(props);
  // The services of a revolving credit are listed on the product's own page.
  const hasServices = props.row.product !== 'CR';
  return (
    <ZynSafeAreaColored>
      <ZynHeader
        bigTitle={hasServices ? 'Servizi\ne impostazioni' : 'Impostazioni'}
        backButtonText="Indietro"
        rightElement1={<HomeHeaderButtons />}
      />
      <ZynContainer style={styles.page}>
        {account && <JoinAccount account={account} />}
        {hasServices && services.length > 0 && <ServiceEntries title="Servizi" entries={services} />}
        {settings.length > 0 && <ServiceEntries title={hasServices ? 'Impostazioni' : undefined} entries={settings} />}
      </ZynContainer>
      <BankAccountUploadVerificaContoBase
        visible={upload.isOpen}
        onClose={upload.close}
        numeroPratica={upload.dossierNumber}
        productType={upload.type}
      />
    </ZynSafeAreaColored>
  );
}

const styles = StyleSheet.create({
  page: { ...ApplicationStyles.column, paddingVertical: Space.huge, paddingHorizontal: Space.page, gap: Space.huge },
});
