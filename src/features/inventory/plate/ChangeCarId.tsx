/*
 * Renders a one-field plate form whose value comes from the recognition result in `globalModel`.
 * While recognition is still in play the field is locked and only mirrors that result; after
 * `isManyFailures` it becomes a search over `basicData`. Confirming passes through `prepare` to
 * the update request, and success clears the drawer flag in the inventory model. The shared
 * recognition result is wiped on unmount, so that the next opening does not start with this plate.
 */
import { useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { useMount } from '@/components/hooks/useMount';
import { Pressable } from '@/components/kit/Pressable';
import { flexStyles } from '@/components/theme';
import { useDebounced } from '@/core/hooks/useDebounced';
import { basicData } from '@/core/models/basicData';
import { globalModel } from '@/core/models/global';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';
import { recognitionEntry } from '@/core/recognition';
import { HARMLESS_TWICE } from '@/core/send/marks';
import { useSend } from '@/core/send/useSend';
import { useLoading, useModel } from '@/core/store/hooks';
import type { FormFieldItem } from '@/forms/FormFieldItem';
import { QuickForm, type QuickFormHandle } from '@/forms/QuickForm';
import { RecognitionPicture } from '@/forms/widgets/plate/RecognitionPicture';
import { updateInventoryCarTrailer } from '../check/api';
import { checkCarTrailerInventory } from '../check/model';
import { carTrailerInventory } from '../list/model';
import { reloadList } from '../modelParts';

interface PlateValues {
  carTrailerId: string;
}

/** Corrects the open task's plate from a photo, or from a search once recognition has been given up. */
export function ChangeCarId() {
  const navigation = useAppNavigation();
  const form = useRef<QuickFormHandle<PlateValues>>(null);
  // Without an entry both defaults apply: no plate, and recognition not given up.
  const { carChangeAfter = '', isManyFailures = false } =
    useModel(globalModel, (state) => recognitionEntry(state.recognitionResult)) ?? {};
  const plates = useModel(basicData, (state) => state.carTrailerList);
  const searching = useLoading(basicData, 'selectCarTrailer');
  const search = useDebounced((carTrailerId: string) => basicData.selectCarTrailer({ carTrailerId }));

  // The inner function is the cleanup and runs on unmount, not on mount.
  useMount(() => () => globalModel.resetState('recognitionResult'));
  useEffect(() => {
    // Carries a plate recognised after mounting into the field. After giving up it must not run,
    // or it would put `carChangeAfter`, usually empty by then, over the user's choice.
    if (!isManyFailures) form.current?.setValue('carTrailerId', carChangeAfter);
  }, [carChangeAfter, isManyFailures]);

  async function prepare() {
    const values = await form.current?.getValues();
    // The task id is read from the model at the moment of sending. Without form values the result
    // is undefined and there is no request body.
    return values && { id: checkCarTrailerInventory.getState().id, carTrailerId: values.carTrailerId };
  }

  const [confirm, confirming] = useSend(updateInventoryCarTrailer, {
    prepare,
    reread: () => reloadList(carTrailerInventory),
    mark: HARMLESS_TWICE,
    onDone: () => checkCarTrailerInventory.update({ changeCarIdDrawerVisible: false }),
  });

  // The required message follows the mode. With no plate the locked field asks for a scan; with
  // '沪DA1286' it shows that plate but stays disabled; after giving up it asks for a choice.
  const field: FormFieldItem<PlateValues> = {
    type: 'searchBar',
    label: '车牌号',
    name: 'carTrailerId',
    placeholder: '请选择车牌号',
    options: plates,
    loading: searching,
    initValue: carChangeAfter,
    disabled: !isManyFailures,
    hideValueContent: !carChangeAfter && !isManyFailures,
    rules: { required: isManyFailures ? '请选择车牌号' : '请扫瞄车牌号' },
    // Focusing searches with the empty text, so options are requested before anything is typed.
    onFocus: () => search(''),
    onChangeText: search,
    extra: (
      <Pressable role="button" aria-label="识别车牌" onPress={() => navigation.push('ImageRecognition')}>
        <RecognitionPicture kind="ocrRecognition" style={styles.picture} />
      </Pressable>
    ),
  };

  return (
    <View style={flexStyles.flex1}>
      <QuickForm ref={form} data={[field]} buttons={[{ label: '确定', loading: confirming, onPress: confirm }]} />
    </View>
  );
}

const styles = StyleSheet.create({ picture: { width: 58, height: 34 } });
