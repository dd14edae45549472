import { StyleSheet, View } from 'react-native';
import { DrawerHeading } from '../../../Components/DrawerHeading';
import { ReadState } from '../../../Components/ReadState';
import { ServiceIntro } from '../../../Components/ServiceIntro';
import { TextLink } from '../../../Components/TextLink';
import { ZynButton } from '../../../Components/ZynButton';
import { ZynContainer } from '../../../Components/ZynContainer';
import { ZynDrawer } from '../../../Components/ZynDrawer';
import { ZynHeader } from '../../../Components/ZynHeader';
import { ZynIcon } from '../../../Components/ZynIcon';
import type { IconName } from '../../../Components/ZynIcon';
import { ZynSafeAreaColored } from '../../../Components/ZynSafeAreaColored';
import { ZynStateDot } from '../../../Components/ZynStateDot';
import { ZynText } from '../../../Components/ZynText';
import { navigateBack } from '../../../Services/navigation';
import { ApplicationStyles, Palette, Space } from '../../../Theme';
import { Fact } from '../../ProductServices/Fact';
import { HowItWorks } from '../../ProductServices/HowItWorks';
import { TransactionsList } from '../../ProductServices/OperationsList/TransactionsList';
import type { Obstacle } from './findPair';
import { texts } from './texts';
import type { Bicanto } from './useBicantoScreen';

const { body, header } = texts.intro;

/** So many of the latest savings stand here; all have a page of their own. */
const LATEST = 10;

const buttons: Record<Obstacle, string> = {
  join: body.buttonConto,
  card: body.buttonCarta,
  deposit: body.buttonOpenConto,
  current: body.buttonCurrent,
};

const icons: Record<Obstacle, IconName> = {
  join: 'icon-contocorrente-contodeposito',
  card: 'icon-zyner-carta',
  deposit: 'icon-zyner-contodeposito',
  current: 'icon-zyner-contocorrente',
};

/** Whether the service runs, and what has come of it; or what is missing for it. */
export function ServicePage(bicanto: Bicanto) {
  const { titles, page, found, service, pair, obstacle, isActive, begin, ending } = bicanto;
  const isKnown = !!obstacle || service.data !== undefined;
  return (
    <ZynSafeAreaColored>
      <ZynHeader bigTitle={titles.service} backButtonText={header.backButton} onPressBackButton={() => navigateBack()}>
        <HowItWorks light {...titles.howItWorks} page={page} />
      </ZynHeader>
      <ZynContainer
        style={styles.page}
        bottomElement={
          isKnown &&
          !isActive && (
            <ZynButton buttonType="primary" text={obstacle ? buttons[obstacle] : body.buttonAttiva} onPress={begin} />
          )
        }
      >
        {obstacle ? (
          <>
            <State isActive={false} />
            <Missing what={obstacle} />
          </>
        ) : (
          <ReadState read={pair ? service : { ...found, data: undefined }} isEmpty={() => false}>
            {({ totalAccumulated, roundingThreshold }) => (
              <>
                <State isActive={isActive} onEnd={ending.open} />
                {!isActive && <ServiceIntro icon="icon-zyner-bicanto" text={titles.howItWorks.explanation} />}
                {isActive && (
                  <>
                    <Fact label={body.importo} value={`${totalAccumulated ?? 0} €`} />
                    <View style={styles.row}>
                      <Fact label={body.arrotondamento} value={`${roundingThreshold ?? '-'} €`} />
                      <TextLink text={body.change} onPress={begin} />
                    </View>
                  </>
                )}
                <Latest {...bicanto} />
              </>
            )}
          </ReadState>
        )}
      </ZynContainer>
      <EndDrawer {...bicanto} />
    </ZynSafeAreaColored>
  );
}

const State = ({ isActive, onEnd }: { isActive: boolean; onEnd?: () => void }) => (
  <View>
    <ZynText as="caption">{body.state}</ZynText>
    <View style={styles.row}>
      <ZynStateDot active={isActive} />
      {isActive && <TextLink text={body.end} onPress={onEnd} />}
    </View>
  </View>
);

function Missing({ what }: { what: Obstacle }) {
  const { title, text } = texts.obstacles[what];
  return (
    <View style={styles.missing}>
      <ZynIcon name={icons[what]} width={what === 'join' ? 130 : 64} height={64} fontSize={64} />
      <ZynText as="heading">{title}</ZynText>
      <ZynText style={styles.centred}>{text}</ZynText>
    </View>
  );
}

function Latest({ titles, savings, openList }: Bicanto) {
  if (!savings.data?.length) return null;
  return (
    <View>
      <View style={styles.row}>
        <ZynText as="heading">{titles.savings}</ZynText>
        <TextLink text={body.all} onPress={openList} />
      </View>
      <TransactionsList type="BICANTO" list={savings.data.slice(0, LATEST)} />
    </View>
  );
}

const EndDrawer = ({ titles, ending }: Bicanto) => (
  <ZynDrawer
    visible={ending.isOpen}
    onClose={ending.isBusy ? () => {} : ending.close}
    textConfirmButton={texts.deactivation.button}
    onPressConfirmBtn={ending.confirm}
    isLoading={ending.isBusy}
    childrenStyle={styles.drawer}
  >
    <DrawerHeading title={titles.end.title} onPress={ending.close} disabled={ending.isBusy} />
    <ZynText>{titles.end.text}</ZynText>
  </ZynDrawer>
);

const styles = StyleSheet.create({
  page: { ...ApplicationStyles.column, gap: Space.large, padding: Space.page },
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: Space.medium,
  },
  missing: {
    alignItems: 'center',
    gap: Space.medium,
    paddingTop: Space.huge,
    borderTopWidth: 1,
    borderTopColor: Palette.line.main,
  },
  centred: { textAlign: 'center' },
  drawer: { gap: Space.medium, paddingHorizontal: Space.page },
});
