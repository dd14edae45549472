import { useRef, useState } from 'react';

interface Question {
  asking: Promise<void>;
  answered?: boolean;
}

interface AskOptions<Answer> {
  /** Though it has been answered. */
  again?: boolean;
  /** Puts the answer to the one before. */
  join?: (answer: Answer | null, before?: Answer | null) => Answer | null;
}

/**
 * What the bank has answered about each of several products, by the products' keys. Null is an answer too: there is
 * nothing. Undefined, as after an expired session, is none.
 */
export function useAnswers<Answer>() {
  const [answers, setAnswers] = useState<Record<string, Answer | null>>({});
  const [lost, setLost] = useState<string[]>([]);
  const asked = useRef(new Map<string, Question>());

  /** What the customer has just brought about; whatever the bank still says about the time before is too late. */
  function set(key: string, answer: Answer | null): void {
    asked.current.set(key, { asking: Promise.resolve(), answered: true });
    setAnswers((before) => ({ ...before, [key]: answer }));
  }

  /** Asks once. Rejects when the bank fails: then the next call asks again, and what was known stays. */
  function ask(
    key: string,
    question: () => Promise<Answer | null | undefined>,
    { again, join = (answer) => answer }: AskOptions<Answer> = {},
  ): Promise<void> {
    const questions = asked.current;
    const known = questions.get(key);
    if (known && !(known.answered && again)) return known.asking;

    // After a renewal, or once something newer is known, nobody waits for this any more.
    const isLate = () => asked.current !== questions || questions.get(key)?.asking !== asking;
    const take = (answer: Answer | null | undefined) => {
      if (isLate()) return;
      if (answer === undefined) {
        questions.delete(key);
        return;
      }
      questions.set(key, { asking, answered: true });
      setAnswers((before) => ({ ...before, [key]: join(answer, before[key]) }));
    };
    const fail = (error: unknown) => {
      if (!isLate()) {
        questions.delete(key);
        setLost((before) => [...before, key]);
      }
      throw error;
    };
    setLost((before) => (before.includes(key) ? before.filter((one) => one !== key) : before));
    const asking: Promise<void> = question().then(take, fail);
    questions.set(key, { asking });
    return asking;
  }

  /** Everything is asked anew when it is needed again; until then what is known stays on the screen. */
  function renew(): void {
    asked.current = new Map();
  }

  /** The bank was asked and failed, and nothing is known from before. */
  const isLost = (key: string) => answers[key] === undefined && lost.includes(key);

  return { answers, ask, set, renew, isLost };
}
