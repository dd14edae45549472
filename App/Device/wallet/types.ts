/** A card to add to Apple Wallet. Apple calls such cards passes. */
export interface PassToAdd {
  /** The cardholder's first name and surname. */
  holder: string;
  /** The last four digits of the card's number. */
  ending: string;
  /** Whether an Apple Watch is paired: the customer can add the card there, too. */
  hasWatch: boolean;
  /** The text under the card, e.g. "Carta di debito Zynera". */
  name: string;
  network: 'Mastercard';
  encryption: 'ECC_V2';
  /** Further details about the card that the sheet shows: each label with its text. */
  details?: Record<string, string>;
}

/** The phone's certificates. The bank encrypts the card with them, so only this phone can read it. */
export interface PassCertificates {
  certificateSubCA_1: string;
  certificateSubCA_2: string;
  certificateLeaf_1: string;
  certificateLeaf_2: string;
  nonce: string;
  nonceSignature: string;
}

export interface EncryptedPass {
  activationData: string;
  ephemeralPublicKey: string;
  encryptedData: string;
}

export interface PassSheet {
  /** Resolves when the sheet closes, with "Success", "Error", or another text if the customer has cancelled. */
  closed: Promise<string>;
}

/**
 * Makes the bank encrypt the card. The phone calls this when the customer confirms. If it rejects, the phone's own
 * sheet shows the failure.
 */
export type EncryptPass = (certificates: PassCertificates) => Promise<EncryptedPass>;
