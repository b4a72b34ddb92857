/*
 * Builds the form rows and small pieces that cost report forms share. Each row builder takes the
 * stored report and turns it into an initial value that its widget can show, so missing data
 * becomes an empty text where a text or choice is expected. The rows carry no validation;
 * formItems spreads them and adds rules, search behaviour and need keys.
 */
import { StyleSheet } from 'react-native';
import { Icons } from '@/components/Icons';
import { TouchableOpacityEm } from '@/components/TouchableOpacityEm';
import { color, size } from '@/components/theme';
import { address } from '@/icons/fields';
import type { CostReportForm } from './types';

/** An icon at the end of a row that takes a press of its own. */
export function RowAction(props: { icon: string; size?: number; label: string; onPress: () => void }) {
  return (
    <TouchableOpacityEm aria-label={props.label} onPress={props.onPress}>
      <Icons xml={props.icon} size={props.size ?? 24} />
    </TouchableOpacityEm>
  );
}

/**
 * Uses ?? and not ||, so a stored 0 shows as "0" while null and undefined give an empty field.
 */
export const figureText = (figure: number | string | null | undefined) => String(figure ?? '');

/** Red, and larger once there is a figure. */
export const figureStyle = (hasValue: boolean) => [styles.figure, hasValue && styles.large];

/**
 * The widget holds key and label together, and reportBody later splits them into the item's id and
 * name. Without an id the result is an empty text, which reportBody reads as no choice.
 */
export const itemChoice = ({ carCostApplyConfigId: key, carCostApplyConfigName: label }: CostReportForm) =>
  key ? { key, label: label ?? '' } : '';

export const siteChoice = ({ locationCode: key, locationName: label }: CostReportForm) =>
  key ? { key, label: label ?? '' } : '';

export const itemRow = (report: CostReportForm) =>
  ({
    name: 'carCostApplyConfigName',
    label: '费用项',
    type: 'searchBar',
    labelInValue: true,
    placeholder: '选择费用项',
    initValue: itemChoice(report),
  }) as const;

export const timeRow = ({ happenTime }: CostReportForm) =>
  ({
    name: 'happenTime',
    label: '发生时间',
    type: 'dateTime',
    mode: 'datetime',
    placeholder: '请选择发生时间',
    initValue: happenTime,
  }) as const;

/**
 * A fine's place may be held as a list for the city picker. This row edits plain text, so a value
 * that is not a string starts it empty.
 */
export const placeRow = ({ happenPlace }: CostReportForm, locate: () => void) => ({
  name: 'happenPlace' as const,
  label: '发生地点',
  multiline: true,
  placeholder: '请输入发生地点',
  initValue: typeof happenPlace === 'string' ? happenPlace : '',
  extra: <RowAction icon={address} label="定位" onPress={locate} />,
});

export const costRow = ({ cost }: CostReportForm, hasValue: boolean) =>
  ({
    name: 'cost',
    label: '金额',
    keyboardType: 'numeric',
    placeholder: '请输入金额',
    extra: '元',
    initValue: figureText(cost),
    innerStyle: figureStyle(hasValue),
  }) as const;

const styles = StyleSheet.create({
  figure: { color: color.font.textEmphasisTips },
  large: { fontSize: size.H3 },
});
