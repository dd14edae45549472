import { StyleSheet, View } from 'react-native';
import { DrawerHeading } from '../../../Components/DrawerHeading';
import { Fact } from '../../../Components/Fact';
import { HowItWorks } from '../../../Components/HowItWorks';
import { ReadState } from '../../../Components/ReadState';
import { ServiceIntro } from '../../../Components/ServiceIntro';
import { TextLink } from '../../../Components/TextLink';
import { ZynButton } from '../../../Components/ZynButton';
import { ZynDrawer } from '../../../Components/ZynDrawer';
import type { IconName } from '../../../Components/ZynIcon';
import { ZynStateDot } from '../../../Components/ZynStateDot';
import { ZynText } from '../../../Components/ZynText';
import { navigateBack } from '../../../Services/navigation';
import { Space } from '../../../Theme';
import { centsOf, formatEuros } from '../../../Utils/amounts';
import { TransactionsList } from '../../Payments/OperationsList/TransactionsList';
import { ServicePage } from '../../ProductServices/ServicePage';
import type { Obstacle } from './findPair';
import { texts } from './texts';
import type { Bicanto } from './useBicantoScreen';

/** How many savings the first page shows. A separate page lists all of them. */
const LATEST = 10;

const icons: Record<Obstacle, IconName> = {
  join: 'icon-contocorrente-contodeposito',
  card: 'icon-zyner-carta',
  deposit: 'icon-zyner-contodeposito',
  current: 'icon-zyner-contocorrente',
};

export function BicantoHome(bicanto: Bicanto) {
  const { t, page, found, service, pair, obstacle, isActive, begin, ending } = bicanto;
  const isKnown = !!obstacle || service.data !== undefined;
  return (
    <ServicePage
      title={t.service.title}
      back={t.service.back}
      onBack={() => navigateBack()}
      help={<HowItWorks light {...t.help} page={page} />}
      bottom={
        isKnown &&
        !isActive && (
          <ZynButton
            buttonType="primary"
            text={obstacle ? t.obstacles[obstacle].button : t.service.activate}
            onPress={begin}
          />
        )
      }
    >
      {obstacle || found.data === null ? (
        <>
          <State isActive={false} />
          {obstacle && <ServiceIntro icon={icons[obstacle]} {...t.obstacles[obstacle]} />}
        </>
      ) : (
        <ReadState read={pair ? service : { ...found, data: undefined }} isEmpty={() => false}>
          {({ totalAccumulated, roundingThreshold }) => (
            <>
              <State isActive={isActive} onEnd={ending.open} />
              {!isActive && <ServiceIntro icon="icon-zyner-bicanto" text={t.help.text} />}
              {isActive && (
                <>
                  <Fact label={t.service.total} value={formatEuros(centsOf(totalAccumulated))} />
                  <View style={styles.row}>
                    <Fact label={t.service.threshold} value={`${roundingThreshold ?? '-'} €`} />
                    <TextLink text={t.service.change} onPress={begin} />
                  </View>
                </>
              )}
              <Latest {...bicanto} />
            </>
          )}
        </ReadState>
      )}
      <EndDrawer {...bicanto} />
    </ServicePage>
  );
}

const State = ({ isActive, onEnd }: { isActive: boolean; onEnd?: () => void }) => (
  <View>
    <ZynText as="caption">{texts.service.state}</ZynText>
    <View style={styles.row}>
      <ZynStateDot active={isActive} />
      {isActive && <TextLink text={texts.service.end} onPress={onEnd} />}
    </View>
  </View>
);

function Latest({ t, savings, openList }: Bicanto) {
  if (!savings.data?.length) return null;
  return (
    <View>
      <View style={styles.row}>
        <ZynText as="heading">{t.savings.title}</ZynText>
        <TextLink text={t.service.all} onPress={openList} />
      </View>
      <TransactionsList type="BICANTO" list={savings.data.slice(0, LATEST)} />
    </View>
  );
}

const EndDrawer = ({ t, ending }: Bicanto) => (
  <ZynDrawer
    visible={ending.isOpen}
    onClose={ending.isBusy ? () => {} : ending.close}
    textConfirmButton={t.deactivation.button}
    onPressConfirmBtn={ending.confirm}
    isLoading={ending.isBusy}
    childrenStyle={styles.drawer}
  >
    <DrawerHeading title={t.deactivation.title} onPress={ending.close} disabled={ending.isBusy} />
    <ZynText>{t.deactivation.text}</ZynText>
  </ZynDrawer>
);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: Space.medium,
  },
  drawer: { gap: Space.medium, paddingHorizontal: Space.page },
});
