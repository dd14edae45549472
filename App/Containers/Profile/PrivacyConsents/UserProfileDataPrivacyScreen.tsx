import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ConfirmationPage } from '../../../Components/ConfirmationPage';
import { HTMLBlock } from '../../../Components/HTMLBlock';
import { ReadState } from '../../../Components/ReadState';
import { OldStepFlow } from '../../../Components/StepFlow';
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

const wordFor = (value: boolean | null | undefined) => (value == null ? undefined : value ? 'SI' : 'NO');

/** What the customer lets the bank do with their data. */
export function UserProfileDataPrivacyScreen() {
  const privacy = usePrivacyConsents();
  const [explained, setExplained] = useState<Consent>();
  const [isExplaining, setIsExplaining] = useState(false);
  const explain = (consent: Consent) => () => {
    setExplained(consent);
    setIsExplaining(true);
  };
  const { page, values, titleOf } = privacy;
  const { title, button } = texts.confirmation;
  if (page === 'confirmation') {
    return (
      <ConfirmationPage
        title={titleOf(3, title)}
        button={{ text: button, onPress: () => navigateBackOnSpecificScreen('UserProfileData', undefined) }}
      />
    );
  }
  return (
    <>
      {page === 'modify' ? (
        <Steps privacy={privacy} explain={explain} />
      ) : (
        <ProfilePage title={titleOf(0, texts.title)} button={values && { text: texts.modify, onPress: privacy.begin }}>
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

function Steps({ privacy, explain }: { privacy: Consents; explain: (consent: Consent) => () => void }) {
  const isBancario = useSelector(userSelectors.getIsBancario);
  const { values, titleOf, consents } = privacy;
  return (
    <OldStepFlow
      items={[
        {
          title: titleOf(1, texts.form),
          back: texts.title,
          next: texts.modify,
          disableCTA: !privacy.hasChosen,
          actionBack: privacy.backToIntro,
          actionNext: privacy.reachSummary,
        },
        {
          title: titleOf(2, texts.summary),
          back: texts.form,
          next: texts.confirm,
          biometricsAuthentication: isBancario,
          actionNext: privacy.confirm,
        },
      ]}
      context={texts}
      rightElement
      cancel={privacy.backToIntro}
      trackingPath={privacy.trackingPath}
    >
      <View style={styles.consents}>
        <ZynText as="heading">{texts.section}</ZynText>
        {consents.map((consent) => (
          <View key={consent.field} style={styles.question}>
            <Statement label={consent.label} text={consent.text} onMore={explain(consent)} />
            <YesNo
              label={consent.label}
              value={values?.[consent.field]}
              onChange={(value) => privacy.choose(consent.field, value)}
            />
          </View>
        ))}
      </View>
      <View style={styles.consents}>
        <ZynText as="heading">{texts.section}</ZynText>
        {consents.map(({ field, label, text }) => (
          <Statement key={field} label={label} text={text} answer={wordFor(values?.[field])} />
        ))}
      </View>
    </OldStepFlow>
  );
}

const styles = StyleSheet.create({
  consents: { gap: Space.large },
  question: { gap: Space.medium },
  whole: { gap: Space.medium, paddingHorizontal: Space.page },
});
