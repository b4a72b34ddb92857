import { getAppState } from '@/platform/appState';
import { CALL_LIMIT_MS, TIMED_OUT, TimeLimitError, withTimeLimit } from '@/platform/timeLimit';
import { toast } from '@/platform/toast';
import { inTurn } from '../async/inTurn';
import { isStartedQuietly } from '../async/quietly';
import { sleep } from '../async/sleep';
import { isNamedEnvironment } from '../config';
import { CANCELLED, NETWORK_FAILURE, NO_ANSWER } from '../errorMessage';
import { parseJson } from '../json';
import { navigationHolder } from '../navigation/root';
import { watchSequel } from '../send/sequel';
import { noteFailedCall } from '../send/unansweredSends';
import { currentSession } from '../store/session';
import { readCredentials } from './credentials';
import { type Answer, FAILED, type ResponseEnvelope, SIGN_IN_ENDED, SUCCESS, type TransportFailure } from './envelope';
import { forceSignOut, returnToSignIn } from './forcedSignOut';
import { identityHeaders } from './headers';
import { resolveUrl } from './hosts';
import { noteServerTime } from './serverClock';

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
  /** A transport failure has no message and shows nothing. */
  silentError?: boolean;
  /** In seconds. */
  toastDuration?: number;
  /** In milliseconds, for sending and for reading the answer. */
  timeLimit?: number;
  /** The call concerns the app and no user, so it still counts when the sign-in ends meanwhile. */
  outlivesSignIn?: boolean;
  signal?: AbortSignal;
}

interface Call extends RequestOptions {
  /** The app reads by itself, so only the end of the sign-in is news to the user. */
  isUnasked?: boolean;
  /** Comes before the word on the call's failure, which would else read like that of what he has just done. */
  tellOfSuccess?: () => void;
}

const PAUSE_MS = 300;
const UPLOAD_LIMIT_MS = 60_000;
/** 20 kB a second. */
const SLOWEST_BYTES_PER_MS = 20;
/** More than a scaled photo has. */
const LARGE_UPLOAD_BYTES = 2_000_000;
const SILENT_PATHS = ['/api/version/getSystemInfo', '/api/version/getCurrent'];

const FAILURE_MESSAGES: Record<TransportFailure, string> = {
  timeout: TIMED_OUT,
  connection: NETWORK_FAILURE,
  cancelled: CANCELLED,
  unreadable: NO_ANSWER,
};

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

/** On a weak line more of them would all run out of time. No photo waits for a video. */
const uploadTurns = { small: inTurn(2), large: inTurn(1) };

/** Waits for the upload's turn, with which its time limit begins. */
function sendUpload<Result>(upload: FormData, send: (timeLimit: number) => Promise<Result>) {
  let bytes = 0;
  upload.forEach((part) => {
    if (typeof part !== 'string') bytes += part.size;
  });
  const takeTurn = uploadTurns[bytes > LARGE_UPLOAD_BYTES ? 'large' : 'small'];
  return takeTurn(() => send(UPLOAD_LIMIT_MS + Math.ceil(bytes / SLOWEST_BYTES_PER_MS)));
}

/** Gives the function that tells whether the user who made a call is still the one at the phone. */
function watchSignIn({ outlivesSignIn = false }: RequestOptions) {
  const session = currentSession();
  return () => outlivesSignIn || session === currentSession();
}

type Exchange<Body> = { response: Response; body: Body } | { failure: TransportFailure };

/** Sends a call in the name of the user who made it, and reads the answer's body within the time limit. */
async function exchange<Body>(
  path: string,
  options: RequestOptions,
  read: (response: Response) => Promise<Body>,
): Promise<Exchange<Body>> {
  const { method = 'POST', formdataBody, query, upload, signal: stop } = options;
  const isWanted = watchSignIn(options);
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
  // In the background Android runs no timers, so a save on leaving the app would wait for the return.
  if (!upload && getAppState() !== 'background') await sleep(PAUSE_MS);

  async function fetchAnswer(signal: AbortSignal) {
    const response = await fetch(url, { method, headers, body, signal });
    noteServerTime(response.headers.get('date'));
    return { response, body: await read(response) };
  }
  async function send(timeLimit: number): Promise<Exchange<Body>> {
    if (!isWanted()) return { failure: 'cancelled' };
    return withTimeLimit(timeLimit, fetchAnswer, stop).catch((error) => {
      if (stop?.aborted) return { failure: 'cancelled' };
      return { failure: error instanceof TimeLimitError ? 'timeout' : 'connection' };
    });
  }
  return upload ? sendUpload(upload, send) : send(options.timeLimit ?? CALL_LIMIT_MS);
}

function headerMap(headers: Headers) {
  const map: Record<string, string> = {};
  headers.forEach((value, name) => {
    map[name.toLowerCase()] = value;
  });
  return map;
}

const isEnvelope = <Data>(body: unknown): body is ResponseEnvelope<Data> => body !== null && body !== undefined;

const namesFailure = ({ code }: ResponseEnvelope) => Boolean(code) && code !== SUCCESS;
const isOk = ({ status }: Response) => status === 200 || status === 201;

function tellOfFailure(kind: 'info' | 'warning', message: string, { tellOfSuccess, toastDuration = 2 }: Call) {
  tellOfSuccess?.();
  toast.failedCall(kind, message, toastDuration);
}

/** Does what concerns the whole app: shows the server's complaint, and ends a sign-in that the server has ended. */
async function heed(path: string, response: Response, envelope: ResponseEnvelope, call: Call) {
  const { code } = envelope;
  const message = call.isUnasked && code !== SIGN_IN_ENDED ? undefined : envelope.message;
  if (namesFailure(envelope)) {
    if (SILENT_PATHS.some((silent) => path.includes(silent))) return;
    if (message) tellOfFailure('info', message, call);
    if (code === SIGN_IN_ENDED) await forceSignOut();
  } else if (response.status === 401) returnToSignIn();
  else if (!isOk(response) && message) tellOfFailure('warning', message, call);
}

function failed(transportFailure: TransportFailure, options: Call, isHeard: boolean) {
  const { silentError, isUnasked = false, showErrorToast = !isUnasked } = options;
  noteFailedCall();
  if (silentError) return { code: FAILED, transportFailure };
  const message = FAILURE_MESSAGES[transportFailure];
  if (showErrorToast && isHeard) tellOfFailure('warning', message, options);
  return { code: FAILED, message, transportFailure };
}

/**
 * The one road to the back end. Failures come back as values, and the user has already seen their message,
 * so callers look only at `code` and `data`. Features call it through the builders of `endpoints.ts`.
 */
export async function request<Data = unknown>(path: string, given: RequestOptions = {}): Promise<Answer<Data>> {
  const options: Call = { ...given, isUnasked: isStartedQuietly(), tellOfSuccess: watchSequel() };
  const isWanted = watchSignIn(options);
  const outcome = await exchange(path, options, async (response) => parseJson(await response.text()));
  // What comes late for a user who has left must neither disturb the next one nor sign him out.
  const isHeard = isWanted();
  if ('failure' in outcome) return failed(outcome.failure, options, isHeard);

  const { response, body } = outcome;
  if (!isEnvelope<Data>(body)) return failed('unreadable', options, isHeard);
  // What follows a success (a toast, a reload, a sign-out) would be done to the next user.
  if (!isHeard && body.code === SUCCESS) return failed('cancelled', { silentError: true }, isHeard);
  const envelope = options.showResponse && isNamedEnvironment ? { map: headerMap(response.headers), ...body } : body;
  if (namesFailure(envelope) || !isOk(response)) noteFailedCall();
  if (isHeard || navigationHolder.isNavigatingToSignIn) await heed(path, response, envelope, options);
  // To a reading that nobody has asked for a refusal is no news: what is held stays.
  if (options.isUnasked && namesFailure(envelope)) return { ...envelope, transportFailure: 'cancelled' };
  return namesFailure(envelope) || isOk(response) ? envelope : undefined;
}

/** Like `request`, but gives the answer's bytes whatever the status; null when the transport fails. */
export async function requestBlob(path: string, options: RequestOptions = {}): Promise<Blob | null> {
  const isWanted = watchSignIn(options);
  const outcome = await exchange(path, options, (response) => response.blob());
  if ('body' in outcome) return outcome.body;
  failed(outcome.failure, options, isWanted());
  return null;
}
