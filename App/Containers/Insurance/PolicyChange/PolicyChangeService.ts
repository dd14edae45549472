import type { ChannelResponse } from '../../../Models/bank';
import type { CoverageAward, CoverageOffer, NeedsSection, OndevaDetails } from '../../../Models/insurance';
import { callChannelPlainService } from '../../../Services/Http';
import { deviceRecord } from '../../../Services/Http/headers';
import type { Correlated, Operation } from '../../../Services/operations';
import { dataOf, renewReads } from '../../../Services/reads';
import { getDeviceRequestData } from '../../../Utils/deviceRequest';
import { ondevaAgency, ondevaProduct } from '../../../Utils/insurance';
import { ondevaCodes } from '../../../Utils/ondeva';
import { ondevaDetailsKey } from '../../Products/useInsuranceProducts';
import { atLevel, insuranceType, pricingsOf } from './changeRequest';
import type { ChangeRequest } from './changeRequest';
import type { CoverageItem, CoveragePriceOption } from './coverageItems';

const noValue = {
  tipo: '',
  data: '',
  importo: 123.45,
  flag: true,
  numero: 1234,
  stringa: '',
  codiceValore: { code: '', description: '' },
};
const noAward = { typeAward: '', awardsList: [{ awardName: '', value: 123.45 }] };

/** The bank's service wants one of each field, and reads none of them. */
const noProduct = {
  insuranceCode: '',
  insuranceType: '',
  productPricing: [
    {
      codeWarranty: '',
      codeWarrantyFather: '',
      description: '',
      disabled: true,
      dateRateEffect: '',
      mandatory: true,
      tariffParameters: [
        {
          identification: '',
          description: '',
          disabled: true,
          mandatory: true,
          valori: [noValue],
          possibleValues: [noValue],
        },
      ],
      warrantyAwardslist: [noAward],
      additionalParameters: [{ key: '', value: [noValue] }],
      endDate: '',
      flagRenewal: true,
      objectInsured: { typeObject: { code: '', description: '' }, imei: '' },
      awardsLevels: [{ level: '', levelAwardsList: [noAward] }],
    },
  ],
};

/** Which coverages the customer could have, and what each level costs. */
export const getCheckInsuranceCompatibility = async (): Promise<CoverageOffer | null | undefined> =>
  dataOf(
    await callChannelPlainService<CoverageOffer>('POST', 'GetCheckInsuranceCompatibility', {
      body: {
        product: [noProduct],
        idProduct: ondevaProduct,
        agency: {
          fove: ondevaAgency.fove,
          tvei: ondevaAgency.tvei,
          identifier: '',
          channel: '',
          underChannel: '',
          company: '',
        },
        dealerCompany: ondevaAgency.identifier,
        subjectRole: { code: ondevaCodes.subjectRole, description: '' },
        warrantyCodeList: [],
        isoNation: ondevaCodes.isoNation,
        medium: ondevaCodes.preSale.mediumType,
      },
    }),
  );

/** What has to be said of the customer's needs with each change. */
export async function getDemandsAndNeeds(): Promise<NeedsSection[] | undefined> {
  const answer = await callChannelPlainService<{ getDemandsAndNeedsResponse?: NeedsSection[] }>(
    'POST',
    'GetDemandAndNeeds',
    { body: { insuranceType, companyIdentifier: ondevaAgency.identifier } },
  );
  const data = dataOf(answer);
  return data === undefined ? undefined : (data?.getDemandsAndNeedsResponse ?? []);
}

interface Pricing {
  rate?: CoverageAward[] | null;
}

/** What the next premium has on top for a coverage at that level: euros, or null for nothing. */
export async function getPricing(
  details: OndevaDetails,
  offer: CoverageOffer,
  { coverageCode }: CoverageItem,
  { priceCode }: CoveragePriceOption,
): Promise<number | null | undefined> {
  const { identifier, channel, underChannel, company } = details.agency ?? {};
  const { fove, tvei } = ondevaAgency;
  const answer: ChannelResponse<Pricing> | undefined = await callChannelPlainService('POST', 'GetPricing', {
    body: {
      idProduct: ondevaProduct,
      agency: { fove, tvei, identifier, channel, underChannel, company },
      infoPolicy: details.infoPolicy,
      product: [
        {
          insuranceCode: offer.product?.[0]?.insuranceCode,
          insuranceType,
          productPricing: pricingsOf(offer)
            .filter(({ codeWarranty }) => codeWarranty === coverageCode)
            .map((pricing) => atLevel(pricing, priceCode)),
        },
      ],
    },
  });
  const data = dataOf(answer);
  if (data === undefined) return undefined;
  const extra = data?.rate?.find(({ typeAward }) => typeAward === 'RATA_FIRMA');
  return extra?.awardsList?.[0]?.value ?? null;
}

/** Has the bank expect a change of the policy. `medium` is what it calls the way on which the customer came. */
export const prepareOTP = (insuranceNumber: string, changeEventType: 'VARIAZIONE' | 'VARIAZIONEIBAN', medium: string) =>
  callChannelPlainService<Correlated>('POST', 'PrepareOTP', {
    body: { changeEventType, ...getDeviceRequestData(deviceRecord()), insuranceNumber, medium },
  });

/** The list of policies is read with it. */
export const refreshPolicy = (): Promise<void> => renewReads(ondevaDetailsKey);

interface PolicyChange {
  insuranceNumber: string;
  request: ChangeRequest;
  medium: string;
}

/** Changes one coverage of the policy: another level, its end, or a new one. */
export const policyChange: Operation<PolicyChange, Correlated> = {
  kind: 'policyChange',
  confirmedBy: 'signatureOrCode',
  prepare: ({ insuranceNumber, medium }) => prepareOTP(insuranceNumber, 'VARIAZIONE', medium),
  signs: ({ input: { insuranceNumber } }) => ({ a: insuranceNumber }),
  execute: ({ input: { request }, correlationId }, { headers, security }) =>
    callChannelPlainService('POST', 'CheckInsuranceChange', { headers, body: { ...request, security, correlationId } }),
  refresh: refreshPolicy,
};
