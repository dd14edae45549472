import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ZynButton } from '../Components/ZynButton';
import { ZynCard } from '../Components/ZynCard';
import { ZynContainer } from '../Components/ZynContainer';
import { ZynHeader } from '../Components/ZynHeader';
import { ZynSafeAreaColored } from '../Components/ZynSafeAreaColored';
import { ZynStepFlow } from '../Components/StepFlow';
import { ZynText } from '../Components/ZynText';
import { navigate, navigateBack } from '../Services/navigation';
import { generateSignature } from '../Services/token';
import { useSelector } from '../Store';
import { userSelectors } from '../Store/userSelectors';
import { Space } from '../Theme';
import { Example } from './Example';
import { GalleryPages } from './GalleryPages';
import { FormPage } from './pages/Form';

const back = () => navigateBack();

const Page = ({ title, children }: React.PropsWithChildren<{ title: string }>) => (
  <ZynSafeAreaColored>
    <ZynHeader bigTitle={title} backButtonText="Back" onPressBackButton={back} />
    <ZynContainer style={styles.page}>{children}</ZynContainer>
  </ZynSafeAreaColored>
);

/** The component gallery inside the app, with the data of the logged-in customer. */
export const HomePage = () => (
  <GalleryPages onLeave={back}>
    <View style={styles.list}>
      <ZynCard goToButton title="Form" onPress={() => navigate('MyForm')} />
      <ZynCard goToButton title="Step flow" onPress={() => navigate('MyPageStep')} />
      <ZynCard goToButton title="Software token" onPress={() => navigate('RSAExample')} />
    </View>
  </GalleryPages>
);

export const MyForm = () => (
  <Page title="Form">
    <FormPage />
  </Page>
);

export const MyPageStep = () => (
  <ZynStepFlow
    question={{ title: 'Leave?', text: 'Nothing will have been done.' }}
    leave={back}
    steps={{
      first: { title: 'First step', back: 'Back', next: 'Next', body: <ZynText>Back leaves the flow.</ZynText> },
      second: { title: 'Second step', next: 'Next', body: <ZynText>Back leads to the first step.</ZynText> },
      last: { title: 'Last step', next: 'Done', onNext: back, body: <ZynText>Done leaves the flow.</ZynText> },
    }}
  />
);

const SAMPLE = JSON.stringify({ a: 'sample' });

export function RSAExample() {
  const token = useSelector(userSelectors.getCurrentToken);
  const [signature, setSignature] = useState('');
  const sign = async (serialNumber: string) => {
    const answer = await generateSignature(serialNumber, SAMPLE);
    setSignature('signature' in answer ? answer.signature : `No signature: ${answer.code}`);
  };
  return (
    <Page title="Software token">
      <Example title="this phone’s token for the customer">
        <ZynText>{token ? `${token.nickname}\n${token.serialNumber}` : 'None'}</ZynText>
      </Example>
      {token && (
        <Example title={`signature of ${SAMPLE}`}>
          {!!signature && <ZynText>{signature}</ZynText>}
          <ZynButton buttonType="secondary" text="Sign" onPress={() => void sign(token.serialNumber)} />
        </Example>
      )}
    </Page>
  );
}

const styles = StyleSheet.create({
  page: { padding: Space.page },
  list: { gap: Space.medium, marginBottom: Space.huge },
});
