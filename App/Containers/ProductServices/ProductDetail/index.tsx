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
  /** A text, or what is drawn in its place. Without one there is a "-". */
  value: ReactNode;
  /** The bank is still being asked. */
  isLoading?: boolean;
  /** What can be done about it. */
  link?: { text: string; onPress: () => void };
  /** A button with a sign in the link's place. */
  action?: ReactNode;
}

interface ProductDetailProps {
  row: DetailPage;
  dossierNumber: string;
  /** Where the page's own title depends on the product. */
  title?: string;
  /** Those that belong together stand side by side. */
  rows: (DetailRow | DetailRow[])[];
  /** Above the rows: what can only be done now. */
  notice?: ReactNode;
  /** Where the arrow leads, if not back. */
  onPressBack?: () => void;
  /** What the page leads to. */
  children?: ReactNode;
}

const Row = ({ label, value, isLoading, link, action }: DetailRow) => (
  <View style={styles.row}>
    <View style={styles.fact}>
      <ZynText as="caption">{label}</ZynText>
      {isLoading ? (
        <Shimmer style={styles.loading} />
      ) : !value || typeof value === 'string' ? (
        <ZynText as="label">{value || '-'}</ZynText>
      ) : (
        value
      )}
    </View>
    {link && <TextLink {...link} />}
    {action}
  </View>
);

/** The page of one product: what the bank knows of it, where to go from here, and its contract. */
export function ProductDetail({
  row: { content, page, contract, title: builtIn, back = 'Indietro' },
  dossierNumber,
  title = builtIn,
  rows,
  notice,
  onPressBack = () => navigateBack(),
  children,
}: ProductDetailProps) {
  const [text] = useCms(content);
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
        {notice}
        {rows.map((row) =>
          Array.isArray(row) ? (
            <View key={row[0]?.label} style={styles.together}>
              {row.map((part) => (
                <Row key={part.label} {...part} />
              ))}
            </View>
          ) : (
            <Row key={row.label} {...row} />
          ),
        )}
        {children}
        {contract && <ZynContractDownload contractType={contract} dossierNumber={dossierNumber} trackingPath={page} />}
      </ZynContainer>
    </ZynSafeAreaColored>
  );
}

const styles = StyleSheet.create({
  page: { ...ApplicationStyles.column, gap: Space.large, padding: Space.page, paddingTop: Space.huge },
  // Those that find no room go below.
  together: { flexDirection: 'row', flexWrap: 'wrap', gap: Space.large },
  row: { flexGrow: 1, flexDirection: 'row', alignItems: 'center', gap: Space.medium },
  fact: { flex: 1 },
  // As high as the text that it stands for.
  loading: { width: 96, marginVertical: 6 },
});
