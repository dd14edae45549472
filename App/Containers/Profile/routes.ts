import { lazyScreens } from '../../Components/LazyScreen';

/** Set for customers who come back with a token: they have read the first page. */
export interface ProfileEditParams {
  page?: 'edit';
}

declare module '../../Services/navigation' {
  interface Routes {
    UserProfileData: undefined;
    UserProfileDataSuccessExtract: undefined;
    UserProfileDataPrivacy: undefined;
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
