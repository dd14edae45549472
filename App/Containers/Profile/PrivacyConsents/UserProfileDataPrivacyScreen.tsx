import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ConfirmationPage } from '../../../Components/ConfirmationPage';
import { HTMLBlock } from '../../../Components/HTMLBlock';
import { ReadState } from '../../../Components/ReadState';
import { ZynStepFlow } from '../../../Components/StepFlow';
import { ZynDrawer } from '../../../Components/ZynDrawer';
import { ZynText } from '../../../Components/ZynText';
import { navigateBackOnSpecificScreen } from '../../../Services/navigation';
import { useSelector } from '../../../Store';
import { userSelectors } from '../../../Store/userSelectors';
import { Space } from '../../../Theme';
import { ProfilePage } from '../ProfilePage';
import { Statement, YesNo } from '../YesNo';
import { texts } from './texts';
import { usePrivacyConsents } from './usePrivacyConsents';

type Consents = ReturnType<typeof usePrivacyConsents>;
type Consent = Consents['consents'][number];

const wordFor = (value: boolean | null | undefined) => (value == null ? undefined : value ? 'SÌ' : 'NO');

export function UserProfileDataPrivacyScreen() {
  const privacy = usePrivacyConsents();
  const [explained, setExplained] = useState<Consent>();
  const [isExplaining, setIsExplaining] = useState(false);
  const explain = (consent: Consent) => () => {
    setExplained(consent);
    setIsExplaining(true);
  };
  const { t, page, values } = privacy;
  if (page === 'confirmation') {
    return (
      <ConfirmationPage
        title={t.confirmation.title}
        button={{
          text: t.confirmation.button,
          onPress: () => navigateBackOnSpecificScreen('UserProfileData', undefined),
        }}
      />
    );
  }
  return (
    <>
      {page === 'modify' ? (
        <Steps privacy={privacy} explain={explain} />
      ) : (
        <ProfilePage title={t.title} button={values && { text: texts.modify, onPress: privacy.begin }}>
          <ReadState read={privacy.read}>
            {(stored) => (
              <View style={styles.consents}>
                <ZynText as="heading">{texts.section}</ZynText>
                {privacy.consents.map((consent) => (
                  <Statement
                    key={consent.field}
                    label={consent.label}
                    text={consent.text}
                    answer={wordFor(stored[consent.field])}
                    onMore={explain(consent)}
                  />
                ))}
              </View>
            )}
          </ReadState>
        </ProfilePage>
      )}
      <ZynDrawer
        visible={isExplaining}
        onClose={() => setIsExplaining(false)}
        textConfirmButton={texts.understood}
        childrenStyle={styles.whole}
      >
        <ZynText as="title">{explained?.label}</ZynText>
        {explained?.html ? <HTMLBlock source={explained.html} /> : <ZynText>{explained?.whole}</ZynText>}
      </ZynDrawer>
    </>
  );
}

interface StepsProps {
  privacy: Consents;
  explain: (consent: Consent) => () => void;
}

function Steps({ privacy, explain }: StepsProps) {
  const isBancario = useSelector(userSelectors.getIsBancario);
  const { t } = privacy;
  return (
    <ZynStepFlow
      question={texts.cancelDrawer}
      leave={privacy.backToIntro}
      trackingPath={privacy.trackingPath}
      steps={{
        consents: {
          title: t.form,
          back: texts.title.builtIn,
          next: texts.modify,
          disabled: !privacy.hasChosen,
          onNext: privacy.reachSummary,
          body: <Questions privacy={privacy} explain={explain} />,
        },
        summary: {
          title: t.summary,
          back: texts.form.builtIn,
          next: texts.confirm,
          biometricsAuthentication: isBancario,
          onNext: privacy.confirm,
          body: <Summary privacy={privacy} />,
        },
      }}
    />
  );
}

const Questions = ({ privacy: { consents, values, choose }, explain }: StepsProps) => (
  <View style={styles.consents}>
    <ZynText as="heading">{texts.section}</ZynText>
    {consents.map((consent) => (
      <View key={consent.field} style={styles.question}>
        <Statement label={consent.label} text={consent.text} onMore={explain(consent)} />
        <YesNo
          label={consent.label}
          value={values?.[consent.field]}
          onChange={(value) => choose(consent.field, value)}
        />
      </View>
    ))}
  </View>
);

const Summary = ({ privacy: { consents, values } }: Pick<StepsProps, 'privacy'>) => (
  <View style={styles.consents}>
    <ZynText as="heading">{texts.section}</ZynText>
    {consents.map(({ field, label, text }) => (
      <Statement key={field} label={label} text={text} answer={wordFor(values?.[field])} />
    ))}
  </View>
);

const styles = StyleSheet.create({
  consents: { gap: Space.large },
  question: { gap: Space.medium },
  whole: { gap: Space.medium, paddingHorizontal: Space.page },
});
