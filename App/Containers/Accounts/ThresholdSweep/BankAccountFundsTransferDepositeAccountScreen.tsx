import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { ConfirmationSheet } from '../../../Components/ConfirmationSheet';
import { FormControllerAmount } from '../../../Components/Form/FormControllerAmount';
import { ReadState } from '../../../Components/ReadState';
import { OldStepFlow } from '../../../Components/StepFlow';
import { TextLink } from '../../../Components/TextLink';
import { ZynButton } from '../../../Components/ZynButton';
import { ZynDrawer } from '../../../Components/ZynDrawer';
import { ZynIcon } from '../../../Components/ZynIcon';
import type { IconName } from '../../../Components/ZynIcon';
import { ZynStateDot } from '../../../Components/ZynStateDot';
import { ZynText } from '../../../Components/ZynText';
import { cmsText, useCms } from '../../../Services/content';
import { font, Space } from '../../../Theme';
import { centsOf, formatAmount, formatEuros } from '../../../Utils/amounts';
import { formatCapitalizeWordsString } from '../../../Utils/text';
import { Fact } from '../../ProductServices/Fact';
import { HowItWorks } from '../../ProductServices/HowItWorks';
import type { ProductPageProps } from '../../ProductServices/productPages';
import { ServicePage } from '../../ProductServices/ServicePage';
import type { FundsTransferStatus } from './BankAccountFundsTransferDepositeAccountService';
import { texts } from './texts';
import {
  limits,
  useBankAccountFundsTransferDepositeAccountScreen,
} from './useBankAccountFundsTransferDepositeAccountScreen';

interface MissingProps {
  icon: IconName;
  width: number;
  title: string;
  children: ReactNode;
}

/** What the customer lacks. */
const Missing = ({ icon, width, title, children }: MissingProps) => (
  <View style={styles.missing}>
    <ZynIcon name={icon} width={width} height={width * 0.625} />
    <ZynText as="heading" style={styles.centred}>
      {title}
    </ZynText>
    <ZynText style={styles.centred}>{children}</ZynText>
  </View>
);

const isReady = ({ linked, isCDOwner }: FundsTransferStatus) => !!linked && isCDOwner;

/** Lets what a current account holds above a threshold go to the customer's deposit account each month. */
export function BankAccountFundsTransferDepositeAccountScreen({ dossierNumber }: ProductPageProps) {
  const components = useCms('DarvessaComponent');
  const titleOf = (place: number, builtIn: string) => cmsText(components[place]?.title, builtIn);
  const { page, status, account, cents, ...flow } = useBankAccountFundsTransferDepositeAccountScreen(dossierNumber, {
    activation: titleOf(3, texts.done.activation),
    change: titleOf(5, texts.done.change),
    end: titleOf(7, texts.done.end),
  });
  const { trackingPath } = flow;
  const { linked } = status.data ?? {};
  const title = titleOf(0, texts.intro.title);
  const holder = formatCapitalizeWordsString(flow.name);

  const help = (
    <HowItWorks
      light
      text={cmsText(components[0]?.subtitle, texts.help)}
      title={titleOf(0, texts.infoDrawer.title)}
      explanation={cmsText(components[0]?.text, texts.infoDrawer.text)}
      button={texts.infoDrawer.button}
      page={trackingPath}
    />
  );
  const accounts = (
    <>
      <Fact label={texts.holder} value={holder} />
      <Fact label={texts.current} value={account.iban} />
      <Fact label={texts.deposit} value={linked?.iban} />
    </>
  );
  const field = (
    <FormControllerAmount
      {...limits}
      label={texts.field}
      infoMessage={cents === null ? texts.required : cents % 100 ? texts.wholeEuros : undefined}
      defaultValue={cents === null ? undefined : formatAmount(cents)}
      onChangeValue={flow.setCents}
      onBlur={flow.setCents}
    />
  );

  if (page === 'active') {
    return (
      <OldStepFlow
        items={[
          {
            ...texts.step1,
            title: titleOf(1, texts.step1.title),
            back: title,
            actionNext: flow.reachThreshold,
            actionBack: flow.toIntro,
          },
          {
            ...texts.step2,
            title: titleOf(2, texts.step2.title),
            back: titleOf(1, texts.step2.back),
            disableCTA: !flow.isReady,
            biometricsAuthentication: true,
            actionNext: flow.confirmActivation,
          },
        ]}
        context={texts}
        rightElement
        cancel={flow.toIntro}
        trackingPath={trackingPath}
      >
        <View style={styles.facts}>{accounts}</View>
        {field}
      </OldStepFlow>
    );
  }
  if (page === 'edit') {
    return (
      <ServicePage
        title={titleOf(4, texts.edit.title)}
        back={titleOf(0, texts.edit.back)}
        onBack={flow.toIntro}
        onCancel={flow.toIntro}
        help={help}
        bottom={
          <ZynButton
            buttonType="primary"
            biometricsAuthentication
            disabled={!flow.isReady}
            onPress={flow.confirmChange}
          />
        }
      >
        {field}
      </ServicePage>
    );
  }

  function buttonFor(now: FundsTransferStatus) {
    const { noDeposit, notLinked, intro } = texts;
    if (!now.hasDepositAccount) return { text: noDeposit.button, onPress: flow.discover };
    if (!now.isActive) {
      return isReady(now)
        ? { text: intro.button, onPress: flow.activate }
        : { text: notLinked.button, onPress: flow.linkAccounts };
    }
    return isReady(now) ? { text: intro.change, onPress: flow.edit } : undefined;
  }
  const button = status.data && buttonFor(status.data);
  const { disableDrawer } = texts;
  return (
    <ServicePage
      title={title}
      back={texts.intro.back}
      onBack={flow.back}
      help={help}
      bottom={button && <ZynButton buttonType="primary" {...button} />}
    >
      <ReadState read={status} failureText={texts.failed}>
        {(now) => (
          <>
            <View style={styles.state}>
              <View>
                <ZynText as="caption">{texts.state}</ZynText>
                <ZynStateDot active={now.isActive} />
              </View>
              {now.isActive && isReady(now) && <TextLink text={texts.intro.end} onPress={flow.askToEnd} />}
            </View>
            {now.isActive && isReady(now) && (
              <>
                <Fact label={texts.threshold} value={formatEuros(centsOf(now.threshold))} />
                {accounts}
              </>
            )}
            {!now.hasDepositAccount && (
              <Missing icon="icon-zyner-contodeposito" width={128} title={texts.noDeposit.title}>
                {texts.noDeposit.text}
              </Missing>
            )}
            {now.hasDepositAccount && !now.isActive && !isReady(now) && (
              <Missing icon="icon-contocorrente-contodeposito" width={160} title={texts.notLinked.title}>
                {texts.notLinked.text.map(({ text, bold }) => (
                  <ZynText key={text} style={bold && styles.bold}>
                    {text}
                  </ZynText>
                ))}
              </Missing>
            )}
          </>
        )}
      </ReadState>
      <ZynDrawer visible={flow.isEnding} onClose={flow.stay}>
        <ConfirmationSheet
          ready
          biometricsAuthentication
          title={titleOf(6, disableDrawer.title)}
          onConfirm={flow.confirmEnding}
          onClose={flow.stay}
        >
          <ZynText>{cmsText(components[6]?.subtitle, disableDrawer.text)}</ZynText>
        </ConfirmationSheet>
      </ZynDrawer>
    </ServicePage>
  );
}

const styles = StyleSheet.create({
  facts: { gap: Space.large },
  state: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  missing: { alignItems: 'center', gap: Space.large, paddingTop: Space.huge },
  centred: { textAlign: 'center' },
  bold: font('SemiBold', 14, 24),
});
