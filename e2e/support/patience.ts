/** How long a step may take before its journey fails. On a busy machine, reading a code alone can take ten seconds. */
export const PATIENCE = 30_000;
