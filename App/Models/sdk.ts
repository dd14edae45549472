/** How the outside SDKs report a failure: as their answer, so that nobody has to catch. */
export class SdkErrorResult<Code extends string = string> extends Error {
  override readonly name = 'SdkErrorResult';

  constructor(
    /** Missing when the SDK gave a code that nobody has named. */
    readonly code?: Code,
    message = '',
  ) {
    super(message);
  }
}

export const isSdkError = (value: unknown): value is SdkErrorResult => value instanceof SdkErrorResult;
