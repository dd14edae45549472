import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { MessageDrawer } from '../../../Components/MessageDrawer';
import { ZynRadioGroup } from '../../../Components/ZynRadioGroup';
import type { PageName } from '../../../Services/tracking';
import { Space } from '../../../Theme';
import { formatMoney } from '../../../Utils/amounts';
import type { CoverageItem } from './coverageItems';
import { PackName } from './Packs';
import { texts } from './texts';
import { ZynOndevaCoverageCard } from './ZynOndevaCoverageCard';

const { levels, includesModal } = texts;

interface LevelChoiceProps {
  item: CoverageItem;
  /** The `priceCode` of the selected level. */
  selected?: string;
  onSelect: (code: string) => void;
  /** The monthly price of the customer's current level, in euros. */
  currentPrice?: number;
  trackingPath: PageName;
}

export function LevelChoice({ item, selected, onSelect, currentPrice, trackingPath }: LevelChoiceProps) {
  const { coverageCode, coverageName, coveragePricesOptions: options } = item;
  const [explained, setExplained] = useState<string>();
  const [isOpen, setIsOpen] = useState(false);
  return (
    <View style={styles.list}>
      <PackName code={coverageCode} />
      <ZynRadioGroup
        label={coverageName}
        values={options.map(({ priceCode }) => priceCode)}
        selected={selected}
        onChangeSelected={onSelect}
        style={styles.list}
      >
        {options.map(({ priceCode, priceName, priceCost, priceDescription }) => (
          <ZynOndevaCoverageCard
            key={priceCode}
            title={priceCost === currentPrice ? `${priceName} (${levels.current})` : priceName}
            subTitle={`${formatMoney(priceCost)} ${levels.monthly}`}
            link={levels.includes}
            onPressLink={() => {
              setExplained(priceDescription);
              setIsOpen(true);
            }}
          />
        ))}
      </ZynRadioGroup>
      <MessageDrawer
        visible={isOpen}
        title={includesModal.title}
        texts={[explained ?? '']}
        button={includesModal.button}
        onClose={() => setIsOpen(false)}
        trackingPath={trackingPath}
      />
    </View>
  );
}

const styles = StyleSheet.create({ list: { gap: Space.large } });
