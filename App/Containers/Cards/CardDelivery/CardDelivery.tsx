import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ScrollView } from 'react-native';
import { TextLink } from '../../../Components/TextLink';
import { ZynCard } from '../../../Components/ZynCard';
import { ZynRadioGroup } from '../../../Components/ZynRadioGroup';
import { ZynText } from '../../../Components/ZynText';
import { Palette, Radius, Space } from '../../../Theme';
import type { DetailRow } from '../../Payments/PaymentRecap';
import { BranchDrawer } from './BranchDrawer';
import { contactsOf, nameOf } from './branches';
import type { CardDelivery, Delivery } from './useCardDelivery';

const days = { D: 'in 7 giorni', U: 'in 1/2 giorni' };
const AT_BRANCH = "presso un'agenzia Zynera";

/** Where and when the card arrives, as the end of "Riceverai la tua carta". */
const arrivals: Record<Delivery, string> = {
  D: `all'indirizzo di domicilio ${days.D}`,
  U: `all'indirizzo di domicilio ${days.U}`,
  A: AT_BRANCH,
};

/** Texts of the delivery options. The summary uses slightly different ones (`recap`). */
const optionTexts: Record<Delivery, [title: string, text: string, recap: string]> = {
  D: [
    "All'indirizzo di domicilio (ordinario)",
    `Consegna gratuita prevista ${days.D}.`,
    `All'indirizzo di domicilio (ordinaria)\nConsegna gratuita prevista ${days.D}`,
  ],
  U: [
    "All'indirizzo di domicilio (veloce)",
    `Consegna prevista ${days.U}, costo 20 €.`,
    `All'indirizzo di domicilio (veloce)\nConsegna prevista ${days.U}, costo 20 €`,
  ],
  A: ['In agenzia', `Consegna ${AT_BRANCH}`, `In agenzia\nConsegna ${AT_BRANCH}`],
};

const codes = Object.keys(optionTexts) as Delivery[];

interface DeliveryChoiceProps {
  choice: CardDelivery;
  label: string;
  drawerTitle: string;
}

export function DeliveryChoice({ choice, label, drawerTitle }: DeliveryChoiceProps) {
  const { delivery, setDelivery, branch, setBranch } = choice;
  const [isOpen, setIsOpen] = useState(false);
  return (
    <View style={styles.list}>
      <ZynRadioGroup
        label={label}
        values={codes}
        selected={delivery}
        onChangeSelected={setDelivery}
        style={styles.list}
      >
        {codes.map((code) => (
          <ZynCard key={code} goToButton title={optionTexts[code][0]} subTitle2={optionTexts[code][1]} />
        ))}
      </ZynRadioGroup>
      {delivery === 'A' && (
        <View style={styles.branch}>
          <ZynText as="caption">La tua filiale di riferimento:</ZynText>
          {branch && <ZynText as="label">{nameOf(branch)}</ZynText>}
          <ZynText>{contactsOf(branch)}</ZynText>
          <TextLink text="Cambia filiale" onPress={() => setIsOpen(true)} />
        </View>
      )}
      <BranchDrawer
        visible={isOpen}
        onClose={() => setIsOpen(false)}
        title={drawerTitle}
        report={choice}
        onChoose={setBranch}
      />
    </View>
  );
}

export const arrivalOf = ({ delivery }: CardDelivery) => (delivery ? arrivals[delivery] : undefined);

export const deliveryRows = (
  { delivery, branch }: CardDelivery,
  labels: { delivery: string; branch: string },
): DetailRow[] => [
  [labels.delivery, delivery && optionTexts[delivery][2]],
  ...(delivery === 'A' ? [[labels.branch, contactsOf(branch)] satisfies DetailRow] : []),
];

/**
 * Returns a ref for the step's scroll view. When the customer chooses delivery to a branch, scrolls to the branch's
 * address, which is below the visible area on small phones.
 */
export function useScrollToBranch({ delivery, branch }: CardDelivery) {
  const ref = useRef<ScrollView>(null);
  const hasBranch = delivery === 'A';
  const name = nameOf(branch);
  useEffect(() => {
    if (hasBranch) ref.current?.scrollToEnd({ animated: true });
  }, [hasBranch, name]);
  return ref;
}

const styles = StyleSheet.create({
  list: { gap: Space.large },
  branch: { padding: Space.large, borderRadius: Radius.small, backgroundColor: Palette.surface.soft },
});
