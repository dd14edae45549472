import type { ReactNode } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import type { StyleProp, ViewStyle } from 'react-native';
import { ReadTogether } from '../../../Components/ReadTogether';
import { useIsTight } from '../../../Components/useIsTight';
import { ZynText } from '../../../Components/ZynText';
import type { LoanFigures, LoanOfferPage } from '../../../Models/customer';
import { font, Palette, Radius, Space } from '../../../Theme';
import { settings } from '../../../Utils/settings';
import { texts } from './texts';

type Head = NonNullable<LoanOfferPage['head']>;

/** Returns a function that reads one of the loan's figures by name. The bank has already formatted the figures. */
const reader =
  (figures: LoanFigures | null | undefined) =>
  (name: string, fallback: string): string => {
    const value = figures?.[name];
    return value == null || value === '' ? fallback : String(value);
  };

type Read = ReturnType<typeof reader>;

/** The cents of an amount as ",50", or an empty text for whole euros. */
function centsOf(read: Read, name: string): string {
  const cents = read(name, '0');
  return cents === '0' ? '' : `,${cents}`;
}

export const Picture = ({ path, height }: { path?: string | null; height: number }) =>
  path ? (
    <Image
      aria-hidden
      source={{ uri: `${settings.baseURL}/aemapp${path}` }}
      resizeMode="contain"
      style={[styles.picture, { height }]}
    />
  ) : null;

interface FigureProps {
  label: string;
  color?: string;
  /** Crosses the figure out, because the customer gets a better offer. */
  isStruck?: boolean;
  /** Small text after the figure, such as "al mese". It never breaks between words. */
  unit?: string;
  children: string;
}

const Figure = ({ label, color = Palette.text.main, isStruck, unit, children }: FigureProps) => (
  <View>
    <ZynText as="caption">{label}</ZynText>
    <Text style={[styles.figure, { color }]}>
      <Text style={isStruck && styles.struck}>{children}</Text>
      {!!unit && <Text style={styles.small}>{unit.replace(/\b /g, '\u00a0')}</Text>}
    </Text>
  </View>
);

const Line = ({ label, value, isStruck }: { label: string; value: string; isStruck?: boolean }) => (
  <ZynText as="caption">
    {`${label.trim()} `}
    <Text style={isStruck && styles.struck}>{value}</Text>
  </ZynText>
);

/** In this layout the bank's rates already include the "%", unlike in `OffertaCompare`. */
function OffertaStandard({ nameRightRata, data }: Head) {
  const read = reader(data as LoanFigures);
  const cents = centsOf(read, 'centRata');
  return (
    <View style={styles.row}>
      <View style={styles.figures}>
        <Figure label={read('nameOverImporto', 'Puoi avere')} color={read('colImporto', Palette.text.main)}>
          {`${read('importo', '-')} €`}
        </Figure>
        <Figure
          label={read('nameOverRata', '- rate base da')}
          color={read('colRata', Palette.text.main)}
          unit={`${cents && `${cents} €`} ${nameRightRata || 'al mese'}`}
        >
          {`${read('rata', '-')}${cents ? '' : ' €'}`}
        </Figure>
        <Line label={read('nameImportoTot', 'Totale dovuto')} value={`${read('importoTot', '-')} €`} />
        <Figure label={read('nameOverTaeg', 'Taeg fisso')} color={read('colTaeg', Palette.state.success)}>
          {read('taeg', '- %')}
        </Figure>
        <Line label={read('nameImportoTan', 'Tan fisso')} value={read('importoTan', '- %')} />
      </View>
      <View style={styles.aside}>
        <Picture path={read('image', '')} height={200} />
      </View>
    </View>
  );
}

/** The standard loan offer, crossed out, and the customer's personal offer. */
function OffertaCompare({ data }: Head) {
  const { left, right } = (data ?? {}) as Partial<Record<'left' | 'right', LoanFigures>>;
  // An amount doesn't fit into half of a narrow page, so the offers stand one below the other there.
  const isTight = useIsTight();
  return (
    <View style={!isTight && styles.row}>
      <Card figures={left} isStruck style={!isTight && styles.behind} />
      <Card figures={right} style={!isTight && styles.half} />
    </View>
  );
}

interface CardProps {
  figures?: LoanFigures;
  isStruck?: boolean;
  style: StyleProp<ViewStyle>;
}

function Card({ figures, isStruck = false, style }: CardProps) {
  const read = reader(figures);
  const taegColour = isStruck ? Palette.text.main : Palette.state.success;
  return (
    <View style={[styles.card, isStruck ? styles.before : styles.now, style]}>
      <Figure label={read('nameOverImporto', 'Puoi avere')} color={read('colImporto', Palette.text.main)}>
        {`${read('importo', '-')}${centsOf(read, 'centImporto')} €`}
      </Figure>
      <Figure
        label={read('nameOverRata', '- rate da')}
        color={read('colRata', Palette.text.main)}
        isStruck={isStruck}
        unit={` ${read('nameRightRata', 'al mese')}`}
      >
        {`${read('rata', '-')}${centsOf(read, 'centRata')} €`}
      </Figure>
      <Line
        label={read('nameImportoTot', 'Totale dovuto')}
        value={`${read('importoTot', '-')} €`}
        isStruck={isStruck}
      />
      <Figure label={read('nameOverTaeg', 'Taeg fisso')} color={read('colTaeg', taegColour)} isStruck={isStruck}>
        {`${read('taeg', '-')}%`}
      </Figure>
      <Line label={read('nameImportoTan', 'Tan fisso')} value={`${read('importoTan', '-')}%`} isStruck={isStruck} />
    </View>
  );
}

const cells: Record<string, (read: Read, isAfterAmount: boolean) => ReactNode> = {
  'promo-importo': (read) => (
    <Figure label={read('nameOverImporto', 'Puoi avere')} color={read('colImporto', Palette.text.main)}>
      {`${read('importo', '-')}${centsOf(read, 'centRata')} €`}
    </Figure>
  ),
  'promo-rata': (read, isAfterAmount) => (
    <>
      <Figure
        label={read('nameOverRata', '- rate base da')}
        color={read('colRata', Palette.text.main)}
        unit={`${centsOf(read, 'centRata')} €${isAfterAmount ? ` ${read('nameRightRata', 'al mese')}` : ''}`}
      >
        {read('rata', '-')}
      </Figure>
      {!isAfterAmount && <ZynText as="caption">{read('nameRightRata', 'Al mese')}</ZynText>}
    </>
  ),
  'promo-tan-taeg': (read) => (
    <>
      <Figure label={read('nameOverTaeg', 'Taeg fisso')} color={read('colTaeg', Palette.text.main)}>
        {read('taeg', '- %')}
      </Figure>
      <Line label={read('nameImportoTan', 'Tan fisso')} value={read('importoTan', '- %')} />
    </>
  ),
  'promo-importo-tot': (read) => (
    <Line label={read('nameImportoTot', 'Totale dovuto')} value={`${read('importoTot', '-')} €`} />
  ),
};

function OffertaTabella({ data }: Head) {
  const list = Array.isArray(data) ? (data as LoanFigures[]) : [];
  // If the table's second cell is an amount, the instalment after it shares one line with its unit ("al mese").
  const isAfterAmount = list[1]?.componentName === 'promo-importo';
  const cell = (place: number) => {
    const read = reader(list[place]);
    return <ReadTogether style={styles.cell}>{cells[read('componentName', '')]?.(read, isAfterAmount)}</ReadTogether>;
  };
  return (
    <View style={styles.table}>
      {cell(0)}
      <View style={[styles.row, styles.line]}>
        {cell(1)}
        {cell(2)}
      </View>
      {cell(3)}
    </View>
  );
}

const OffertaVuota = ({ data }: Head) => <Picture path={reader(data as LoanFigures)('image', '')} height={270} />;

const layouts: Record<string, (head: Head) => ReactNode> = {
  standard: OffertaStandard,
  compare: OffertaCompare,
  table: OffertaTabella,
  none: OffertaVuota,
};

/** Shows the loan offer in the layout that the bank has chosen. An unknown layout shows nothing. */
export function OfferBlock({ head }: { head: Head }) {
  const Layout = layouts[head.type ?? ''];
  if (!Layout) return null;
  return (
    <View style={styles.block}>
      <ZynText as="title">{head.title || texts.heading}</ZynText>
      <Layout {...head} />
    </View>
  );
}

const styles = StyleSheet.create({
  block: { gap: Space.large },
  row: { flexDirection: 'row' },
  figures: { flex: 5, gap: Space.medium },
  aside: { flex: 4, justifyContent: 'center' },
  picture: { width: '100%' },
  figure: font('Bold', 24, 32),
  small: font('Regular', 12, 20),
  struck: { textDecorationLine: 'line-through' },
  card: { gap: Space.small, padding: Space.medium, borderRadius: Radius.small },
  before: { backgroundColor: Palette.surface.soft },
  now: { backgroundColor: Palette.surface.main, ...Palette.card.shadow },
  half: { flex: 1 },
  behind: { flex: 1, marginRight: -Space.medium, paddingRight: Space.huge },
  table: { borderWidth: 1, borderColor: Palette.line.main, borderRadius: Radius.small },
  line: { borderTopWidth: 1, borderBottomWidth: 1, borderColor: Palette.line.main },
  cell: { flexGrow: 1, alignItems: 'center', gap: Space.tiny, padding: Space.medium },
});
