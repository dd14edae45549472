import { useState } from 'react';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Fact } from '../../../Components/Fact';
import { MessageDrawer } from '../../../Components/MessageDrawer';
import { TextLink } from '../../../Components/TextLink';
import { ZynText } from '../../../Components/ZynText';
import type { Coverage } from '../../../Models/insurance';
import type { PageName } from '../../../Services/tracking';
import { Palette, Space } from '../../../Theme';
import { formatEuros, formatMoney } from '../../../Utils/amounts';
import { printDate } from '../../../Utils/dates';
import { PackName } from './Packs';
import { texts } from './texts';

const { recap, whyModal, levels } = texts;

export const monthly = (level: string, euros: number) => `${level} - ${formatMoney(euros)} ${levels.monthly}`;

export const PackLevel = ({ code, label, level }: { code: string; label: string; level: string }) => (
  <View style={styles.pack}>
    <PackName code={code} />
    <Fact label={label} value={level} />
  </View>
);

interface RecapProps {
  /** The policy's monthly premium after the change, in cents. */
  premium: number;
  /** A surcharge on the next premium only, in euros. */
  extra?: number;
  title: string;
  children: ReactNode;
  others: Coverage[];
  label: string;
  trackingPath: PageName;
}

export function Recap({ premium, extra, title, children, others, label, trackingPath }: RecapProps) {
  const [isOpen, setIsOpen] = useState(false);
  return (
    <View style={styles.recap}>
      <View>
        <ZynText as="caption">{recap.premium}</ZynText>
        <ZynText as="amount">{formatEuros(premium)}</ZynText>
      </View>
      {!!extra && (
        <View>
          <ZynText>
            {recap.extra}
            <ZynText as="label">{`${formatMoney(extra)} €. `}</ZynText>
          </ZynText>
          <TextLink text={recap.why} onPress={() => setIsOpen(true)} />
        </View>
      )}
      <View style={styles.section}>
        <ZynText as="heading">{title}</ZynText>
        {children}
      </View>
      {others.length > 0 && (
        <View style={styles.section}>
          <ZynText as="heading">{recap.held}</ZynText>
          {others.map(({ coverage, price, priceCost, endDate }) => {
            // The premium above leaves out packs that are about to end.
            const end = endDate ? ` ${recap.until} ${printDate(endDate)}` : '';
            return <PackLevel key={coverage} code={coverage} label={label} level={monthly(price, priceCost) + end} />;
          })}
        </View>
      )}
      <MessageDrawer
        visible={isOpen}
        title={whyModal.title}
        texts={whyModal.text}
        button={whyModal.button}
        onClose={() => setIsOpen(false)}
        trackingPath={trackingPath}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  recap: { gap: Space.large },
  section: { gap: Space.large, paddingTop: Space.large, borderTopWidth: 1, borderTopColor: Palette.line.main },
  pack: { gap: Space.small },
});
