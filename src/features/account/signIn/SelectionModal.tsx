/*
 * Asks whether to sign in as an internal or external user and reports the choice; the parent hides
 * it.
 */
import { windowWidth } from '@/components/dimensions';
import { Button } from '@/components/kit/Button';
import { Prompt } from '../Prompt';

export function SelectionModal({
  visible,
  onSelect,
}: {
  visible: boolean;
  onSelect(kind: 'internal' | 'external'): void;
}) {
  // A window 350 wide gives 280; from 375 on the width stays 300.
  return (
    <Prompt visible={visible} title="请选择登录身份" width={Math.min(windowWidth * 0.8, 300)}>
      <Button type="primary" onPress={() => onSelect('internal')}>
        内部用户
      </Button>
      <Button type="primary" onPress={() => onSelect('external')}>
        外部用户
      </Button>
    </Prompt>
  );
}
