import type { PolicyQuestion, PolicyQuestionnaire, QuestionAnswer } from '../../../Models/insurance';

const YES_OR_NO = 'domandaRispostaSiNo';
const MULTIPLE = 'domandaRispostaMultipla';

export interface QuestionItem {
  code: string;
  type: string;
  /** "Generica": a yes/no question for every coverage, "Specifica": for a single one, "Multipla": multiple choice. */
  scope: 'Generica' | 'Multipla' | 'Specifica';
  warrantyCode?: string;
  text: string;
  listAnswers: QuestionAnswer[];
}

/** The bank's texts mark a line break with "<" or "<br>". */
export const readableText = (text: string | null | undefined): string => (text ?? '').replace(/<(br\s*\/?>)?/gi, '\n');

const toItem = (scope: QuestionItem['scope'], question: PolicyQuestion): QuestionItem => ({
  scope,
  code: question.code ?? '',
  type: question.typeQuestion ?? '',
  warrantyCode: question.warrantylist?.[0]?.codeWarranty ?? undefined,
  text: readableText(question.textQuestion),
  listAnswers: question.possibleAnswers ?? [],
});

/** Puts the answer "Si" before the answer "No". */
const yesFirst = (answers: QuestionAnswer[]) =>
  answers.toSorted((a, b) => ((a.description ?? '') < (b.description ?? '') ? 1 : -1));

/** The questions for a customer who wants to add the coverage: general ones first, those about this coverage last. */
export function getQuestions({ questionsWithoutAreaList }: PolicyQuestionnaire, coverageCode: string): QuestionItem[] {
  const questions = questionsWithoutAreaList ?? [];
  const yesOrNo = questions.filter(({ typeQuestion }) => typeQuestion === YES_OR_NO);
  return [
    ...yesOrNo
      .filter(({ warrantylist }) => !warrantylist?.length)
      .map((question) => toItem('Generica', question))
      .map((item) => ({ ...item, listAnswers: yesFirst(item.listAnswers) })),
    ...questions
      .filter(({ typeQuestion }) => typeQuestion === MULTIPLE)
      .map((question) => ({ ...toItem('Multipla', question), warrantyCode: undefined })),
    ...yesOrNo
      .filter(({ warrantylist }) => warrantylist?.[0]?.codeWarranty === coverageCode)
      .map((question) => toItem('Specifica', question)),
  ];
}

const findAnswerCode = ({ listAnswers }: QuestionItem, label: string): string | undefined =>
  listAnswers.find(({ description }) => description === label)?.code ?? undefined;

/**
 * Pairs each question with an answer code: the customer's answer from `given` (by question code), or else the answer
 * called `otherwise`. Returns undefined if a question has no such answer.
 */
export function answered(
  items: QuestionItem[],
  otherwise: 'Si' | 'No',
  given: Record<string, string> = {},
): PolicyQuestion[] | undefined {
  const questions = items.map((item): PolicyQuestion | undefined => {
    // The app never shows multiple-choice questions, so their answer is empty.
    const code = item.scope === 'Multipla' ? '' : (given[item.code] ?? findAnswerCode(item, otherwise));
    if (code === undefined) return undefined;
    return {
      typeQuestion: item.type,
      code: item.code,
      warrantylist: [{ codeWarranty: item.warrantyCode ?? '' }],
      possibleAnswers: [{ code, description: '' }],
    };
  });
  const complete = questions.filter((question) => question !== undefined);
  return complete.length === items.length ? complete : undefined;
}

/**
 * Keeps only the questions answered with yes, each once and without its text: the bank expects that form in a change
 * request.
 */
export function accepted(questions: PolicyQuestion[]): PolicyQuestion[] {
  const codes = questions.map(({ code }) => code);
  return questions
    .filter(({ code, typeQuestion, possibleAnswers }, index) => {
      const [answer] = possibleAnswers ?? [];
      if (!answer || typeQuestion !== YES_OR_NO || codes.indexOf(code) !== index) return false;
      // In question "D1" the first answer means yes, in all others the second.
      return (code === 'D1') === !!answer.code?.endsWith('_1');
    })
    .map((question) => ({
      ...question,
      textQuestion: '',
      possibleAnswers: question.possibleAnswers?.map(({ description, ...answer }) =>
        description ? { ...answer, description } : answer,
      ),
    }));
}
