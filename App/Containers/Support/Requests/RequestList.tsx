import { StyleSheet, Text, View } from 'react-native';
import { Drawing } from '../../../Assets/drawings';
import { CarouselTitle } from '../../../Components/CarouselTitle';
import { ZynContainer } from '../../../Components/ZynContainer';
import { ZynHeader } from '../../../Components/ZynHeader';
import { ZynList } from '../../../Components/ZynList';
import { ZynListLoader } from '../../../Components/ZynListLoader';
import { ZynSafeAreaColored } from '../../../Components/ZynSafeAreaColored';
import { ZynTags } from '../../../Components/ZynTags';
import { navigateBack } from '../../../Services/navigation';
import { font, Palette } from '../../../Theme';
import { texts } from './texts';
import type { CustomersRequest } from './useRequests';

interface RequestListProps {
  title: string;
  back: string;
  products: CustomersRequest[];
  others: CustomersRequest[];
  isLoading?: boolean;
}

export function RequestList({ title, back, products, others, isLoading = false }: RequestListProps) {
  const isEmpty = products.length + others.length === 0;
  return (
    <ZynSafeAreaColored>
      <ZynHeader bigTitle={title} backButtonText={back} onPressBackButton={() => navigateBack()} />
      <ZynContainer style={styles.page}>
        {isEmpty && isLoading && <ZynListLoader style={styles.rows} />}
        {isEmpty && !isLoading && (
          <View style={styles.nothing}>
            <Drawing name="empty" width={180} />
            <Text style={styles.text}>{texts.nothing}</Text>
          </View>
        )}
        <Section title={texts.products} requests={products} />
        <Section title={texts.others} requests={others} />
      </ZynContainer>
    </ZynSafeAreaColored>
  );
}

const Section = ({ title, requests }: { title: string; requests: CustomersRequest[] }) =>
  requests.length > 0 && (
    <>
      <CarouselTitle title={title} />
      <View style={styles.rows}>
        {requests.map((request) => (
          <ZynList
            key={request.key}
            title={request.title}
            description={request.date}
            onPressElement={request.open}
            upTag={
              <ZynTags text={request.isOpen ? 'In corso' : 'Conclusa'} type={request.isOpen ? 'progress' : 'ok'} />
            }
          />
        ))}
      </View>
    </>
  );

const styles = StyleSheet.create({
  page: { paddingVertical: 16 },
  rows: { marginHorizontal: 20 },
  nothing: { alignItems: 'center', gap: 24, marginTop: 40, marginHorizontal: 20 },
  text: { ...font('Regular', 14, 24), textAlign: 'center', color: Palette.text.main },
});
