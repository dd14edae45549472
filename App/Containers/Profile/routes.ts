import { lazyScreens } from '../../Components/LazyScreen';
import type { Consent } from './ProviderConsents/providers';

/** Set when customers come back to the form with a new token: they have already seen the introduction. */
interface ProfileEditParams {
  page?: 'edit';
}

declare module '../../Services/navigation' {
  interface Routes {
    UserProfileData: undefined;
    UserProfileDataSuccessExtract: undefined;
    UserProfileDataPrivacy: undefined;
    ThirdPartAuthorization: undefined;
    UserProfileDeleteAccount: undefined;
    UserProfileEditPhoneNumber: undefined;
    UserProfileEditToken: undefined;
    ChangeBankInfo: undefined;
    UserProfileBankAccountDetail: undefined;
    /** Links from outside the app can open the page of a consent, but they don't name the consent. */
    ThirdPartAuthorizationDetail: { thirdPart?: Consent } | undefined;
    UserProfileEditMaritalStatus: undefined;
    UserProfileEditSonsNumber: undefined;
    UserProfileEditUSAResidency: undefined;
    UserProfileEditJobInfo: ProfileEditParams | undefined;
    UserProfileEditAddresses: ProfileEditParams | undefined;
    UserProfileEditIdentificationDocument: ProfileEditParams | undefined;
    UserProfileEditSecondaryContacts: ProfileEditParams | undefined;
  }
}

export const profileRoutes = {
  Auth: lazyScreens(
    () => import('./screens'),
    [
      'UserProfileData',
      'UserProfileDataSuccessExtract',
      'UserProfileDataPrivacy',
      'ThirdPartAuthorization',
      'UserProfileDeleteAccount',
      'UserProfileEditPhoneNumber',
      'UserProfileEditToken',
      'ChangeBankInfo',
      'UserProfileBankAccountDetail',
      'ThirdPartAuthorizationDetail',
      'UserProfileEditMaritalStatus',
      'UserProfileEditSonsNumber',
      'UserProfileEditUSAResidency',
      'UserProfileEditJobInfo',
      'UserProfileEditAddresses',
      'UserProfileEditIdentificationDocument',
      'UserProfileEditSecondaryContacts',
    ],
  ),
};
