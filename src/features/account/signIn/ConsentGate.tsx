import { useState } from 'react';
import { initPush } from '@/platform/push';
import { Policy } from './Policy';
import { SubmitBtn } from './SubmitBtn';
import { TipsModal } from './TipsModal';

interface Props {
  loading: boolean;
  disabled: boolean;
  /** Runs on every press, with or without consent. */
  onPress?(): unknown;
  onLogIn(): unknown;
}

/** The log-in button with the privacy tick. Without the tick a press asks for consent, and goes on once it is given. */
export function ConsentGate({ loading, disabled, onPress, onLogIn }: Props) {
  const [checked, setChecked] = useState(false);
  const [asking, setAsking] = useState(false);

  function onCheckedChange(accepted: boolean) {
    setChecked(accepted);
    if (accepted) initPush();
  }

  function press() {
    onPress?.();
    if (checked) onLogIn();
    else setAsking(true);
  }

  function agree() {
    onCheckedChange(true);
    setAsking(false);
    onLogIn();
  }

  return (
    <>
      <SubmitBtn loading={loading} disabled={loading || disabled} onPress={press}>
        登录
      </SubmitBtn>
      <Policy checked={checked} onCheckedChange={onCheckedChange} />
      <TipsModal visible={asking} onDisagree={() => setAsking(false)} onAgree={agree} />
    </>
  );
}
