import { StyleSheet, View } from 'react-native';
import { ZynIcon } from '../../../Components/ZynIcon';
import { ZynText } from '../../../Components/ZynText';
import { Space } from '../../../Theme';
import { printDate } from '../../../Utils/dates';
import type { DateLike } from '../../../Utils/dates';
import { ZynProductBase } from '../../Products/ProductCard/ZynProductBase';
import { texts } from './texts';

interface ZynProductOndevaPackProps {
  title: string;
  /** The current level's name and price. */
  coverage: string;
  /** The name and price of the level that will replace the current one. */
  newCoverage?: string;
  endDate?: DateLike | null;
  smallCard?: boolean;
  onPressDetail?: () => void;
  onProductNamePress?: () => void;
  onSettingsIconPress?: () => void;
}

export function ZynProductOndevaPack(props: ZynProductOndevaPackProps) {
  const { title, coverage, newCoverage, endDate, smallCard = false } = props;
  const { pack } = texts;
  const facts: [string, string][] = newCoverage
    ? [
        [pack.current, coverage],
        [pack.next, newCoverage],
      ]
    : [[pack.coverage, coverage], ...(endDate ? [[pack.expiry, printDate(endDate)] as [string, string]] : [])];
  return (
    <ZynProductBase
      pack
      productName={title}
      label={[title, ...facts.flat()].join(' ')}
      imageNameLeft={<ZynIcon name="icon-zyner-assicurazioniepolizze" />}
      hasMinHeight={!smallCard}
      showProductNameArrowIcon={!smallCard && !!props.onProductNamePress}
      onProductNamePress={props.onProductNamePress}
      onPressDetail={props.onPressDetail}
      onSettingsIconPress={smallCard ? undefined : props.onSettingsIconPress}
    >
      <View pointerEvents="none" aria-hidden style={styles.facts}>
        {facts.map(([label, value]) => (
          <View key={label}>
            <ZynText as="caption">{label}</ZynText>
            <ZynText as="label">{value}</ZynText>
          </View>
        ))}
      </View>
    </ZynProductBase>
  );
}

const styles = StyleSheet.create({ facts: { gap: Space.small, padding: Space.small } });
