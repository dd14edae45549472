/** Labels for the consents that customers give to payment providers outside the bank, by status in capitals. */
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

/** Labels for the same consents, by type in capitals. */
export const ThridPartTypology: Record<string, string> = {
  CONFERMAFONDI: 'Conferma fondi',
  INFORMATIVA: 'Informativo',
};

/** The states that consents can be filtered by, in the order of the checkboxes. */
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
