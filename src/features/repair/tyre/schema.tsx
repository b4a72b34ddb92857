/*
 * Builds the tyre report form anew from the current situation: service type, kind of the faulty
 * vehicle, and position. The service type decides which site field and which fault list appear and
 * whether an appointment time is asked for. The faulty vehicle's kind decides what the related
 * plate must be. Nothing is stored here; the fields reach the position only through `locate`, and
 * the values they hold are turned into a report by the rules module.
 */
import { StyleSheet, View } from 'react-native';
import { Glyph } from '@/components/kit/Glyph';
import { Pressable } from '@/components/kit/Pressable';
import { Text } from '@/components/Text';
import { color, fontSize, size } from '@/components/theme';
import { type SelectOption, textOption } from '@/core/helpers/options';
import type { LocationFix } from '@/core/location/AMapGeolocation';
import type { NearbySite } from '@/features/trailers/info/types';
import type { XFormEntry } from '@/forms/schema/types';
import { schemaOf } from '../shared/fields';
import { AT_SITE, ON_ROAD } from './rules';

/**
 * The two lists share only 轮胎扎胎, 轮胎外伤 and 螺丝异常, so a fault chosen under one service type may not
 * exist under the other. That is why the form hook clears the choice on a switch.
 */
const ON_ROAD_SERVICE = ['轮胎爆胎', '轮胎扎胎', '轮辋损坏', '轮胎外伤', '气门嘴坏', '螺丝异常'];
const ARRIVE_SITE_SERVICE = [
  '轮胎磨平',
  '轮胎扎胎',
  '轮胎缺气',
  '轮胎外伤',
  '备胎异常',
  '备胎架坏',
  '轮辋异常',
  '螺丝异常',
  '硬件异常',
  '偏磨',
  '车抖',
  '跑偏',
];

const BLUE = color.background.formBg;

/**
 * What the schema depends on outside its own field definitions. A change in any of it needs a new
 * schema.
 */
interface Situation {
  atSite: boolean;
  /** The faulty vehicle's kind, once it is known. */
  broken: 'trailer' | 'tractor' | undefined;
  /** Where sites are searched from. */
  origin: LocationFix | undefined;
  /**
   * Options offered before a search; they are bare site names, without an address or a distance.
   */
  distanceList: SelectOption[];
  /**
   * Asks for a fresh position. It returns nothing, as the result arrives later through `origin` or
   * the form's values.
   */
  locate: () => void;
}

/**
 * A free text field, so the driver can correct the address that the position filled in. The button
 * fetches the position again.
 */
const roadField = ({ locate }: Situation): XFormEntry => ({
  label: '在途处理位置：',
  widgetName: 'input',
  direction: 'vertical',
  rules: { required: '请输入服务地点' },
  props: {
    placeholder: '输入服务地点',
    // `locate` is wrapped so that the press event isn't passed on as its argument; the real
    // function takes an optional flag in that place.
    extra: () => (
      <Pressable role="button" aria-label="刷新位置" onPress={() => locate()} style={styles.locate}>
        <Glyph name="environment" size={20} color={BLUE} />
        <Text style={styles.caption}>刷新位置</Text>
      </Pressable>
    ),
  },
});

/**
 * A search over nearby sites. Until a position is known, `origin` is undefined and the search goes
 * out without usable coordinates.
 */
const siteField = ({ origin, distanceList, locate }: Situation): XFormEntry => ({
  label: '预约服务位置：',
  widgetName: 'searchBar',
  direction: 'vertical',
  options: distanceList,
  rules: { required: '请选择服务地点' },
  props: {
    placeholder: '选择附近服务地点',
    action: '/api/tyreReport/selectDistance',
    actionOption: { bodyType: 'body' },
    actionPayload: { name: '', latitude: origin?.latitude, longitude: origin?.longitude, num: 20 },
    // The value carries name and address in one string, split by a line break that `toTyreReport`
    // later turns into a dash. A site without an address gives "甲站\n", hence "甲站-" in the report.
    formatOptions: (sites: NearbySite[]) =>
      sites.map(({ name, address, km }) => ({ value: `${name}\n${address ?? ''}`, label: address ?? '', name, km })),
    // Here `label` is the address, as set in `formatOptions`. Options from `distanceList` have no
    // `km`, so the number before 公里 is then left blank.
    searchItemComponent: ({ name, km, label }: SelectOption & Partial<NearbySite>) => (
      <View>
        <View style={styles.siteHead}>
          <Text style={styles.siteName}>{name}</Text>
          <Text style={styles.distance}>{`${km ?? ''}公里`}</Text>
        </View>
        <Text style={styles.address}>{label}</Text>
      </View>
    ),
    // Unlike the road field's button this shows only an arrow, so the label for screen readers is
    // what tells its purpose.
    extra: () => (
      <Pressable role="button" aria-label="刷新位置" onPress={() => locate()}>
        <Glyph name="right" size={20} color={BLUE} />
      </Pressable>
    ),
  },
});

/**
 * The three photo fields differ only in label, limit and hint. The label also forms the message
 * for a missing photo: 车牌照片 gives 请选择车牌照片.
 */
const photos = (label: string, limit: number, tips: string): XFormEntry => ({
  label,
  type: 'array',
  widgetName: 'multiUpload',
  rules: { required: `请选择${label}` },
  props: {
    limit,
    tips,
    uploadNeedMark: false,
    singleFileMaxSize: 130,
    newOptions: { quality: 0.6, maxWidth: 640, maxHeight: 640 },
  },
});

/**
 * The related plate has to be of the opposite kind: a faulty trailer needs a tractor (HEAD) and
 * makes the field required, a faulty tractor may name a trailer (HANGING) or none. While no faulty
 * plate is known the field is disabled, so the HANGING it falls back to has no meaning then. The
 * appointment time keeps its `required` rule while hidden, so a report from the road relies on the
 * form not validating hidden fields.
 */
export function tyreSchema(situation: Situation) {
  const { atSite, broken } = situation;
  // Field names match the keys of `TyreValues`, because the submitted values are spread into the
  // report as they are.
  return schemaOf({
    serviceType: {
      label: '请选择【服务类型】：',
      widgetName: 'segmentedControl',
      direction: 'vertical',
      options: [ON_ROAD, AT_SITE],
      default: ON_ROAD,
      rules: { required: '请选择服务类型' },
      props: { color: BLUE },
    },
    serviceSite: atSite ? siteField(situation) : roadField(situation),
    brokenCarId: {
      label: '故障车牌号：',
      widgetName: 'scan',
      rules: { required: '请选择故障车牌号' },
      props: {
        placeholder: '扫描故障车牌号',
        showClear: true,
        scanPageProps: { scanType: 'carId', carType: '', useRedavOzur: true, tireServiceCheck: true },
      },
    },
    relationCarId: {
      label: '关联车牌号：',
      widgetName: 'scan',
      rules: { required: broken === 'trailer' && '扫描关联车牌号' },
      props: {
        placeholder: '扫描关联车牌号',
        showClear: true,
        disabled: !broken,
        scanPageProps: { scanType: 'carId', carType: broken === 'trailer' ? 'HEAD' : 'HANGING', useRedavOzur: true },
      },
    },
    tyreBrokenAppear: {
      label: '轮胎故障现象',
      widgetName: 'radio',
      direction: 'vertical',
      options: (atSite ? ARRIVE_SITE_SERVICE : ON_ROAD_SERVICE).map(textOption),
      rules: { required: '请选择轮胎故障现象' },
    },
    carPhoto: photos('车牌照片', 2, '请拍摄车牌照片'),
    tyrePhoto: photos('轮胎照片', 5, '胎面正照、拍胎侧（品牌/花纹）等多角度照片'),
    brokenAttachInfo: photos('故障照片', 5, '发生故障处的照片'),
    expectServiceTime: {
      label: '预约服务时间：',
      widgetName: 'datetimepicker',
      hidden: !atSite,
      rules: { required: '请选择场站服务时间' },
      props: { mode: 'datetime', placeholder: '选择服务时间' },
    },
  });
}

const styles = StyleSheet.create({
  locate: { alignItems: 'center', paddingLeft: 10 },
  caption: { fontSize: fontSize.smaller, color: BLUE },
  siteHead: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  siteName: { flex: 1, fontSize: size.main, fontWeight: 'bold' },
  distance: { fontSize: size.tips, color: color.font.textTips },
  address: { marginTop: 4, fontSize: size.minor },
});
