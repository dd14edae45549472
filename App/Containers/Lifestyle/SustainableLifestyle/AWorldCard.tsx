import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useRef, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { ZynButton } from '../../../Components/ZynButton';
import { navigate } from '../../../Services/navigation';
import { trackPushEvent } from '../../../Services/pushEvents';
import { actions, store, useSelector } from '../../../Store';
import { userSelectors } from '../../../Store/userSelectors';
import { font, Palette } from '../../../Theme';
import { getErrorMessage } from '../../../Utils/errorMessagesByCode';
import { settings } from '../../../Utils/settings';
import { checkAWorldSignup, generateJWT } from '../Footprint/footprintService';
import { texts } from './texts';

const { aworld } = texts;

async function signUp(): Promise<void> {
  const state = store.getState();
  const { name, surname } = userSelectors.getPersonaBD(state)?.registry ?? {};
  const token = await generateJWT(name ?? '', surname ?? '', userSelectors.getEmailPersonaBD(state));
  if (!token) return Promise.reject(new Error('The bank has given no token'));
  navigate('WebView', {
    props: {
      uri: settings.sustainabilityPartnerURL,
      // Not in the address, where it could be read by others.
      method: 'POST',
      body: `token=${encodeURIComponent(token)}`,
      backButtonText: 'Indietro',
    },
  });
}

/** Invites customers who don't know the partner yet. */
export function AWorldCard() {
  const ndg = useSelector(userSelectors.getBDNdg);
  const [isKnown, setIsKnown] = useState(true);
  const [isBusy, setIsBusy] = useState(false);
  const isInvited = useRef(false);
  // Whoever comes back from the partner may have signed up.
  useFocusEffect(
    useCallback(() => {
      if (!ndg) return;
      checkAWorldSignup(ndg).then(
        (exists) => {
          setIsKnown(exists);
          if (exists && isInvited.current) trackPushEvent('aworld-iscrizione-ok');
          isInvited.current = false;
        },
        () => {},
      );
    }, [ndg]),
  );
  if (isKnown) return null;

  const press = () => {
    isInvited.current = true;
    setIsBusy(true);
    signUp()
      .catch((error) => void store.dispatch(actions.handleApiError({ mainMessage: getErrorMessage(error) })))
      .finally(() => setIsBusy(false));
  };
  return (
    <View style={styles.card}>
      <Text role="heading" style={styles.title}>
        {aworld.title}
      </Text>
      <Text style={styles.text}>{aworld.description}</Text>
      <ZynButton buttonType="secondary" text={aworld.button} isLoading={isBusy} onPress={press} />
    </View>
  );
}

const styles = StyleSheet.create({
  card: { gap: 12, marginTop: 24, padding: 20, borderRadius: 16, backgroundColor: Palette.tint.soft },
  title: { ...font('Bold', 16, 24), color: Palette.text.main },
  text: { ...font('Regular', 14, 24), color: Palette.text.main },
});
