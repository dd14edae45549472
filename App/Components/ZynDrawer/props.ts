import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import type { PageName } from '../../Services/tracking';
import type { ButtonType } from '../ZynButton';

export interface ZynDrawerProps {
  visible?: boolean;
  /**
   * The content is mounted anew at each opening. It is drawn outside the screen, so the screen's React contexts don't
   * reach it.
   */
  children?: ReactNode;
  /** The drawer's name for screen readers. Default: the heading in its content. */
  label?: string;
  /**
   * Called when the customer swipes the drawer down or taps outside it, and by default also by its buttons and the Back
   * key. The drawer stays open until the caller sets `visible` to false.
   */
  onClose?: () => void;
  /** Called after the drawer's closing animation: now another drawer or a message can open. */
  onModalHide?: () => void;
  onBackButtonPress?: () => void;
  swipeable?: boolean;

  textConfirmButton?: string;
  typeConfirmButton?: ButtonType;
  onPressConfirmBtn?: () => void;
  confirmButtonDisabled?: boolean;
  /**
   * Shows a spinner on the confirm button. The drawer can still be closed; to prevent that, pass an `onClose` that does
   * nothing.
   */
  isLoading?: boolean;
  biometricsAuthentication?: boolean;
  /** Pins the confirm button to the drawer's bottom edge, so that it doesn't scroll with the content. */
  shadowedConfirmButton?: boolean;
  /** The label of a second button above the confirm button. */
  textDenyButton?: string;
  typeDenyButton?: ButtonType;
  onPressDenyBtn?: () => void;
  denyButtonDisabled?: boolean;

  /** Adds a header with a back arrow and "Annulla", for a drawer with several pages. */
  multipleScreens?: boolean;
  onBack?: () => void;
  /** Replaces the label "Annulla" in the drawer's header. A single space hides the button. */
  cancelText?: string;
  /** Called by "Annulla" in the drawer's header. Default: `onClose`. */
  deleteChanges?: () => void;

  backgroundColor?: string;
  round?: number;
  childrenStyle?: StyleProp<ViewStyle>;
  /** The content fills the drawer and does its own scrolling. The only possible button is a pinned confirm button. */
  disableScroll?: boolean;
  scrollEnabled?: boolean;
  showsVerticalScrollIndicator?: boolean;
  /** Height in points of an element that floats over the drawer's bottom edge. The content ends above it. */
  covered?: number;

  trackingPath?: PageName;
  trackingStepName?: string;
  pageNameSuffix?: string;
}
