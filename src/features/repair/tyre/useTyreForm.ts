/*
 * Runs the tyre report form: it obtains the position, reacts to changed fields, and builds and
 * sends the report. Two positions are kept: `fix` is the latest and goes into the report, while
 * `origin` is where the site search starts and moves only when the service type changes. On
 * submit, `prepare` checks the plates, then the position, then looks up the service type's name,
 * and `useSend` passes the outcome to `insert`. The user's own list is read again to find the new
 * record.
 */
import { type RefObject, useEffect, useState } from 'react';
import type { TulvFlatListHandle } from '@/components/paging/TulvFlatList';
import { showAlert } from '@/core/alerts';
import { useEnumLookUp } from '@/core/hooks/useEnums';
import { useLeadingDebounce } from '@/core/hooks/useLeadingDebounce';
import type { LocationFix } from '@/core/location/AMapGeolocation';
import { useMap } from '@/core/location/useMap';
import { basicData } from '@/core/models/basicData';
import { globalModel } from '@/core/models/global';
import { itsNewRecord } from '@/core/send/marks';
import { useSend } from '@/core/send/useSend';
import { useModel } from '@/core/store/hooks';
import { isTrailerNumber } from '@/features/tasks/rules';
import { useFormValue, useXForm } from '@/forms/schema/useXForm';
import { toast } from '@/platform/toast';
import { insert } from './api';
import { tireService } from './model';
import {
  AT_SITE,
  isSameFault,
  platePairRefusal,
  SERVICE_TYPE,
  serviceTypeName,
  TYRE_BROKEN_TYPE,
  type TyreValues,
  toTyreReport,
} from './rules';
import { tyreSchema } from './schema';
import type { TyreReport, TyreReportRecord } from './types';

/**
 * Both groups are asked for in one request, as a comma-separated list.
 */
const ENUM_CODES = `${SERVICE_TYPE},${TYRE_BROKEN_TYPE}`;
const forgetRecognition = () => globalModel.update({ recognitionResult: {} });

/**
 * Uses the enums already in the store and fetches them only if the label isn't found. `held` is a
 * function so that the second call reads the store after the fetch, not the state from before it.
 */
async function findServiceType(label: string) {
  const held = () => serviceTypeName(basicData.getState().enumDatas, label);
  if (!held()) await basicData.selectEnumsByCode({ codes: ENUM_CODES });
  return held();
}

/** The properties of the tyre report's form, with the position that it depends on. `list` shows the user's reports. */
export function useTyreForm(list: RefObject<TulvFlatListHandle<TyreReportRecord> | null>, leave: () => void) {
  const form = useXForm<TyreValues>();
  const serviceType = useFormValue(form, 'serviceType');
  const brokenCarId = useFormValue(form, 'brokenCarId');
  const distanceList = useModel(tireService, (state) => state.distanceList);
  const { getCurrentLocationPromise } = useMap();
  const [fix, setFix] = useState<LocationFix>();
  const [origin, setOrigin] = useState<LocationFix>();

  // `asked` is false for the automatic run on opening, which may fill only an empty place. On a
  // press the text present at that moment may be replaced: if the field still says 甲路1号 when the
  // position arrives, it gets the new address, but if it was edited to 甲路2号 meanwhile, it stays.
  const locate = useLeadingDebounce(async (asked: boolean = true) => {
    const replaceable = asked ? form.getValues().serviceSite : '';
    // A failure becomes undefined, so an earlier position is kept and `prepare` reports the
    // problem only if there is none.
    const found = await getCurrentLocationPromise().catch(() => undefined);
    if (!found) return;
    setFix(found);
    // Only the first position sets the origin; later ones leave a search in progress where it
    // started.
    setOrigin((held) => held ?? found);
    // The service type may have been switched, or a place typed, during the wait.
    const { serviceType: type, serviceSite: site } = form.getValues();
    if (type !== AT_SITE && (!site || site === replaceable)) form.setValues({ serviceSite: found.address });
  }, 500);

  const choices = useEnumLookUp(ENUM_CODES);
  // Runs again whenever `locate` changes identity, so that function has to stay stable between
  // renders. The cleanup drops the recognition result when the form goes away.
  useEffect(() => {
    locate(false);
    return forgetRecognition;
  }, [locate]);

  const watch = {
    // The fault and the place belong to one service type, so both are reset. The origin catches up
    // with the latest position here; if there is none yet, `locate` supplies it later.
    serviceType(label: string) {
      const atSite = label === AT_SITE;
      if (atSite && !fix) locate();
      setOrigin(fix);
      form.setValues({ tyreBrokenAppear: undefined, serviceSite: atSite ? '' : (fix?.address ?? '') });
    },
    // Only clearing the plate matters here: the related number goes with it. A new plate leaves
    // the related one alone, and `prepare` judges the pair.
    brokenCarId(plate: string | undefined) {
      if (plate) return;
      form.setValues({ relationCarId: null });
      form.clearErrors(['brokenCarId', 'relationCarId']);
    },
  };

  // Gives undefined after telling the user why there is nothing to send. The checks that need no
  // network come first. A latitude or longitude of 0 counts as no position, as does a missing
  // address.
  async function prepare(values: TyreValues): Promise<TyreReport | undefined> {
    const refusal = platePairRefusal(values);
    if (refusal) {
      toast.error(refusal);
    } else if (!fix?.latitude || !fix.longitude || !fix.address) {
      showAlert('定位获取失败，请开启手机定位功能，或退出重试！');
    } else {
      const typeName = await findServiceType(values.serviceType);
      if (typeName) return toTyreReport(values, fix, typeName);
      toast.error('服务类型加载失败，请稍后重试');
    }
  }

  // Waits for the refresh before reading the first page; otherwise it would still be the old one.
  // Undefined if the list isn't mounted.
  async function reread() {
    await list.current?.executeRefreshAction();
    return list.current?.firstPage;
  }
  const [onValidateSubmit, sending] = useSend(insert, {
    prepare,
    reread,
    // The list holds his own.
    mark: itsNewRecord(reread, isSameFault),
    // Leaves out what comes from the position, so that the same entries stay equal even if the
    // phone has moved between two attempts.
    entriesOf: ({ latitude, longitude, reportCity, ...entered }) => entered,
    tell: '提交成功！',
    onDone() {
      forgetRecognition();
      form.resetFields();
      leave();
    },
  });

  // An empty plate would come out as a tractor here, so the next line turns it into undefined.
  const kind = isTrailerNumber(brokenCarId) ? 'trailer' : 'tractor';
  const broken = brokenCarId ? kind : undefined;
  const schema = tyreSchema({ atSite: serviceType === AT_SITE, broken, origin, distanceList, locate });
  return { form, schema, watch, onValidateSubmit, sending, choices };
}
