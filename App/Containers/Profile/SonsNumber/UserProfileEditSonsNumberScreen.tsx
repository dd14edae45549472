import { useState } from 'react';
import { RegistryUpdateDrawer } from '../../../Components/RegistryUpdateDrawer';
import { ZynInputText } from '../../../Components/ZynInputText';
import { ValidationPatterns } from '../../../Utils/validation';
import { PaymentRecap } from '../../Payments/PaymentRecap';
import type { Profile } from '../ProfileEdit/personalData';
import { ProfileEditFlow, WithProfile } from '../ProfileEdit/ProfileEditScreen';
import { texts as shared } from '../ProfileEdit/texts';
import { useProfileEdit } from '../ProfileEdit/useProfileEdit';
import { sonsNumberEdit, texts } from './sonsNumberEdit';

export const UserProfileEditSonsNumberScreen = () => (
  <>
    <WithProfile title={texts.title}>{(profile) => <Form profile={profile} />}</WithProfile>
    <RegistryUpdateDrawer />
  </>
);

function Form({ profile }: { profile: Profile }) {
  const edit = useProfileEdit(sonsNumberEdit, profile);
  const stored = profile.person.registry?.numberOfSons;
  const [typed, setTyped] = useState<string>();
  const shown = typed ?? String(stored ?? '');
  return (
    <ProfileEditFlow
      edit={edit}
      items={[
        {
          title: edit.titleOf(0, texts.title),
          back: shared.backToHub,
          next: shared.next,
          disableCTA: shown === '',
          actionBack: edit.leave,
          actionNext: () => edit.reach(2, shared.summary),
        },
      ]}
      changed={() => ({ sonsNumber: typed ?? stored })}
    >
      <ZynInputText
        label={texts.label}
        value={shown}
        number
        integer
        onChangeText={(text) => {
          if (ValidationPatterns.NUMERIC.test(text)) setTyped(text);
        }}
      />
      <PaymentRecap sections={[{ rows: [[texts.label, shown]] }]} />
    </ProfileEditFlow>
  );
}
