import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import type { PageName } from '../../Services/tracking';
import type { ButtonType } from '../ZynButton';

export interface ZynDrawerProps {
  visible?: boolean;
  /** Made anew at each opening. It stands outside the screen, so no context of the screen reaches it. */
  children?: ReactNode;
  /** The name for screen readers, where the content has no heading of its own. */
  label?: string;
  /** Every way of closing comes here. The drawer hides when `visible` says so, never by itself. */
  onClose?: () => void;
  /** The drawer is gone: the next one, or a banner, may come. */
  onModalHide?: () => void;
  onBackButtonPress?: () => void;
  swipeable?: boolean;

  textConfirmButton?: string;
  typeConfirmButton?: ButtonType;
  onPressConfirmBtn?: () => void;
  confirmButtonDisabled?: boolean;
  /** The confirm button is busy. Whoever must not be closed meanwhile hands over an `onClose` that does nothing. */
  isLoading?: boolean;
  biometricsAuthentication?: boolean;
  /** The confirm button stands in a panel of its own at the bottom edge. */
  shadowedConfirmButton?: boolean;
  /** Stands above the confirm button. */
  textDenyButton?: string;
  typeDenyButton?: ButtonType;
  onPressDenyBtn?: () => void;
  denyButtonDisabled?: boolean;

  /** A header with a way back and a way out, for a drawer of several pages. */
  multipleScreens?: boolean;
  onBack?: () => void;
  /** The way out; one blank hides it. */
  cancelText?: string;
  /** Without it the way out closes. */
  deleteChanges?: () => void;

  backgroundColor?: string;
  round?: number;
  childrenStyle?: StyleProp<ViewStyle>;
  /** The content fills the height and scrolls by itself; no handle, no buttons. */
  disableScroll?: boolean;
  scrollEnabled?: boolean;
  showsVerticalScrollIndicator?: boolean;
  /** How much of its bottom edge something floats over: the content ends above that. */
  covered?: number;
  /** Stays where it is when the keyboard comes. */
  disableAvoidingView?: boolean;

  /** The page that each opening records. */
  trackingPath?: PageName;
  trackingStepName?: string;
  pageNameSuffix?: string;
}
