/*
 * Lets a driver report a faulty device. The vehicle's plate is fetched and put into the form, the
 * form's validated values go through useSend to insertDeviceWarrantyApi, and on success the screen
 * goes back. The list that opened the screen may pass its ref along, which is then used to refresh
 * it and to read its first page.
 */
import { useQuery } from '@tanstack/react-query';
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { ScreenRoot } from '@/components/ScreenRoot';
import { color } from '@/components/theme';
import { dataOf } from '@/core/http/envelope';
import type { ScreenProps } from '@/core/navigation/types';
import { itsFiles } from '@/core/send/marks';
import { useSend } from '@/core/send/useSend';
import { TulvForm } from '@/forms/schema/TulvForm';
import { useXForm } from '@/forms/schema/useXForm';
import { finishedFileIds } from '@/media/finishedFileIds';
import { toast } from '@/platform/toast';
import { ButtonBar } from '../shared/ButtonBar';
import { getCardIdApi, insertDeviceWarrantyApi } from './api';
import { schema } from './schema';
import type { DeviceFault } from './types';

export default function DeviceWarrantyCreateScreen({ navigation, route }: ScreenProps<'DeviceWarrantyCreate'>) {
  const form = useXForm<DeviceFault>();
  // Not kept after leaving: the driver may have another vehicle by the next report.
  const { data: ownPlate } = useQuery({ queryKey: ['cardId'], queryFn: () => getCardIdApi().then(dataOf), gcTime: 0 });
  // Fills the plate only while the field is empty, so an answer that comes late does not replace a
  // plate already chosen.
  useEffect(() => {
    if (ownPlate && !form.getValues().carId) form.setValues({ carId: ownPlate });
  }, [ownPlate, form]);

  const list = route.params?.listRef;
  // The refresh is awaited before firstPage is read, so the page is not taken from before the
  // refresh. Without a listRef in the route both steps are skipped and the result is undefined.
  async function reread() {
    await list?.current?.executeRefreshAction();
    return list?.current?.firstPage;
  }
  const [report, reporting] = useSend(insertDeviceWarrantyApi, {
    // The form's media value is replaced by what finishedFileIds makes of it; the other fields
    // pass unchanged.
    prepare: (fault: DeviceFault) => ({ ...fault, photoVideoMessage: finishedFileIds(fault.photoVideoMessage) }),
    reread,
    mark: itsFiles(reread),
    tell: '',
    onDone: () => navigation.goBack(),
    // A failure may come without an answer or a message, in which case the toast gets an empty
    // string.
    onFailed: (answer) => toast.error(answer?.message ?? ''),
  });

  return (
    <ScreenRoot title="新建维修单">
      <TulvForm form={form} schema={schema} style={styles.form} onValidateSubmit={report} />
      <ButtonBar
        buttons={[
          { title: '取消', type: 'cancel', onPress: () => navigation.goBack() },
          { title: '上报', loading: reporting, onPress: form.submit },
        ]}
      />
    </ScreenRoot>
  );
}

const styles = StyleSheet.create({ form: { backgroundColor: color.background.blockBg } });
