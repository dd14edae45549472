import { useEffect } from 'react';
import { isBankFailure } from '../Models/bank';
import { store } from '../Store';
import { contentSelectors } from '../Store/contentSlice';
import { loadDocument } from './content';

/** The areas of the app that have error texts of their own: the position of each in the document that holds them. */
export const ErrorCMSType = {
  MAVRAV: 0,
  CHEQUE: 1,
  ADDRESS_BOOK: 2,
  TRANSFER_PAYMENT: 3,
  F23: 4,
  F24S: 5,
  F24: 6,
  TRANSACTION: 7,
  CUSTOMER: 8,
  CUSTOMER_SERVICES: 9,
  CONSENT: 10,
  LOGIN: 11,
  USER_DATA: 12,
  SIMULATORE_PP: 13,
} as const;

export type ErrorCMSType = (typeof ErrorCMSType)[keyof typeof ErrorCMSType];

export const DEFAULT_MESSAGE = "L'operazione non è andata a buon fine";

/** Gets the texts on their way before the first error; what failed is asked for again. */
const loadErrorTexts = (): Promise<void> => loadDocument('ErrorApi');

export function useInitErrorCMSService(): void {
  useEffect(() => void loadErrorTexts(), []);
}

/**
 * What to tell the customer when the bank refuses: the area's text for the code, else the area's default. Takes the code,
 * or the failure that carries it. Never empty.
 *
 * An area's default speaks of the area's main operation ("Non siamo riusciti a pagare…"). Every other operation of the
 * area passes a `fallback` of its own, which is used in its place.
 */
export function getErrorMessageFromCMS(failure: unknown, area: ErrorCMSType, fallback?: string): string {
  void loadErrorTexts();
  const code = isBankFailure(failure) ? failure.code : failure;
  if (typeof code !== 'string' || !code) return fallback || DEFAULT_MESSAGE;
  const document = contentSelectors.getDocument(store.getState(), 'ErrorApi');
  const texts = document?.areaZero?.components?.[area]?.customParameters ?? [];
  const textOf = (wanted: string) => texts.findLast(({ key }) => key?.trim() === wanted)?.value;
  return textOf(code) || fallback || textOf('default') || DEFAULT_MESSAGE;
}
