import { toast } from '@/platform/toast';
import { showAlert, showDetailAlert } from '../alerts';
import type { LocationError } from './AMapGeolocation';

const LOCATION_OFF = 12;

const reasonOf = ({ code, message }: LocationError) => (code === LOCATION_OFF ? '请开启手机定位功能' : message);

export function reportFailure(error: LocationError) {
  const reason = reasonOf(error);
  if (reason) showAlert(reason);
  else toast.error('定位失败，请检查手机网络及定位功能是否正常');
}

/** Says what a failure that `useMap` has just reported leads to. It takes that alert's place, so it repeats the reason. */
export function showConsequence(text: string, error?: LocationError, onConfirm?: () => void) {
  const reason = error && reasonOf(error);
  if (reason) showDetailAlert(text, reason, onConfirm);
  else showAlert(text, onConfirm);
}
