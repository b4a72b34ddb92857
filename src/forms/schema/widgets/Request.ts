import { useEffect } from 'react';
import { useLatest } from '@/core/hooks/useLatest';
import { useLookUp } from '@/core/hooks/useLookUp';
import { type Answer, isSuccess } from '@/core/http/envelope';
import { useStore } from '../contexts';
import { useStableByText } from '../state/useStableByText';
import type { XFormWidgetProps } from '../types';
import { useWriteBack } from './widgetBasics';

interface RequestProps extends XFormWidgetProps {
  /** Nothing is sent while one of its values is absent or null. */
  payload: object | undefined;
  action(payload: object): Promise<Answer>;
  /** Makes the field's value of an answer. */
  formatResult?(answer: Answer): unknown;
}

const defaultFormatResult = (answer: Answer) => (isSuccess(answer) ? answer : undefined);

const isComplete = (payload: object) => Object.values(payload).every((value) => value !== undefined && value !== null);

/** An invisible field that asks the server whenever its payload changes. It holds null until that payload's answer. */
export function Request(props: RequestProps) {
  const { action, payload, formatResult = defaultFormatResult } = props;
  const lookUp = useLookUp(action, payload && isComplete(payload) ? payload : undefined);
  useWriteBack(useStableByText(lookUp.answer ? formatResult(lookUp.answer) : null), props);

  const { lookUps } = useStore().store;
  const latest = useLatest({ id: props.schema.$id, lookUp });
  useEffect(() => {
    lookUps.add(latest);
    return () => void lookUps.delete(latest);
  }, [lookUps, latest]);

  return null;
}
