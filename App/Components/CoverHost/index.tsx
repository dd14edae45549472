import { useEffect, useId, useLayoutEffect, useState, useSyncExternalStore } from 'react';
import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { changeCovers, getCovers, subscribeToCovers } from './covers';
import type { Question, Shown } from './covers';

interface CoverProps extends Partial<Pick<Shown, 'blocking' | 'makesRoom'>> {}

/**
 * Draws its content above every screen, in `CoverHost`, wherever it stands itself. Contexts of the place where it stands
 * don't reach the content: hand it what it needs as properties.
 */
export function Cover({ children, blocking = true, makesRoom = false }: PropsWithChildren<CoverProps>) {
  const key = useId();
  useLayoutEffect(() => {
    const cover = { key, content: children, blocking, makesRoom };
    const { shown } = getCovers();
    const isNew = !shown.some((one) => one.key === key);
    changeCovers({ shown: isNew ? [...shown, cover] : shown.map((one) => (one.key === key ? cover : one)) });
  }, [key, children, blocking, makesRoom]);
  useEffect(() => () => changeCovers({ shown: getCovers().shown.filter((one) => one.key !== key) }), [key]);
  return null;
}

/** How long what has had its answer may take to leave. */
const LEAVING = 1000;

function ask(id: string, draw: Question['draw']): void {
  const { shown, question } = getCovers();
  const before =
    question?.id === id ? question.before : shown.filter(({ makesRoom }) => makesRoom).map(({ key }) => key);
  changeCovers({ question: { id, draw, before, isOver: false } });
}

function endQuestion(id: string): void {
  const { question } = getCovers();
  if (question?.id === id) changeCovers({ question: { ...question, isOver: true } });
}

/**
 * Has `CoverHost` draw something that the app asks the customer, as long as it has a name. Drawers that are open make room
 * for it first, and come back when it is over, unless they have been closed by then. What opens later stands above it.
 */
export function useQuestion(name: string | undefined, draw: Question['draw']): void {
  const owner = useId();
  const id = name && `${owner} ${name}`;
  useLayoutEffect(() => {
    if (id) ask(id, draw);
  }, [id, draw]);
  useEffect(() => {
    if (id) return () => endQuestion(id);
  }, [id]);
}

const questionNow = () => {
  const { question } = getCovers();
  return question?.isOver ? undefined : question?.id;
};

/** Whether something that is there has to hide for a question. */
export function useMakesRoom(isThere: boolean): boolean {
  const question = useSyncExternalStore(subscribeToCovers, questionNow);
  const [known, setKnown] = useState({ question, makesRoom: false });
  if (known.question !== question) {
    setKnown({ question, makesRoom: !!question && (isThere || known.makesRoom) });
  }
  return known.makesRoom;
}

function Asked({ id, draw, before, isOver }: Question) {
  const { shown } = useSyncExternalStore(subscribeToCovers, getCovers);
  useEffect(() => {
    if (!isOver) return;
    const timer = setTimeout(() => getCovers().question?.id === id && changeCovers({ question: undefined }), LEAVING);
    return () => clearTimeout(timer);
  }, [id, isOver]);
  return draw(!isOver && !shown.some(({ key }) => before.includes(key)));
}

/** Out of reach of the keyboard and of screen readers. */
const beyondReach = (isCovered: boolean) => ({ 'aria-hidden': isCovered, inert: isCovered }) as object;

/**
 * Holds the app and what covers it in one view, so that a touch anywhere is seen by whoever watches the root. While a
 * cover blocks, neither the keyboard nor a screen reader reaches what lies beneath, other covers included.
 */
export function CoverHost({ children }: PropsWithChildren) {
  const { shown, question } = useSyncExternalStore(subscribeToCovers, getCovers);
  const uppermost = shown.findLastIndex(({ blocking }) => blocking);
  return (
    <View style={styles.all}>
      <View style={styles.all} {...beyondReach(uppermost >= 0)}>
        {children}
      </View>
      {shown.map(({ key, content }, index) => (
        <View key={key} pointerEvents="box-none" style={StyleSheet.absoluteFill} {...beyondReach(index < uppermost)}>
          {content}
        </View>
      ))}
      {question && <Asked key={question.id} {...question} />}
    </View>
  );
}

const styles = StyleSheet.create({ all: { flex: 1 } });
