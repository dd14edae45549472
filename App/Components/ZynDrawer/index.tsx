import { createElement, useEffect, useEffectEvent, useRef, useState } from 'react';
import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { trackState } from '../../Services/tracking';
import type { PageName } from '../../Services/tracking';
import { Cover, useMakesRoom } from '../CoverHost';
import { useScreenInView } from '../useScreenInView';
import type { ButtonType } from '../ZynButton';
import { useFocusBack } from './focus';
import { useSheet } from './useSheet';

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
  deleteChanges?: () => void;

  backgroundColor?: string;
  round?: number;
  childrenStyle?: StyleProp<ViewStyle>;
  /** The content fills the height and scrolls by itself; no handle, no buttons. */
  disableScroll?: boolean;
  scrollEnabled?: boolean;
  showsVerticalScrollIndicator?: boolean;
  /** Stays where it is when the keyboard comes. */
  disableAvoidingView?: boolean;

  /** The page that each opening records. */
  trackingPath?: PageName;
  trackingStepName?: string;
  pageNameSuffix?: string;
}

function useTracking(
  visible: boolean,
  { trackingPath, trackingStepName = '', pageNameSuffix = 'tooltip' }: ZynDrawerProps,
) {
  useEffect(() => {
    if (!visible || !trackingPath) return;
    trackState(trackingPath, {
      overrideConfig: { step_name: trackingStepName, isVirtual: true, step_number: 1 },
      pageNameSuffix,
    });
  }, [visible, trackingPath, trackingStepName, pageNameSuffix]);
}

/**
 * A sheet that rises from the bottom edge, above every screen. When a link in it opens another screen, or the app asks for
 * the password, it makes room, and is there again afterwards.
 */
export function ZynDrawer(props: ZynDrawerProps) {
  const { visible: wanted = true, onModalHide } = props;
  const isInView = useScreenInView() && wanted;
  const [present, setPresent] = useState(isInView);
  const visible = !useMakesRoom(present) && isInView;
  if (visible && !present) setPresent(true);
  useTracking(visible, props);
  useFocusBack(visible);
  const isAway = useRef(false);
  const closeAway = useEffectEvent(() => {
    if (isAway.current) onModalHide?.();
    isAway.current = false;
  });
  useEffect(() => {
    if (visible) isAway.current = false;
    else if (!wanted) closeAway();
  }, [visible, wanted]);
  if (!present) return null;

  const gone = () => {
    setPresent(false);
    // Who makes room is still open, and closed when nobody wants it back.
    isAway.current = wanted;
    if (!wanted) onModalHide?.();
  };
  return (
    <Cover blocking={visible} makesRoom>
      <LateSheet {...props} visible={visible} onModalHide={gone} />
    </Cover>
  );
}

function LateSheet(props: ZynDrawerProps & { visible: boolean; onModalHide: () => void }) {
  const sheet = useSheet();
  return sheet ? createElement(sheet, props) : null;
}
