import { type Answer, isSuccess } from '@/core/http/envelope';
import { toast } from '@/platform/toast';

/** Tells whether the server accepted a submission, and shows its message if so. A refusal has shown itself already. */
export function toastSuccess(answer: Answer) {
  if (isSuccess(answer)) toast.success(answer.message ?? '');
  return isSuccess(answer);
}
