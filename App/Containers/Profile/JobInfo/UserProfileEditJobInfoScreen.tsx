import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { NationField } from '../../../Components/Form/NationField';
import { MessageDrawer } from '../../../Components/MessageDrawer';
import { useTexts } from '../../../Services/content';
import { reportFailure } from '../../../Services/failures';
import { useNations } from '../../../Services/nations';
import { ITALY, nationName } from '../../../Utils/nations';
import type { ScreenProps } from '../../../Services/navigation';
import { useRead } from '../../../Services/reads';
import { Space } from '../../../Theme';
import { PaymentRecap } from '../../Payments/PaymentRecap';
import type { DetailRow } from '../../Payments/PaymentRecap';
import { namedRow } from '../namedRow';
import { findProfession } from '../PersonalData/PersonalDataService';
import { getPersonalData, isAbroad } from '../ProfileEdit/personalData';
import type { PersonalData, Profile } from '../ProfileEdit/personalData';
import { ProfileSteps, WithProfile } from '../ProfileEdit/ProfileEditScreen';
import { texts as shared } from '../ProfileEdit/texts';
import { useProfileEdit } from '../ProfileEdit/useProfileEdit';
import { ProfilePage } from '../ProfilePage';
import { Statement, YesNo } from '../YesNo';
import { jobInfoEdit, statements, texts } from './jobInfoEdit';

export const UserProfileEditJobInfoScreen = ({ route }: ScreenProps<'UserProfileEditJobInfo'>) => (
  <WithProfile title={texts.title.builtIn}>
    {(profile) => <JobInfo profile={profile} startPage={route.params?.page} />}
  </WithProfile>
);

type Name = (typeof statements)[number]['name'];

interface Declared {
  isTrue: boolean;
  /** The country's three-letter code. Kept when the customer changes the answer to no. */
  country?: string;
}

type Declarations = Record<Name, Declared>;

function declarationsOf(profile: Profile): Declarations {
  const { countryOfActivity, fiscalResidency, politicalyExsposedFlag } = getPersonalData(profile);
  const abroad = (nation: string) => (isAbroad(nation) ? { isTrue: true, country: nation } : { isTrue: false });
  return {
    work: abroad(countryOfActivity),
    taxes: abroad(fiscalResidency),
    politics: { isTrue: politicalyExsposedFlag },
  };
}

const nationOf = ({ isTrue, country }: Declared) => (isTrue && country) || ITALY;

const changedBy = ({ work, taxes, politics }: Declarations): Partial<PersonalData> => ({
  foreignResidenceFlag: work.isTrue,
  countryOfActivity: nationOf(work),
  foreignWorkerFlag: taxes.isTrue,
  fiscalResidency: nationOf(taxes),
  politicalyExsposedFlag: politics.isTrue,
});

function useProfessionRow({ person }: Profile): DetailRow {
  const code = person.profession?.profession?.code;
  const profession = useRead(['profession', code], () => findProfession(code), {
    waits: !code,
    staysFresh: true,
    onFail: (failure) => reportFailure(failure, { log: 'UserProfileEditJobInfo: getProfessions' }),
  });
  return namedRow(texts.profession, code, profession, (name) => name);
}

function JobInfo({ profile, startPage }: { profile: Profile; startPage?: 'edit' }) {
  const edit = useProfileEdit(jobInfoEdit, profile, { hasIntroduction: true, startPage });
  const t = useTexts(jobInfoEdit.content, texts);
  const professionRow = useProfessionRow(profile);
  const { data: nations } = useNations();
  const stored = declarationsOf(profile);
  const [declared, setDeclared] = useState(stored);
  const [explained, setExplained] = useState<(typeof statements)[number]>();
  const [isExplaining, setIsExplaining] = useState(false);
  const explain = (statement: (typeof statements)[number]) => () => {
    setExplained(statement);
    setIsExplaining(true);
  };
  const declare = (name: Name, change: Partial<Declared>) =>
    setDeclared({ ...declared, [name]: { ...declared[name], ...change } });
  const isMissingCountry = (['work', 'taxes'] as const).some(
    (name) => declared[name].isTrue && !declared[name].country,
  );

  const job = <PaymentRecap sections={[{ rows: [professionRow] }]} />;
  const questions = (
    <View style={styles.statements}>
      {job}
      {statements.map((statement) => {
        const { name, label, text, country } = statement;
        const { isTrue, country: chosen } = declared[name];
        return (
          <View key={name} style={styles.question}>
            <Statement label={label} text={text} onMore={explain(statement)} />
            <YesNo label={label} value={isTrue} onChange={(value) => declare(name, { isTrue: value })} />
            {country && isTrue && (
              <NationField
                label={country}
                value={chosen}
                offers={({ acronym }) => acronym !== ITALY}
                onChange={({ acronym }) => declare(name, { country: acronym })}
              />
            )}
          </View>
        );
      })}
    </View>
  );
  const answersOf = (answers: Declarations) => (
    <View style={styles.statements}>
      {job}
      {statements.map((statement) => {
        const { isTrue, country } = answers[statement.name];
        const answer = [shared.yes, statement.country && nationName(nations, country)].filter(Boolean).join(' - ');
        return (
          <Statement
            key={statement.name}
            label={statement.label}
            text={statement.text}
            answer={isTrue ? answer : shared.no}
            onMore={explain(statement)}
          />
        );
      })}
    </View>
  );

  return (
    <>
      <ProfileSteps
        edit={edit}
        introduction={
          <ProfilePage
            title={t.title}
            button={{ text: shared.modify, onPress: () => edit.begin(() => setDeclared(stored)) }}
          >
            {answersOf(stored)}
          </ProfilePage>
        }
        steps={{
          form: {
            title: t.form,
            back: texts.title.builtIn,
            next: shared.modify,
            disabled: isMissingCountry,
            onNext: () => edit.trackStep(2, shared.summary),
            body: questions,
          },
        }}
        summary={{ body: answersOf(declared) }}
        changed={() => changedBy(declared)}
      />
      <MessageDrawer
        visible={isExplaining}
        onClose={() => setIsExplaining(false)}
        title={explained?.label ?? ''}
        texts={[explained?.more ?? '']}
        button={texts.understood}
        trackingPath={jobInfoEdit.page}
      />
    </>
  );
}

const styles = StyleSheet.create({
  statements: { gap: Space.large },
  question: { gap: Space.medium },
});
