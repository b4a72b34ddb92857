/** One line of the report. */
export interface Figure {
  what: string;
  measured: string;
  /** Absent on a line that only gives the basis of others. */
  target?: { text: string; met: boolean };
}

export function median(values: number[]) {
  const sorted = values.toSorted((a, b) => a - b);
  const middle = (sorted.length - 1) / 2;
  return ((sorted[Math.floor(middle)] ?? Number.NaN) + (sorted[Math.ceil(middle)] ?? Number.NaN)) / 2;
}

/** Takes the measures in turn, round after round, so that a busy moment of the machine slows them all alike. */
export async function interleave<Name extends string>(rounds: number, measures: Record<Name, () => Promise<number>>) {
  const series = Object.entries<() => Promise<number>>(measures).map(([name, take]) => ({
    name,
    take,
    values: [] as number[],
  }));
  for (let round = 0; round < rounds; round += 1) {
    for (const { take, values } of series) values.push(await take());
  }
  return Object.fromEntries(series.map(({ name, values }) => [name, median(values)])) as Record<Name, number>;
}

const ms = (time: number) => `${time.toFixed(time < 100 ? 1 : 0)} ms`;

export const basis = (what: string, time: number): Figure => ({ what, measured: ms(time) });

export const ratio = (what: string, time: number, base: number, most: number): Figure => ({
  what,
  measured: `${ms(time)}, ${(time / base).toFixed(2)} times`,
  target: { text: `at most ${most} times`, met: time <= base * most },
});

export function print({ what, measured, target }: Figure) {
  const verdict = target ? `${target.met ? 'met' : 'MISSED'}: ${target.text}` : '';
  console.log(`${what.padEnd(48)}${measured.padEnd(30)}  ${verdict}`);
}
