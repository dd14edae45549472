import { useEffect, useState } from 'react';
import { StepNotDone } from '../../../Components/StepFlow';
import type { PolicyQuestionnaire } from '../../../Models/insurance';
import { useTexts } from '../../../Services/content';
import { reportFailure } from '../../../Services/failures';
import { withLoader } from '../../../Services/loader';
import { trackState, useTrackingSelectedDossierNumber } from '../../../Services/tracking';
import type { PageName } from '../../../Services/tracking';
import { getErrorMessage } from '../../../Utils/errorMessagesByCode';
import type { CoverageChange } from '../PolicyChange/changeRequest';
import { coverageItem } from '../PolicyChange/coverageItems';
import { premiumAfter } from '../PolicyChange/premium';
import { getQuestions, readableText } from '../PolicyChange/questionnaire';
import { useExtra } from '../PolicyChange/useExtra';
import { usePolicyChange } from '../PolicyChange/usePolicyChange';
import { usePolicyRecords } from '../PolicyChange/usePolicyRecords';
import { usePolicy } from '../usePolicy';
import { getQuestionnaire, questionnairesAdeguat } from './OndevaNewCoverageService';
import { texts } from './texts';

const page: PageName = 'homebanking.prodotti.polizzeLibere.modificaPolizza.aggiungiIlPacchetto';

/** The packs that require a declaration, each with the declaration's index in the bank's questionnaire. */
const declarations: Record<string, number> = { DG01: 2, DG03: 3 };

/** The steps' names for analytics, which number steps from 1. */
const stepNames = [
  texts.pack,
  texts.level,
  texts.otherInsurances,
  texts.packContents,
  texts.declaration,
  texts.recap,
].map(({ title }) => title.builtIn);
const nameOf = (step: number) => stepNames[step - 1] ?? '';

/** Resolves to the bank's answer. Otherwise rejects with `StepNotDone`, so that the customer stays on the step. */
async function answerOrStay<Answer>(work: Promise<Answer | undefined>, step_number: number) {
  const answer = await withLoader(work).catch((failure: unknown) => {
    const log = `OndevaNewCoverage: ${step_number === 2 ? 'questionnaires' : 'questionnairesAdeguat'} ERROR:`;
    reportFailure(failure, {
      log,
      at: { page, step_number, step_name: nameOf(step_number) },
      banner: getErrorMessage(failure),
    });
    throw new StepNotDone();
  });
  if (answer === undefined) throw new StepNotDone();
  return answer;
}

export function useOndevaNewCoverageScreen(code: string, dossierNumber?: string) {
  const { policy, details } = usePolicy(dossierNumber);
  const { offer, records, retryFailed } = usePolicyRecords(dossierNumber);
  const item = coverageItem(offer.data, code);
  const t = useTexts('NewCoverage', texts);
  const [isDone, setIsDone] = useState(false);
  const [chosen, setChosen] = useState<string>();
  const [questionnaire, setQuestionnaire] = useState<PolicyQuestionnaire>();
  /** The chosen answers' codes, by question code. */
  const [answers, setAnswers] = useState<Record<string, string>>({});
  const [hasDeclared, setHasDeclared] = useState(false);
  const [isUnsuitable, setIsUnsuitable] = useState(false);
  const { extra, price } = useExtra();

  const level = item?.coveragePricesOptions.find(({ priceCode }) => priceCode === chosen);
  const questions = questionnaire ? getQuestions(questionnaire, code) : [];
  const coverageChange: CoverageChange | undefined = item && level && { kind: 'new', item, level, questions };
  const dossier = policy?.dossierNumber ?? '';
  const recap = { step_number: 6, step_name: nameOf(6) };
  const { change, signs } = usePolicyChange({
    dossierNumber: dossier,
    page,
    log: 'OndevaNewCoverage',
    steps: { prepare: recap, change: recap, fixable: recap },
    end: texts.confirmation.title.builtIn,
    onDone: () => setIsDone(true),
    onMissing: retryFailed,
  });

  useTrackingSelectedDossierNumber(dossier);
  useEffect(() => trackState(page, { step: 'inizio', step_name: nameOf(1) }), []);

  const trackStep = (step: number) => trackState(page, { step, step_name: nameOf(step) });

  async function askPrice(step: number): Promise<void> {
    if (!item || !level) throw new StepNotDone();
    await price(records, item, level, {
      log: 'OndevaNewCoverage: getPricing ERROR',
      at: { page, step_number: step, step_name: nameOf(step) },
    });
    trackStep(6);
  }

  /**
   * Sends the answer to one of the first two questions. If the bank returns `excludingCode`, the answer rules out the
   * pack: opens the explanation and rejects.
   */
  async function checkAnswer(position: number, excludingCode: string): Promise<void> {
    const { code: questionCode = '' } = questions[position] ?? {};
    const given = answers[questionCode];
    if (!details || !records.offer || !item || !given) throw new StepNotDone();
    const step = position + 3;
    const work = questionnairesAdeguat({ details, offer: records.offer }, item, questions, { [questionCode]: given });
    const ruledOut = await answerOrStay(work, step);
    if (!ruledOut.some((question) => question.includes(excludingCode))) return;
    setIsUnsuitable(true);
    throw new StepNotDone();
  }

  const declaration = declarations[code];
  return {
    isDone,
    item,
    level,
    t,
    signs,
    dossierNumber: dossier,
    chosen,
    choose: setChosen,
    questions,
    answers,
    answer: (question: string, given: string) => setAnswers((now) => ({ ...now, [question]: given })),
    forgetAnswers: () => setAnswers({}),
    hasToDeclare: declaration !== undefined,
    declaration: readableText(questionnaire?.questionsWithoutAreaList?.[declaration ?? -1]?.textQuestion),
    hasDeclared,
    declare: () => setHasDeclared(!hasDeclared),
    isUnsuitable,
    closeUnsuitable: () => setIsUnsuitable(false),
    extra,
    premium: coverageChange && details ? premiumAfter(details.allCoverages, coverageChange) : 0,
    held: details?.allCoverages ?? [],
    trackingPath: page,
    toLevels: () => trackStep(2),

    async askQuestions(): Promise<void> {
      if (!details || !records.offer || !item) throw new StepNotDone();
      const work = getQuestionnaire({ details, offer: records.offer }, item);
      const found = await answerOrStay(work, 2);
      if (!found || getQuestions(found, code).length < 2) {
        return answerOrStay(Promise.reject(new Error('There is nothing to ask')), 2);
      }
      setQuestionnaire(found);
      trackStep(3);
    },

    async checkOtherInsurances(): Promise<void> {
      await checkAnswer(0, 'D1');
      trackStep(4);
    },

    async checkPackContents(): Promise<void> {
      await checkAnswer(1, 'D2');
      if (declaration === undefined) await askPrice(4);
      else trackStep(5);
    },

    askPrice: () => askPrice(5),

    async confirm(): Promise<void> {
      if (!coverageChange) throw new StepNotDone();
      await change(coverageChange, records);
    },
  };
}
