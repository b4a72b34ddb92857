import { ALL, type Faults } from '../../devserver/framework/Faults';

export const CONNECTION_LOST = 'the connection is lost';
export const NEVER_ANSWERED = 'calls are never answered';

/**
 * The conditions that every route must bear besides success. Each gives back the function that ends it. The first one still
 * finds nothing held that could stand in for a lost answer.
 */
export const FAILURES: Record<string, (faults: Faults) => () => void> = {
  [CONNECTION_LOST]: (faults) => faults.drop(ALL),
  'calls answer without data': (faults) => faults.empty(ALL),
  'calls are refused': (faults) => faults.refuse(ALL),
  'calls answer HTTP 500': (faults) => faults.fail(ALL),
  [NEVER_ANSWERED]: (faults) => faults.hang(ALL),
};
