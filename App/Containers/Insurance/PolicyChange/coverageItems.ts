import type { CoverageOffer, NeedsSection, ProductPricing } from '../../../Models/insurance';
import { readCents } from '../../../Utils/amounts';
import { formatCapitalizeStrOnlyFirstWord, sort } from '../../../Utils/text';
import { Level } from '../../../Utils/insurance';
import { getCoverageName } from '../../../Utils/ondeva';
import { packs } from './packTexts';

export interface CoveragePriceOption {
  /** The level's code: "B", "M" or "H". */
  priceCode: string;
  /** The level's name: "BASE", "MEDIO" or "ALTO". */
  priceName: string;
  /** The level's price in euros a month. */
  priceCost: number;
  priceDescription: string;
}

export interface CoverageItem {
  coverageCode: string;
  coverageName: string;
  /** Explains to the customer why the coverage is useful. */
  coverageDescriptions: string;
  coveragePricesOptions: CoveragePriceOption[];
}

function levelsOf({ codeWarranty, awardsLevels }: ProductPricing): CoveragePriceOption[] {
  return (awardsLevels ?? []).flatMap(({ level, levelAwardsList }) => {
    const [award] = levelAwardsList ?? [];
    const cents = readCents(award?.awardsList?.find(({ awardName }) => awardName === 'pLordoBaseGar')?.value);
    if (!level || award?.typeAward !== 'RATA' || cents === undefined) return [];
    const priceDescription = packs[codeWarranty ?? '']?.levels[level] ?? '';
    return {
      priceCode: level,
      priceName: (Level[level] ?? 'Alto').toUpperCase(),
      priceCost: cents / 100,
      priceDescription,
    };
  });
}

/** Finds a coverage in the bank's offer. Returns undefined if the bank doesn't offer it. */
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

/** A level's name for use within a sentence: "Medio". */
export const nameOfLevel = ({ priceName }: CoveragePriceOption) => formatCapitalizeStrOnlyFirstWord(priceName);

/** A question about the customer's insurance needs. */
export interface QuestionDN {
  code: string;
  sectionId: string;
  /** The code of the coverage that the question is about. */
  warranty: string;
  /** The code of the answer "Si", which the bank lists first. */
  firstAnswer: string;
}

/** One list for each section of the bank's questions. The first section is about single coverages. */
export const questionsOf = (sections: NeedsSection[]): QuestionDN[][] =>
  sort(sections, 'sectionPriority', true).map(({ sectionId, questionList }) =>
    (questionList ?? []).map(({ questionId, answerList }) => ({
      code: questionId ?? '',
      sectionId: sectionId ?? '',
      warranty: answerList?.[0]?.eligibleWarrantyList?.[0]?.warrantyCode ?? '',
      firstAnswer: answerList?.[0]?.answerId ?? '',
    })),
  );
