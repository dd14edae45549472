export { UserProfileDataScreen as UserProfileData } from './PersonalData/UserProfileDataScreen';
export { UserProfileDataSuccessExtractScreen as UserProfileDataSuccessExtract } from './PersonalData/UserProfileDataSuccessExtractScreen';
export { UserProfileEditMaritalStatusScreen as UserProfileEditMaritalStatus } from './MaritalStatus/UserProfileEditMaritalStatusScreen';
export { UserProfileEditSecondaryContactsScreen as UserProfileEditSecondaryContacts } from './SecondaryContacts/UserProfileEditSecondaryContactsScreen';
export { UserProfileEditSonsNumberScreen as UserProfileEditSonsNumber } from './SonsNumber/UserProfileEditSonsNumberScreen';
