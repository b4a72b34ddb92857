import { readCredentials } from '@/core/http/credentials';
import type { Answer } from '@/core/http/envelope';
import { resolveBaseUrl } from '@/core/http/hosts';
import { request } from '@/core/http/request';
import { fetchJson } from '@/platform/timeLimit';

export interface PuzzlePictures {
  imgSrc: string;
  validateBlockSrc: string;
}

/** The captcha service at `host`: a path of the back end, or the absolute address of a service of its own. */
export function captchaService(host: string) {
  const base = host.replace(/\/+$/, '');
  const isSeparate = /^https?:\/\//.test(base);

  // A separate service gets a plain GET: the sign-in token is not for it to see.
  const get = async <Data>(path: string): Promise<Answer<Data>> =>
    isSeparate ? fetchJson<Answer<Data>>(base + path) : request<Data>(base + path, { method: 'GET' });

  return {
    newPuzzle: () => get<{ uid?: string }>('/cuid'),
    openPuzzle: (id: string) => get<{ number?: number }>(`/loginver?id=${encodeURIComponent(id)}`),
    check: (id: string, x: number) =>
      get<{ status?: boolean }>(`/verifcheck?id=${encodeURIComponent(id)}&x=${x}&_${Date.now()}`),

    /** Null when no base address is known for them. */
    async pictures(id: string): Promise<PuzzlePictures | null> {
      const { identity, apihost } = await readCredentials();
      const origin = isSeparate ? '' : resolveBaseUrl(`${base}/getimage`, identity, apihost);
      if (!isSeparate && !origin) return null;
      const address = `${origin}${base}/getimage?id=${encodeURIComponent(id)}`;
      return { imgSrc: `${address}&type=2`, validateBlockSrc: `${address}&type=1` };
    },
  };
}
