import { store } from '../Store';
import { sendReport } from './Http/sandbox';
import { writeLog } from './logging';

type Outcome = 'ok' | 'ko';

/** The events by which the bank's marketing chooses its push messages. */
type PushEvent =
  | `carta-cred-attivazione-${Outcome}`
  | `carta-cred-blocco-${Outcome}`
  | `carta-cred-riemiss-${Outcome}`
  | `carta-cred-riemiss-pin-${Outcome}`
  | 'carta-cred-lista-mov'
  | 'cambio-rata-carta-cred'
  | 'carta-cred-stampa-boll'
  | `carta-deb-attivazione-${Outcome}`
  | `carta-deb-blocco-${Outcome}`
  | `carta-deb-riemiss-${Outcome}`
  | `carta-deb-riemiss-pin-${Outcome}`
  | `carta-deb-richiesta-${Outcome}`
  | 'carta-deb-limiti-ok'
  | 'autorizzazioni-carte'
  | `bonifico-sepa-new-${Outcome}`
  | `bonifico-sepa-urgente-new-${Outcome}`
  | `bonifico-ricorr-new-${Outcome}`
  | `bonifico-fuori-sepa-new-${Outcome}`
  | `bonifico-agev-fisc-${Outcome}`
  | `giroconto-new-${Outcome}`
  | `giroconto-ricorr-new-${Outcome}`
  | `f23-new-${Outcome}`
  | `f24-sempl-new-${Outcome}`
  | `bollettino-post-new-${Outcome}`
  | `mav-rav-new-${Outcome}`
  | 'assegno-circ-emiss-ok'
  | `conto-dep-versamento-ricorrente-${Outcome}`
  | 'consultazione-saldo'
  | 'modifica-iban'
  | 'saldo-anticipato'
  | 'cambio-rata-pp'
  | 'salto-rata-pp'
  | 'cambio-rimb'
  | `anticipo-contanti-${Outcome}`
  | 'modifica-anagr'
  | `variazione-polizza-${Outcome}`
  | 'aworld-iscrizione-ok'
  | 'homepage-loaded';

export function trackPushEvent(name: PushEvent, properties?: Record<string, unknown>): void {
  const event = { ...properties, CUSTOMERID: store.getState().user.customerIdentifier, DATA: Date.now() };
  writeLog('INFO', `PushEventService: adding custom event "${name}"`);
  sendReport('events', { name, properties: event }).catch((error) =>
    writeLog('ERROR', 'PushEventService, error on trackPushEvent', error),
  );
}
