import { useEffect } from 'react';
import { isBankFailure } from '../Models/bank';
import { store } from '../Store';
import { contentSelectors } from '../Store/contentSlice';
import { loadDocument } from './content';

/** The areas of the app with their own error texts. Each number is the area's position in the document `ErrorApi`. */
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

const loadErrorTexts = (): Promise<void> => loadDocument('ErrorApi');

export function useInitErrorCMSService(): void {
  useEffect(() => void loadErrorTexts(), []);
}

/**
 * Returns the message for a failed operation. `failure` is the bank's error code, or a `BankFailure` that carries it.
 * The message is the area's text for that code, else `fallback`, else the area's default text. Without a code it is
 * `fallback` or a general text.
 *
 * An area's default text is about its main operation ("Non siamo riusciti a pagare…"), so the area's other operations
 * pass their own `fallback`.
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
