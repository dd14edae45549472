import { createElement, useEffect, useEffectEvent, useRef, useState } from 'react';
import { trackState } from '../../Services/tracking';
import { Cover, useMakesRoom } from '../CoverHost';
import { useScreenInView } from '../useScreenInView';
import { useFocusBack } from './focus';
import type { ZynDrawerProps } from './props';
import { useSheet } from './useSheet';

export type { ZynDrawerProps } from './props';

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
