import { StyleSheet, View } from 'react-native';
import { ConfirmationPage } from '../../../Components/ConfirmationPage';
import { IbanField } from '../../../Components/Form/IbanField';
import { ReadState } from '../../../Components/ReadState';
import { OldStepFlow } from '../../../Components/StepFlow';
import { ZynText } from '../../../Components/ZynText';
import { ZynUploadDocumentDrawer } from '../../../Components/ZynUploadDocumentDrawer';
import { cmsText, getCustomParam, useCms } from '../../../Services/content';
import { Space } from '../../../Theme';
import { OwnOrOtherAccount } from '../../Payments/OwnOrOtherAccount';
import { useAccountHolder } from '../../ProductServices/accountHolder';
import { Fact } from '../../ProductServices/Fact';
import { HowItWorks } from '../../ProductServices/HowItWorks';
import type { ProductPageProps } from '../../ProductServices/productPages';
import { texts } from './texts';
import { useDepositAccountIbanVariationScreen } from './useDepositAccountIbanVariationScreen';

const { step1, step2, step3, help, upload, pending, done } = texts;

/** Gives a deposit account another current account: the one that feeds it, and to which its money goes back. */
export function DepositAccountIbanVariationScreen({ dossierNumber }: ProductPageProps) {
  const flow = useDepositAccountIbanVariationScreen(dossierNumber);
  const holder = useAccountHolder(flow.deposit);
  const components = useCms('DepositAccountIbanVariationComponent');
  const titleOf = (place: number, builtIn: string) => cmsText(components[place]?.title, builtIn);
  const { current, wish, trackingPath } = flow;
  const { choice, ...offered } = flow.offered;
  const toAccount = { text: done.account, onPress: flow.openAccount };

  if (flow.end === 'done') {
    return (
      <ConfirmationPage
        title={titleOf(4, done.title)}
        secondaryButton={{ text: done.settings, onPress: flow.openSettings }}
        button={toAccount}
      />
    );
  }
  if (flow.end === 'pending') {
    return (
      <ConfirmationPage
        isPending
        title={titleOf(3, pending.title)}
        text={cmsText(components[3]?.subtitle, pending.text)}
        secondaryButton={{ text: pending.upload, onPress: flow.sendForm }}
        button={toAccount}
      />
    );
  }

  const isOwn = wish?.road === 'own';
  const isAbroad = wish?.road === 'abroad';
  return (
    <>
      <OldStepFlow
        items={[
          {
            title: titleOf(0, step1.title),
            back: step1.back,
            next: texts.next,
            disableCTA: !flow.detail.data || !flow.isAllowed || !offered.isReady,
            actionNext: flow.leaveChoice,
            actionBack: flow.leave,
            hasHeaderChildren: true,
            headerChildren: (
              <HowItWorks
                light
                text={cmsText(components[0]?.subtitle, help.link)}
                title={titleOf(0, help.title)}
                explanation={cmsText(components[0]?.text, help.text)}
                button={help.button}
                page={trackingPath}
              />
            ),
          },
          {
            title: titleOf(1, step2.title),
            back: step2.back,
            next: isAbroad ? step2.addDocument : step2.next,
            nextOuterLabel: isAbroad ? step2.needsDocument : undefined,
            biometricsAuthentication: isOwn,
            actionNext: flow.confirm,
          },
          {
            title: titleOf(2, step3.title),
            back: step3.back,
            next: step3.next,
            nextCTAIcon: 'icon-download',
            actionNext: flow.openForm,
          },
        ]}
        context={texts}
        rightElement
        cancel={flow.leave}
        trackingPath={trackingPath}
        forcedStep={flow.forcedStep}
        setForcedStep={flow.endForcedStep}
      >
        <ReadState read={flow.detail}>
          {() => (
            <View style={styles.step}>
              <Fact label={step1.holder} value={holder} />
              <Fact label={step1.deposit} value={flow.deposit.iban} />
              <Fact label={step1.current} value={current} />
              {flow.isAllowed && (
                <OwnOrOtherAccount choice={choice} label={step1.choose} otherLink={step1.other}>
                  <IbanField
                    label={step1.field}
                    value={choice.typed}
                    onChange={choice.type}
                    findProblem={offered.findProblem}
                    problem={offered.problem}
                    status={offered.isChecking ? step1.checking : undefined}
                    onLeave={offered.leave}
                  />
                </OwnOrOtherAccount>
              )}
            </View>
          )}
        </ReadState>
        <View style={styles.step}>
          <Fact label={step2.current} value={current} />
          <Fact label={step2.wanted} value={wish?.link.iban} />
        </View>
        <ZynText>{getCustomParam(components[2], 'note') || step3.text}</ZynText>
      </OldStepFlow>
      <ZynUploadDocumentDrawer
        visible={flow.isUploading}
        onClose={flow.closeUpload}
        onFile={flow.sendProof}
        drawerTitle={upload.title}
        drawerText={upload.text}
        hasGalleryButton={false}
        hasGenericFileButtonButton
        genericFileMimeType="application/pdf"
        genericFileWrongTypeMessage={upload.wrongType}
      />
    </>
  );
}

const styles = StyleSheet.create({ step: { gap: Space.large } });
