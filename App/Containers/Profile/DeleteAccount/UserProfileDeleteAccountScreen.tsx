import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { ConfirmationPage } from '../../../Components/ConfirmationPage';
import { DrawerHeading } from '../../../Components/DrawerHeading';
import { HTMLBlock } from '../../../Components/HTMLBlock';
import { useBackNavigation } from '../../../Components/useBackNavigation';
import { useOperation } from '../../../Components/useOperation';
import { ZynButton } from '../../../Components/ZynButton';
import { ZynDrawer } from '../../../Components/ZynDrawer';
import { ZynText } from '../../../Components/ZynText';
import { cmsText, useCms, useTexts } from '../../../Services/content';
import { reportFailure } from '../../../Services/failures';
import { navigateBack, switchTo } from '../../../Services/navigation';
import { trackAction, trackState } from '../../../Services/tracking';
import { useSelector } from '../../../Store';
import { userSelectors } from '../../../Store/userSelectors';
import { Space } from '../../../Theme';
import { ProfilePage } from '../ProfilePage';
import { accountDeletion, forgetAccount } from './DeleteAccountService';
import { texts } from './texts';

const PAGE = 'homebanking.profilo.eliminaAccount';
const STEP = 'Elimina account';

/** Deletes only the customer's login, not their products. */
export function UserProfileDeleteAccountScreen() {
  const t = useTexts('UserProfileDeleteAccount', texts);
  const [page] = useCms('UserProfileDeleteAccount', { html: true });
  const username = useSelector(userSelectors.getUsername);
  const [isAsking, setIsAsking] = useState(false);
  const [isDone, setIsDone] = useState(false);
  useEffect(() => trackState(PAGE, { step: 'inizio', step_name: STEP, withAction: true }), []);
  const leave = () => switchTo('Login');
  // After the deletion, going back must lead to the login. The back swipe is disabled from the start.
  useBackNavigation(isDone ? leave : () => navigateBack());
  const { perform } = useOperation(accountDeletion, {
    messageFor: ({ kind }) => {
      if (kind === 'unprepared') return texts.unprepared;
      return kind === 'refused' ? texts.failed : undefined;
    },
    onDone: () => {
      setIsDone(true);
      void forgetAccount();
      const overrideConfig = {
        product_name: 'profilo',
        service_name: 'elimina-account',
        step_name: 'Riepilogo',
        step_number: 1,
        process_esit: 'ok',
      };
      trackAction('homebanking.profilo.eliminaAccount.elimina', { overrideConfig }, 'fine_richieste_ac');
      trackState(PAGE, { step: 'fine', step_name: STEP });
    },
    onProblem: ({ kind, failure }) =>
      reportFailure(failure, {
        log: `UserProfileDeleteAccount: ${kind === 'unprepared' ? 'prepareEdit' : 'executeEdit'}`,
      }),
  });

  if (isDone) {
    return (
      <ConfirmationPage title={texts.confirmation.title} button={{ text: texts.confirmation.button, onPress: leave }} />
    );
  }
  const close = () => setIsAsking(false);
  return (
    <>
      <ProfilePage title={t.title} button={{ text: t.button, onPress: () => setIsAsking(true) }}>
        <HTMLBlock isSmall customListItemIcon="icon-carousel-active" source={cmsText(page?.text, texts.body)} />
      </ProfilePage>
      <ZynDrawer
        visible={isAsking}
        onClose={close}
        trackingPath={PAGE}
        trackingStepName={t.button}
        childrenStyle={styles.question}
      >
        <DrawerHeading title={t.button} link={texts.cancel} onPress={close} />
        <ZynText>{t.question}</ZynText>
        <ZynButton buttonType="secondary" text={texts.cancel} onPress={close} />
        <ZynButton
          buttonType="new-delete"
          icon="icon-delete-white"
          text={texts.confirm}
          onPress={() => {
            close();
            void perform({ username });
          }}
        />
      </ZynDrawer>
    </>
  );
}

const styles = StyleSheet.create({
  question: { gap: Space.medium, paddingHorizontal: Space.page, paddingBottom: Space.page },
});
