export const SUCCESS = 1;
/** Made by `request` itself when the call fails in transport or the answer is not JSON. */
export const TRANSPORT_FAILURE = -1;
export const SIGN_IN_ENDED = -2;
export const CAPTCHA_REQUIRED = -700;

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
}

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

/** The data of a successful answer; null for every other. */
export const dataOf = <Data>(answer: Answer<Data>) => (hasData(answer) ? answer.data : null);

export class BusinessError extends Error {
  readonly code?: number;
  readonly data?: unknown;

  constructor({ message, ...fields }: ResponseEnvelope) {
    super(message || `业务处理失败(code:${fields.code})`);
    this.name = 'BusinessError';
    this.code = fields.code;
    this.data = fields.data;
  }
}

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
