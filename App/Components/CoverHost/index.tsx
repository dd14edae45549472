import { Fragment, useEffect, useId, useLayoutEffect, useSyncExternalStore } from 'react';
import type { PropsWithChildren, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

interface Shown {
  key: string;
  content: ReactNode;
  blocking: boolean;
}

let covers: Shown[] = [];
const hosts = new Set<() => void>();

function change(next: Shown[]) {
  covers = next;
  for (const redraw of hosts) redraw();
}

function subscribe(redraw: () => void) {
  hosts.add(redraw);
  return () => hosts.delete(redraw);
}

/**
 * Draws its content above every screen, in `CoverHost`, wherever it stands itself. Contexts of the place where it stands
 * don't reach the content: hand it what it needs as properties.
 */
export function Cover({ children, blocking = true }: PropsWithChildren<{ blocking?: boolean }>) {
  const key = useId();
  useLayoutEffect(() => {
    const cover = { key, content: children, blocking };
    change(
      covers.some((one) => one.key === key) ? covers.map((one) => (one.key === key ? cover : one)) : [...covers, cover],
    );
  }, [key, children, blocking]);
  useEffect(() => () => change(covers.filter((one) => one.key !== key)), [key]);
  return null;
}

/**
 * Holds the app and what covers it in one view, so that a touch anywhere is seen by whoever watches the root. While a
 * cover blocks, neither the keyboard nor a screen reader reaches what lies beneath.
 */
export function CoverHost({ children }: PropsWithChildren) {
  const shown = useSyncExternalStore(subscribe, () => covers);
  const covered = shown.some(({ blocking }) => blocking);
  return (
    <View style={styles.all}>
      <View style={styles.all} aria-hidden={covered} {...{ inert: covered }}>
        {children}
      </View>
      {shown.map(({ key, content }) => (
        <Fragment key={key}>{content}</Fragment>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ all: { flex: 1 } });
