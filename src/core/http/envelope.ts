export const SUCCESS = 1;
/** The code of a transport failure, but also of some of the server's refusals: ask `isTransportFailure` which it is. */
export const FAILED = -1;
export const SIGN_IN_ENDED = -2;
export const CAPTCHA_REQUIRED = -700;

/** Why a call brought no answer. Unless it was never sent, it may still have reached the server. */
export type TransportFailure = 'timeout' | 'connection' | 'cancelled' | 'unreadable';

export interface ResponseEnvelope<Data = unknown> {
  code?: number;
  message?: string;
  /** Some answers carry their text under this spelling. */
  messge?: string;
  /** May be missing even on success. */
  data?: Data | null;
  /** Only on log-in answers. */
  token?: string;
  /** The response headers by lower-case name, when the call asked for them. */
  map?: Partial<Record<string, string>>;
  /** Only on the envelope that `request` makes when the server's did not arrive. */
  transportFailure?: TransportFailure;
}

/** For a sender whose call was answered well, and yet has changed nothing. */
export const NOT_DONE: ResponseEnvelope<never> = { code: 0 };

/** What a call resolves to; nothing when the HTTP status was a failure and the body named no business failure. */
export type Answer<Data = unknown> = ResponseEnvelope<Data> | undefined;

export type Success<Data> = ResponseEnvelope<Data> & { code: typeof SUCCESS };

/** The `data` of a paged list. */
export interface Page<Row> {
  rows?: Row[] | null;
  total?: number | null;
}

export const isSuccess = <Data>(answer: Answer<Data>): answer is Success<Data> => answer?.code === SUCCESS;

export const hasData = <Data>(answer: Answer<Data>): answer is Success<Data> & { data: NonNullable<Data> } =>
  isSuccess(answer) && answer.data != null;

export const isTransportFailure = (answer: Answer) => answer?.transportFailure !== undefined;

/** The server has said yes or no. After a transport failure or a bare HTTP error nothing is known. */
export const isAnswered = (answer: Answer) => answer !== undefined && !isTransportFailure(answer);

/** The data of a successful answer; null for every other. */
export const dataOf = <Data>(answer: Answer<Data>) => (hasData(answer) ? answer.data : null);

export class BusinessError extends Error {
  readonly code?: number;
  readonly data?: unknown;
  readonly transportFailure?: TransportFailure;

  constructor({ message, ...fields }: ResponseEnvelope) {
    super(message || `业务处理失败(code:${fields.code})`);
    this.name = 'BusinessError';
    this.code = fields.code;
    this.data = fields.data;
    this.transportFailure = fields.transportFailure;
  }
}

/** For what `tulvFetch` has thrown: the server itself said no. */
export const isRefusal = (error: unknown) => error instanceof BusinessError && !error.transportFailure;

/** Calls an endpoint and rejects unless it answers code 1. */
export async function tulvFetch<Data>(endpoint: () => Promise<Answer<Data>>): Promise<Success<Data>>;
export async function tulvFetch<Args, Data>(
  endpoint: (args: Args) => Promise<Answer<Data>>,
  args: NoInfer<Args>,
): Promise<Success<Data>>;
export async function tulvFetch<Args, Data>(endpoint: (args?: Args) => Promise<Answer<Data>>, args?: Args) {
  const answer = await endpoint(args);
  if (answer === undefined) throw new Error('result is a undefined!');
  if (!isSuccess(answer)) throw new BusinessError(answer);
  return answer;
}
