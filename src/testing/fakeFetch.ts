export interface SentRequest {
  url: string;
  method?: string;
  headers: Record<string, string>;
  body: unknown;
}

export interface FakeAnswer {
  body: unknown;
  status?: number;
  headers?: Record<string, string>;
}

/** Stands in for the network in a unit test, and gives the list of what was sent. A thrown error is a lost connection. */
export function fakeFetch(answer: (request: SentRequest) => FakeAnswer | Promise<FakeAnswer>): SentRequest[] {
  const sent: SentRequest[] = [];
  globalThis.fetch = async (url, init = {}) => {
    const request = { url: String(url), method: init.method, headers: Object(init.headers), body: init.body };
    sent.push(request);
    const { body, status = 200, headers } = await answer(request);
    return new Response(typeof body === 'string' ? body : JSON.stringify(body), { status, headers });
  };
  return sent;
}
