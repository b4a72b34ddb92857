/*
 * Builds the fields for choosing origin, stops and destination. A place has a mode and, for each
 * of the three modes, a name and an address field, of which only the chosen mode's pair is shown.
 * routeFields combines two such places with a list of stops, and a prefix lets the same set
 * describe an empty leg. The texts for each role are kept in tables, apart from the logic.
 */
import type { ViewStyle } from 'react-native';
import { color } from '@/components/theme';
import type { CustomListLook, XFormEntry, XFormProperties } from '@/forms/schema/types';
import { LOCATION_STATUS_OPTIONS } from '../options';
import { PLACE_KEYS, type PlaceRole } from '../rules/places';
import { type LocationMode, withPrefix } from '../rules/values';
import { addressSearch, centreSearch, siteSearch } from './searches';

type Texts = [label: string, required: string];

/**
 * City and address belong to mode 3, site and its address to mode 2, centre and its address to
 * mode 1. Each pair is the label and then the message for a missing value.
 */
interface PlaceTexts {
  modeRequired: string;
  placeholder: string;
  city: Texts;
  address: Texts;
  site: Texts;
  siteAddress: Texts;
  centre: Texts;
  centreAddress: Texts;
}

const ORIGIN: PlaceTexts = {
  modeRequired: '请选择方式',
  placeholder: '请选择始发地详细地址',
  city: ['始发地省市', '请输入始发地省市'],
  address: ['始发地详细地址', '请输入始发地详细地址'],
  site: ['始发网点名称', '请选择网点名称'],
  siteAddress: ['始发网点地址', '请输入'],
  centre: ['始发分拨名称', '请输入始发分拨名称'],
  centreAddress: ['始发分拨中心地址', '请输入始发分拨中心地址'],
};

const STOP: PlaceTexts = {
  modeRequired: '请选择',
  placeholder: '请选择途径地详细地址',
  city: ['途径地省市', '请输入途径地省市'],
  address: ['途径地详细地址', '请输入目的地详细地址'],
  site: ['途径网点名称', '请输入途径网点名称'],
  siteAddress: ['途径网点地址', '请输入途径网点地址'],
  centre: ['途径分拨名称', '请输入途径分拨名称'],
  centreAddress: ['分拨中心地址', '请输入分拨中心地址'],
};

const DESTINATION: PlaceTexts = {
  modeRequired: '请选择方式',
  placeholder: '请选择目的地详细地址',
  city: ['目的地省市', '请输入目的地省市'],
  address: ['目的地详细地址', '请输入目的地详细地址'],
  site: ['目的网点名称', '请选择网点名称'],
  siteAddress: ['目的网点地址', '请输入目的网点地址'],
  centre: ['目的分拨名称', '请输入目的分拨名称'],
  centreAddress: ['目的分拨中心地址', '请输入目的分拨中心地址'],
};

/**
 * Overrides five labelled pairs only; the mode message, placeholder and city texts stay those of
 * DESTINATION.
 */
const LEG_DESTINATION: PlaceTexts = {
  ...DESTINATION,
  address: ['目的地地详细地址', '请输入目的地详细地址'],
  site: ['目的地网点名称', '请选择网点名称'],
  siteAddress: ['目的地网点地址', '请输入'],
  centre: ['目的地分拨名称', '请输入目的分拨名称'],
  centreAddress: ['目的地分拨中心地址', '请输入目的分拨中心地址'],
};

/**
 * The two frames differ in their sides: this one runs all round with rounded corners, the next has
 * only a top and a bottom line.
 */
export const BOXED: ViewStyle = { borderWidth: 1, borderRadius: 6, borderColor: color.theme };
export const RULED: ViewStyle = { borderTopWidth: 1, borderBottomWidth: 1, borderColor: color.theme };

/** The add button is pale, so that it is not taken for the one that submits. */
export const listLook = (addContentText: string, containerStyle: ViewStyle): CustomListLook => ({
  addContentText,
  containerStyle,
  buttonStyle: { backgroundColor: '#EEF0FF' },
  buttonTextStyle: { color: color.theme },
});

/** The mode choice of one place and, for each mode, the pair of fields that shows in it. */
function placeFields(prefix: string, role: PlaceRole, texts: PlaceTexts, defaultMode?: LocationMode): XFormProperties {
  // The path under which expressions find this place's fields, such as rootValue.start_ for an
  // origin. Stops use an empty prefix, so theirs resolve within the row.
  const own = `rootValue.${prefix}`;
  // For mode 2 of an origin, hidden is {{rootValue.start_locationStatus !== '2'}}. Before a mode
  // is chosen, none of the six fields shows. The mode is compared as text, so a number 2 would not
  // match.
  const inMode = (mode: LocationMode, [label, required]: Texts) =>
    ({ label, rules: { required }, hidden: `{{${own}locationStatus !== '${mode}'}}` }) as const;
  // The address is read from the picked site or centre under the key for this role, and the input
  // is disabled so that it cannot differ from the pick.
  const pickedAddress = (mode: LocationMode, addressTexts: Texts): XFormEntry => ({
    ...inMode(mode, addressTexts),
    widgetName: 'input',
    props: { disabled: true, value: `{{${own}locationName_config_${mode}.${PLACE_KEYS[role].address}}}` },
  });

  // The keys must match PlaceValues, because placeOf strips the prefix and hands the rest on under
  // that type. The digit at the end is the mode.
  const fields: XFormProperties = {
    locationStatus: {
      widgetName: 'radio',
      options: LOCATION_STATUS_OPTIONS,
      default: defaultMode,
      rules: { required: texts.modeRequired },
    },
    locationName_config_3: { ...inMode('3', texts.city), widgetName: 'cityPicker', props: { labelInValue: true } },
    locationAddress_3: {
      ...inMode('3', texts.address),
      widgetName: 'searchBar',
      props: { ...addressSearch(`${own}locationName_config_3`), placeholder: texts.placeholder },
    },
    locationName_config_2: { ...inMode('2', texts.site), widgetName: 'searchBar', props: siteSearch(role) },
    locationAddress_2: pickedAddress('2', texts.siteAddress),
    locationName_config_1: { ...inMode('1', texts.centre), widgetName: 'searchBar', props: centreSearch(role) },
    locationAddress_1: pickedAddress('1', texts.centreAddress),
  };
  // Only the keys get the prefix here; the expressions inside the entries already contain it
  // through own.
  return withPrefix(prefix, fields);
}

/** Origin, stops and destination: the order's own or, with a prefix, a leg's, which start without a mode. */
export function routeFields(stopFrame: ViewStyle, prefix = ''): XFormProperties {
  // The order's own ends start in mode 3, with city and free address. Stops are given no default
  // either way.
  const defaultMode = prefix ? undefined : '3';
  // The leg prefix comes before the direction, as in emptyBusiness_start_locationStatus, since
  // legOf strips the first and placeOf the second. Fields within a stop row have no prefix at all;
  // just the list's key does.
  return {
    ...placeFields(`${prefix}start_`, 'start', ORIGIN, defaultMode),
    [`${prefix}ordersStopList`]: {
      type: 'array',
      widget: 'customList',
      title: '途径地',
      options: { initDisplayCount: 0 },
      custom: listLook('+新增途经地', stopFrame),
      items: { type: 'object', properties: placeFields('', 'stop', STOP) },
    },
    ...placeFields(`${prefix}end_`, 'end', prefix ? LEG_DESTINATION : DESTINATION, defaultMode),
  };
}
