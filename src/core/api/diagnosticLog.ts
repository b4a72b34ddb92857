import { quietly } from '../async/quietly';
import { postJson } from '../http/endpoints';
import { isObject } from '../json';
import { type RootState, store } from '../store/store';

/** A call that went wrong. */
export interface LogEntry {
  url: string;
  request: unknown;
  response: unknown;
}

interface LogBody {
  contentRange: { payload: LogEntry; costInfo: unknown };
  dataType: 'RECEIVING_INSPECTION_STATUS';
}

const postLog = postJson<LogBody>('/api/carCheck/updateLog');

/** The task model lies in a higher layer and may not have loaded yet, so it is looked up by its name. */
function currentOrder(): unknown {
  const { mineTask }: RootState = store.getState();
  return (isObject(mineTask) && mineTask.costInfo) || {};
}

/** Sends the entry, with the order that is open, to the back end's diagnostic log, of which the user knows nothing. */
export async function updateLog(payload: LogEntry): Promise<void> {
  const contentRange = { payload, costInfo: currentOrder() };
  await quietly(() => postLog({ contentRange, dataType: 'RECEIVING_INSPECTION_STATUS' }));
}
