/*
 * Runs every call from `loadSends` through one test of its loading sign and one test for each
 * fault in `CONDITIONS`. A fault test fills the form, presses under the fault, ends it and, where
 * no success was shown, presses again as a user would. Whatever happened on the way, the backend
 * must have stored the call exactly once.
 */
import type { Faults } from '../devserver/framework/Faults';
import { loadSends } from './support/sends';
import { expect, test } from './support/test';

/**
 * Each entry starts a fault and returns the function that ends it. The test compares the key
 * `never arrives` by its text, so renaming it here alone would break that check.
 */
const CONDITIONS: Record<string, (faults: Faults, path: string) => () => void> = {
  'never arrives': (faults, path) => faults.drop(path),
  'arrives, and its answer is lost': (faults, path) => faults.lose(path),
  'arrives, and all that follows is lost': (faults, path) => faults.loseFrom(path, 'drop'),
  'arrives, and all that follows is refused': (faults, path) => faults.loseFrom(path, 'refuse'),
};

const SIGNS = '[aria-busy="true"], [data-testid="loading-mask"], [role="progressbar"]';

for (const { title, send } of loadSends()) {
  test(`${title} shows that it is on its way`, async ({ signIn, backend }) => {
    send.alike?.(backend);
    const phone = await signIn(send.as);
    await send.fill(phone, backend);
    const answer = backend.faults.hang(send.path);
    // Not awaited, because the press may finish only after the answer, which is held back until
    // the sign has been seen.
    const pressed = send.press(phone);
    await expect.poll(() => backend.sent(send.path).length).toBeGreaterThan(0);
    await expect(
      phone.page
        .locator(SIGNS)
        .or(phone.text(/^正在打卡/))
        .filter({ visible: true })
        .first(),
    ).toBeVisible();
    answer();
    await pressed;
  });

  for (const [condition, begin] of Object.entries(CONDITIONS)) {
    test(`${title} ${condition}`, async ({ signIn, backend }) => {
      send.alike?.(backend);
      const phone = await signIn(send.as);
      await send.fill(phone, backend);
      await phone.settle();
      const before = send.stored(backend);
      // Toasts shown while filling in the form must not pass for a success of this press.
      const toasts = (await phone.history('toast')).length;

      const end = begin(backend.faults, send.path);
      await send.press(phone);
      await phone.settle();
      const hasArrived = send.stored(backend) > before;
      expect(hasArrived, 'whether the call has arrived').toBe(condition !== 'never arrives');
      const isToldOfSuccess = (await phone.history('toast')).slice(toasts).some((toast) => toast.includes('成功'));
      if (!hasArrived) expect(isToldOfSuccess, 'a success is claimed').toBe(false);

      end();
      if (!isToldOfSuccess && (await (send.isOffered?.(phone) ?? true))) {
        await send.press(phone);
        await phone.settle();
        // The question is answered by what really happened: 取消 if the call is stored, 确定 if it is
        // not, so the count rises by 1 either way.
        if ((await phone.alert.count()) > 0) await phone.answerAlert('仍然提交？', hasArrived ? '取消' : '确定');
        await phone.settle();
      }
      expect(send.stored(backend) - before, 'how often it is stored').toBe(1);
    });
  }
}
