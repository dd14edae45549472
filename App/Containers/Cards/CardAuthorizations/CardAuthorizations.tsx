import { StyleSheet, View } from 'react-native';
import { ConfirmationPage } from '../../../Components/ConfirmationPage';
import { Fact } from '../../../Components/Fact';
import { HowItWorks } from '../../../Components/HowItWorks';
import { ReadState } from '../../../Components/ReadState';
import { SeparatorLine } from '../../../Components/SeparatorLine';
import { ZynStepFlow } from '../../../Components/StepFlow';
import { TextLink } from '../../../Components/TextLink';
import { ZynButton } from '../../../Components/ZynButton';
import { ZynCard } from '../../../Components/ZynCard';
import { ZynRadioGroup } from '../../../Components/ZynRadioGroup';
import { ZynStateDot } from '../../../Components/ZynStateDot';
import { ZynSwitch } from '../../../Components/ZynSwitch';
import { ZynText } from '../../../Components/ZynText';
import type { InControlSetting } from '../../../Models/cardLimits';
import { goToCarteTab } from '../../../Services/homeTabs';
import { navigateBack, navigateBackOnSpecificScreen } from '../../../Services/navigation';
import { ApplicationStyles, Palette, Space } from '../../../Theme';
import type { ProductPageProps } from '../../ProductServices/productPages';
import { ServicePage } from '../../ProductServices/ServicePage';
import { ZynCardPauseDrawer } from '../CardPause/ZynCardPauseDrawer';
import type { AuthorizationPage } from './authorizationPages';
import { areas, texts } from './texts';
import { useCardAuthorizations } from './useCardAuthorizations';

const areaCodes = Object.keys(areas);

const flagOf = (isOn: boolean) => (isOn ? 'Y' : 'N');

/**
 * The page on which customers pause a card, and choose where it works: online, abroad and, only for debit cards, on
 * gambling sites.
 */
export function CardAuthorizations(props: ProductPageProps<AuthorizationPage>) {
  const { row, dossierNumber, params } = props;
  const flow = useCardAuthorizations(props);
  const { t, isCredit } = flow;

  if (flow.stage === 'done') {
    const back = { numeroPratica: dossierNumber, scadenzaCarta: params.scadenzaCarta };
    return (
      <ConfirmationPage
        title={t.done.title}
        secondaryButton={{ text: t.done.toSettings, onPress: () => navigateBackOnSpecificScreen(row.settings, back) }}
        button={{ text: row.toCard, onPress: () => goToCarteTab(dossierNumber) }}
      />
    );
  }
  if (flow.stage === 'change') {
    return (
      <ZynStepFlow
        question={t.cancelDrawer}
        leave={flow.stop}
        trackingPath={row.page}
        steps={{
          choice: { ...t.choice, onNext: flow.reachRecap, body: <Choice flow={flow} /> },
          recap: {
            ...t.recap,
            biometricsAuthentication: !isCredit,
            onNext: flow.save,
            body: (
              <View style={styles.facts}>
                <Uses setting={flow.draft} isCredit={isCredit} />
              </View>
            ),
          },
        }}
      />
    );
  }
  return (
    <>
      <ServicePage
        title={t.intro.title}
        back={t.intro.back}
        onBack={() => navigateBack()}
        help={
          <HowItWorks light link={t.intro.help} title={t.intro.helpTitle} text={t.intro.helpText} page={row.page} />
        }
        bottom={
          <ZynButton buttonType="primary" text={t.intro.button} disabled={!flow.canChange} onPress={flow.begin} />
        }
      >
        <ReadState read={flow.setting}>
          {(setting) => (
            <View style={styles.facts}>
              <View style={ApplicationStyles.ends}>
                <View>
                  <ZynText as="caption">{t.intro.state}</ZynText>
                  <ZynStateDot {...flow.dot} />
                </View>
                {flow.canPause && (
                  <TextLink text={flow.isInUse ? t.intro.pause : t.intro.resume} onPress={flow.pause} />
                )}
              </View>
              <SeparatorLine color={Palette.line.main} />
              <Uses setting={setting} isCredit={isCredit} />
            </View>
          )}
        </ReadState>
      </ServicePage>
      {!isCredit && flow.setting.data && (
        <ZynCardPauseDrawer
          visible={flow.isPausing}
          onClose={flow.closePause}
          cardDossierNumber={flow.cardId}
          currentCardSetting={flow.setting.data}
          ndg={flow.ndg}
          debitCardMaskedPan={flow.maskedPan}
          onDone={flow.trackPaused}
        />
      )}
    </>
  );
}

const Choice = ({ flow: { isCredit, draft, setDraft } }: { flow: ReturnType<typeof useCardAuthorizations> }) => (
  <View style={styles.facts}>
    <ZynSwitch
      label={texts.ecommerce}
      isOn={draft.ecommerce === 'Y'}
      onToggle={(isOn) => setDraft({ ecommerce: flagOf(isOn) })}
    />
    {!isCredit && (
      <ZynSwitch
        label={texts.gambling}
        isOn={draft.gambling === 'Y'}
        onToggle={(isOn) => setDraft({ gambling: flagOf(isOn) })}
      />
    )}
    <ZynText as="label">{texts.area}</ZynText>
    <ZynRadioGroup
      label={texts.area}
      values={areaCodes}
      selected={draft.geoControl}
      onChangeSelected={(geoControl) => setDraft({ geoControl })}
      style={styles.choice}
    >
      {areaCodes.map((code) => (
        <ZynCard key={code} goToButton title={areas[code]} />
      ))}
    </ZynRadioGroup>
  </View>
);

const Uses = ({ setting, isCredit }: { setting: InControlSetting; isCredit: boolean }) => (
  <>
    <Use label={texts.ecommerce} isOn={setting.ecommerce === 'Y'} />
    {!isCredit && <Use label={texts.gambling} isOn={setting.gambling === 'Y'} />}
    <Fact label={texts.area} value={areas[setting.geoControl ?? '']} />
  </>
);

const Use = ({ label, isOn }: { label: string; isOn: boolean }) => (
  <View>
    <ZynText as="caption">{label}</ZynText>
    <ZynStateDot active={isOn} />
  </View>
);

const styles = StyleSheet.create({
  facts: { gap: Space.large },
  choice: { gap: Space.medium },
});
