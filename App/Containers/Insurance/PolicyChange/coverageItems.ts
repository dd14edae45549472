import type { CoverageOffer, NeedsSection, ProductPricing } from '../../../Models/insurance';
import { formatCapitalizeStrOnlyFirstWord, sort } from '../../../Utils/text';
import { Level } from '../../../Utils/insurance';
import { getCoverageName } from '../../../Utils/ondeva';
import { packs } from './packs';

/** One level of a coverage that the customer can choose. */
export interface CoveragePriceOption {
  /** "B", "M" or "H". */
  priceCode: string;
  /** "BASE", "MEDIO" or "ALTO". */
  priceName: string;
  /** Euros a month. */
  priceCost: number;
  /** What it covers. */
  priceDescription: string;
}

export interface CoverageItem {
  coverageCode: string;
  coverageName: string;
  /** Why one might want it. */
  coverageDescriptions: string;
  coveragePricesOptions: CoveragePriceOption[];
}

function levelsOf({ codeWarranty, awardsLevels }: ProductPricing): CoveragePriceOption[] {
  return (awardsLevels ?? []).flatMap(({ level, levelAwardsList }) => {
    const [award] = levelAwardsList ?? [];
    const price = award?.awardsList?.find(({ awardName }) => awardName === 'pLordoBaseGar')?.value;
    if (!level || award?.typeAward !== 'RATA' || price == null) return [];
    const priceDescription = packs[codeWarranty ?? '']?.levels[level] ?? '';
    return { priceCode: level, priceName: (Level[level] ?? 'Alto').toUpperCase(), priceCost: price, priceDescription };
  });
}

/** What the bank offers of one coverage; nothing when it has said nothing of it. */
export function coverageItem(offer: CoverageOffer | null | undefined, code: string): CoverageItem | undefined {
  const pricing = offer?.product?.[0]?.productPricing?.find(({ codeWarranty }) => codeWarranty === code);
  return (
    pricing && {
      coverageCode: code,
      coverageName: getCoverageName(code),
      coverageDescriptions: packs[code]?.invitation ?? '',
      coveragePricesOptions: levelsOf(pricing),
    }
  );
}

/** A level as it stands in a sentence: "Medio". */
export const nameOfLevel = ({ priceName }: CoveragePriceOption) => formatCapitalizeStrOnlyFirstWord(priceName);

/** One question about what the customer needs. */
export interface QuestionDN {
  code: string;
  sectionId: string;
  /** The coverage that it is about. */
  warranty: string;
  /** The answer that stands first: a yes. */
  firstAnswer: string;
}

/** The bank's two sections: what to protect, coverage by coverage, and the rest. */
export const questionsOf = (sections: NeedsSection[]): QuestionDN[][] =>
  sort(sections, 'sectionPriority', true).map(({ sectionId, questionList }) =>
    (questionList ?? []).map(({ questionId, answerList }) => ({
      code: questionId ?? '',
      sectionId: sectionId ?? '',
      warranty: answerList?.[0]?.eligibleWarrantyList?.[0]?.warrantyCode ?? '',
      firstAnswer: answerList?.[0]?.answerId ?? '',
    })),
  );
