import { ALL, type Faults } from '../../devserver/framework/Faults';

export const NEVER_ANSWERED = 'calls are never answered';

/** The conditions that every route must bear besides success. Each gives back the function that ends it. */
export const FAILURES: Record<string, (faults: Faults) => () => void> = {
  'calls answer without data': (faults) => faults.empty(ALL),
  'calls are refused': (faults) => faults.refuse(ALL),
  'calls answer HTTP 500': (faults) => faults.fail(ALL),
  'the connection is lost': (faults) => faults.drop(ALL),
  [NEVER_ANSWERED]: (faults) => faults.hang(ALL),
};
