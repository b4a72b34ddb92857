/*
 * Provides the form entries for reporting a fault, together with the hook that fills in its
 * address. The plate, address and description entries are plain schema data, while
 * `useAddressPrefill` works on the live form and writes the `faultAddess` value.
 */
import { useEffect } from 'react';
import { TagGroup } from '@/components/cards/Tag';
import { useEvent } from '@/core/hooks/useEvent';
import { useMap } from '@/core/location/useMap';
import type { XFormEntry } from '@/forms/schema/types';
import type { XFormHandle } from '@/forms/schema/useXForm';
import type { Fault } from '../orders/types';
import { plateField } from './fields';

const COMMON_FAULTS = ['打黄油', '灯光故障', '电路故障', '气管漏气', '保养', '修空调'];
const MAX_DESC_LENGTH = 200;

export const PLATE_HINT = '所需维修的车头或者挂车的车牌号';

export const faultPlateField = plateField(
  '报修车牌号',
  { placeholder: PLATE_HINT },
  { required: `请输入${PLATE_HINT}` },
);

export const faultAddressField = (label: string): XFormEntry => ({
  label,
  widgetName: 'address',
  rules: { required: '请输入故障地点' },
  props: { placeholder: '请输入故障地点' },
});

export const faultDescField: XFormEntry = {
  label: '故障描述',
  widgetName: 'textarea',
  rules: { required: '请输入故障内容' },
  props: { maxLength: MAX_DESC_LENGTH, placeholder: '请简要描述故障内容（200字以内）' },
  slot: {
    placement: 'bottom',
    // A tapped tag is appended to the present text, and the result is cut because this path does
    // not go through typing. With 198 characters present, `灯光故障` adds just its first two.
    content: (text, onChange) => (
      <TagGroup data={COMMON_FAULTS} onChange={(tag) => onChange(`${text ?? ''}${tag}`.slice(0, MAX_DESC_LENGTH))} />
    ),
  },
};

/** Fills the fault address of a new application from the phone's position, unless one was typed during the wait. */
export function useAddressPrefill(form: Pick<XFormHandle<Fault>, 'getValues' | 'setValues'>, isNew: boolean) {
  const { getCurrentLocation } = useMap();
  const prefill = useEvent(() =>
    getCurrentLocation(({ address }) => {
      // Read when the position arrives, not when it was requested, so an address entered meanwhile
      // is kept.
      if (!form.getValues().faultAddess) form.setValues({ faultAddess: address });
    }),
  );
  useEffect(() => {
    // An existing application is skipped, so its stored address is not replaced by the phone's
    // position.
    if (isNew) prefill();
  }, [isNew, prefill]);
}
