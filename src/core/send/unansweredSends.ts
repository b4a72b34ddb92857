let count = 0;

/** The server may have acted without its word having arrived, so whatever was read before may be outdated. */
export function noteUnansweredSend() {
  count += 1;
}

export const countUnansweredSends = () => count;
