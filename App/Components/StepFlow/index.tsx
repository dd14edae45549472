import { useEffect, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { ApplicationStyles, Palette, Space } from '../../Theme';
import { ButtonNote } from '../ButtonNote';
import { focusHeading } from '../headingFocus';
import { MessageDrawer } from '../MessageDrawer';
import { ZynButton } from '../ZynButton';
import { ZynContainer } from '../ZynContainer';
import { ZynHeader } from '../ZynHeader';
import { ZynSafeAreaColored } from '../ZynSafeAreaColored';
import { ZynText } from '../ZynText';
import type { StepFlowItem, ZynStepFlowProps } from './props';
import { useStepFlow } from './useStepFlow';

export type { StepFlowItem } from './props';
export { StepNotDone } from './StepNotDone';
export { useSingleCallOnPageNext } from './useSingleCallOnPageNext';

/** Leads through an operation step by step. Back is the flow's, on the phone and in the browser. */
export function ZynStepFlow(props: ZynStepFlowProps) {
  const { children, rightElement, shadowedButton } = props;
  const steps = (Array.isArray(children) ? children : [children]).filter((child) => child !== null);
  const flow = useStepFlow({ ...props, count: steps.length });
  const { step, item } = flow;
  // Not all steps have a title in the header.
  useEffect(focusHeading, [step, item.part]);
  const [isLeaving, setIsLeaving] = useState(false);
  const stay = () => setIsLeaving(false);
  const question = props.context?.cancelDrawer ?? {};
  const body = [styles.body, item.containerCustomStyle, item.scrollDisabled && styles.fill];
  const cancelLink = rightElement && (
    <Pressable role="button" onPress={() => flow.unlessBusy(() => setIsLeaving(true))} style={styles.cancel}>
      <ZynText as="link" style={styles.cancelText}>
        Annulla
      </ZynText>
    </Pressable>
  );
  return (
    <ZynSafeAreaColored>
      <ZynHeader
        key={item.fadingTitle ? step : undefined}
        backButton
        backButtonText={item.back}
        onPressBackButton={flow.goBack}
        bigTitle={item.title}
        smallTitle={item.smallTitle}
        fadingTitle={item.fadingTitle}
        progressBar={steps.length > 1 && !item.hideProgressBar}
        progressBarSteps={steps.length}
        progressBarProgress={step + 0.5}
        rightElement1={cancelLink}
        customChildrenStyle={item.headerChildrenStyle}
      >
        {item.hasHeaderChildren && item.headerChildren}
      </ZynHeader>
      {item.child}
      {item.disableZynContainer ? (
        <View key={step} style={styles.fill}>
          <View style={body}>{steps[step]}</View>
        </View>
      ) : (
        <ZynContainer
          key={`${step} ${item.part}`}
          style={body}
          scrollRef={item.ref}
          scrollDisabled={item.scrollDisabled}
          bottomElement={hasFooter(item) && <Footer {...props} flow={flow} />}
          disableBottomElementPadding={shadowedButton}
        >
          {steps[step]}
        </ZynContainer>
      )}
      <MessageDrawer
        visible={isLeaving}
        onClose={stay}
        title={question.title ?? ''}
        texts={[question.text ?? '']}
        button={question.button ?? 'Sì, voglio abbandonare'}
        onConfirm={() => {
          stay();
          props.cancel?.();
        }}
        trackingPath={props.trackingPath}
        pageNameSuffix="annulla"
      />
    </ZynSafeAreaColored>
  );
}

const hasFooter = ({ next, secondaryNext, nextOuterLabel }: StepFlowItem) =>
  !!(next || secondaryNext || nextOuterLabel);

function Footer({ flow, shadowedButton, childrenCta }: ZynStepFlowProps & { flow: ReturnType<typeof useStepFlow> }) {
  const { item, next, secondaryNext } = flow;
  const note = !!item.nextOuterLabel && (
    <ButtonNote text={item.nextOuterLabel} style={shadowedButton && styles.noteOverPanel} />
  );
  const primary = !!item.next && (
    <ZynButton
      buttonType="primary"
      text={item.next}
      icon={item.nextCTAIcon}
      disabled={item.disableCTA}
      biometricsAuthentication={item.biometricsAuthentication}
      onPress={next}
    />
  );
  const secondary = !!item.secondaryNext && (
    <ZynButton
      buttonType="secondary"
      text={item.secondaryNext}
      disabled={item.disableSecondaryCTA}
      onPress={secondaryNext}
    />
  );
  if (shadowedButton) {
    return (
      <>
        {note}
        {primary && (
          <View style={styles.panel}>
            <View style={styles.panelButtons}>
              {primary}
              {secondary}
            </View>
          </View>
        )}
      </>
    );
  }
  return (
    <View style={styles.buttons}>
      {note}
      {secondary}
      {primary && childrenCta}
      {primary}
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  body: { ...ApplicationStyles.column, paddingVertical: Space.huge, paddingHorizontal: Space.page },
  cancel: { minHeight: 44, justifyContent: 'center' },
  cancelText: { color: Palette.text.onColor },
  buttons: { gap: Space.medium },
  panel: { backgroundColor: Palette.surface.main, boxShadow: '0px -6px 12px rgba(26, 129, 98, 0.14)' },
  panelButtons: { ...ApplicationStyles.column, gap: Space.medium, padding: Space.page },
  noteOverPanel: { marginBottom: 0 },
});
