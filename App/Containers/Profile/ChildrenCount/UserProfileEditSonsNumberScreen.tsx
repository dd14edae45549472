import { useState } from 'react';
import { RegistryUpdateDrawer } from '../../../Components/RegistryUpdateDrawer';
import { ZynInputText } from '../../../Components/ZynInputText';
import { useTexts } from '../../../Services/content';
import { ValidationPatterns } from '../../../Utils/validation';
import { PaymentRecap } from '../../Payments/PaymentRecap';
import type { Profile } from '../ProfileEdit/personalData';
import { ProfileSteps, WithProfile } from '../ProfileEdit/ProfileEditScreen';
import { texts as shared } from '../ProfileEdit/texts';
import { useProfileEdit } from '../ProfileEdit/useProfileEdit';
import { sonsNumberEdit, texts } from './sonsNumberEdit';

export const UserProfileEditSonsNumberScreen = () => (
  <>
    <WithProfile title={texts.title.builtIn}>{(profile) => <Form profile={profile} />}</WithProfile>
    <RegistryUpdateDrawer />
  </>
);

function Form({ profile }: { profile: Profile }) {
  const edit = useProfileEdit(sonsNumberEdit, profile);
  const t = useTexts(sonsNumberEdit.content, texts);
  const stored = profile.person.registry?.numberOfSons;
  const [typed, setTyped] = useState<string>();
  const shown = typed ?? String(stored ?? '');
  return (
    <ProfileSteps
      edit={edit}
      steps={{
        form: {
          title: t.title,
          back: shared.backToHub,
          next: shared.next,
          disabled: shown === '',
          onNext: () => edit.trackStep(2, shared.summary),
          body: (
            <ZynInputText
              label={texts.label}
              value={shown}
              number
              integer
              onChangeText={(text) => {
                if (ValidationPatterns.NUMERIC.test(text)) setTyped(text);
              }}
            />
          ),
        },
      }}
      summary={{ body: <PaymentRecap sections={[{ rows: [[texts.label, shown]] }]} /> }}
      changed={() => ({ sonsNumber: typed ?? stored })}
    />
  );
}
