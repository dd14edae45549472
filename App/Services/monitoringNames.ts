/** How the bank's monitoring names a service, its steps and its details. "#" marks the last step of an operation. */
export type Service = readonly [name: string, steps: Record<string, string>, details?: Record<string, string>];

/** Payments that the customer can make from an account or with a card. */
const cardPayments = {
  bollettini: [
    'bollettini',
    {
      prepare_new: 'bollettini-step-1',
      execute_new: 'bollettini-step-2#',
      rateizzazione: 'bollettini-step-1-installment',
      prepare_new_installment: 'bollettini-step-2-installment',
      execute_new_installment: 'bollettini-step-3-installment#',
      prepare_delete: 'bollettini-delete-step-1',
      execute_delete: 'bollettini-delete-step-2#',
      update: 'bollettini-update#',
    },
  ],
  bollo_auto: ['bollo-auto', { prepare: 'bollo-auto-step-1', execute: 'bollo-auto-step-2#' }],
  ricariche_telefoniche: [
    'ricariche-telefoniche',
    {
      verify_recharges: 'ricariche-telefoniche-step-1',
      prepare_new: 'ricariche-telefoniche-step-2',
      execute_new: 'ricariche-telefoniche-step-3#',
    },
  ],
} as const satisfies Record<string, Service>;

export const products = {
  HB_TRASV: {
    name: 'home-banking-trasversale',
    services: {
      otp: ['servizio-otp', { prepare: 'otp-step-1', execute: 'otp-step-2#', upload_documento: 'upload-documento' }],
      gestione_cellulare_otp: [
        'gestione-cellulare-e-otp',
        {
          prepare: 'numero-cellulare-step-1-update',
          execute: 'numero-cellulare-step-2-update#',
          attiva_otp: 'attiva-otp#',
          ritorna_sms: 'ritorna-a-sms#',
        },
      ],
      dati_anagrafici: [
        'modifica-dati-anagrafici',
        {
          prepare: 'dati-anagrafici-step-1',
          execute: 'dati-anagrafici-step-2#',
          upload_documento: 'upload-documento#',
          upload_residenza: 'upload-residenza#',
          upload_residenza_usa: 'upload-residenza-usa#',
          export: 'export-modifica-dati-anagrafici#',
        },
      ],
      consensi_privacy: [
        'gestione-consensi-privacy',
        {
          read: 'consensi-privacy#',
          prepare: 'modifica-consensi-privacy-step-1',
          execute: 'modifica-consensi-privacy-step-2#',
        },
      ],
      autorizzazioni_terze_parti: [
        'autorizzazioni-terze-parti',
        {
          prepare_new: 'consenso-step-1',
          execute_new: 'consenso-step-2#',
          prepare_revoke: 'cancella-consenso-step-1',
          execute_revoke: 'cancella-consenso-step-2#',
        },
      ],
      login: [
        'login',
        {
          prepare: 'login-step-1',
          unlock: 'login-step-1-unlock',
          execute: 'login-step-2#',
          assistenza: 'richiesta-assistenza#',
          debole: 'login-TPP-debole#',
          prepareForte: 'login-TPP-forte-step-1',
          executeForte: 'login-TPP-forte-step-2#',
        },
        { otpRSA: 'Utente RSA', otpZyner: 'Utente Zynera' },
      ],
      credential: [
        'gestione-credenziali',
        {
          recoverCredential: 'recupero-credenziali#',
          preparePassword: 'modifica-password-step-1',
          executePassword: 'modifica-password-step-2#',
        },
        { password: 'Recupero Password', username: 'Recupero Username' },
      ],
      dati_anagrafici_iban: [
        'modifica-dati-anagrafici-iban',
        { prepare: 'modifica-dati-anagrafici-iban-step-1', execute: 'modifica-dati-anagrafici-iban-step-2#' },
      ],
      enrollment: [
        'enrollment',
        {
          get_tokens: 'enrollment-step-1',
          insert_token_name: 'enrollment-step-2',
          replace_token: 'enrollment-step-2',
          confirm_otp: 'enrollment-step-3#',
        },
      ],
    },
  },
  HB_PAGAMENTI: {
    name: 'home-banking-pagamenti',
    services: {
      ...cardPayments,
      mav_rav: [
        'mav-rav',
        {
          prepare_new: 'mav-rav-new-step-1',
          execute_new: 'mav-rav-new-step-2#',
          rateizzazione: 'mav-rav-new-step-1-installment',
          prepare_new_installment: 'mav-rav-new-step-2-installment',
          execute_new_installment: 'mav-rav-new-step-3-installment#',
          prepare_delete: 'mav-rav-delete-step-1',
          execute_delete: 'mav-rav-delete-step-2#',
          update: 'mav-rav-update#',
        },
      ],
      f23_f24: [
        'f23-f24',
        {
          prepare: 'f23-f24-step-1',
          execute: 'f23-f24-step-2#',
          draft: 'f23-f24-sospendi#',
          prepare_delete: 'f23-f24-delete-step-1',
          execute_delete: 'f23-f24-delete-step-2#',
          draft_delete: 'f23-f24-delete-sospeso#',
        },
        { f24: 'F24', f23: 'F23', f24s: 'F24 semplificato', f24a: 'F24 accise' },
      ],
    },
  },
  HB_PAGAMENTI_CARTE: { name: 'carte-pagamenti', services: cardPayments },
  HB_CONTO_CORRENTE: {
    name: 'home-banking-conto-corrente',
    services: {
      bonifico_sepa: [
        'bonifico-sepa',
        {
          prepare_new: 'bonifico-sepa-step-1',
          execute_new: 'bonifico-sepa-step-2#',
          rateizzazione: 'bonifico-sepa-step-1-installment',
          prepare_new_installment: 'bonifico-sepa-step-2-installment',
          execute_new_installment: 'bonifico-sepa-step-3-installment#',
          prepare_delete: 'bonifico-sepa-delete-step-1',
          execute_delete: 'bonifico-sepa-delete-step-2#',
          update: 'bonifico-sepa-update#',
          prepare_istantaneo: 'bonifico-sepa-step-1#',
          execute_istantaneo: 'bonifico-sepa-step-2#',
        },
        { urgency: 'urgente' },
      ],
      bonifico_ag_fiscale: [
        'bonifico-ag-fiscale',
        {
          prepare_new: 'bonifico-ag-fiscale-step-1',
          execute_new: 'bonifico-ag-fiscale-step-2#',
          prepare_new_installment: 'bonifico-ag-fiscale-step-2-installment',
          execute_new_installment: 'bonifico-ag-fiscale-step-3-installment#',
          prepare_delete: 'bonifico-ag-fiscale-delete-step-1',
          execute_delete: 'bonifico-ag-fiscale-delete-step-2#',
          update: 'bonifico-ag-fiscale-update#',
        },
        { personaFisica: 'Persona Fisica', condominio: 'Condominio' },
      ],
      giroconto: [
        'giroconto',
        {
          prepare: 'giroconto-step-1',
          execute: 'giroconto-step-2#',
          update: 'giroconto-update#',
          prepare_delete: 'giroconto-delete-step-1',
          execute_delete: 'giroconto-delete-step-2#',
        },
      ],
      bonifico_ricorrente: [
        'bonifico-ricorrente',
        {
          prepare: 'bonifico-ricorrente-step-1',
          execute: 'bonifico-ricorrente-step-2#',
          prepare_delete: 'bonifico-ricorrente-delete-step-1',
          execute_delete: 'bonifico-ricorrente-delete-step-2#',
        },
        {
          periodicityMONTHLY: 'mensile',
          periodicityBIMONTHLY: 'bimestrale',
          periodicityTRIMONTHLY: 'trimestrale',
          periodicityFOURMONTHLY: 'quadrimestrale',
          periodicitySIXMONTHLY: 'semestrale',
          periodicityYEARLY: 'annuale',
        },
      ],
      giroconto_ricorrente: [
        'giroconto-ricorrente',
        {
          prepare: 'giroconto-ricorrente-step-1',
          execute: 'giroconto-ricorrente-step-2#',
          prepare_delete: 'giroconto-ricorrente-delete-step-1',
          execute_delete: 'giroconto-ricorrente-delete-step-2#',
        },
        {
          periodicityMONTHLY: 'mensile',
          periodicityBIMONTHLY: 'bimestrale',
          periodicityTRIMONTHLY: 'trimestrale',
          periodicityFOURMONTHLY: 'quadrimestrale',
          periodicitySIXMONTHLY: 'semestrale',
          periodicityYEARLY: 'annuale',
        },
      ],
      bonifico_extra_sepa: [
        'bonifico-extra-sepa',
        { prepare: 'bonifico-extra-sepa-step-1', execute: 'bonifico-extra-sepa-step-2#' },
      ],
      richiamo_bonifico: [
        'richiamo-bonifico',
        { prepare: 'richiamo-bonifico-step-1', execute: 'richiamo-bonifico-step-2#' },
      ],
      lista_movimenti: [
        'lista-movimenti',
        {
          get_history: 'lista-movimenti#',
          get_detail: 'lista-movimenti-dettaglio#',
          get_notAccounted: 'lista-movimenti-non-contabilizzati#',
        },
      ],
      info_servizi: [
        'info-e-servizi',
        {
          check_warrantyModule: 'verifica-presenza-modulo-garanzia#',
          print_warrantyModule: 'stampa-modulo-garanzia#',
          print_contract_1: 'stampa-copia-contratto-step-1',
          print_contract_2: 'stampa-copia-contratto-step-2#',
          request_contract: 'richiesta-copia-contratto#',
          transactions: 'lista-ultimi-movimenti-e-saldi#',
          transactions_notAccounted: 'lista-ultimi-movimenti-non-contabilizzati#',
          check_flex: 'verifica-presenza-cointestazione-flessibile#',
          check_lockCause: 'verifica-blocchi-conto#',
        },
        { cc: 'Conto Corrente', creditLine: 'Tolvena' },
      ],
      assegno_circolare: [
        'assegno-circolare',
        {
          prepare: 'assegno-circolare-step-1',
          execute: 'assegno-circolare-step-2#',
          prepare_delete: 'assegno-circolare-delete-step-1',
          execute_delete: 'assegno-circolare-delete-step-2#',
          prepare_blocco: 'assegno-circolare-blocco-step-1',
          execute_blocco: 'assegno-circolare-blocco-step-2#',
        },
      ],
      gestione_rubrica: [
        'gestione-rubrica',
        {
          prepare_add: 'rubrica-step-1',
          execute_add: 'rubrica-step-2#',
          update: 'rubrica-update#',
          delete: 'rubrica-delete#',
        },
        { iban: 'IBAN', bollettino: 'Bollettino', telefono: 'Telefono', F23_F24: 'F23/F24' },
      ],
      documentazioni_periodiche: [
        'documentazioni-periodiche',
        { update: 'documentazioni-periodiche-step-1#' },
        {
          paper1: 'Cartaceo-1 Mese',
          paper3: 'Cartaceo-3 Mesi',
          paper6: 'Cartaceo-6 Mesi',
          paper12: 'Cartaceo-12 Mesi',
          digital1: 'Digitale-1 Mese',
          digital3: 'Digitale-3 Mesi',
          digital6: 'Digitale-6 Mesi',
          digital12: 'Digitale-12 Mesi',
        },
      ],
      notifiche_sms: [
        'notifiche-sms',
        {
          prepare_new_update_delete: 'notifiche-sms-step-1',
          execute_new_update: 'notifiche-sms-step-2#',
          execute_delete: 'notifiche-sms-delete#',
        },
        { AVVSALDO: 'AVVSALDO', UTIL: 'UTIL' },
      ],
    },
  },
  HB_CONTO_DEPOSITO: {
    name: 'home-banking-conto-deposito',
    services: {
      trasferimento_fondi: [
        'trasferimento-fondi',
        { prepare: 'trasferimento-fondi-step-1', execute: 'trasferimento-fondi-step-2#' },
        { internal: 'interno', external: 'esterno' },
      ],
      lista_movimenti: [
        'lista-movimenti',
        {
          get_history: 'lista-movimenti#',
          get_detail: 'lista-movimenti-dettaglio#',
          get_historical: 'lista-movimenti-storico#',
          get_bookedUp: 'lista-movimenti-prenotati#',
        },
      ],
      info_servizi: [
        'info-e-servizi',
        {
          check_warrantyModule: 'verifica-presenza-modulo-garanzia#',
          print_warrantyModule: 'stampa-modulo-garanzia#',
          print_contract_1: 'stampa-copia-contratto-step-1',
          print_contract_2: 'stampa-copia-contratto-step-2#',
          request_contract: 'richiesta-copia-contratto#',
          promotions: 'lista-promozioni#',
          check_recurrentTransfer: 'verifica-versamento-ricorrente#',
          check_taxInfo: 'verifica-tassi-interesse#',
          check_lockCause: 'verifica-blocchi-conto#',
          transactions: 'lista-ultimi-movimenti-e-saldi#',
        },
      ],
    },
  },
  HB_TOLVENA: {
    name: 'tolvena',
    services: {
      rateizzazione_movimenti_contabilizzati: [
        'rateizz-movim-contab',
        { prepare: 'rateizz-movim-contab-step-1', execute: 'rateizz-movim-contab-step-2#' },
      ],
      rateizzazione_movimenti_non_contabilizzati: [
        'rateizz-movim-non-contab',
        { prepare: 'rateizz-movim-non-contab-step-1', execute: 'rateizz-movim-non-contab-step-2#' },
      ],
    },
  },
  HB_CARTA_DEBITO: {
    name: 'home-banking-carta-debito',
    services: { edit_limits: ['edit-limits', { prepare: 'edit-limits-prepare', execute: 'edit-limits-execute' }] },
  },
} as const satisfies Record<string, { name: string; services: Record<string, Service> }>;
