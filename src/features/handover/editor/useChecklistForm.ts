/*
 * Holds the state behind the editor's form: the chosen content, the answers that shape the rows,
 * and a handle for writing into the form from outside. On every render formItems turns these into
 * rows, whose callbacks change the state and so lead to the next rows. The place is filled in
 * separately, since its address arrives asynchronously.
 */
import { useRef, useState } from 'react';
import { useMount } from '@/components/hooks/useMount';
import { WHETHER_NO, WHETHER_YES } from '@/core/enums';
import { enumOption, enumToOptions } from '@/core/helpers/options';
import { basicData } from '@/core/models/basicData';
import { useModel } from '@/core/store/hooks';
import type { QuickFormHandle } from '@/forms/QuickForm';
import type { Choices } from '../checklist/checkRows';
import type { HandoverValues } from '../checklist/processValuesFunc';
import { useLocator } from '../checklist/useLocator';
import { CONTENT_ENUM_CODE } from '../rules';
import type { HandoverRecord } from '../types';
import { choicesWithin, formItems } from './formItems';
import { useVehicleSources } from './useVehicleSources';
import type { EditorVariant } from './variants';

/** The rows of a form that starts from `record`, as the driver's choices shape them. */
export function useChecklistForm(record: HandoverRecord, variant: EditorVariant, isView: boolean) {
  const form = useRef<QuickFormHandle<HandoverValues>>(null);
  // Only the first render reads the record here; a later record does not move the chosen content.
  const [handoverContent, setHandoverContent] = useState(record.handoverContent?.name ?? '');
  // Starts empty even for a stored record: it holds just what was answered or picked since the
  // form opened.
  const [choices, setChoices] = useState<Choices>({});
  const enumDatas = useModel(basicData, (state) => state.enumDatas);
  const vehicles = useVehicleSources();
  const locate = useLocator();

  // Works from the previous state, so two answers given before the next render are both kept.
  const choose = (name: string, value: string) => setChoices((before) => ({ ...before, [name]: value }));

  async function fillPlace(carId?: string | null) {
    const address = await locate(carId);
    // Without an address the place stays as it is. The form may also be gone by the time the
    // answer arrives.
    if (address) form.current?.setValue('handoverPlace', address);
  }

  useMount(() => {
    // A detail screen whose record has no place yet is filled like a new form. Where the place is
    // kept, locate still runs for a known car, but its address is ignored.
    const keepsPlace = isView || (variant.isDetail && record.handoverPlace);
    if (!keepsPlace) void fillPlace(record.carId);
    else if (record.carId) void locate(record.carId);
  });

  /** Only a radio reports a `handoverType`, if an empty one. */
  function onItemChange(name: string, value: unknown, handoverType?: string) {
    // Past this check the value is known to be one of the two radio answers, which choose needs as
    // a string.
    if (handoverType === undefined || (value !== WHETHER_YES.name && value !== WHETHER_NO.name)) return;
    choose(name, value);
    // The answer decides the photos' rule, so their last verdict is void.
    form.current?.clearErrors(`${name}Photos`);
  }

  // Without the server's list the stored content must still be readable.
  const contents = enumToOptions(enumDatas, CONTENT_ENUM_CODE);
  const storedContent = record.handoverContent ? [enumOption(record.handoverContent)] : [];

  const rows = formItems({
    record,
    variant,
    isView,
    handoverContent,
    handoverContentOptions: contents.length > 0 ? contents : storedContent,
    choices,
    vehicles,
    getCurrentLocation: () => void fillPlace(),
    onHandoverContentOK(content) {
      setHandoverContent(content);
      setChoices((before) => choicesWithin(content, before));
    },
    handleFormSelect(name, plate) {
      choose(name, plate);
      // A new car is located without touching the place. A cleared one, '', is stored but not
      // looked up.
      if (name === 'carId' && plate) void locate(plate);
    },
  });

  return { form, rows, handoverContent, onItemChange };
}
