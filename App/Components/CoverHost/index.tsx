import { createContext, useContext, useEffect, useId, useLayoutEffect, useState, useSyncExternalStore } from 'react';
import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { changeCovers, getCovers, subscribeToCovers } from './covers';
import type { Question, ShownCover } from './covers';

interface CoverProps extends Partial<Pick<ShownCover, 'blocking' | 'hidesForQuestions'>> {}

/**
 * Renders its children above every screen, inside `CoverHost`. They can't read the React contexts of the place where
 * `Cover` is used: pass them what they need as props.
 */
export function Cover({ children, blocking = true, hidesForQuestions = false }: PropsWithChildren<CoverProps>) {
  const key = useId();
  useLayoutEffect(() => {
    const cover = { key, content: children, blocking, hidesForQuestions };
    const { shown } = getCovers();
    const isNew = !shown.some((one) => one.key === key);
    changeCovers({ shown: isNew ? [...shown, cover] : shown.map((one) => (one.key === key ? cover : one)) });
  }, [key, children, blocking, hidesForQuestions]);
  useEffect(() => () => changeCovers({ shown: getCovers().shown.filter((one) => one.key !== key) }), [key]);
  return null;
}

/** How long an answered question stays mounted so that its drawer can slide away, in ms. */
const CLOSING_TIME = 1000;

function showQuestion(id: string, draw: Question['draw']): void {
  const { shown, question } = getCovers();
  const drawersToHide =
    question?.id === id
      ? question.drawersToHide
      : shown.filter(({ hidesForQuestions }) => hidesForQuestions).map(({ key }) => key);
  changeCovers({ question: { id, draw, drawersToHide, isOver: false } });
}

function endQuestion(id: string): void {
  const { question } = getCovers();
  if (question?.id === id) changeCovers({ question: { ...question, isOver: true } });
}

/**
 * Shows a question above every screen while `name` is set. Open drawers hide first, and return afterwards unless they
 * have been closed meanwhile. A drawer that opens later covers the question.
 */
export function useQuestion(name: string | undefined, draw: Question['draw']): void {
  const owner = useId();
  const id = name && `${owner} ${name}`;
  useLayoutEffect(() => {
    if (id) showQuestion(id, draw);
  }, [id, draw]);
  useEffect(() => {
    if (id) return () => endQuestion(id);
  }, [id]);
}

const currentQuestion = () => {
  const { question } = getCovers();
  return question?.isOver ? undefined : question?.id;
};

const IsInQuestion = createContext(false);

/**
 * Whether a drawer has to hide because the app asks a question. Drawers that open after the question stay visible, and
 * so does the question's own drawer: it can still be sliding away when the customer is asked again.
 */
export function useHidesForQuestion(isOpen: boolean): boolean {
  const isInQuestion = useContext(IsInQuestion);
  const question = useSyncExternalStore(subscribeToCovers, currentQuestion);
  const [last, setLast] = useState({ question, mustHide: false });
  if (last.question !== question) {
    setLast({ question, mustHide: !!question && (isOpen || last.mustHide) });
  }
  return last.mustHide && !isInQuestion;
}

function ShownQuestion({ id, draw, drawersToHide, isOver }: Question) {
  const { shown } = useSyncExternalStore(subscribeToCovers, getCovers);
  useEffect(() => {
    if (!isOver) return;
    const timer = setTimeout(
      () => getCovers().question?.id === id && changeCovers({ question: undefined }),
      CLOSING_TIME,
    );
    return () => clearTimeout(timer);
  }, [id, isOver]);
  const isFree = !shown.some(({ key }) => drawersToHide.includes(key));
  return <IsInQuestion value>{draw(!isOver && isFree)}</IsInQuestion>;
}

const makeUnreachable = (isCovered: boolean) => ({ 'aria-hidden': isCovered, inert: isCovered }) as object;

/**
 * Holds the app and its covers, such as drawers, in one view, so that `UserInactivity` notices a touch anywhere. Below
 * a cover with `blocking`, the keyboard and screen readers reach nothing, not even other covers.
 */
export function CoverHost({ children }: PropsWithChildren) {
  const { shown, question } = useSyncExternalStore(subscribeToCovers, getCovers);
  const uppermost = shown.findLastIndex(({ blocking }) => blocking);
  return (
    <View style={styles.all}>
      <View style={styles.all} {...makeUnreachable(uppermost >= 0)}>
        {children}
      </View>
      {shown.map(({ key, content }, index) => (
        <View
          key={key}
          pointerEvents="box-none"
          style={StyleSheet.absoluteFill}
          {...makeUnreachable(index < uppermost)}
        >
          {content}
        </View>
      ))}
      {question && <ShownQuestion key={question.id} {...question} />}
    </View>
  );
}

const styles = StyleSheet.create({ all: { flex: 1 } });
