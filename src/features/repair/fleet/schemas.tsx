/*
 * Describes the fleet's forms: applying for a repair, reading an order, and deciding on it. The
 * read and the handling schema are functions, because the fields they show depend on the repair
 * mode, which both look up through modeHas. prewSchema takes the mode from the stored order,
 * whereas resolveSchema takes it from what is being chosen and so has to be rebuilt when the
 * result or the mode changes. The field names match the value types in the fleet rules, which turn
 * the submitted values into requests.
 */
import { StyleSheet, View } from 'react-native';
import { color } from '@/components/theme';
import type { Driver } from '@/core/api/basicData';
import type { XFormEntry } from '@/forms/schema/types';
import type { AuditResult, RepairMode, RepairOrder } from '../orders/types';
import { faultAddressField, faultDescField, faultPlateField } from '../shared/faultFields';
import {
  plateField,
  requiredAmount,
  requiredPhotos,
  requiredText,
  schemaOf,
  shownPhotos,
  shownText,
} from '../shared/fields';
import { type AssignmentValues, type ModeField, modeHas, REPAIR_MODES } from './rules';

/**
 * Serves both as the placeholder and as the message when the driver is left empty.
 */
const DRIVER_HINT = '请输入（工号姓名带出确定唯一性）';

export const schema = schemaOf({
  carTrailerId: faultPlateField,
  relationCarTrailerId: plateField('关联车牌号', { placeholder: '请输入关联车牌', showClear: true }),
  faultAddess: faultAddressField('报修地址'),
  driverId: {
    label: '责任司机',
    widgetName: 'searchBar',
    rules: { required: DRIVER_HINT },
    props: {
      placeholder: DRIVER_HINT,
      labelInValue: true,
      action: '/api/basicDataPub/driver/selectAllDriverListByNameLike',
      actionPayload: { driverName: '' },
      // Joins name and employee id so that drivers with the same name can be told apart; a missing
      // part is dropped together with its dash. Name "A" with empId "7" reads "A-7", without empId
      // just "A". With labelInValue the form holds the whole option, and toFleetApplication takes
      // its value.
      formatOptions: (drivers: Driver[]) =>
        drivers.map(({ id, driverName, empId }) => ({
          label: [driverName, empId].filter(Boolean).join('-'),
          value: id,
        })),
    },
  },
  faultDesc: faultDescField,
  faultPhotos: requiredPhotos('故障照片', '请上传故障照片'),
});

export function prewSchema(order: RepairOrder | null) {
  // True when the order's mode does not use the field. Without an order, or with an order that has
  // no mode yet, it is true for every mode-dependent field.
  const lacks = (field: ModeField) => !modeHas(order?.repairType?.name, field);
  return schemaOf({
    repairStatus: shownText('状态'),
    carTrailerId: shownText('报修车牌号'),
    relationCarTrailerId: shownText('关联车牌号'),
    createTime: shownText('报修时间'),
    faultAddess: shownText('报修地'),
    repairType: shownText('维修方式'),
    estimatedCost: shownText('预估金额', lacks('estimatedCost')),
    scatterServicer: shownText('服务商', lacks('scatterServicer')),
    scatterServicerName: shownText('站点负责人', lacks('scatterServicerName')),
    scatterServicerPhone: shownText('负责人电话', lacks('scatterServicerPhone')),
    servicerName: shownText('服务商', lacks('servicerName')),
    servicerSiteName: shownText('站点', lacks('servicerSiteName')),
    faultDesc: shownText('故障描述'),
    faultPhotos: shownPhotos('故障照片'),
    driverName: { ...shownText('责任司机'), slot: { placement: 'top', content: () => <View style={styles.band} /> } },
    driverPhone: shownText('司机手机号'),
    handleRemark: shownText('备注', !order?.handleRemark),
  });
}

/**
 * Shared by approveSchema and resolveSchema. The option values are the AuditResult names
 * themselves, so toAudit can pass the choice on unchanged.
 */
const auditResult: XFormEntry = {
  label: '审核',
  widgetName: 'select',
  options: [
    { label: '同意维修', value: 'AUDIT_RESULT_PASS' },
    { label: '不同意维修', value: 'AUDIT_RESULT_UNPASS' },
  ],
  rules: { required: '请选择' },
  props: { placeholder: '请选择' },
};

const handleRemark: XFormEntry = { label: '备注', widgetName: 'textarea', props: { placeholder: '请输入备注' } };

/**
 * Asks for the result and an optional remark only; the repair mode and its fields belong to
 * resolveSchema.
 */
export const approveSchema = schemaOf({ auditResult, handleRemark });

export function resolveSchema(result: AuditResult | undefined, mode: RepairMode | undefined) {
  const agrees = result === 'AUDIT_RESULT_PASS';
  // A field needs both an agreement and a mode that uses it. With AUDIT_RESULT_UNPASS even
  // estimatedCost is hidden, whatever mode was picked before. The two fields labelled 服务商 never
  // show together, since scatterServicer belongs to SCATTER and servicerName to TOGETHER_SERVICER.
  const lacks = (field: ModeField) => !agrees || !modeHas(mode, field);
  return schemaOf({
    auditResult,
    repairType: {
      label: '维修方式',
      widgetName: 'select',
      hidden: !agrees,
      options: REPAIR_MODES,
      rules: { required: '请选择维修方式' },
      props: { placeholder: '请选择维修方式' },
    },
    estimatedCost: { ...requiredAmount('预估金额'), hidden: lacks('estimatedCost') },
    scatterServicer: { ...requiredText('服务商'), hidden: lacks('scatterServicer') },
    scatterServicerName: { ...requiredText('站点负责人'), hidden: lacks('scatterServicerName') },
    scatterServicerPhone: {
      ...requiredText('负责人电话', { keyboardType: 'numeric', textContentType: 'telephoneNumber' }),
      hidden: lacks('scatterServicerPhone'),
    },
    servicerName: {
      label: '服务商',
      widgetName: 'searchBar',
      hidden: lacks('servicerName'),
      rules: { required: '请输入服务商' },
      props: {
        placeholder: '请输入服务商',
        labelInValue: true,
        action: '/api/basicDataPub/service/selectListByType',
        actionPayload: { servicerName: '', serviceType: 'SERVICE_TYPE_MAINTENANCE' },
        // The rows of this endpoint spell the key "lable"; it is renamed here because options are
        // read by "label".
        formatOptions: (rows: { lable: string; value: number | string }[]) =>
          rows.map(({ lable, value }) => ({ label: lable, value })),
      },
    },
    servicerSiteName: {
      label: '站点',
      widgetName: 'searchBar',
      hidden: lacks('servicerSiteName'),
      rules: { required: '请输入站点' },
      props: {
        placeholder: '请输入站点',
        labelInValue: true,
        action: '/api/basicDataPub/serviceZone/selectByServicerId',
        // The sites are looked up by the servicer chosen in the same form, not by the typed text.
        // Until a servicer is chosen, servicerId is undefined.
        formatSearch: (_typed: object, { servicerName }: AssignmentValues) => ({ servicerId: servicerName?.value }),
        formatOptions: (sites: { id: number | string; servicerSiteName: string }[]) =>
          sites.map(({ id, servicerSiteName }) => ({ label: servicerSiteName, value: id })),
      },
    },
    handleRemark,
  });
}

/**
 * The negative side margins let the band reach 10 points beyond its container on both sides, which
 * sets the driver's rows apart from the fault above.
 */
const styles = StyleSheet.create({
  band: { height: 10, marginTop: 12, marginHorizontal: -10, backgroundColor: color.background.pageBg },
});
