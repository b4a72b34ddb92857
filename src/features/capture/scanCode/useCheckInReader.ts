/*
 * Takes a course code through three gates: its content and hours, the phone's position, and the
 * server's judgement of the venue. The camera repeats a code while it is in view, so `isReady`
 * shuts before the first wait and drops further sightings. A refusal reopens it through the alert,
 * and leaving the screen reopens it silently. After an admission it stays shut, since the caller
 * takes over.
 */
import { useMutation } from '@tanstack/react-query';
import dayjs from 'dayjs';
import { useRef } from 'react';
import { showAlert } from '@/core/alerts';
import { messageOf } from '@/core/errorMessage';
import { isAnswered, isSuccess } from '@/core/http/envelope';
import type { LocationError } from '@/core/location/AMapGeolocation';
import { showConsequence } from '@/core/location/failure';
import { useMap } from '@/core/location/useMap';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';
import { selectSingIn } from '@/features/training/course/api';
import type { TrainingCheckInQrPayload } from '@/features/training/course/types';
import type { Position } from '@/platform/location/types';
import { readCheckInCode } from './rules';

/** Judges one course code at a time by its hours and its venue; after a refusal it waits for the alert's button. */
export function useCheckInReader(onAdmitted: (meeting: TrainingCheckInQrPayload) => void) {
  const navigation = useAppNavigation();
  const isReady = useRef(true);
  const { getCurrentLocationPromise } = useMap('position');
  const venueCheck = useMutation({
    mutationKey: ['selectSingIn'],
    mutationFn: (place: Parameters<typeof selectSingIn>[0]) => selectSingIn(place),
  });

  // Resolves to the reason for refusal, or to undefined when the venue is accepted. A rejected
  // request goes through `messageOf` and becomes a reason too, so `read` needs no catch of its own
  // here.
  function refusalByVenue({ coursePlace }: TrainingCheckInQrPayload, { latitude: lat, longitude: lon }: Position) {
    return venueCheck.mutateAsync({ address: coursePlace, lat, lon }).then((answer) => {
      if (!isAnswered(answer)) return '会场位置校验失败，请检查网络后重新扫码';
      return isSuccess(answer) ? undefined : '当前不在会议范围内，请到会场签到';
    }, messageOf);
  }

  async function read(text: string) {
    const code = isReady.current ? readCheckInCode(text, dayjs()) : undefined;
    // Covers both a busy reader and a code that names no course; neither gets an alert.
    if (!code) return;
    isReady.current = false;
    const resume = () => {
      isReady.current = true;
    };
    if ('refusal' in code) return showAlert(code.refusal, resume);

    let failure: LocationError | undefined;
    const fix = await getCurrentLocationPromise().catch((error) => {
      failure = error;
    });
    // Without a position the server is not asked, and the missing `fix` is reported below instead.
    const refusal = fix && (await refusalByVenue(code.meeting, fix));
    if (!navigation.isFocused()) resume();
    // Without an alert to wait for, the code still in view would ask for the position without end.
    else if (!fix) showConsequence('未获取到当前位置，请重新扫码', failure, resume);
    else if (refusal) showAlert(refusal, resume);
    else onAdmitted(code.meeting);
  }

  // `checking` spans the venue request alone, not the position look-up before it.
  return { read, checking: venueCheck.isPending };
}
