import { useEffect, useState } from 'react';
import { showAlert } from '@/core/alerts';
import { useEnumLookUp } from '@/core/hooks/useEnums';
import { useLeadingDebounce } from '@/core/hooks/useLeadingDebounce';
import { useSingleFlight } from '@/core/hooks/useSingleFlight';
import type { LocationFix } from '@/core/location/AMapGeolocation';
import { useMap } from '@/core/location/useMap';
import { basicData } from '@/core/models/basicData';
import { globalModel } from '@/core/models/global';
import { useModel } from '@/core/store/hooks';
import { isTrailerNumber } from '@/features/tasks/rules';
import { useFormValue, useXForm } from '@/forms/schema/useXForm';
import { toast } from '@/platform/toast';
import { tireService } from './model';
import {
  AT_SITE,
  platePairRefusal,
  SERVICE_TYPE,
  serviceTypeName,
  TYRE_BROKEN_TYPE,
  type TyreValues,
  toTyreReport,
} from './rules';
import { tyreSchema } from './schema';

const ENUM_CODES = `${SERVICE_TYPE},${TYRE_BROKEN_TYPE}`;
const forgetRecognition = () => globalModel.update({ recognitionResult: {} });

async function findServiceType(label: string) {
  const held = () => serviceTypeName(basicData.getState().enumDatas, label);
  if (!held()) await basicData.selectEnumsByCode({ codes: ENUM_CODES });
  return held();
}

/** The properties of the tyre report's form, with the position that it depends on. */
export function useTyreForm(onReported: () => void) {
  const form = useXForm<TyreValues>();
  const serviceType = useFormValue(form, 'serviceType');
  const brokenCarId = useFormValue(form, 'brokenCarId');
  const distanceList = useModel(tireService, (state) => state.distanceList);
  const { getCurrentLocationPromise } = useMap();
  const [fix, setFix] = useState<LocationFix>();
  const [origin, setOrigin] = useState<LocationFix>();

  const locate = useLeadingDebounce(async (asked: boolean = true) => {
    const replaceable = asked ? form.getValues().serviceSite : '';
    const found = await getCurrentLocationPromise().catch(() => undefined);
    if (!found) return;
    setFix(found);
    setOrigin((held) => held ?? found);
    // The service type may have been switched, or a place typed, during the wait.
    const { serviceType: type, serviceSite: site } = form.getValues();
    if (type !== AT_SITE && (!site || site === replaceable)) form.setValues({ serviceSite: found.address });
  }, 500);

  const choices = useEnumLookUp(ENUM_CODES);
  useEffect(() => {
    locate(false);
    return forgetRecognition;
  }, [locate]);

  const watch = {
    serviceType(label: string) {
      const atSite = label === AT_SITE;
      if (atSite && !fix) locate();
      setOrigin(fix);
      form.setValues({ tyreBrokenAppear: undefined, serviceSite: atSite ? '' : (fix?.address ?? '') });
    },
    brokenCarId(plate: string | undefined) {
      if (plate) return;
      form.setValues({ relationCarId: null });
      form.clearErrors(['brokenCarId', 'relationCarId']);
    },
  };

  const [onValidateSubmit, sending] = useSingleFlight(async (values: TyreValues) => {
    const refusal = platePairRefusal(values);
    if (refusal) return toast.error(refusal);
    if (!fix?.latitude || !fix.longitude || !fix.address) {
      return showAlert('定位获取失败，请开启手机定位功能，或退出重试！');
    }
    const typeName = await findServiceType(values.serviceType);
    if (!typeName) return toast.error('服务类型加载失败，请稍后重试');

    const answer = await tireService.insert(toTyreReport(values, fix, typeName)).catch(() => null);
    if (!answer) return;
    toast.success('提交成功！');
    forgetRecognition();
    form.resetFields();
    onReported();
  });

  const kind = isTrailerNumber(brokenCarId) ? 'trailer' : 'tractor';
  const broken = brokenCarId ? kind : undefined;
  const schema = tyreSchema({ atSite: serviceType === AT_SITE, broken, origin, distanceList, locate });
  return { form, schema, watch, onValidateSubmit, sending, choices };
}
