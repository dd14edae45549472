import type { OndevaDetails } from '../../../Models/insurance';
import { printDate } from '../../../Utils/dates';
import { getCoverageName, policyStatuses } from '../../../Utils/ondeva';
import type { GenericProduct } from '../genericProducts';
import type { Face, Fact } from './face';
import { texts } from './texts';

/** True if premiums are unpaid and the bank has given a reason. */
export const isSuspended = (details: OndevaDetails | undefined): boolean =>
  Boolean(details?.unresolvedReasonType && details.paymentList?.titleList?.length);

export function policyFace({ product, details }: GenericProduct<'POLIZ_LIB'>, small: boolean): Face {
  const { status, dossierNumber } = product;
  const isOver = status === 'REC' || status === 'CLO';
  const packages = details?.allCoverages.map(({ coverage }) => getCoverageName(coverage)).join(', ');
  // The bank may no longer send the packages of a closed policy. Hide the row then, instead of showing "-".
  const hasPackages = status === 'CLO' ? !!packages : status !== 'STB' && status !== 'REC';

  const premium: Fact = { label: texts.policy.premium, cents: details?.monthlyPriceValue || undefined, big: true };
  const more: Fact[][] = [
    hasPackages ? [{ label: 'Pacchetti', text: packages || '-' }] : [],
    status === 'IND' ? [{ label: 'Scadenza', text: printDate(details?.infoPolicy?.startStandbyDate) || '-' }] : [],
  ];
  return {
    name: texts.policy.name,
    icon: 'icon-zyner-polizzalibera',
    rows: [isOver ? [] : [premium], [{ label: texts.policy.dossier, text: dossierNumber }], ...(small ? [] : more)],
    state: small ? undefined : policyStatuses[isSuspended(details) ? 'SUS' : (status ?? '')],
    stateTitle: 'Stato',
    arrow: !small,
    settings: !small,
  };
}

export function insuranceFace({ product, state }: GenericProduct<'ASS'>, small: boolean): Face {
  const { procedureType, insuranceCode, validityExpiryDate } = product;
  return {
    name: `Assicurazione ${procedureType ?? ''}`.trim(),
    icon: procedureType === 'carta' ? 'icon-zyner-assicurazionecarte' : 'icon-zyner-assicurazioni',
    rows: [
      [{ label: texts.insurance.type, text: `Assicurazione ${insuranceCode ?? ''}`.trim(), big: true }],
      [
        { label: texts.insurance.product, text: product.product ?? '' },
        { label: texts.expiry, text: printDate(validityExpiryDate) },
      ],
    ],
    state: small
      ? undefined
      : state === 'ACTIVE'
        ? { text: 'In corso', variant: 'active' }
        : { text: 'Scaduta', variant: 'blocked' },
    stateTitle: texts.state,
    arrow: !small,
  };
}
