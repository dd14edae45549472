/** A card that the phone is to keep in its wallet. */
export interface PassToAdd {
  /** First name and surname. */
  holder: string;
  /** The last four digits of the card's number. */
  ending: string;
  /** A watch could take it as well. */
  hasWatch: boolean;
  /** Under the card's name: "Carta di debito Zynera". */
  name: string;
  network: 'Mastercard';
  encryption: 'ECC_V2';
  /** What else the customer reads of it. */
  details?: Record<string, string>;
}

/** By this the bank enciphers the card for one phone alone. It goes through the app as it is. */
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

/** The phone's own sheet, in which the customer adds the card. */
export interface PassSheet {
  /** How it has ended: "Success", "Error", or another word when the customer has left it. */
  closed: Promise<string>;
}

/**
 * `encipher` is asked once the customer wants the card. When it rejects, the sheet itself tells them that nothing came of
 * it.
 */
export type EncryptPass = (certificates: PassCertificates) => Promise<EncryptedPass>;
