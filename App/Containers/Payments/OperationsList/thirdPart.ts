/** What customers allow payment providers outside the bank to see and do. */

/** By status in capitals. */
export const ThridPartStatus: Record<string, string> = {
  VALID: 'Valido',
  REVOKEDBYPSU: 'Revocato',
  RECEIVED: 'In autorizzazione',
  REJECTED: 'Rifiutato',
  EXPIRED: 'Scaduto',
  TERMINATEDBYTTP: 'Revocato',
  REPLACED: 'Sostituito',
  INVALIDATED: 'Annullato',
  PENDINGEXPIRED: 'In autorizzazione scaduto',
};

/** By type in capitals. */
export const ThridPartTypology: Record<string, string> = {
  CONFERMAFONDI: 'Conferma fondi',
  INFORMATIVA: 'Informativo',
};

/** What the filters offer, in their order. */
export const thirdPartStates = [
  'In autorizzazione',
  'Valido',
  'Rifiutato',
  'Revocato',
  'Scaduto',
  'Sostituito',
  'Annullato',
];
export const thirdPartTypes = Object.values(ThridPartTypology);
