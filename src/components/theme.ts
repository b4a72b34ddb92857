/*
 * Holds the colours, sizes and style fragments that components share. Most values are written out
 * in each table, so changing one table leaves an equal value in another as it was. The exceptions
 * are `common` and `cardSurface`, which read `color`, and the borders of `flexStyles`, which share
 * one constant. The values are plain constants without any switching at run time.
 */
import { StyleSheet } from 'react-native';

/**
 * Not interchangeable with `themeVars` by name: `theme` is '#0000FF' here and '#ededed' there, and
 * `pageBg` is '#F5F5F5' here and '#888888' there. `blockBg` colours table cells, tab bars and card
 * surfaces alike, so changing it changes them together.
 */
export const color = {
  theme: '#0000FF',
  /** The dark blue of spinners, choice controls and the large button. */
  navy: '#0A0258',
  background: {
    headerBg: '#F5F5F5',
    pageBg: '#F5F5F5',
    blockBg: '#FFFFFF',
    emphasisBg: '#E50113',
    modalBg: '#FFF',
    modalHeaderBg: '#FFF',
    formBg: '#4156CE',
    templatePlaceholderBg: '#4156CE',
    maskBg: 'rgba(0,0,0,0.3)',
  },
  font: {
    textMain: '#333333',
    textTips: '#888888',
    textIgnore: '#ccc',
    textEmphasisTips: '#E50113',
    textInBg: '#fff',
    textLink: '#0026f4',
    textWarn: '#F59A23',
  },
  icon: { iconMain: '#333333', light: '#FFFFFF' },
  border: { split: '#D8D8D8' },
  label: { main: '#000000', tips: '#FF0000' },
  input: { placeholder: 'rgba(0, 0, 0, .25)', split: '#F5F5F5' },
  upload: { background: '#ededed' },
  btn: { textPrimary: '#333', bgPrimary: '#00F', textCancel: '#00F', bgCancel: '#FFF', disable: '#CCC' },
} as const;

/**
 * `as const` keeps '600' a literal type, which a font weight in a style requires; a plain string
 * type would be refused. `borderWidth` and `hairlineWidth` are the same thin line, whose width
 * depends on the screen's density, such as 0.5 at two pixels to the unit.
 */
export const size = {
  H1: 36,
  H2: 28,
  H3: 20,
  main: 16,
  minor: 14,
  tips: 12,
  midWeight: '600',
  borderWidth: StyleSheet.hairlineWidth,
  hairlineWidth: StyleSheet.hairlineWidth,
  standardPaddingHorizontal: 16,
} as const;

/**
 * Some steps are equal under two names: `small` and `tips` are 12, `normal` and `minor` 14,
 * `medium` and `main` 16. The last three entries also repeat those of `size`, so a change to one
 * of them must be made in both tables to keep them equal.
 */
export const fontSize = {
  tiny: 8,
  smaller: 10,
  small: 12,
  common: 13,
  normal: 14,
  medium: 16,
  big: 18,
  bigger: 20,
  main: 16,
  minor: 14,
  tips: 12,
} as const;

/** Style fragments that a component lays over its own style. */
export const common = {
  borderTop: { borderStyle: 'solid', borderTopWidth: 1, borderTopColor: color.border.split },
  borderBottom: { borderStyle: 'solid', borderBottomWidth: 1, borderBottomColor: color.border.split },
  borderContent: { borderStyle: 'solid', borderWidth: 1, borderColor: color.border.split },
  flex1: { flex: 1 },
  formTitle: { fontSize: 14, color: '#9F9B9E' },
  formContent: { fontSize: 16, color: '#131415', fontWeight: '600', paddingTop: 11, paddingBottom: 32, height: 'auto' },
  card: { standard: { padding: 16 } },
} as const;

/** A white card on the page's background. Its spacing is the screen's own. */
export const cardSurface = { borderRadius: 8, backgroundColor: color.background.blockBg } as const;

/** The older table, read by lists and cards. Where it shares a key with `color`, the values may differ. */
export const themeVars = {
  theme: '#ededed',
  white: '#FFFFFF',
  black: '#000000',
  red: '#ff0000',
  background: { hairline: '#D8D8D8', pageBg: '#888888', blockBg: '#FFFFFF' },
  font: {
    textBlack: '#333333',
    textGray: '#888888',
    textMain: '#333333',
    textTips: '#888888',
    textEmphasisTips: '#E50113',
  },
  border: { split: '#D8D8D8' },
  blue: '#0000FF',
  gray: '#979797',
  grayBgc: '#F5F5F5',
  smallPx: 14,
  midPx: 14,
  midWeight: '600',
  padding: 16,
} as const;

/**
 * Lighter than `color.border.split`. The table components write the same value out themselves, so
 * a change here does not reach them.
 */
const LIGHT_LINE = '#E5E5E5';

/**
 * Small styles meant to be combined in a style array, where a later entry wins over an earlier
 * one. The `justifyContent` ones act along the direction of the container and the `alignItems`
 * ones across it, so `flexRow` with `alignItemsCenter` centres vertically. Siblings with `flex1`,
 * `flex2` and `flex3` divide a width of 600 into 100, 200 and 300.
 */
export const flexStyles = StyleSheet.create({
  flex1: { flex: 1 },
  flex2: { flex: 2 },
  flex3: { flex: 3 },
  flexRow: { flexDirection: 'row' },
  flexColumn: { flexDirection: 'column' },
  flexCenter: { alignItems: 'center', justifyContent: 'center' },
  justifyContentSpaceBetween: { justifyContent: 'space-between' },
  justifyContentCenter: { justifyContent: 'center' },
  justifyContentFlexEnd: { justifyContent: 'flex-end' },
  alignItemsCenter: { alignItems: 'center' },
  flexWrap: { flexWrap: 'wrap' },
  smallPaddingVertical: { paddingVertical: 8 },
  normalPaddingVertical: { paddingVertical: 10 },
  smallMarginRight: { marginRight: 8 },
  smallMarginTop: { marginTop: 8 },
  smallMarginBottom: { marginBottom: 8 },
  normalMarginBottom: { marginBottom: 10 },
  mediumMarginBottom: { marginBottom: 12 },
  bigMarginVertical: { marginVertical: 22 },
  biggerMarginVertical: { marginVertical: 30 },
  fontWeightBold: { fontWeight: 'bold' },
  commonThinBorderTop: { borderStyle: 'solid', borderTopWidth: 0.5, borderTopColor: LIGHT_LINE },
  commonBorderBottom: { borderStyle: 'solid', borderBottomWidth: 1, borderBottomColor: LIGHT_LINE },
  mainBorderContent: { borderStyle: 'solid', borderWidth: 1, borderColor: LIGHT_LINE },
});
