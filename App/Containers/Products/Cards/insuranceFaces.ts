import type { OndevaDetails } from '../../../Models/insurance';
import { homepageTexts } from '../../../Store/texts/homepage';
import { printDate } from '../../../Utils/dates';
import { getCoverageName, policyStatuses } from '../../../Utils/ondeva';
import type { GenericProduct } from '../genericProducts';
import type { Face, Fact } from './face';

/** Premiums are unpaid, and the bank says why. */
export const isSuspended = (details: OndevaDetails | undefined): boolean =>
  Boolean(details?.unresolvedReasonType && details.paymentList?.titleList?.length);

export function policyFace({ product, details }: GenericProduct<'POLIZ_LIB'>, small: boolean): Face {
  const texts = homepageTexts.polizzaLibera.card;
  const { status, dossierNumber } = product;
  const isOver = status === 'REC' || status === 'CLO';
  const packages = details?.allCoverages.map(({ coverage }) => getCoverageName(coverage)).join(', ');
  // Of a closed policy the bank may have nothing more to tell.
  const hasPackages = status === 'CLO' ? !!packages : status !== 'STB' && status !== 'REC';

  const premium: Fact = { label: texts.premio, cents: details?.monthlyPriceValue || undefined, big: true };
  const more: Fact[][] = [
    hasPackages ? [{ label: 'Pacchetti', text: packages || '-' }] : [],
    status === 'IND' ? [{ label: 'Scadenza', text: printDate(details?.infoPolicy?.startStandbyDate) || '-' }] : [],
  ];
  return {
    name: texts.label,
    icon: 'icon-zyner-polizzalibera',
    rows: [isOver ? [] : [premium], [{ label: texts.numeroPratica, text: dossierNumber }], ...(small ? [] : more)],
    state: small ? undefined : policyStatuses[isSuspended(details) ? 'SUS' : (status ?? '')],
    stateTitle: 'Stato',
    arrow: !small,
    settings: !small,
  };
}

export function insuranceFace({ product, state }: GenericProduct<'ASS'>, small: boolean): Face {
  const texts = homepageTexts.assicurazioneStandAlone.card;
  const { procedureType, insuranceCode, validityExpiryDate } = product;
  return {
    name: `Assicurazione ${procedureType ?? ''}`.trim(),
    icon: procedureType === 'carta' ? 'icon-zyner-assicurazionecarte' : 'icon-zyner-assicurazioni',
    rows: [
      [{ label: texts.tipoAssicurazione, text: `Assicurazione ${insuranceCode ?? ''}`.trim(), big: true }],
      [
        { label: texts.prodotto, text: product.product ?? '' },
        { label: texts.scadenza, text: printDate(validityExpiryDate) },
      ],
    ],
    state: small
      ? undefined
      : state === 'ACTIVE'
        ? { text: 'In corso', variant: 'active' }
        : { text: 'Scaduta', variant: 'blocked' },
    stateTitle: texts.stato,
    arrow: !small,
  };
}
