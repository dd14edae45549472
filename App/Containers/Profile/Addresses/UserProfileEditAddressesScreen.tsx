import { StyleSheet, View } from 'react-native';
import { ZynCheckbox } from '../../../Components/ZynCheckbox';
import { ZynText } from '../../../Components/ZynText';
import { getCustomParam } from '../../../Services/content';
import { useNations } from '../../../Services/nations';
import { nationName } from '../../../Utils/nations';
import type { ScreenProps } from '../../../Services/navigation';
import { Space } from '../../../Theme';
import { PaymentRecap } from '../../Payments/PaymentRecap';
import type { DetailRow } from '../../Payments/PaymentRecap';
import type { Profile } from '../ProfileEdit/personalData';
import { ProfileEditFlow, WithProfile } from '../ProfileEdit/ProfileEditScreen';
import { ProofDrawer } from '../ProfileEdit/ProofDrawer';
import { texts as shared } from '../ProfileEdit/texts';
import { ProfilePage } from '../ProfilePage';
import { AddressFields } from './AddressFields';
import { isForeign } from './addresses';
import type { Addresses, TypedAddress } from './addresses';
import { texts } from './addressesEdit';
import { useAddresses } from './useAddresses';

export const UserProfileEditAddressesScreen = ({ route }: ScreenProps<'UserProfileEditAddresses'>) => (
  <WithProfile title={texts.title}>{(profile) => <Form profile={profile} wanted={route.params?.page} />}</WithProfile>
);

function Rows({ residence, domicile }: Addresses) {
  const { data: nations } = useNations();
  const rowsOf = (address: TypedAddress): DetailRow[] => [
    [texts.nation, nationName(nations, address.nation)],
    ...(isForeign(address)
      ? ([[texts.city, address.city]] as DetailRow[])
      : ([
          [texts.postcode, address.postalCode],
          [texts.municipality, address.city && `${address.city} (${address.province})`],
        ] as DetailRow[])),
    [texts.street, address.street && [address.street, address.number].filter(Boolean).join(', ')],
  ];
  return (
    <PaymentRecap
      sections={[
        { title: texts.residence, rows: rowsOf(residence) },
        { title: texts.domicile, rows: rowsOf(domicile) },
      ]}
    />
  );
}

const noteFor = (address: TypedAddress) => (isForeign(address) ? texts.abroad : texts.proof);

function Form({ profile, wanted }: { profile: Profile; wanted?: 'edit' }) {
  const addresses = useAddresses(profile, wanted);
  const { edit, form, stored, now, part, upload, hasMoved } = addresses;
  const { title, text, add, drawerTitle, drawerText } = texts.upload;
  return (
    <>
      <ProfileEditFlow
        edit={edit}
        forcedStep={upload.forcedStep}
        setForcedStep={upload.resetStep}
        introduction={
          <ProfilePage
            title={edit.titleOf(0, texts.title)}
            note={noteFor(stored.domicile)}
            button={{ text: shared.modify, onPress: addresses.begin }}
          >
            <Rows {...stored} />
          </ProfilePage>
        }
        items={[
          {
            part,
            title: edit.titleOf(1, texts.form),
            back: part === 'residence' ? texts.back : texts.backToResidence,
            next: shared.next,
            nextOuterLabel: noteFor(stored[part]),
            disableCTA: !addresses.isReady,
            disableChangeStepNext: !addresses.isLastPart,
            actionNext: addresses.goOn,
            actionBack: addresses.goBack,
          },
          {
            title: edit.titleOf(2, title),
            back: texts.form,
            next: add,
            disableChangeStepNext: true,
            skipStepNext: !hasMoved,
            skipStepBack: !hasMoved,
            actionNext: upload.open,
            actionBack: addresses.toResidence,
          },
        ]}
        summary={{ back: hasMoved ? texts.backToUpload : texts.form, actionBack: addresses.toResidence }}
        changed={addresses.changed}
      >
        <View style={styles.form}>
          <AddressFields name={part} form={form} />
          {part === 'residence' && (
            <ZynCheckbox
              text={texts.useAsDomicile}
              checked={addresses.isDomicileToo}
              disabled={isForeign(now.residence)}
              onPress={addresses.toggleDomicile}
            />
          )}
        </View>
        <ZynText>{getCustomParam(edit.components[2]) || text}</ZynText>
        <Rows {...now} />
      </ProfileEditFlow>
      <ProofDrawer
        visible={upload.isOpen}
        onClose={upload.close}
        title={edit.titleOf(3, drawerTitle)}
        text={edit.subtitleOf(3, drawerText)}
        onFile={upload.send}
      />
    </>
  );
}

const styles = StyleSheet.create({ form: { gap: Space.large } });
