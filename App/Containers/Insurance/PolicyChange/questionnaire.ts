import type { PolicyQuestion, PolicyQuestionnaire, QuestionAnswer } from '../../../Models/insurance';

/** The bank's questions about whether a coverage suits the customer. */

const YES_OR_NO = 'domandaRispostaSiNo';
const MULTIPLE = 'domandaRispostaMultipla';

export interface QuestionItem {
  code: string;
  type: string;
  /** "Generica" is for everybody, "Specifica" for one coverage. */
  scope: 'Generica' | 'Multipla' | 'Specifica';
  warrantyCode?: string;
  text: string;
  listAnswers: QuestionAnswer[];
}

/** The bank writes a new line as "<". */
export const readableText = (text: string | null | undefined): string => (text ?? '').replace(/<(br\s*\/?>)?/gi, '\n');

const toItem = (scope: QuestionItem['scope'], question: PolicyQuestion): QuestionItem => ({
  scope,
  code: question.code ?? '',
  type: question.typeQuestion ?? '',
  warrantyCode: question.warrantylist?.[0]?.codeWarranty ?? undefined,
  text: readableText(question.textQuestion),
  listAnswers: question.possibleAnswers ?? [],
});

/** A yes stands before a no. */
const yesFirst = (answers: QuestionAnswer[]) =>
  answers.toSorted((a, b) => ((a.description ?? '') < (b.description ?? '') ? 1 : -1));

/** The questions for somebody who wants the coverage: first those for everybody, last those about it alone. */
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

/** The code of the answer that reads so: "Si" or "No". */
const answerThat = ({ listAnswers }: QuestionItem, reads: string): string | undefined =>
  listAnswers.find(({ description }) => description === reads)?.code ?? undefined;

/**
 * The questions with an answer each: those given, by the questions' codes, and everywhere else the one that reads
 * `otherwise`. Nothing when a question hasn't got such an answer.
 */
export function answered(
  items: QuestionItem[],
  otherwise: 'Si' | 'No',
  given: Record<string, string> = {},
): PolicyQuestion[] | undefined {
  const questions = items.map((item): PolicyQuestion | undefined => {
    // The app never asks those with several answers.
    const code = item.scope === 'Multipla' ? '' : (given[item.code] ?? answerThat(item, otherwise));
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
 * What a change sends of the questions, those on file included: each once, without its words, and only those that were
 * answered with a yes.
 */
export function accepted(questions: PolicyQuestion[]): PolicyQuestion[] {
  const codes = questions.map(({ code }) => code);
  return questions
    .filter(({ code, typeQuestion, possibleAnswers }, index) => {
      const [answer] = possibleAnswers ?? [];
      if (!answer || typeQuestion !== YES_OR_NO || codes.indexOf(code) !== index) return false;
      // Of the first question the yes is the first answer, of all others the second.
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
