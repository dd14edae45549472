import { ErrorCMSType } from '../../../Services/errorTexts';
import { trackState } from '../../../Services/tracking';
import { payingRules } from '../../Payments/payingAccounts';

/** How the F23 and the F24 differ: in analytics, push events, error texts and paying accounts. */
export const forms = {
  F23: {
    page: 'homebanking.pagamenti.f23F24.nuovoF23',
    area: ErrorCMSType.F23,
    paying: payingRules.f23,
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

/**
 * `stepTrackerFor(form)(step, title)` returns a function for a step's `onNext`, which reports the next step to
 * analytics.
 */
export const stepTrackerFor = (form: TaxForm) => (step: number, step_name: string) => () =>
  trackState(forms[form].page, { step, step_name });
