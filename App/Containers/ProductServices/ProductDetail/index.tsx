import { useEffect } from 'react';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { HomeHeaderButtons } from '../../../Components/HomeHeaderButtons';
import { Shimmer } from '../../../Components/Shimmer';
import { TextLink } from '../../../Components/TextLink';
import { ZynContainer } from '../../../Components/ZynContainer';
import { ZynHeader } from '../../../Components/ZynHeader';
import { ZynSafeAreaColored } from '../../../Components/ZynSafeAreaColored';
import { ZynText } from '../../../Components/ZynText';
import { cmsText, useCms } from '../../../Services/content';
import { navigateBack } from '../../../Services/navigation';
import { trackState } from '../../../Services/tracking';
import { ApplicationStyles, Space } from '../../../Theme';
import { ZynContractDownload } from '../ContractDownload';
import type { DetailPage } from './detailPages';

export interface DetailRow {
  label: string;
  /** A text, or what is drawn in its place. */
  value: ReactNode;
  /** The bank is still being asked. */
  isLoading?: boolean;
  /** What can be done about it. */
  link?: { text: string; onPress: () => void };
}

interface ProductDetailProps {
  row: DetailPage;
  dossierNumber: string;
  /** Where the page's own title depends on the product. */
  title?: string;
  rows: DetailRow[];
  /** Where the arrow leads, if not back. */
  onPressBack?: () => void;
  /** What the page leads to. */
  children?: ReactNode;
}

/** The page of one product: what the bank knows of it, where to go from here, and its contract. */
export function ProductDetail({
  row: { content, page, contract, title: builtIn, back = 'Indietro' },
  dossierNumber,
  title = builtIn,
  rows,
  onPressBack = () => navigateBack(),
  children,
}: ProductDetailProps) {
  const [text] = useCms(content, { loader: false });
  useEffect(() => trackState(page), [page]);
  return (
    <ZynSafeAreaColored>
      <ZynHeader
        bigTitle={cmsText(text?.title, title)}
        backButtonText={back}
        onPressBackButton={onPressBack}
        rightElement1={<HomeHeaderButtons />}
      />
      <ZynContainer style={styles.page}>
        {rows.map(({ label, value, isLoading, link }) => (
          <View key={label} style={styles.row}>
            <View style={styles.fact}>
              <ZynText as="caption">{label}</ZynText>
              {isLoading ? (
                <Shimmer style={styles.loading} />
              ) : typeof value === 'string' ? (
                <ZynText as="label">{value}</ZynText>
              ) : (
                value
              )}
            </View>
            {link && <TextLink {...link} />}
          </View>
        ))}
        {children}
        {contract && <ZynContractDownload contractType={contract} dossierNumber={dossierNumber} trackingPath={page} />}
      </ZynContainer>
    </ZynSafeAreaColored>
  );
}

const styles = StyleSheet.create({
  page: { ...ApplicationStyles.column, gap: Space.large, padding: Space.page, paddingTop: Space.huge },
  row: { flexDirection: 'row', alignItems: 'center', gap: Space.medium },
  fact: { flex: 1 },
  // As high as the text that it stands for.
  loading: { width: 96, marginVertical: 6 },
});
