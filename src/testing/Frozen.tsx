import { type PropsWithChildren, Suspense, use } from 'react';

type Props = PropsWithChildren<{ frozen: boolean }>;

const NEVER = new Promise<never>(() => {});

const Suspender = ({ frozen, children }: Props) => (frozen ? use(NEVER) : children);

/** Freezes its children as Android's navigators do a covered screen: by suspending them. */
export const Frozen = (props: Props) => (
  <Suspense>
    <Suspender {...props} />
  </Suspense>
);
