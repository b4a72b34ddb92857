/** An answer that is sent as it stands. Anything else a handler returns is the `data` of a success. */
export class Answer {
  constructor(
    readonly body: string | Uint8Array<ArrayBuffer>,
    readonly status = 200,
    readonly headers: Record<string, string> = {},
  ) {}
}

/** JSON without an envelope around it. */
export const bare = (value: unknown, status = 200, headers: Record<string, string> = {}) =>
  new Answer(JSON.stringify(value), status, { 'content-type': 'application/json', ...headers });

/** A success with a message of its own, or with fields beside `data`. */
export const success = (fields: Record<string, unknown>, headers?: Record<string, string>) =>
  bare({ code: 1, message: '操作成功', data: null, ...fields }, 200, headers);

export const refusal = (message: string, code = -1) => bare({ code, message, data: null });

/** Ends the handler with a business failure, whose message the app shows: `find(...) ?? refuse('记录不存在')`. */
export function refuse(message: string, code?: number): never {
  throw refusal(message, code);
}
