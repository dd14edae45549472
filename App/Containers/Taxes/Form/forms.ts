import { ErrorCMSType } from '../../../Services/errorTexts';
import { trackState } from '../../../Services/tracking';
import { payingRules } from '../../Payments/payingAccounts';

/** How the two forms differ: in analytics, push events, error texts and paying accounts. */
export const forms = {
  F23: {
    page: 'homebanking.pagamenti.f23F24.nuovoF23',
    area: ErrorCMSType.F23,
    paying: payingRules.f23,
    /** The summary's step number in analytics. */
    summary: 9,
    event: 'f23-new',
    step_name: 'Riepilogo',
    service: { service_name: 'pagamento_f23' },
  },
  F24: {
    page: 'homebanking.pagamenti.f23F24.nuovoF24Semplificato',
    area: ErrorCMSType.F24S,
    paying: payingRules.f24,
    summary: 7,
    event: 'f24-sempl-new',
    step_name: 'Hai richiesto il pagamento\ndi un F24 semplificato!',
    service: { service_name: 'pagamento_f24', tipologia_f24: 'f24_semplificato' },
  },
} as const;

export type TaxForm = keyof typeof forms;

/** For a step's `onNext`: reports the step that the customer reaches. */
export const reachIn = (form: TaxForm) => (step: number, step_name: string) => () =>
  trackState(forms[form].page, { step, step_name });
