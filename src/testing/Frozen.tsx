import { type PropsWithChildren, Suspense, use } from 'react';

type Props = PropsWithChildren<{ frozen: boolean }>;

const NEVER = new Promise<never>(() => {});

const Suspender = ({ frozen, children }: Props) => (frozen ? use(NEVER) : children);

/**
 * Takes its children out of view without losing their state, by suspending them. Android's navigators do the same to a
 * covered screen.
 */
export const Frozen = (props: Props) => (
  <Suspense>
    <Suspender {...props} />
  </Suspense>
);
