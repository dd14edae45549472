import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { MessageDrawer } from '../../../Components/MessageDrawer';
import { RegistryUpdateDrawer } from '../../../Components/RegistryUpdateDrawer';
import { TextLink } from '../../../Components/TextLink';
import { ZynText } from '../../../Components/ZynText';
import type { PickedFile } from '../../../Services/files';
import { Space } from '../../../Theme';
import { PaymentRecap } from '../../Payments/PaymentRecap';
import type { Profile } from '../ProfileEdit/personalData';
import { ProfileEditFlow, WithProfile } from '../ProfileEdit/ProfileEditScreen';
import { sendProof } from '../ProfileEdit/proof';
import { ProofDrawer } from '../ProfileEdit/ProofDrawer';
import { texts as shared } from '../ProfileEdit/texts';
import { useProfileEdit } from '../ProfileEdit/useProfileEdit';
import { YesNo } from '../YesNo';
import { texts, usaResidencyEdit } from './usaResidencyEdit';

export const UserProfileEditUSAResidencyScreen = () => (
  <>
    <WithProfile title={texts.title}>{(profile) => <Form profile={profile} />}</WithProfile>
    <RegistryUpdateDrawer />
  </>
);

function Form({ profile }: { profile: Profile }) {
  const edit = useProfileEdit(usaResidencyEdit, profile);
  const [isTrue, setIsTrue] = useState(!!profile.person.registry?.usacitizenship);
  const [documentId, setDocumentId] = useState<string>();
  const [open, setOpen] = useState<'more' | 'upload'>();
  const [forcedStep, setForcedStep] = useState<number>();
  const close = () => setOpen(undefined);

  async function send(file: PickedFile): Promise<void> {
    const { page, log } = usaResidencyEdit;
    const at = { page, step_number: 3, step_name: shared.summary };
    const id = await sendProof({ file, documentType: '152', of: 'usa', log: `${log}: upload image`, at });
    if (!id) return;
    setDocumentId(id);
    edit.reach(2, shared.summary);
    setForcedStep(1);
  }

  return (
    <>
      <ProfileEditFlow
        edit={edit}
        forcedStep={forcedStep}
        setForcedStep={() => setForcedStep(undefined)}
        items={[
          {
            title: edit.titleOf(0, texts.title),
            back: shared.backToHub,
            next: texts.add,
            nextOuterLabel: texts.note,
            disableChangeStepNext: true,
            actionBack: edit.leave,
            actionNext: () => setOpen('upload'),
          },
        ]}
        changed={() => ({ usaCitizenFlag: isTrue, usadocument: { identificationNumber: documentId, docType: 8 } })}
      >
        <View style={styles.form}>
          <ZynText>{texts.statement}</ZynText>
          <YesNo label={texts.statement} value={isTrue} onChange={setIsTrue} />
          <View>
            <ZynText>{texts.fatca}</ZynText>
            <TextLink text={texts.whatIsIt} onPress={() => setOpen('more')} />
          </View>
        </View>
        <PaymentRecap sections={[{ rows: [[texts.answer, isTrue ? shared.yes : shared.no]] }]} />
      </ProfileEditFlow>
      <ProofDrawer
        visible={open === 'upload'}
        onClose={close}
        title={edit.titleOf(1, texts.upload.title)}
        text={edit.subtitleOf(1, texts.upload.text)}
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
