export { UserProfileDataScreen as UserProfileData } from './PersonalData/UserProfileDataScreen';
export { UserProfileDataSuccessExtractScreen as UserProfileDataSuccessExtract } from './PersonalData/UserProfileDataSuccessExtractScreen';
export { UserProfileEditMaritalStatusScreen as UserProfileEditMaritalStatus } from './MaritalStatus/UserProfileEditMaritalStatusScreen';
export { UserProfileEditSecondaryContactsScreen as UserProfileEditSecondaryContacts } from './SecondaryContacts/UserProfileEditSecondaryContactsScreen';
export { UserProfileEditSonsNumberScreen as UserProfileEditSonsNumber } from './SonsNumber/UserProfileEditSonsNumberScreen';
export { UserProfileDataPrivacyScreen as UserProfileDataPrivacy } from './PrivacyConsents/UserProfileDataPrivacyScreen';
export { UserProfileEditJobInfoScreen as UserProfileEditJobInfo } from './JobInfo/UserProfileEditJobInfoScreen';
export { UserProfileEditUSAResidencyScreen as UserProfileEditUSAResidency } from './UsaResidency/UserProfileEditUSAResidencyScreen';
