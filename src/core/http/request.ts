import { toast } from '@/platform/toast';
import { sleep } from '../async/sleep';
import { isNamedEnvironment } from '../config';
import { formatUserErrorMessage, messageOf } from '../errorMessage';
import { readCredentials } from './credentials';
import { type Answer, type ResponseEnvelope, SIGN_IN_ENDED, SUCCESS, TRANSPORT_FAILURE } from './envelope';
import { forceSignOut, returnToSignIn } from './forcedSignOut';
import { identityHeaders } from './headers';
import { resolveUrl } from './hosts';

export type FormValue = string | number | boolean | undefined | readonly (string | number)[];

export interface RequestOptions {
  method?: 'POST' | 'GET';
  /** A text is sent as it is, anything else as JSON. */
  body?: unknown;
  /** Form fields: a multipart body on POST, the query on GET. Undefined fields are left out. */
  formdataBody?: object;
  /** Fields that travel in the query whatever the method. */
  query?: object;
  /** A ready multipart form. It wins over the other bodies and is sent without the pause. */
  upload?: FormData;
  headers?: Record<string, string>;
  /** Hands the response headers back in `map`. */
  showResponse?: boolean;
  /** False keeps a transport failure's message but does not show it. */
  showErrorToast?: boolean;
  /** A transport failure gives a bare code -1. */
  silentError?: boolean;
  /** In seconds. */
  toastDuration?: number;
  signal?: AbortSignal;
}

const PAUSE_MS = 300;
const SILENT_PATHS = ['/api/version/getSystemInfo', '/api/version/getCurrent'];

const textFields = (fields: object = {}) =>
  Object.entries(fields).flatMap(([name, value]) => (value === undefined ? [] : [[name, String(value)] as const]));

function withQuery(url: string, fields: object) {
  const pairs = textFields(fields).map(([name, value]) => `${name}=${encodeURIComponent(value)}`);
  return pairs.length > 0 ? `${url}${url.includes('?') ? '&' : '?'}${pairs.join('&')}` : url;
}

function encodeBody({ method, body, formdataBody, upload }: RequestOptions): FormData | string | undefined {
  if (upload) return upload;
  if (formdataBody && method !== 'GET') {
    const form = new FormData();
    for (const [name, value] of textFields(formdataBody)) form.append(name, value);
    return form;
  }
  return (typeof body === 'string' ? body : JSON.stringify(body)) || undefined;
}

/** Reads the sign-in from storage and returns the function that sends. */
async function prepare(path: string, options: RequestOptions) {
  const { method = 'POST', formdataBody, query, upload, signal } = options;
  const { token, identity, apihost } = await readCredentials();
  const url = withQuery(resolveUrl(path, identity, apihost), { ...query, ...(method === 'GET' && formdataBody) });
  const body = encodeBody(options);
  const headers = {
    Accept: 'application/json',
    // The HTTP client sets a multipart type itself, since only it knows the boundary.
    ...(typeof body !== 'object' && { 'Content-Type': 'application/json' }),
    ...identityHeaders(),
    ...options.headers,
    ...(token && { 'x-auth': token }),
  };
  if (!upload) await sleep(PAUSE_MS);
  return () => fetch(url, { method, headers, body, signal });
}

function headerMap(headers: Headers) {
  const map: Record<string, string> = {};
  headers.forEach((value, name) => {
    map[name.toLowerCase()] = value;
  });
  return map;
}

async function readAnswer<Data>(path: string, response: Response, options: RequestOptions): Promise<Answer<Data>> {
  const { showResponse, toastDuration = 2 } = options;
  const body: ResponseEnvelope<Data> = await response.json();
  const envelope = showResponse && isNamedEnvironment ? { map: headerMap(response.headers), ...body } : body;
  const { code, message } = envelope;

  if (code && code !== SUCCESS) {
    if (SILENT_PATHS.some((silent) => path.includes(silent))) return envelope;
    if (message) toast.info(message, toastDuration);
    if (code === SIGN_IN_ENDED) await forceSignOut();
    return envelope;
  }
  if (response.status === 200 || response.status === 201) return envelope;
  if (response.status === 401) returnToSignIn();
  else if (message) toast.warning(message, toastDuration);
  return undefined;
}

function transportFailure(error: unknown, { silentError, showErrorToast = true, toastDuration = 2 }: RequestOptions) {
  if (silentError) return { code: TRANSPORT_FAILURE };
  const message = formatUserErrorMessage(messageOf(error), '服务异常，请检查网络或稍后重试');
  if (showErrorToast) toast.warning(message, toastDuration);
  return { code: TRANSPORT_FAILURE, message };
}

/**
 * The one road to the back end. Failures come back as values, and the user has already seen their message,
 * so callers look only at `code` and `data`. Features call it through the builders of `endpoints.ts`.
 */
export async function request<Data = unknown>(path: string, options: RequestOptions = {}): Promise<Answer<Data>> {
  const send = await prepare(path, options);
  try {
    return await readAnswer<Data>(path, await send(), options);
  } catch (error) {
    return transportFailure(error, options);
  }
}

/** Like `request`, but gives the answer's bytes whatever the status; null when the transport fails. */
export async function requestBlob(path: string, options: RequestOptions = {}): Promise<Blob | null> {
  const send = await prepare(path, options);
  try {
    return await (await send()).blob();
  } catch (error) {
    transportFailure(error, options);
    return null;
  }
}
