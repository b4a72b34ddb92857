import type { Page } from '@playwright/test';

/** The controls in view that a finger hardly hits, or that lose a part of themselves to a neighbour's `hitSlop`. */
export const controlsHardToPress = (page: Page) => page.evaluate(findHardToPress);

// This runs in the page.
function findHardToPress() {
  /** Each has 40 points, less what it shares with its neighbours. */
  const LEAST_REACH = 28;
  const LARGEST_LOSS = 0.15;
  /** No margin matters to a card, or to the mask behind a drawer. */
  const LARGE = 80;
  const STEP = 2;
  const SAMPLES = [0.05, 0.15, 0.3, 0.5, 0.7, 0.85, 0.95];

  const controls = [...document.querySelectorAll<HTMLElement>('[tabindex="0"]')].filter(
    (element) =>
      getComputedStyle(element).cursor === 'pointer' &&
      element.checkVisibility() &&
      !element.closest('[aria-hidden="true"]'),
  );
  const pressedAt = (x: number, y: number) => {
    const touched = document.elementFromPoint(x, y);
    return controls.findLast((control) => control.contains(touched));
  };

  function judge(control: HTMLElement) {
    control.scrollIntoView({ block: 'center', inline: 'center' });
    const box = control.getBoundingClientRect();
    const [middleX, middleY] = [box.left + box.width / 2, box.top + box.height / 2];

    const isOwn = (x: number, y: number) => control.contains(pressedAt(x, y) ?? null);
    const isLost = (x: number, y: number) => {
      const taker = pressedAt(x, y);
      if (!taker || taker.contains(control) || control.contains(taker)) return false;
      const { left, right, top, bottom } = taker.getBoundingClientRect();
      return x < left || x > right || y < top || y > bottom;
    };
    const reach = (dx: number, dy: number) => {
      let distance = 0;
      while (distance < LEAST_REACH && isOwn(middleX + dx * distance, middleY + dy * distance)) distance += STEP;
      return distance;
    };

    const losses = SAMPLES.flatMap((x) =>
      SAMPLES.map((y) => isLost(box.left + x * box.width, box.top + y * box.height)),
    );
    const isSmall = box.height < LARGE;
    if (isSmall && losses.filter(Boolean).length > losses.length * LARGEST_LOSS) return 'a neighbour takes its presses';

    // What lies under a mask or a bar is not to be pressed now.
    if (!isOwn(middleX, middleY)) return undefined;
    const [width, height] = [reach(-1, 0) + reach(1, 0), reach(0, -1) + reach(0, 1)];
    return Math.min(width, height) < LEAST_REACH ? `${width} x ${height} points` : undefined;
  }

  return controls.flatMap((control) => {
    const fault = judge(control);
    return fault ? [`${control.ariaLabel || control.textContent}: ${fault}`] : [];
  });
}
