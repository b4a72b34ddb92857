/*
 * Hands out slider puzzles and judges the answers, under two base paths that share one map. A new
 * puzzle is stored as unsolved and a good answer marks it solved; log-in, SMS and password reset
 * then look up its id and use it up.
 */
import { Answer } from '../../framework/answers';
import { type Declare, defineEndpoints, type World } from '../../framework/feature';
import { drawPuzzle, drawPuzzlePiece } from '../../pictures/drawPicture';
import { access } from './state';

/** Where the gap lies, as a fraction of the picture's width. */
export const CAPTCHA_GAP = 0.6;
const TOLERANCE = 0.04;

function serveCaptcha(base: string, { get, use }: Declare & World) {
  const { puzzles } = use(access);
  const open = { public: true };
  const newPuzzle = () => {
    const uid = `puzzle-${puzzles.size + 1}`;
    puzzles.set(uid, false);
    return { uid };
  };
  const picture = (type?: string) =>
    new Answer((type === '1' ? drawPuzzlePiece : drawPuzzle)(CAPTCHA_GAP * 300), 200, {
      'content-type': 'image/svg+xml',
    });
  const judge = (id = '', x = '') => {
    // `x` is a fraction of the width: 0.57 passes, 0.65 is 0.05 off and fails. An unknown id or a
    // missing `x` fails too.
    const status = puzzles.has(id) && Math.abs(Number(x) - CAPTCHA_GAP) <= TOLERANCE;
    if (status) puzzles.set(id, true);
    return { status };
  };

  get(`${base}/cuid`, newPuzzle, open);
  get(`${base}/loginver`, () => ({ number: 3 }), open);
  get(`${base}/getimage`, ({ type }) => picture(type), open);
  get(`${base}/verifcheck`, ({ id, x }) => judge(id, x), open);
}

export const captchaEndpoints = defineEndpoints((tools) => {
  serveCaptcha('/api/access', tools);
  serveCaptcha('/password/api', tools);
});
