import { StyleSheet, View } from 'react-native';
import { ZynCard } from '../../../Components/ZynCard';
import { ZynCardInfo } from '../../../Components/ZynCardInfo';
import { ZynIcon } from '../../../Components/ZynIcon';
import { ZynSubCardInfo } from '../../../Components/ZynSubCardInfo';
import type { StatoPratica } from '../../../Models/loans';
import type { BankAccount } from '../../../Models/products';
import { navigate } from '../../../Services/navigation';
import { useProductServices } from '../../../Services/productServices';
import { Palette, Space } from '../../../Theme';
import type { MovementList } from './movementLists';
import { repaymentMode } from './repaymentMode';
import { texts } from './texts';

interface HeaderCardsProps {
  list: MovementList;
  dossierNumber: string;
  account?: BankAccount;
  /** The booked balance in cents, which the bank sends with the movements. */
  accountBalance?: number;
  saldoTolvena?: number | null;
  statoPratica?: StatoPratica | null;
  onPressChart: () => void;
}

export function HeaderCards(props: HeaderCardsProps) {
  const { list, account, accountBalance = account?.balancingItem, saldoTolvena } = props;
  switch (list.product) {
    case 'C_COR':
      return (
        <ZynCardInfo
          title={texts.balance}
          firstValue={account?.availableBalance}
          thirdTitle="Saldo contabile"
          thirdValue={accountBalance}
          fourthTitle={saldoTolvena == null ? undefined : 'Saldo Tolvena'}
          fourthValue={saldoTolvena}
          icon="icon-graph"
          iconLabel={texts.chart.title}
          onPressIconAction={props.onPressChart}
        />
      );
    case 'C_DEP':
      return (
        <ZynCardInfo
          title={texts.balance}
          firstValue={account?.availableBalance}
          secondTitle="Saldo contabile"
          secondValue={accountBalance}
        />
      );
    default:
      return <LineCards {...props} />;
  }
}

function LineCards({ list, dossierNumber, statoPratica }: HeaderCardsProps) {
  const { getIsServiceEnabled } = useProductServices();
  const { importoDisponibilita, importoCra2 } = statoPratica?.statoCarta ?? {};
  return (
    <View style={styles.cards}>
      <ZynCardInfo
        title={list.product === 'CA' ? texts.balance : 'Fido disponibile'}
        firstValue={importoDisponibilita}
        isLoading={statoPratica === undefined}
        secondTitle={texts.grantedCredit}
        secondValue={importoCra2}
      />
      {list.product === 'CR' && getIsServiceEnabled('CR_MODALITA_RIMBORSO') && (
        <ZynSubCardInfo
          multipleCards={false}
          title="Modalità di pagamento"
          description={repaymentMode(statoPratica)}
          isLoading={statoPratica === undefined}
          link={texts.repayments.change}
          onPress={() => navigate('RotativeCreditRepaymentModify', { numeroPratica: dossierNumber })}
        />
      )}
    </View>
  );
}

export function StatementsCard({ list, onPress }: { list: MovementList; onPress: () => void }) {
  const { getIsServiceEnabled } = useProductServices();
  const { statements, statementsService } = list;
  if (!statements || (statementsService && !getIsServiceEnabled(statementsService))) return null;
  return (
    <ZynCard
      noShadow
      goToButton
      title={texts.statements}
      leftImage={<ZynIcon name="icon-documenti" color={Palette.text.color} />}
      onPress={onPress}
    />
  );
}

const styles = StyleSheet.create({ cards: { gap: Space.medium } });
