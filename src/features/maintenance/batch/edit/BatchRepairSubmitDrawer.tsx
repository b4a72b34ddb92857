/*
 * Asks for the site, mileage and remark that go with a batch report. The parent opens the drawer
 * through the ref by handing over the site options, and these options double as the open flag.
 * They also feed the schema of the form, whose submitted values go to the parent's onSubmit.
 */
import { type Ref, useImperativeHandle, useState } from 'react';
import { windowHeight } from '@/components/dimensions';
import { NewDrawer } from '@/components/NewDrawer';
import { ScrollView } from '@/components/ScrollView';
import type { SelectOption } from '@/core/helpers/options';
import { TulvForm } from '@/forms/schema/TulvForm';
import type { XFormSchema } from '@/forms/schema/types';
import { useXForm } from '@/forms/schema/useXForm';

export interface SubmitValues {
  servicerSiteName: string;
  mileage: string;
  remark?: string;
}

export interface BatchRepairSubmitDrawerHandle {
  show(sites: SelectOption[]): void;
}

const schemaWith = (sites: SelectOption[]): XFormSchema => ({
  type: 'object',
  properties: {
    servicerSiteName: {
      type: 'string',
      label: '维修站',
      widgetName: 'select',
      options: sites,
      props: { placeholder: '请选择' },
      rules: { required: '请选择维修站' },
    },
    mileage: {
      type: 'string',
      label: '公里数',
      widgetName: 'input',
      props: { placeholder: '请输入' },
      rules: { required: '请输入公里数' },
    },
    remark: { type: 'string', label: '备注', widgetName: 'input', props: { placeholder: '请输入' } },
  },
});

interface Props {
  ref: Ref<BatchRepairSubmitDrawerHandle>;
  onSubmit: (values: SubmitValues) => void;
}

export function BatchRepairSubmitDrawer({ ref, onSubmit }: Props) {
  const form = useXForm<SubmitValues>();
  // Undefined means closed. An empty list still opens the drawer, with a select that offers
  // nothing.
  const [sites, setSites] = useState<SelectOption[]>();
  // The handle can be built once with empty dependencies, since a state setter keeps its identity
  // for the life of the component.
  useImperativeHandle(ref, () => ({ show: setSites }), []);

  return (
    <NewDrawer
      isOpen={sites !== undefined}
      drawerHeight={windowHeight * 0.5}
      drawerTitle="提交"
      closeDrawer={() => setSites(undefined)}
      btns={[{ title: '确定', freezeTime: 1, onPress: form.submit }]}
    >
      <ScrollView>
        <TulvForm form={form} schema={schemaWith(sites ?? [])} onValidateSubmit={onSubmit} />
      </ScrollView>
    </NewDrawer>
  );
}
