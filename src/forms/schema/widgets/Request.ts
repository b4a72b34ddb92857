import { useEffect, useState } from 'react';
import { useEvent } from '@/core/hooks/useEvent';
import { SUCCESS } from '@/core/http/envelope';
import { isObject } from '@/core/json';
import { useStableByText } from '../state/useStableByText';
import type { XFormWidgetProps } from '../types';
import { useWriteBack } from './widgetBasics';

interface RequestProps extends XFormWidgetProps {
  /** Nothing is sent while one of its values is absent or null. */
  payload: object | undefined;
  action(payload: object): Promise<unknown>;
  /** Makes the field's value of an answer. */
  formatResult?(answer: unknown): unknown;
}

const defaultFormatResult = (answer: unknown) => (isObject(answer) && answer.code === SUCCESS ? answer : undefined);

const isComplete = (payload: object) => Object.values(payload).every((value) => value !== undefined && value !== null);

/** An invisible field that asks the server whenever its payload changes. It holds null until the first answer. */
export function Request(props: RequestProps) {
  const { action, formatResult = defaultFormatResult } = props;
  const payload = useStableByText(props.payload);
  const [data, setData] = useState<unknown>(null);
  useWriteBack(useStableByText(data), props);

  const lookUp = useEvent(async (sent: object | undefined, isCurrent: () => boolean) => {
    if (!sent || !isComplete(sent)) return;
    try {
      const answer = await action({ ...sent });
      if (isCurrent()) setData(formatResult(answer));
    } catch (error) {
      console.log('<Request>', error);
    }
  });

  useEffect(() => {
    let isCurrent = true;
    void lookUp(payload, () => isCurrent);
    return () => {
      isCurrent = false;
    };
  }, [payload, lookUp]);

  return null;
}
