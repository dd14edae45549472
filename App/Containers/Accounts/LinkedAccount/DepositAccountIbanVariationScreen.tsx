import { StyleSheet, View } from 'react-native';
import { ConfirmationPage } from '../../../Components/ConfirmationPage';
import { Fact } from '../../../Components/Fact';
import { IbanField } from '../../../Components/Form/IbanField';
import { HowItWorks } from '../../../Components/HowItWorks';
import { ReadState } from '../../../Components/ReadState';
import { ZynStepFlow } from '../../../Components/StepFlow';
import { ZynText } from '../../../Components/ZynText';
import { ZynUploadDocumentDrawer } from '../../../Components/ZynUploadDocumentDrawer';
import { Space } from '../../../Theme';
import { OwnOrOtherAccount } from '../../Payments/OwnOrOtherAccount';
import { useAccountHolder } from '../../Products/accountHolder';
import type { ProductPageProps } from '../../ProductServices/productPages';
import { useDepositAccountIbanVariationScreen } from './useDepositAccountIbanVariationScreen';

interface FlowProps {
  flow: ReturnType<typeof useDepositAccountIbanVariationScreen>;
}

/**
 * Changes the current account that is linked to a deposit account. Deposits come from the linked account, and
 * withdrawals go to it.
 */
export function DepositAccountIbanVariationScreen({ dossierNumber }: ProductPageProps) {
  const flow = useDepositAccountIbanVariationScreen(dossierNumber);
  const { done, pending } = flow.t;
  const toAccount = { text: done.account, onPress: flow.openAccount };
  if (flow.end === 'done') {
    return (
      <ConfirmationPage
        title={done.title}
        secondaryButton={{ text: done.settings, onPress: flow.openSettings }}
        button={toAccount}
      />
    );
  }
  if (flow.end === 'pending') {
    return (
      <ConfirmationPage
        isPending
        title={pending.title}
        text={pending.text}
        secondaryButton={{ text: pending.upload, onPress: flow.sendForm }}
        button={toAccount}
      />
    );
  }
  return <Steps flow={flow} />;
}

function Steps({ flow }: FlowProps) {
  const { t, request, offered, trackingPath } = flow;
  const isAbroad = request?.method === 'abroad';
  return (
    <>
      <ZynStepFlow
        at={flow.at}
        question={t.cancelDrawer}
        leave={flow.leave}
        trackingPath={trackingPath}
        steps={{
          choice: {
            title: t.choice.title,
            back: t.choice.back,
            next: t.choice.next,
            header: <HowItWorks light {...t.help} page={trackingPath} />,
            disabled: !flow.detail.data || !flow.isAllowed || !offered.isReady,
            onNext: flow.leaveChoice,
            body: <Choice flow={flow} />,
          },
          recap: {
            title: t.recap.title,
            next: isAbroad ? t.recap.addDocument : t.recap.next,
            nextOuterLabel: isAbroad ? t.recap.needsDocument : undefined,
            biometricsAuthentication: request?.method === 'own',
            onNext: flow.confirm,
            body: (
              <View style={styles.step}>
                <Fact label={t.recap.current} value={flow.current} />
                <Fact label={t.recap.wanted} value={request?.link.iban} />
              </View>
            ),
          },
          form: {
            ...t.form,
            nextCTAIcon: 'icon-download',
            onNext: flow.openForm,
            body: <ZynText>{t.form.text}</ZynText>,
          },
        }}
      />
      <ZynUploadDocumentDrawer
        visible={flow.isUploading}
        onClose={flow.closeUpload}
        onFile={flow.sendProof}
        drawerTitle={t.upload.title}
        drawerText={t.upload.text}
        hasGalleryButton={false}
        hasGenericFileButtonButton
        genericFileMimeType="application/pdf"
        genericFileWrongTypeMessage={t.upload.wrongType}
      />
    </>
  );
}

function Choice({ flow }: FlowProps) {
  const { t, deposit, current, offered } = flow;
  const { choice } = offered;
  const holder = useAccountHolder(deposit);
  return (
    <ReadState read={flow.detail}>
      {() => (
        <View style={styles.step}>
          <Fact label={t.choice.holder} value={holder} />
          <Fact label={t.choice.deposit} value={deposit.iban} />
          <Fact label={t.choice.current} value={current} />
          {flow.isAllowed && (
            <OwnOrOtherAccount choice={choice} label={t.choice.choose} otherLink={t.choice.other}>
              <IbanField
                label={t.choice.field}
                value={choice.typed}
                onChange={choice.type}
                findProblem={offered.findProblem}
                problem={offered.problem}
                status={offered.isChecking ? t.choice.checking : undefined}
                onComplete={offered.check}
              />
            </OwnOrOtherAccount>
          )}
        </View>
      )}
    </ReadState>
  );
}

const styles = StyleSheet.create({ step: { gap: Space.large } });
