import { useRef, useState } from 'react';

/**
 * What the bank has answered about each of several products, by the products' keys. Null is an answer too: there is
 * nothing. Nothing at all, as after an expired session, is none.
 */
export function useAnswers<Answer>() {
  const [answers, setAnswers] = useState<Record<string, Answer | null>>({});
  const underway = useRef(new Map<string, Promise<void>>());

  const set = (key: string, answer: Answer | null) => setAnswers((before) => ({ ...before, [key]: answer }));

  /**
   * Asks, unless a question about the product is under way already. Rejects when the bank fails, and leaves what was there.
   * `join` puts the new answer to the one before.
   */
  function ask(
    key: string,
    question: () => Promise<Answer | null | undefined>,
    join = (answer: Answer | null, _before?: Answer | null) => answer,
  ): Promise<void> {
    const questions = underway.current;
    const asked = questions.get(key);
    if (asked) return asked;
    const asking = question()
      .then((answer) => {
        // After a reset nobody waits for this any more.
        if (answer === undefined || underway.current !== questions) return;
        setAnswers((before) => ({ ...before, [key]: join(answer, before[key]) }));
      })
      .finally(() => questions.delete(key));
    questions.set(key, asking);
    return asking;
  }

  function reset(): void {
    underway.current = new Map();
    setAnswers({});
  }

  return { answers, ask, set, reset };
}
