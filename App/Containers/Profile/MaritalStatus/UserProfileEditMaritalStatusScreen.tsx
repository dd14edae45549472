import { useState } from 'react';
import { SelectField } from '../../../Components/Form/SelectField';
import { formatCapitalizeStr } from '../../../Utils/text';
import { PaymentRecap } from '../../Payments/PaymentRecap';
import { maritalStatusConversion, maritalStatuses, maritalStatusOf } from '../ProfileEdit/personalData';
import type { Profile } from '../ProfileEdit/personalData';
import { ProfileEditFlow, WithProfile } from '../ProfileEdit/ProfileEditScreen';
import { texts as shared } from '../ProfileEdit/texts';
import { useProfileEdit } from '../ProfileEdit/useProfileEdit';
import { maritalStatusEdit, texts } from './maritalStatusEdit';

export const UserProfileEditMaritalStatusScreen = () => (
  <WithProfile title={texts.title}>{(profile) => <Form profile={profile} />}</WithProfile>
);

function Form({ profile }: { profile: Profile }) {
  const edit = useProfileEdit(maritalStatusEdit, profile);
  const [status, setStatus] = useState(() => maritalStatusOf(profile.person));
  const shown = formatCapitalizeStr(status);
  return (
    <ProfileEditFlow
      edit={edit}
      items={[
        {
          title: edit.titleOf(0, texts.title),
          back: shared.backToHub,
          next: shared.next,
          actionBack: edit.leave,
          actionNext: () => edit.reach(2, shared.summary),
        },
      ]}
      changed={() => ({ maritalStatus: maritalStatusConversion(status) })}
    >
      <SelectField
        label={texts.label}
        options={maritalStatuses.map((value) => ({ value: value as string, label: value }))}
        value={shown}
        shown={shown}
        onChange={setStatus}
      />
      <PaymentRecap sections={[{ rows: [[texts.label, shown]] }]} />
    </ProfileEditFlow>
  );
}
