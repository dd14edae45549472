import { useState } from 'react';
import { SelectField } from '../../../Components/Form/SelectField';
import { useTexts } from '../../../Services/content';
import { formatCapitalizeStr } from '../../../Utils/text';
import { PaymentRecap } from '../../Payments/PaymentRecap';
import { maritalStatusConversion, maritalStatuses, maritalStatusOf } from '../ProfileEdit/personalData';
import type { Profile } from '../ProfileEdit/personalData';
import { ProfileSteps, WithProfile } from '../ProfileEdit/ProfileEditScreen';
import { texts as shared } from '../ProfileEdit/texts';
import { useProfileEdit } from '../ProfileEdit/useProfileEdit';
import { maritalStatusEdit, texts } from './maritalStatusEdit';

export const UserProfileEditMaritalStatusScreen = () => (
  <WithProfile title={texts.title.builtIn}>{(profile) => <Form profile={profile} />}</WithProfile>
);

function Form({ profile }: { profile: Profile }) {
  const edit = useProfileEdit(maritalStatusEdit, profile);
  const t = useTexts(maritalStatusEdit.content, texts);
  const [status, setStatus] = useState(() => maritalStatusOf(profile.person));
  const shown = formatCapitalizeStr(status);
  return (
    <ProfileSteps
      edit={edit}
      steps={{
        form: {
          title: t.title,
          back: shared.backToHub,
          next: shared.next,
          onNext: () => edit.trackStep(2, shared.summary),
          body: (
            <SelectField
              label={texts.label}
              options={maritalStatuses.map((value) => ({ value: value as string, label: value }))}
              value={shown}
              shown={shown}
              onChange={setStatus}
            />
          ),
        },
      }}
      summary={{ body: <PaymentRecap sections={[{ rows: [[texts.label, shown]] }]} /> }}
      changed={() => ({ maritalStatus: maritalStatusConversion(status) })}
    />
  );
}
