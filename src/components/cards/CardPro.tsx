/*
 * Draws a titled card whose blue band ends in a curve, followed by a wrapping grid of icon
 * buttons. The card part can be left out, and the children go with it, while the grid is drawn
 * either way. Each entry of btnList becomes a GridButton, which picks how to draw its icon and
 * whether to show a badge.
 */
import type { ReactElement, ReactNode } from 'react';
import { Image, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import Svg, { Ellipse } from 'react-native-svg';
import { Icons } from '../Icons';
import { Badge } from '../kit/Badge';
import { Text } from '../Text';
import { TouchableOpacityEm } from '../TouchableOpacityEm';
import { color, size, themeVars } from '../theme';
import { embeddedPng } from './embeddedPng';

export interface CardProButton {
  label: string;
  /** An element or an icon document. */
  icon?: ReactElement | string;
  onPress?: () => void;
  /**
   * A hidden button leaves no gap, so the ones after it move up.
   */
  hide?: boolean;
  /**
   * Zero, null and an empty text show no badge.
   */
  badge?: string | number | null;
  badgeColor?: string;
}

export interface CardProProps {
  headerTitle?: ReactNode;
  btnList?: readonly CardProButton[];
  /** Draws the buttons without the card. */
  onlyBtn?: boolean;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

const ICON_SIZE = 18;

/**
 * An element is returned as it is. A text is first tried as an embedded PNG, and if that yields no
 * address it is drawn as SVG, both at the same size.
 */
function ButtonIcon({ icon }: Pick<CardProButton, 'icon'>) {
  if (typeof icon !== 'string') return icon;
  const uri = embeddedPng(icon);
  return uri ? <Image source={{ uri }} style={styles.bitmap} /> : <Icons xml={icon} size={ICON_SIZE} />;
}

function GridButton({ label, icon, onPress, hide, badge, badgeColor = themeVars.red }: CardProButton) {
  if (hide) return null;
  return (
    <TouchableOpacityEm aria-label={label} onPress={() => onPress?.()} style={styles.button}>
      <ButtonIcon icon={icon} />
      <Text style={styles.buttonLabel}>{label}</Text>
      {badge ? <Badge text={badge} color={badgeColor} style={styles.badge} /> : null}
    </TouchableOpacityEm>
  );
}

/** A card under an arched blue band, and a grid of buttons for a coloured page. */
export function CardPro({ headerTitle, btnList = [], onlyBtn = false, style, children }: CardProProps) {
  // The ellipse's centre lies at 8 - 90 = -82, so with a radius of 90 its lowest point is at 8,
  // inside the 10 high strip. Just the tip shows: about 148 wide where it meets the band,
  // narrowing to nothing, in the band's colour so that the two look like one shape.
  return (
    <View style={style}>
      {onlyBtn ? null : (
        <View style={styles.card}>
          <View style={styles.band}>
            <Text style={styles.title}>{headerTitle}</Text>
          </View>
          <View style={styles.arch}>
            <Svg width={360} height={10}>
              <Ellipse cx={180} cy={8 - 90} rx={180} ry={90} fill={color.theme} />
            </Svg>
          </View>
          {children}
        </View>
      )}
      <View style={[styles.buttons, !onlyBtn && styles.buttonsUnderCard]}>
        {btnList.map((button, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: buttons hold no state, and hidden ones may share a label
          <GridButton key={index} {...button} />
        ))}
      </View>
    </View>
  );
}

/**
 * Three buttons fit in a row: in a grid 328 wide each takes 106.6 plus a margin of 2, about 326 in
 * all. A larger width or margin can push the third onto the next row. The side margins apply under
 * a card, where they match the card's own, and not when the buttons stand alone.
 */
const styles = StyleSheet.create({
  card: {
    marginTop: 19,
    marginBottom: 12,
    marginHorizontal: 16,
    borderRadius: 2,
    overflow: 'hidden',
    backgroundColor: color.background.blockBg,
  },
  band: { height: 32, paddingTop: 10, backgroundColor: color.theme },
  title: { textAlign: 'center', fontSize: size.tips, lineHeight: 17, color: color.font.textInBg },
  arch: { height: 10, alignItems: 'center' },
  buttons: { flexDirection: 'row', flexWrap: 'wrap' },
  buttonsUnderCard: { marginHorizontal: 16, marginBottom: 16 },
  button: {
    width: '32.5%',
    minHeight: 48,
    marginTop: 2,
    marginLeft: 2,
    paddingLeft: 6,
    flexDirection: 'row',
    alignItems: 'center',
    borderRadius: 2,
    backgroundColor: 'rgba(255,255,255, .12)',
  },
  bitmap: { width: ICON_SIZE, height: ICON_SIZE },
  buttonLabel: { flex: 1, marginLeft: 8, fontSize: size.tips, fontWeight: '600', color: color.font.textInBg },
  badge: { position: 'absolute', top: 2, right: 2 },
});
