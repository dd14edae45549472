import { useState } from 'react';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { TextLink } from '../../Components/TextLink';
import { ZynCard } from '../../Components/ZynCard';
import { ZynRadioGroup } from '../../Components/ZynRadioGroup';
import { ZynText } from '../../Components/ZynText';
import { useSelector } from '../../Store';
import { userSelectors } from '../../Store/userSelectors';
import { Space } from '../../Theme';
import { balanceText } from './payingAccounts';

/** The choice of an account that isn't one of the customer's own. */
const OTHER_CC = 'OTHER_CC';

/** The customer's choice between their own accounts and a typed IBAN. `proposed` is selected until they choose. */
export function useOwnOrOtherAccount(ibans: string[], proposed?: string) {
  const [chosen, setChosen] = useState<string>();
  const [typed, setTyped] = useState('');
  const own = ibans.find((iban) => iban === (chosen ?? proposed));
  const isOther = ibans.length === 0 || chosen === OTHER_CC;
  return {
    ibans,
    isOther,
    /** The IBAN of the chosen account, or the typed one. Empty if there is none yet. */
    iban: isOther ? typed : (own ?? ''),
    typed,
    type: (iban: string) => setTyped(iban),
    choose: (iban: string) => setChosen(iban),
    chosen: isOther ? OTHER_CC : own,
  };
}

interface OwnOrOtherAccountProps {
  choice: ReturnType<typeof useOwnOrOtherAccount>;
  label: string;
  /** A card for another account. It replaces `otherLink` if the customer has exactly one account. */
  otherCard?: { title: string; text: string };
  otherLink: string;
  /** The field for the other account's IBAN. Only shown when the customer has chosen another account. */
  children: ReactNode;
}

export function OwnOrOtherAccount({ choice, label, otherCard, otherLink, children }: OwnOrOtherAccountProps) {
  const { ibans, isOther, choose, chosen } = choice;
  const other = ibans.length === 1 ? otherCard : undefined;
  const accounts = useSelector(userSelectors.getBankAccountLight);
  const balanceOf = (iban: string) => balanceText(accounts.find((account) => account.iban === iban) ?? {});
  return (
    <View style={styles.list}>
      {ibans.length > 0 && (
        <>
          <ZynText as="heading">{label}</ZynText>
          <ZynRadioGroup
            label={label}
            values={other ? [...ibans, OTHER_CC] : ibans}
            selected={chosen}
            onChangeSelected={choose}
            style={styles.list}
          >
            {[
              ...ibans.map((iban) => (
                <ZynCard
                  key={iban}
                  title="Conto Corrente Zynera"
                  subTitle1={balanceOf(iban)}
                  subTitle2={iban}
                  rightIconSelected
                />
              )),
              ...(other
                ? [<ZynCard key={OTHER_CC} title={other.title} subTitle2={other.text} rightIconSelected />]
                : []),
            ]}
          </ZynRadioGroup>
        </>
      )}
      {isOther ? children : !other && <TextLink text={otherLink} onPress={() => choose(OTHER_CC)} />}
    </View>
  );
}

const styles = StyleSheet.create({ list: { gap: Space.large } });
