/** A failure of an outside SDK. The SDK functions return this error instead of throwing it. */
export class SdkErrorResult<Code extends string = string> extends Error {
  override readonly name = 'SdkErrorResult';

  constructor(
    /** Undefined if the SDK's error code is unknown to the app. */
    readonly code?: Code,
    message = '',
  ) {
    super(message);
  }
}

export const isSdkError = (value: unknown): value is SdkErrorResult => value instanceof SdkErrorResult;
