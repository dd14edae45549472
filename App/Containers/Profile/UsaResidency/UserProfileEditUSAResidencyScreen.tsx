import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { MessageDrawer } from '../../../Components/MessageDrawer';
import { RegistryUpdateDrawer } from '../../../Components/RegistryUpdateDrawer';
import { StepNotDone } from '../../../Components/StepFlow';
import { TextLink } from '../../../Components/TextLink';
import { ZynText } from '../../../Components/ZynText';
import { useTexts } from '../../../Services/content';
import type { PickedFile } from '../../../Services/files';
import { Space } from '../../../Theme';
import { PaymentRecap } from '../../Payments/PaymentRecap';
import type { Profile } from '../ProfileEdit/personalData';
import { ProfileSteps, WithProfile } from '../ProfileEdit/ProfileEditScreen';
import { sendProof } from '../ProfileEdit/proof';
import { ProofDrawer } from '../ProfileEdit/ProofDrawer';
import { texts as shared } from '../ProfileEdit/texts';
import { useProfileEdit } from '../ProfileEdit/useProfileEdit';
import { YesNo } from '../YesNo';
import { texts, usaResidencyEdit } from './usaResidencyEdit';

export const UserProfileEditUSAResidencyScreen = () => (
  <>
    <WithProfile title={texts.title.builtIn}>{(profile) => <Form profile={profile} />}</WithProfile>
    <RegistryUpdateDrawer />
  </>
);

function Form({ profile }: { profile: Profile }) {
  const edit = useProfileEdit(usaResidencyEdit, profile);
  const t = useTexts(usaResidencyEdit.content, texts);
  const at = useState<'form' | 'summary'>('form');
  const [, goTo] = at;
  const [isTrue, setIsTrue] = useState(!!profile.person.registry?.usacitizenship);
  const [documentId, setDocumentId] = useState<string>();
  const [open, setOpen] = useState<'more' | 'upload'>();
  const close = () => setOpen(undefined);

  async function send(file: PickedFile): Promise<void> {
    const { page, log } = usaResidencyEdit;
    const at = { page, step_number: 3, step_name: shared.summary };
    const id = await sendProof({ file, documentType: '152', of: 'usa', log: `${log}: upload image`, at });
    if (!id) return;
    setDocumentId(id);
    edit.trackStep(2, shared.summary);
    goTo('summary');
  }

  return (
    <>
      <ProfileSteps
        edit={edit}
        at={at}
        steps={{
          form: {
            title: t.title,
            back: shared.backToHub,
            next: texts.add,
            nextOuterLabel: texts.note,
            // Opens the upload drawer instead of the next step. The summary follows after the upload.
            onNext: () => {
              setOpen('upload');
              throw new StepNotDone();
            },
            body: (
              <View style={styles.form}>
                <ZynText>{texts.statement}</ZynText>
                <YesNo label={texts.statement} value={isTrue} onChange={setIsTrue} />
                <View>
                  <ZynText>{texts.fatca}</ZynText>
                  <TextLink text={texts.whatIsIt} onPress={() => setOpen('more')} />
                </View>
              </View>
            ),
          },
        }}
        summary={{ body: <PaymentRecap sections={[{ rows: [[texts.answer, isTrue ? shared.yes : shared.no]] }]} /> }}
        changed={() => ({ usaCitizenFlag: isTrue, usadocument: { identificationNumber: documentId, docType: 8 } })}
      />
      <ProofDrawer
        visible={open === 'upload'}
        onClose={close}
        title={t.upload.title}
        text={t.upload.text}
        onFile={(file) => void send(file)}
      />
      <MessageDrawer
        visible={open === 'more'}
        onClose={close}
        title={texts.fatca}
        texts={[texts.more]}
        button={texts.understood}
        trackingPath={usaResidencyEdit.page}
      />
    </>
  );
}

const styles = StyleSheet.create({ form: { gap: Space.large } });
