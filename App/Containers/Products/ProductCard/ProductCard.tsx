import { StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { CircuitMark, isCircuit } from '../../../Assets/cardMarks';
import { Shimmer } from '../../../Components/Shimmer';
import { ZynButton } from '../../../Components/ZynButton';
import { ZynIcon } from '../../../Components/ZynIcon';
import { ZynIconButton } from '../../../Components/ZynIconButton';
import { ZynPriceTag } from '../../../Components/ZynPriceTag';
import { ZynStateDot } from '../../../Components/ZynStateDot';
import { ZynText } from '../../../Components/ZynText';
import { font, Palette, Space } from '../../../Theme';
import { formatEuros } from '../../../Utils/amounts';
import type { GenericProduct } from '../genericProducts';
import type { Face, Fact } from './face';
import { faceOf } from './faces';
import { useBalanceSwitch } from './useBalanceSwitch';
import { cardStyles, TextLink, ZynProductBase } from './ZynProductBase';

interface ProductCardProps {
  /** A product from a hook such as `useCardProducts`. The card shows more as more of the product's data arrives. */
  product: GenericProduct;
  /** The small version for the home, without settings and most states. */
  smallCard?: boolean;
  onProductNamePress?: () => void;
  onSettingsIconPress?: () => void;
  /** Pauses a payment card, or ends its pause. */
  onChangeProductState?: () => void;
  /** Called by the button at the bottom, such as "Attiva la carta". Undefined hides the button. */
  onButtonPress?: () => void;
  /** Called by the link "Vuoi saldare?" on a loan's card. */
  onLinkPress?: () => void;
  /** Called by the icon that explains early repayment on a loan's card. */
  onInfoPress?: () => void;
}

export function ProductCard({ product, smallCard = false, ...props }: ProductCardProps) {
  const { onProductNamePress, onSettingsIconPress, onButtonPress, onLinkPress, onInfoPress } = props;
  const face = faceOf(product, smallCard);
  const { circuit, icon, state, awaitsButton } = face;
  const { hidden, toggle } = useBalanceSwitch(face);
  const button = onButtonPress && face.button;
  return (
    <ZynProductBase
      productName={face.name}
      label={describeCard(face, hidden)}
      brand={face.brand}
      onProductNamePress={onProductNamePress}
      onSettingsIconPress={face.settings ? onSettingsIconPress : undefined}
      onChangeProductState={props.onChangeProductState}
      productDisabled={face.disabled}
      imageNameLeft={isCircuit(circuit) ? <CircuitMark circuit={circuit} /> : icon && <ZynIcon name={icon} />}
      showProductNameArrowIcon={face.arrow && !face.disabled && !!onProductNamePress}
      hasMinHeight={!smallCard}
      productStateTitle={face.stateTitle}
      productStateElement={state === null ? <Shimmer style={styles.unknown} /> : state && <ZynStateDot {...state} />}
      changeProductStateText={face.change}
      bottomElement={
        button ? (
          <View style={styles.button}>
            <ZynButton buttonType="primary" text={button} onPress={onButtonPress} />
          </View>
        ) : (
          awaitsButton && <View style={styles.noButton} />
        )
      }
    >
      <View pointerEvents="box-none" style={styles.body}>
        {face.rows.map((row, index) =>
          row.length ? (
            <View key={index} pointerEvents="box-none" style={styles.row}>
              {row.map((fact) => (
                <FactText key={fact.label} fact={fact} hidden={hidden} half={row.length > 1 && !row[0]?.big} />
              ))}
              {index === 0 && onInfoPress && face.info && (
                <ZynIconButton name="icon-info" label={face.info} onPress={onInfoPress} />
              )}
              {index === 1 && onLinkPress && face.link && <TextLink text={face.link} onPress={onLinkPress} />}
              {toggle && row.some(isHideable) && (
                <ZynIconButton
                  name={hidden ? 'icon-show' : 'icon-hide'}
                  label={hidden ? 'Mostra il saldo' : 'Nascondi il saldo'}
                  onPress={toggle}
                />
              )}
            </View>
          ) : null,
        )}
      </View>
    </ZynProductBase>
  );
}

const isHideable = (fact: Fact) => 'hiddenWith' in fact;

interface FactTextProps {
  fact: Fact;
  hidden: boolean;
  half: boolean;
}

function FactText({ fact, hidden, half }: FactTextProps) {
  const { fontScale, width } = useWindowDimensions();
  // The largest font size at which an IBAN fits on one line.
  const long = { fontSize: Math.min(16, Math.floor(width / 24)) };
  return (
    <View
      pointerEvents="none"
      aria-hidden
      // Wide enough for a date on one line. With large text, the two columns are shown below each other.
      style={half ? [styles.half, { minWidth: 96 * fontScale }] : styles.fact}
    >
      <Text style={cardStyles.caption}>{fact.label}</Text>
      {'cents' in fact && fact.cents === undefined && fact.isLoading ? (
        <Shimmer style={styles.amountToCome} />
      ) : 'cents' in fact ? (
        <ZynPriceTag
          amount={fact.cents}
          firstType={fact.big ? 'max' : undefined}
          secondType={fact.big ? 'big' : undefined}
          firstStyle={!fact.big && styles.value}
          secondStyle={!fact.big && styles.cents}
          hideAmount={hidden && isHideable(fact)}
        />
      ) : (
        <ZynText style={fact.big ? styles.bigValue : [styles.value, fact.long && long]}>{fact.text}</ZynText>
      )}
    </View>
  );
}

function describeFact(fact: Fact, hidden: boolean): string {
  if ('text' in fact) return fact.silent || fact.text === '-' ? '' : `${fact.label} ${fact.text}`;
  if (hidden && isHideable(fact)) return `${fact.label} nascosto`;
  if (fact.cents !== undefined) return `${fact.label} ${formatEuros(fact.cents)}`;
  return fact.big && !fact.isLoading ? `${fact.label} non noto` : '';
}

/** Describes the whole card in one sentence for screen readers. */
const describeCard = ({ name, ending, rows, stateTitle = '', state }: Face, hidden: boolean): string =>
  [
    name,
    ending && `termina con ${ending}`,
    ...rows.flat().map((fact) => describeFact(fact, hidden)),
    state?.text && `${stateTitle} ${state.text}`.trim(),
  ]
    .filter(Boolean)
    .join(', ');

const styles = StyleSheet.create({
  amountToCome: { width: 140, height: 28, marginVertical: 6 },
  body: { paddingHorizontal: Space.small, gap: Space.small },
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'flex-end',
    justifyContent: 'space-between',
    columnGap: Space.medium,
  },
  fact: { flexShrink: 1 },
  half: { flexGrow: 1, flexShrink: 1, flexBasis: '45%' },
  value: { ...font('SemiBold', 16, 24), color: Palette.text.main },
  cents: font('Regular', 14, 24),
  bigValue: { ...font('SemiBold', 24, 32), color: Palette.text.main },
  unknown: { width: 96, marginVertical: 6 },
  button: { marginTop: 15, marginBottom: 5 },
  noButton: { height: 68 },
});
