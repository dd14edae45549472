interface WithStatus {
  /** Of an answer that came with an error status all the same. An order is not done then. */
  errorStatus?: number;
}

/** What the servlet services answer. */
export interface BauResponse<T = unknown> extends WithStatus {
  objReturn: T;
  returnCodeList: string[];
  returnDescList: string[];
}

interface ChannelError {
  errorCode?: string;
  errorDescription?: string;
}

/** What the REST channel services answer. Some of them answer with a bare object: then `data` is missing. */
export interface ChannelResponse<T = unknown> extends WithStatus {
  data?: T | null;
  errors?: ChannelError[] | null;
  warnings?: unknown;
  info?: unknown;
}

/** An answer as it came, before anybody has judged it. Binary bodies are Base64 text. */
export interface FetchBlobResponse {
  data: string;
  respInfo: { headers: Record<string, string>; status: number };
  json<T = unknown>(): T;
}

type FailureKind =
  /** The bank may or may not have done it: nobody knows. */
  | 'noAnswer'
  /** The bank said no. */
  | 'refused'
  /** An answer came that is not one of the bank's. */
  | 'malformed';

interface FailureDetails {
  errors?: ChannelError[] | null;
  returnCodeList?: string[];
  returnDescList?: string[];
  respInfo?: FetchBlobResponse['respInfo'];
  data?: unknown;
  cause?: unknown;
}

/** The one thing that a call to the bank rejects with. */
export class BankFailure extends Error {
  readonly kind: FailureKind;
  readonly errors: ChannelError[];
  readonly returnCodeList: string[];
  readonly returnDescList: string[];
  /** The answer's status and headers, when one came. */
  readonly respInfo?: FetchBlobResponse['respInfo'];
  /** The payload that came with the refusal, if any. */
  readonly data?: unknown;

  constructor(kind: FailureKind, details: FailureDetails = {}) {
    // The text holds codes only: answers may carry what must reach no log.
    const codes = details.errors?.map((error) => error.errorCode) ?? details.returnCodeList ?? [];
    super([`bank: ${kind}`, details.respInfo?.status, ...codes].filter(Boolean).join(' '), { cause: details.cause });
    this.name = 'BankFailure';
    this.kind = kind;
    this.errors = details.errors ?? [];
    this.returnCodeList = details.returnCodeList ?? [];
    this.returnDescList = details.returnDescList ?? [];
    this.respInfo = details.respInfo;
    this.data = details.data;
  }

  /** The code to look a message up by, whichever back end answered. */
  get code(): string | undefined {
    return this.errors[0]?.errorCode ?? this.returnDescList[0] ?? undefined;
  }
}

export const isBankFailure = (value: unknown): value is BankFailure => value instanceof BankFailure;
