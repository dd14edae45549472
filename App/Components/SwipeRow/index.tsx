import { useEffect, useEffectEvent, useState } from 'react';
import type { ReactNode } from 'react';
import { Animated, Easing, Pressable, StyleSheet, View } from 'react-native';
import type { FocusEvent, GestureResponderEvent } from 'react-native';
import { Palette } from '../../Theme';
import { sharedValue } from '../../Utils/sharedValue';
import { ZynIcon } from '../ZynIcon';

export { useOpenRow } from './useOpenRow';

interface SwipeRowProps {
  /** What the row is about, for screen readers: "Elimina: Bruno Salvetti". */
  label: string;
  /** Draws the row; what is pressed of it gets the function. */
  children: (onPress: () => void) => ReactNode;
  onPress: () => void;
  onDelete: () => void;
  /** Without it the row moves to the left only. */
  onPin?: () => void;
  /** Gets what puts the row back. */
  onOpen: (close: () => void) => void;
  onClose: () => void;
}

const WIDTH = 75;

/** A finger that has gone this far is on its way aside, or scrolls. */
const DECIDED = 10;

/** In browsers: they scroll along, and leave what goes aside to the row; nor does a mouse mark its texts. */
const movable: object = { touchAction: 'pan-y', userSelect: 'none' };

/** A browser gives the focus back when a drawer closes: for whoever uses a finger the row stays as it is. */
const isByKeyboard = (event?: FocusEvent): boolean =>
  (event?.target as unknown as Partial<Element> | undefined)?.matches?.(':focus-visible') ?? true;

/**
 * A row that a finger moves aside, to the left to delete it, to the right to pin it. The buttons lie beneath; the keyboard
 * reaches them as well, and the row makes room for the one that has the focus. A library for gestures would weigh more than
 * all that such a page needs besides.
 */
export function SwipeRow({ label, children, onPress, onPin, onDelete, onOpen, onClose }: SwipeRowProps) {
  const [shift] = useState(() => new Animated.Value(0));
  /** Where the row lies while no finger moves it. */
  const [place, setPlace] = useState(0);
  /** Where the finger came down, and whether it moves the row or scrolls the page. */
  const [drag] = useState(() => sharedValue({ x: 0, y: 0, goes: undefined as 'aside' | 'along' | undefined }));

  function moveTo(next: number): void {
    Animated.timing(shift, { toValue: next, duration: 150, useNativeDriver: false }).start();
    setPlace(next);
    if (next === 0) onClose();
    else onOpen(() => moveTo(0));
  }
  // Deleted, or scrolled far away: no row lies aside any more.
  const leave = useEffectEvent(onClose);
  useEffect(() => () => leave(), []);
  const reached = (distance: number) => Math.max(-WIDTH, Math.min(onPin ? WIDTH : 0, place + distance));

  const start = ({ nativeEvent: { pageX: x, pageY: y } }: GestureResponderEvent) => {
    drag.set({ x, y, goes: undefined });
    return false;
  };
  const distance = ({ nativeEvent }: GestureResponderEvent) => nativeEvent.pageX - drag.get().x;
  function isAside(event: GestureResponderEvent): boolean {
    const { y, goes } = drag.get();
    const [aside, along] = [Math.abs(distance(event)), Math.abs(event.nativeEvent.pageY - y)];
    const decided = Math.max(aside, along) < DECIDED ? undefined : aside > along ? 'aside' : 'along';
    drag.set({ ...drag.get(), goes: goes ?? decided });
    return drag.get().goes === 'aside';
  }
  function letGo(event: GestureResponderEvent): void {
    moveTo(Math.round(reached(distance(event)) / WIDTH) * WIDTH);
    // Where a mouse lets the row go looks like a press, and comes after this.
    setTimeout(() => drag.set({ ...drag.get(), goes: undefined }));
  }

  const run = (work: () => void) => () => {
    moveTo(0);
    work();
  };
  /** The keyboard has gone on: the next row could not be chosen before this one is back. */
  const close = () => moveTo(0);
  return (
    <View style={styles.row}>
      <Animated.View
        onStartShouldSetResponderCapture={start}
        onMoveShouldSetResponderCapture={isAside}
        // On phones the list would take the finger back as soon as it goes a little up or down.
        onResponderGrant={() => true}
        onResponderMove={(event) => shift.setValue(reached(distance(event)))}
        onResponderTerminationRequest={() => false}
        onResponderRelease={letGo}
        onResponderTerminate={letGo}
        style={[styles.front, movable, { transform: [{ translateX: shift }] }]}
      >
        {children(() => drag.get().goes !== 'aside' && onPress())}
      </Animated.View>
      <View style={styles.actions}>
        {onPin && (
          <PinButton
            label={`Tieni in alto: ${label}`}
            onFocus={(event) => isByKeyboard(event) && moveTo(WIDTH)}
            onBlur={close}
            onPress={run(onPin)}
          />
        )}
        <Pressable
          role="button"
          aria-label={`Elimina: ${label}`}
          onFocus={(event) => isByKeyboard(event) && moveTo(-WIDTH)}
          onBlur={close}
          onPress={run(onDelete)}
          style={[styles.action, styles.delete]}
        >
          <ZynIcon name="icon-delete" color={Palette.state.error} width={32} height={32} />
        </Pressable>
      </View>
    </View>
  );
}

interface PinButtonProps {
  label: string;
  onFocus: (event: FocusEvent) => void;
  onBlur: () => void;
  onPress: () => void;
}

/** The pin lies askew until it is put in. */
function PinButton({ onPress, label, ...focus }: PinButtonProps) {
  const [turn] = useState(() => new Animated.Value(45));
  const rotate = turn.interpolate({ inputRange: [0, 45], outputRange: ['-45deg', '0deg'] });
  const press = () =>
    Animated.timing(turn, { toValue: 0, duration: 70, easing: Easing.linear, useNativeDriver: false }).start(onPress);
  return (
    <Pressable {...focus} role="button" aria-label={label} onPress={press} style={[styles.action, styles.pin]}>
      <Animated.View style={{ transform: [{ rotate }] }}>
        <ZynIcon name="icon-pin" color={Palette.state.error} width={32} height={32} />
      </Animated.View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: { overflow: 'hidden' },
  // The row is reached first, and lies above its actions all the same.
  front: { zIndex: 1 },
  actions: { ...StyleSheet.absoluteFill, flexDirection: 'row' },
  action: { width: WIDTH, alignItems: 'center', justifyContent: 'center' },
  pin: { backgroundColor: Palette.tint.soft },
  delete: { marginLeft: 'auto', backgroundColor: Palette.message.error },
});
