import { lazyScreens } from '../../Components/LazyScreen';
import type { Consent } from './ProviderConsents/providers';

/** Set for customers who come back with a token: they have read the first page. */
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
    /** A link from outside can name the screen, but no consent. */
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
