import { BankFailure } from '../Models/bank';
import type { ChannelResponse } from '../Models/bank';
import type { InControlSetting } from '../Models/cardLimits';
import { getDeviceRequestData } from '../Utils/deviceRequest';
import type { CardDelivery } from '../Utils/productLookup';
import { getFreshDeviceHeaders } from './deviceInfo';
import { callChannelPlainService } from './Http';
import { deviceRecord } from './Http/headers';

/** The card services may send data and errors in one answer. That counts as a failure. */
function withoutErrors<T>(answer: ChannelResponse<T> | undefined): T | null | undefined {
  if (answer?.errors?.length) throw new BankFailure('refused', { errors: answer.errors });
  return answer?.data;
}

/** Reads what a card may be used for. `cardId` is a credit card's dossier number or a debit card's identifier. */
export async function loadInControlSetting(
  cardId: string,
  isCredit: boolean,
  query?: Record<string, string>,
): Promise<InControlSetting | undefined> {
  const answer = await callChannelPlainService<{ incontrolSetting?: InControlSetting }>('GET', 'CardManagementCards', {
    pathParts: [cardId, 'settings'],
    query,
    headers: { ...(await getFreshDeviceHeaders()), tz: isCredit ? 'credit' : 'debit' },
  });
  const setting = withoutErrors(answer)?.incontrolSetting;
  if (answer && !setting) throw new BankFailure('malformed');
  return setting;
}

interface PostedCard {
  dossierNumber: string;
  /** A calendar date with the zone's offset: "2027-02-28+01:00". */
  expirationDate: string;
  ndg?: string | null;
  agreement: string;
  customerIdentifier: string;
}

interface DeliveryAnswer {
  messageResponse?: { code?: string };
  cardStatusDelivery?: CardDelivery[];
}

export async function getCardStatusDelivery(card: PostedCard): Promise<CardDelivery | undefined> {
  const { dossierNumber, expirationDate, ndg, agreement, customerIdentifier } = card;
  const answer = await callChannelPlainService<DeliveryAnswer>('POST', 'CardStatusDelivery', {
    body: {
      ...getDeviceRequestData(deviceRecord()),
      accountid: dossierNumber,
      expirationdate: expirationDate,
      customer: { ndg: ndg || '000000', agreement, customerIdentifier },
    },
  });
  if (!answer) return undefined;
  const { data, errors } = answer;
  if (data?.messageResponse?.code?.toUpperCase() !== 'OK') throw new BankFailure('refused', { errors, data });
  return data.cardStatusDelivery?.at(-1);
}
