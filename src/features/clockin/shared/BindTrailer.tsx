/*
 * Shows a drawer whose form binds or unbinds a trailer, and sends the operation. `BindTrailer`
 * picks the direction from the `trailer` model and owns the form ref, while `BindForm` uses that
 * ref to fill the fields from the open order, the scanned plate and the phone's location. On a
 * press, `prepare` reads the values back through the ref and builds the request that `useSend`
 * passes to `insert`. Visibility, scan and site list live in shared models, so they outlast a
 * closed drawer unless they are reset.
 */
import { type RefObject, useEffect, useEffectEvent, useRef } from 'react';
import { Icons } from '@/components/Icons';
import { Touchable } from '@/components/kit/Touchable';
import { NewDrawer } from '@/components/NewDrawer';
import { useDebounced } from '@/core/hooks/useDebounced';
import { isSuccess } from '@/core/http/envelope';
import { useMap } from '@/core/location/useMap';
import { basicData } from '@/core/models/basicData';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';
import { useSend } from '@/core/send/useSend';
import { useModel } from '@/core/store/hooks';
import { isOpenOrder, mineTask, reloadOrder } from '@/features/tasks/model';
import { ORDER_MISSING } from '@/features/tasks/rules';
import { insert } from '@/features/trailers/binding/api';
import { trailer } from '@/features/trailers/binding/model';
import type { BindOperation } from '@/features/trailers/binding/types';
import type { FormFieldItem } from '@/forms/FormFieldItem';
import { QuickForm, type QuickFormHandle } from '@/forms/QuickForm';
import type { LabelledValue } from '@/forms/widgets/search/SearchBar';
import { address, scan } from '@/icons/fields';
import { toast } from '@/platform/toast';

const SEARCH_DELAY_MS = 500;

interface Values {
  locationName: LabelledValue<string>;
  carId: string;
  trailerId: string;
  operateAddress: string;
  orderId: string;
}

type Form = RefObject<QuickFormHandle<Values> | null>;

/** Binds a trailer to the open order, or unbinds the one that is bound. It shows while `trailer.drawVisible` is set. */
export function BindTrailer() {
  const form: Form = useRef(null);
  const { drawVisible, bindStatus, trailerScanData } = useModel(trailer, (state) => state);
  const orderId = useModel(mineTask, (state) => state.costInfo.id);
  // The exact status 'bind' means that a trailer is bound. Every other status, the empty one
  // included, leads to binding.
  const unbinds = bindStatus === 'bind';
  const title = unbinds ? '解绑车挂' : '绑定车挂';

  useEffect(() => {
    // On closing, the site options and the scanned plate are dropped, so that the next opening
    // does not start with the last trailer. Resetting the scan changes a dependency and runs the
    // effect once more; the check on `trailerScanData` keeps that second run from resetting it
    // again.
    if (drawVisible) return;
    basicData.resetState('locationList');
    if (trailerScanData) trailer.resetState('trailerScanData');
  }, [drawVisible, trailerScanData]);

  async function prepare(): Promise<BindOperation | undefined> {
    const values = await form.current?.getValues();
    // Returning undefined means that there is no operation to send. The missing order below ends
    // the same way, but with a warning.
    if (!values) return undefined;
    const { carId, operateAddress, trailerId, locationName: site } = values;
    if (!orderId) return void toast.warning(ORDER_MISSING);
    return {
      orderId,
      operateType: unbinds ? 'OPERATE_UNBUNDLING' : 'OPERATE_BIND',
      carId,
      operateAddress,
      trailerId,
      locationName: site.label,
      locationCode: site.key,
      remark: '',
    };
  }

  const [submit, loading] = useSend(insert, {
    prepare,
    about: orderId,
    isOpen: drawVisible,
    // This `orderId` hides the component's own, which may have moved on to another order while the
    // request ran. If the given order is no longer the open one, nothing is read. Otherwise the
    // order reloads without being waited for, and the trailer list is the result.
    async reread({ orderId }) {
      if (!isOpenOrder(orderId)) return undefined;
      void reloadOrder({ orderId });
      return trailer.selectListByOrder({ orderId });
    },
    onDone: () => trailer.update({ drawVisible: false }),
  });

  return (
    <NewDrawer
      isOpen={drawVisible}
      drawerHeight="95%"
      drawerTitle={title}
      loading={loading}
      closeDrawer={() => trailer.update({ drawVisible: false })}
      btns={[{ title, loading, onPress: () => submit() }]}
    >
      <BindForm form={form} />
    </NewDrawer>
  );
}

const iconButton = (label: string, xml: string, onPress: () => void) => (
  <Touchable aria-label={label} onPress={onPress}>
    <Icons xml={xml} size={22} />
  </Touchable>
);

/**
 * One message serves as the placeholder and as the error of an empty field.
 */
const required = (message: string) => ({ placeholder: message, rules: { required: message } });

function BindForm({ form }: { form: Form }) {
  const navigation = useAppNavigation();
  const { id: orderId, carId } = useModel(mineTask, (state) => state.costInfo);
  const { trailerInfo, trailerScanData } = useModel(trailer, (state) => state);
  const sites = useModel(basicData, (state) => state.locationList);
  const { getCurrentLocation } = useMap();
  // Typing and focusing share this delayed search. `fillPlace` calls the model directly, because
  // it has to wait for the answer.
  const searchSites = useDebounced(
    (locationName: string) => void basicData.selectLocationListByNameLike({ locationName }),
    SEARCH_DELAY_MS,
  );

  // Looks at the form at the moment of the call, so a value typed meanwhile counts. A form that is
  // gone reads as not filled, which is why `fillPlace` also checks `form.current` before it
  // searches.
  const isFilled = async (name: keyof Values) => Boolean((await form.current?.getValuesWithoutTrigger())?.[name]);
  const hasSite = () => isFilled('locationName');

  /** Fills in where the phone is, and proposes a site of that city. Unasked it leaves an address that is there. */
  const fillPlace = ({ isAsked }: { isAsked: boolean }) =>
    getCurrentLocation(async (fix) => {
      // The locate button sets `isAsked` and replaces the address. A fix without an address leaves
      // the field as it is in either case.
      if (fix.address && (isAsked || !(await isFilled('operateAddress')))) {
        form.current?.setValue('operateAddress', fix.address);
      }
      if (!fix.city || !form.current || (await hasSite())) return;
      // The search takes the city without its suffix: '上海市' is looked up as '上海'.
      const answer = await basicData.selectLocationListByNameLike({ locationName: fix.city.replace('市', '') });
      if (!isSuccess(answer)) return;
      // The answer serves only to tell success. The site comes from the model's list, whose
      // entries have the `value` and `label` that the field needs.
      const [site] = basicData.getState().locationList;
      // The driver may have picked a site while the search ran, so the field is checked a second
      // time and a choice is not overwritten. An empty list proposes nothing.
      if (site && !(await hasSite())) form.current?.setValue('locationName', { key: site.value, label: site.label });
    });

  // As an effect event, `fillPlace` need not be a dependency. It is a new function on each render,
  // and as a dependency it would ask for the location every time.
  const refillPlace = useEffectEvent(fillPlace);
  useEffect(() => {
    form.current?.setValue('orderId', orderId);
    form.current?.setValue('carId', carId);
    // Without a scan the field keeps its initial value, the plate from `trailerInfo`.
    if (trailerScanData) form.current?.setValue('trailerId', trailerScanData);
    refillPlace({ isAsked: false });
  }, [form, orderId, carId, trailerScanData]);

  const { locationName, locationCode = '', trailerId, operateAddress } = trailerInfo;
  const fields: FormFieldItem<Values>[] = [
    {
      type: 'searchBar',
      name: 'locationName',
      label: '绑挂分拨',
      labelInValue: true,
      placeholder: '选择绑挂分拨',
      rules: { required: '请选择绑挂分拨' },
      initValue: locationName ? { key: locationCode, label: locationName } : '',
      options: sites,
      // Focusing searches with an empty name, so that there can be options before anything is
      // typed.
      onFocus: () => searchSites(''),
      onChangeText: searchSites,
    },
    { name: 'carId', label: '车牌号', disabled: true, ...required('请输入车牌号') },
    {
      name: 'trailerId',
      label: '车挂号',
      initValue: trailerId,
      ...required('请扫描车挂号'),
      extra: iconButton('扫码', scan, () => navigation.push('ScanCode', { type: 'trailer' })),
    },
    {
      name: 'operateAddress',
      label: '地点',
      multiline: true,
      initValue: operateAddress,
      ...required('请输入地点'),
      extra: iconButton('定位', address, () => fillPlace({ isAsked: true })),
    },
    { name: 'orderId', label: '运输凭单号', disabled: true },
  ];

  return <QuickForm ref={form} data={fields} />;
}
