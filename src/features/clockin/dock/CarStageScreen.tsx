/*
 * Clocks a driver in at the loading dock for one order. The stored record is looked up by order id
 * and, together with the phone's address, shapes the form. A press on the form's button runs
 * `prepare`, which validates the photos and joins them with the record and the position into one
 * request. That request goes to two endpoints, and the screen goes back when the sending is done.
 */
import { FloatTemplateLayout } from '@/components/FloatTemplateLayout';
import { LoadAgain } from '@/components/LoadAgain';
import { isPending, useLookUp } from '@/core/hooks/useLookUp';
import { useTimeout } from '@/core/hooks/useTimeout';
import { isSuccess } from '@/core/http/envelope';
import { useMap } from '@/core/location/useMap';
import type { ScreenProps } from '@/core/navigation/types';
import { itsFiles } from '@/core/send/marks';
import { useSend } from '@/core/send/useSend';
import { MForm } from '@/forms/nested/MForm';
import { useForm } from '@/forms/useForm';
import { finishedFileIds } from '@/media/finishedFileIds';
import { toast } from '@/platform/toast';
import { insertBusinessDataRecord, insertRecord, selectRecord } from './api';
import { buildCarStageForm } from './buildCarStageForm';
import type { CarStageClockRequest, CarStagePhotos, CarStageRecord } from './types';

const LOCATE_AFTER_MS = 100;

/**
 * The form keeps a list for each photo, while the record and the request hold a single id;
 * `firstId` bridges the two.
 */
type Values = Record<keyof CarStagePhotos, string[]>;

/**
 * Without a finished file this gives null and not undefined, since JSON would drop an undefined
 * key from the request.
 */
const firstId = (photos: string[]) => finishedFileIds(photos)[0] ?? null;

/**
 * An unsuccessful answer is shown and still returned, not thrown, so the screen can go on without
 * a record.
 */
async function loadRecord(order: { orderId?: string }) {
  const answer = await selectRecord(order);
  if (!isSuccess(answer)) toast.error(answer?.message ?? '');
  return answer;
}

/** A refusal or an empty answer still lets the driver clock in, on an empty record. */
const NO_RECORD: CarStageRecord = {};

/**
 * Both calls get the same request, but only the answer of `insertRecord` is returned. The first
 * call is not awaited, so it neither delays the clock-in nor decides its outcome.
 */
function sendClockIn(request: CarStageClockRequest) {
  void insertBusinessDataRecord(request);
  return insertRecord(request);
}

/** The clock-in at the loading dock. */
export default function CarStageScreen({ navigation, route }: ScreenProps<'CarStage'>) {
  const { orderId } = route.params;
  const form = useForm<Values>({ mode: 'all' });
  const { currentLocation: location, getCurrentLocationPromise } = useMap('addressIfAny');
  const stored = useLookUp(loadRecord, { orderId }, { fillsForm: true });
  // Stays falsy until there is an answer, which keeps the form without entries; an answer without
  // data then counts as the empty record.
  const record = stored.answer && (stored.data ?? NO_RECORD);

  // The hook shows a failure, and the clock-in then goes without a position.
  useTimeout(() => getCurrentLocationPromise().catch(() => undefined), LOCATE_AFTER_MS);

  async function prepare(): Promise<CarStageClockRequest | undefined> {
    if (!(await form.trigger())) return;
    const photos = form.getValues();
    return {
      orderId,
      latitude: location?.latitude,
      longitude: location?.longitude,
      address: location?.address,
      actualSchedule: record?.actualSchedule,
      carId: record?.carId,
      planStartTime: record?.planStartTime,
      carImg: firstId(photos.carImg),
      carTrailerImg: firstId(photos.carTrailerImg),
      travelLicensePositImg: firstId(photos.travelLicensePositImg),
    };
  }

  const [submit, submitting] = useSend(sendClockIn, {
    prepare,
    about: orderId,
    mark: itsFiles(stored.reread),
    // The nulls stay in the list: with no trailer photo it is [id, null, id].
    entriesOf: ({ carImg, carTrailerImg, travelLicensePositImg }) => [carImg, carTrailerImg, travelLicensePositImg],
    tell: (message) => toast.info(message ?? ''),
    onDone: () => navigation.goBack(),
  });

  return (
    <FloatTemplateLayout title="靠台打卡" loading={isPending(stored)}>
      <LoadAgain lookUps={[stored]} />
      <MForm
        formMethods={form}
        formDatas={record && buildCarStageForm(record, location?.address, { onPress: submit, loading: submitting })}
      />
    </FloatTemplateLayout>
  );
}
