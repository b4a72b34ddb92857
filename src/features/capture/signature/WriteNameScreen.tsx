/*
 * Collects a signature, uploads it and then carries out what the route's parameters ask for.
 * `upload` follows the file transfer and `submitting` the whole job, so the pad shows the first
 * part and a full cover the second. A failed upload leaves the drawing on the pad for another try.
 */
import { useEffect, useState } from 'react';
import { LoadingCover } from '@/components/Loading';
import { useLeadingDebounce } from '@/core/hooks/useLeadingDebounce';
import { useSingleFlight } from '@/core/hooks/useSingleFlight';
import { users } from '@/core/models/users';
import { popToIfExistsElseNavigate } from '@/core/navigation/goBack';
import type { ScreenProps } from '@/core/navigation/types';
import { useModel } from '@/core/store/hooks';
import { uploadSignature } from '@/media/signature/uploadSignature';
import { lockPortrait } from '@/platform/orientation';
import { toast } from '@/platform/toast';
import { SidewaysPad } from './SidewaysPad';
import { useFollowUp } from './useFollowUp';

const CONFIRM_DEBOUNCE_MS = 5000;

export default function WriteNameScreen({ navigation, route: { params = {} } }: ScreenProps<'WriteName'>) {
  const riskIsSigned = useModel(users, (state) => state.riskIsSign === true);
  const [upload, setUpload] = useState<'running' | 'failed'>();

  // The pad is drawn sideways on an upright screen, so the screen itself must not turn. What
  // `lockPortrait` returns serves as the effect's cleanup.
  useEffect(() => lockPortrait(), []);
  // The way out for a risk signature: its follow-up does not navigate, and the screen leaves once
  // the model reports it as signed.
  useEffect(() => {
    if (riskIsSigned && params.actionType === 'driverRiskSign') popToIfExistsElseNavigate(navigation, 'Home');
  }, [riskIsSigned, params.actionType, navigation]);

  const followUp = useFollowUp(params);
  const [submit, submitting] = useSingleFlight(async (drawing: string) => {
    setUpload('running');
    // An empty answer counts as a failure; otherwise its data holds the file id that the follow-up
    // needs.
    const answer = await uploadSignature(drawing, 'Caches');
    setUpload(answer ? undefined : 'failed');
    // Whoever has left meanwhile may have opened another record, which this signature is not meant for.
    if (answer && navigation.isFocused()) await followUp(answer.data.id);
  });
  const confirm = useLeadingDebounce(submit, CONFIRM_DEBOUNCE_MS, () => toast.info('请稍后再试'));

  return (
    <>
      {/* Whoever is told to try again need not wait for the debounce. */}
      <SidewaysPad upload={upload} onConfirm={upload === 'failed' ? submit : confirm} />
      {submitting && !upload ? <LoadingCover /> : null}
    </>
  );
}
