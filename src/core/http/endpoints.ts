import { type Answer, SUCCESS } from './envelope';
import { type FormValue, type RequestOptions, request } from './request';

/** What an endpoint fixes for all its calls, or a caller for one. */
export type CallOptions = Pick<
  RequestOptions,
  | 'headers'
  | 'showResponse'
  | 'showErrorToast'
  | 'silentError'
  | 'toastDuration'
  | 'timeLimit'
  | 'outlivesSignIn'
  | 'signal'
>;

/** A flat record. Null has no form on the wire: the caller says whether it means the empty text or no field. */
type Fields<Body> = { [Field in keyof Body]: FormValue };

/** An endpoint without a body has `void` in its place. */
export type Endpoint<Body, Data = unknown> = (body: Body, options?: CallOptions) => Promise<Answer<Data>>;

export const postJson =
  <Body = void, Data = unknown>(path: string, fixed?: CallOptions): Endpoint<Body, Data> =>
  (body, options) =>
    request(path, { ...fixed, ...options, body });

/** A multipart POST with one text part for each field. */
export const postForm =
  <Body extends Fields<Body> | void = void, Data = unknown>(path: string, fixed?: CallOptions): Endpoint<Body, Data> =>
  (fields, options) =>
    request(path, { ...fixed, ...options, formdataBody: fields ?? undefined });

/** A POST without a body, whose fields travel in the query. */
export const postQuery =
  <Query extends Fields<Query>, Data = unknown>(path: string, fixed?: CallOptions): Endpoint<Query, Data> =>
  (query, options) =>
    request(path, { ...fixed, ...options, query });

export const get =
  <Query extends Fields<Query> | void = void, Data = unknown>(
    path: string,
    fixed?: CallOptions,
  ): Endpoint<Query, Data> =>
  (fields, options) =>
    request(path, { ...fixed, ...options, method: 'GET', formdataBody: fields ?? undefined });

/** A transport failure shows no toast here: the upload control has its own message. */
export const postUpload =
  <Data>(path: string) =>
  (upload: FormData, signal?: AbortSignal) =>
    request<Data>(path, { upload, signal, showErrorToast: false });

/** Gives a bare list the envelope that it lacks, for a caller that must tell a refusal from a lost call. */
export const enveloped =
  <Body, Row>(endpoint: Endpoint<Body, Row[]>) =>
  async (body: Body): Promise<Answer<Row[]>> => {
    const answer = await endpoint(body);
    return Array.isArray(answer) ? { code: SUCCESS, data: answer } : answer;
  };

/** For the few endpoints that answer a bare list instead of an envelope. A failure gives null. */
export const bareList =
  <Body, Row>(endpoint: Endpoint<Body, Row[]>) =>
  async (body: Body): Promise<Row[] | null> => {
    const answer = await endpoint(body);
    return Array.isArray(answer) ? answer : null;
  };
