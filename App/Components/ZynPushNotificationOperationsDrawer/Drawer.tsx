import { useEffect, useState, useSyncExternalStore } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { actions, store, useSelector } from '../../Store';
import { userSelectors } from '../../Store/userSelectors';
import { font, Palette } from '../../Theme';
import { SuccessAnimation } from '../SuccessAnimation';
import { ZynButton } from '../ZynButton';
import { ZynDrawer } from '../ZynDrawer';
import { ZynIcon } from '../ZynIcon';
import { ZynInputText } from '../ZynInputText';
import { ZynLogo } from '../ZynLogo';
import { createController } from './controller';
import type { Controller } from './controller';
import type { OperationDrawerType, Shown } from './takeIn';

/** What the buttons say. Only questions have a way to say no. */
const buttons: Record<OperationDrawerType, { yes: string; no?: string }> = {
  BIOMETRICS: { yes: 'Si, autorizza', no: 'No, annulla' },
  PASSWORD: { yes: 'Conferma con PASSWORD', no: 'Annulla operazione' },
  INFO: { yes: 'Ok, ho capito' },
  SHOW_OLD_OTP: { yes: 'Ok, ho capito' },
  THANK_YOU_CONFIRMED: { yes: 'Ho capito' },
  THANK_YOU_REJECTED: { yes: 'Ho capito' },
};

/** Takes over each message that the store is given, and shows it. */
export function OperationsDrawer() {
  const [controller] = useState(createController);
  const push = useSelector(userSelectors.getPushNotification);
  useEffect(() => {
    if (!push) return;
    controller.receive(push);
    store.dispatch(actions.unsetPushNotification());
  }, [push, controller]);

  const { shown, isBusy } = useSyncExternalStore(controller.subscribe, controller.getState);
  // It stays to be read while the drawer leaves.
  const [last, setLast] = useState(shown);
  if (shown && shown !== last) setLast(shown);
  return (
    <ZynDrawer visible={!!shown} onClose={isBusy ? undefined : controller.dismiss}>
      {last && <Content key={last.id} shown={last} isBusy={isBusy} controller={controller} />}
    </ZynDrawer>
  );
}

interface ContentProps {
  shown: Shown;
  isBusy: boolean;
  controller: Controller;
}

function Content({ shown, isBusy, controller }: ContentProps) {
  const { kind, title, message, code, request } = shown;
  const [password, setPassword] = useState('');
  const say = () => {
    if (!request || kind.startsWith('THANK_YOU')) controller.finish();
    else if (kind !== 'PASSWORD' || password) void controller.approve(request, password);
  };
  const { yes, no } = buttons[kind];
  return (
    <View style={styles.sheet}>
      <Picture kind={kind} />
      {!!title && (
        <Text role="heading" style={styles.title}>
          {title}
        </Text>
      )}
      {!!message && (
        <Text aria-live="polite" style={styles.message}>
          {message}
        </Text>
      )}
      {kind === 'PASSWORD' && (
        <View style={styles.wide}>
          <ZynInputText
            label="Password"
            value={password}
            onChangeText={setPassword}
            onSubmitEditing={say}
            secure
            passwordInput
            helpmsg="Inserisci la tua password di accesso"
            helpmsgAlwaysVisible
          />
        </View>
      )}
      {kind === 'SHOW_OLD_OTP' && (
        <Text selectable style={styles.code}>
          {code}
        </Text>
      )}
      <View style={styles.buttons}>
        {no && request && (
          <ZynButton
            buttonType="secondary"
            text={no}
            disabled={isBusy}
            onPress={() => void controller.reject(request)}
          />
        )}
        <ZynButton
          buttonType="primary"
          text={yes}
          disabled={kind === 'PASSWORD' && !password}
          isLoading={isBusy}
          onPress={say}
        />
      </View>
    </View>
  );
}

function Picture({ kind }: { kind: OperationDrawerType }) {
  switch (kind) {
    case 'THANK_YOU_CONFIRMED':
      return <SuccessAnimation width={110} />;
    case 'THANK_YOU_REJECTED':
      return <ZynIcon name="icon-state-error-big" width={110} height={110} />;
    default:
      return <ZynLogo />;
  }
}

const styles = StyleSheet.create({
  sheet: { alignItems: 'center', gap: 16, paddingHorizontal: 20, paddingTop: 16, paddingBottom: 24 },
  wide: { alignSelf: 'stretch' },
  title: { ...font('Bold', 21, 32), textAlign: 'center', color: Palette.text.main },
  message: { ...font('Regular', 14, 24), textAlign: 'center', color: Palette.text.main },
  code: {
    ...font('Bold', 21, 32),
    alignSelf: 'stretch',
    padding: 16,
    borderRadius: 8,
    textAlign: 'center',
    color: Palette.text.main,
    backgroundColor: Palette.surface.soft,
  },
  buttons: { alignSelf: 'stretch', gap: 12, marginTop: 8 },
});
