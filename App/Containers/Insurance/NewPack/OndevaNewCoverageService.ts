import type { PolicyQuestionnaire } from '../../../Models/insurance';
import { callChannelPlainService } from '../../../Services/Http';
import { dataOf } from '../../../Services/reads';
import { ondevaAgency, ondevaProduct } from '../../../Utils/insurance';
import { ondevaCodes } from '../../../Utils/ondeva';
import type { PolicyRecords } from '../PolicyChange/changeRequest';
import type { CoverageItem } from '../PolicyChange/coverageItems';
import { answered } from '../PolicyChange/questionnaire';
import type { QuestionItem } from '../PolicyChange/questionnaire';

type Records = Pick<PolicyRecords, 'details' | 'offer'>;

const { adequacy, version } = ondevaCodes.questionnaires;

/** Whoever has no policy yet is the agency's that makes the offer. */
function agencyOf({ details, offer }: Records) {
  const { identifier, channel, underChannel } =
    (details.service.action === 'PreSales' ? offer.agency : details.agency) ?? {};
  return { fove: ondevaAgency.fove, tvei: ondevaAgency.tvei, identifier, channel, underChannel };
}

/** What the bank has to ask before it adds a pack; it knows the pack by its name here. */
export async function getQuestionnaire(
  records: Records,
  { coverageName }: CoverageItem,
): Promise<PolicyQuestionnaire | null | undefined> {
  const answer = await callChannelPlainService<{ questionnaire?: PolicyQuestionnaire }>('POST', 'Questionnaires', {
    body: {
      idProduct: ondevaProduct,
      agency: agencyOf(records),
      context: adequacy,
      dealerCompany: ondevaAgency.identifier,
      warrantyCode: [coverageName],
      additionalParameter: [{ key: version.key, value: [{ tipo: ondevaCodes.text, stringa: version.value }] }],
    },
  });
  const data = dataOf(answer);
  return data === undefined ? undefined : (data?.questionnaire ?? null);
}

interface Evaluation {
  evaluateQuestionnaire?: { listQuestionsKO?: { codeQuestion?: string | null }[] | null } | null;
}

/**
 * Has the bank judge one answer, and gives the codes of the questions that speak against the pack. All others go as a no,
 * so that most of them are among those.
 */
export async function questionnairesAdeguat(
  records: Records,
  { coverageCode }: CoverageItem,
  questions: QuestionItem[],
  given: Record<string, string>,
): Promise<string[] | undefined> {
  const questionsWithoutAreaList = answered(questions, 'No', given);
  const { codeQuestionnaire } = records.details.questionnaire ?? {};
  if (!questionsWithoutAreaList || !codeQuestionnaire) throw new Error('The questionnaire is incomplete');
  const answer = await callChannelPlainService<Evaluation>('POST', 'Questionnaires', {
    pathParts: ['ADEGUAT'],
    body: {
      idProduct: ondevaProduct,
      agency: agencyOf(records),
      questionnaire: { codeQuestionnaire, typeQuestionnaire: { code: adequacy }, questionsWithoutAreaList },
      dealerCompany: ondevaAgency.identifier,
      warrantyCode: [coverageCode],
    },
  });
  const data = dataOf(answer);
  const against = data?.evaluateQuestionnaire?.listQuestionsKO ?? [];
  return data === undefined ? undefined : against.map(({ codeQuestion }) => codeQuestion ?? '');
}
