import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { Fact } from '../../../Components/Fact';
import { HowItWorks } from '../../../Components/HowItWorks';
import { OperationDrawer } from '../../../Components/OperationDrawer';
import { ReadState } from '../../../Components/ReadState';
import { SeparatorLine } from '../../../Components/SeparatorLine';
import { ServiceIntro } from '../../../Components/ServiceIntro';
import { Shimmer } from '../../../Components/Shimmer';
import { TextLink } from '../../../Components/TextLink';
import { ZynButton } from '../../../Components/ZynButton';
import { ZynStateDot } from '../../../Components/ZynStateDot';
import { ZynText } from '../../../Components/ZynText';
import { ApplicationStyles, Palette, Space } from '../../../Theme';
import { formatMoney } from '../../../Utils/amounts';
import { isOfDigitalBank } from '../productPages';
import type { ProductPageProps } from '../productPages';
import { ServicePage } from '../ServicePage';
import { AlertSteps } from './AlertSteps';
import { catalogue, isOfChannel } from './catalogue';
import type { AlertCode } from './catalogue';
import type { SmsPage } from './smsPages';
import { codedChange, serviceSwitchOff, signedChange } from './smsService';
import type { SmsAlert } from './smsService';
import { texts } from './texts';
import { useNotificationSms } from './useNotificationSms';
import type { SmsFlow } from './useNotificationSms';

interface PartProps {
  row: SmsPage;
  flow: SmsFlow;
}

export function NotificationSms(props: ProductPageProps<SmsPage>) {
  const { row } = props;
  const flow = useNotificationSms(props);
  const { alert } = flow;
  if (flow.isChanging && alert) return <AlertSteps row={row} alert={alert} flow={flow} />;
  // The alert's own page also stays open while its data is missing after a lost answer.
  const isOpen = alert || (flow.code && flow.alertRead.data === undefined);
  return (
    <>
      {row.hasList && !isOpen ? <AlertList row={row} flow={flow} /> : <SingleAlert row={row} flow={flow} />}
      <SwitchOffDrawer row={row} flow={flow} />
    </>
  );
}

interface StateProps {
  /** Undefined if the alert isn't loaded. */
  isOn?: boolean;
  isLoading?: boolean;
  link?: { text: string; label: string; onPress: () => void };
}

const State = ({ isOn, isLoading, link }: StateProps) => (
  <View>
    <ZynText as="caption">{texts.state}</ZynText>
    {isLoading ? (
      <Shimmer style={styles.loading} />
    ) : (
      <View style={ApplicationStyles.ends}>
        {isOn === undefined ? (
          <ZynText style={styles.notLoaded}>{texts.notLoaded}</ZynText>
        ) : (
          <ZynStateDot active={isOn} />
        )}
        {link && <TextLink {...link} />}
      </View>
    )}
  </View>
);

function AlertList({ row, flow }: PartProps) {
  const { t, read, channel, isChangeable, choose, askToSwitchOff } = flow;
  const linkOf = (alert: SmsAlert, name: string) => {
    if (alert.isOn === undefined)
      return { text: texts.retry, label: `${texts.retry}: ${name}`, onPress: channel.retry };
    if (!isChangeable) return undefined;
    const text = alert.isOn ? texts.turnOff : texts.turnOn;
    return { text, label: `${text} ${name}`, onPress: () => (alert.isOn ? askToSwitchOff(alert) : choose(alert)) };
  };
  const { fontScale } = useWindowDimensions();
  return (
    <ServicePage title={t.title} back={texts.back} onBack={flow.back}>
      <ReadState read={read}>
        {(alerts) =>
          alerts.map((alert, index) => {
            const { title, explanation } = t.alerts[alert.code];
            const name = catalogue[alert.code].rowTitle ?? catalogue[alert.code].title;
            return (
              <View key={alert.code} style={styles.alert}>
                {index > 0 && <SeparatorLine color={Palette.line.main} />}
                <View style={ApplicationStyles.ends}>
                  <ZynText as="heading" style={[styles.name, { minWidth: 120 * fontScale }]}>
                    {name}
                  </ZynText>
                  <HowItWorks
                    title={title}
                    text={explanation}
                    label={`Come funziona ${name}?`}
                    page={row.alerts[alert.code] ?? undefined}
                  />
                </View>
                <State
                  isOn={alert.isOn}
                  isLoading={alert.isOn === undefined && channel.isLoading}
                  link={linkOf(alert, name)}
                />
                {alert.isOn && !!alert.phone && (
                  <View style={ApplicationStyles.ends}>
                    <Fact label={texts.phone} value={alert.phone} />
                    {isChangeable && (
                      <TextLink text={texts.modify} label={`${texts.modify} ${name}`} onPress={() => choose(alert)} />
                    )}
                  </View>
                )}
              </View>
            );
          })
        }
      </ReadState>
    </ServicePage>
  );
}

function buttonOf({ product }: SmsPage, { code, isOn }: SmsAlert): string {
  if (isOn) return texts.modify;
  if (product === 'C_COR') return 'Attiva notifiche';
  if (product === 'C_DEB') return 'Attiva servizio SMS';
  if (product === 'PP') return texts.turnOn;
  return `Attiva SMS ${catalogue[code].inButton ?? catalogue[code].title.toLowerCase()}`;
}

const firstSentence = (text: string) => /^.*?\.(?=\s)/s.exec(text)?.[0] ?? text;

function SingleAlert({ row, flow }: PartProps) {
  const { alertRead, alert, isChangeable, isPermanentlyBlocked, begin, askToSwitchOff } = flow;
  const { product } = row;
  const code = flow.code ?? (Object.keys(row.alerts)[0] as AlertCode);
  const { title, link, explanation } = flow.t.alerts[code];
  const hasThreshold = product === 'CA' || isOfDigitalBank(row);
  // Revolving credits have no link that switches the alert on or off. Accounts and debit cards have only one for off:
  // the button at the bottom switches the alert on.
  const canSwitch = isChangeable && product !== 'CR' && (alert?.isOn || !isOfDigitalBank(row));
  return (
    <ServicePage
      title={title}
      back={row.hasList ? texts.title : texts.back}
      onBack={flow.back}
      help={<HowItWorks light link={link} title={title} text={explanation} page={row.page} />}
      bottom={
        alert &&
        !isPermanentlyBlocked && (
          <ZynButton
            buttonType="primary"
            text={buttonOf(row, alert)}
            disabled={!isChangeable}
            onPress={() => begin(alert)}
          />
        )
      }
    >
      <ReadState read={alertRead}>
        {() =>
          alert && (
            <View style={styles.alert}>
              {product === 'C_DEB' && <ZynText as="heading">{catalogue.UTIL.title}</ZynText>}
              <State
                isOn={alert.isOn}
                link={
                  canSwitch
                    ? {
                        text: alert.isOn ? texts.turnOff : texts.turnOn,
                        label: `${alert.isOn ? texts.turnOff : texts.turnOn} ${catalogue[code].title}`,
                        onPress: () => (alert.isOn ? askToSwitchOff(alert) : begin(alert)),
                      }
                    : undefined
                }
              />
              {!alert.isOn && isChangeable && (
                <ServiceIntro
                  icon="icon-zyner-notification"
                  // Show only the first sentence of the antifraud text: the rest is about exchange rates.
                  text={code === 'UTIL' ? firstSentence(explanation) : explanation}
                />
              )}
              {alert.isOn && <Fact label={texts.phone} value={alert.phone} />}
              {alert.isOn && hasThreshold && alert.threshold > 0 && (
                <Fact
                  label={product === 'C_COR' ? texts.accountThreshold : texts.threshold}
                  value={`${formatMoney(alert.threshold)} €`}
                />
              )}
            </View>
          )
        }
      </ReadState>
    </ServicePage>
  );
}

function SwitchOffDrawer({ row, flow }: PartProps) {
  const { switchOffDrawer } = flow;
  if (!switchOffDrawer) return null;
  const { code, node, ...drawer } = switchOffDrawer;
  const { title, text } = flow.t.alerts[code].off;
  const props = { ...drawer, title, text, trackingPath: node };
  if (!isOfChannel(code)) {
    return <OperationDrawer {...props} operation={serviceSwitchOff} button={texts.confirmByCode} />;
  }
  return isOfDigitalBank(row) ? (
    <OperationDrawer {...props} operation={signedChange} />
  ) : (
    <OperationDrawer {...props} operation={codedChange} button={texts.confirmByCode} />
  );
}

const styles = StyleSheet.create({
  alert: { gap: Space.medium },
  // The link moves below the alert's name only if there is no room beside the name.
  name: { flex: 1 },
  notLoaded: { flex: 1 },
  loading: { width: 96, marginVertical: 6 },
});
