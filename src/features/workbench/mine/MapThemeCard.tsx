/*
 * Lets the driver choose the map theme: a switch for automatic, and two pictured radios for day
 * and night. The card keeps no state of its own. The one number it is given decides both the
 * switch and the radios, and every press goes back through `onChange`.
 */
import { StyleSheet, Switch, View } from 'react-native';
import { ControlledRadio } from '@/components/ControlledRadio';
import { Icons } from '@/components/Icons';
import { Pressable } from '@/components/kit/Pressable';
import { Text } from '@/components/Text';
import { color, size } from '@/components/theme';
import { MAP_THEME } from '../shared/mapTheme';
import { dayPicture, nightPicture } from './pictures';

/**
 * Automatic is missing here because the switch stands for it. While it is on, neither radio is
 * checked.
 */
const CHOICES = [
  { value: MAP_THEME.DAY, label: '白天', picture: dayPicture },
  { value: MAP_THEME.NIGHT, label: '夜晚', picture: nightPicture },
];

// A browser takes the colour of the switched-on thumb from a property of its own.
const WHITE_THUMB = { thumbColor: color.icon.light, activeThumbColor: color.icon.light };

export function MapThemeCard({ theme, onChange }: { theme: number; onChange: (theme: number) => void }) {
  // Switching automatic off gives day, even if night was chosen before it: the single number does
  // not remember the earlier choice.
  const automatic = theme === MAP_THEME.AUTO;
  // Picture and radio report the same value, so the whole cell answers a press. The outer
  // pressable is not accessible, since it would otherwise be read out as one element and hide the
  // radio with its label and state.
  return (
    <View style={styles.card}>
      <View style={styles.switchRow}>
        <Text style={styles.label}>自动</Text>
        <Switch
          aria-label="自动"
          value={automatic}
          trackColor={{ true: color.theme, false: color.border.split }}
          {...WHITE_THUMB}
          onValueChange={() => onChange(automatic ? MAP_THEME.DAY : MAP_THEME.AUTO)}
        />
      </View>
      <View role="radiogroup" style={styles.choices}>
        {CHOICES.map(({ value, label, picture }) => (
          <Pressable key={value} accessible={false} onPress={() => onChange(value)} style={styles.choice}>
            <View style={styles.picture}>
              <Icons xml={picture} width="100%" height="100%" />
            </View>
            <ControlledRadio
              aria-label={label}
              checked={theme === value}
              tint={color.theme}
              onPress={() => onChange(value)}
            >
              <Text style={styles.label}>{label}</Text>
            </ControlledRadio>
          </Pressable>
        ))}
      </View>
    </View>
  );
}

/**
 * The ratio makes a picture 84 high at a width of 140, whatever the card's width, and the hidden
 * overflow clips it to the rounded corners.
 */
const styles = StyleSheet.create({
  card: { gap: 12, padding: 16, paddingBottom: 10, borderRadius: 10, backgroundColor: color.background.blockBg },
  switchRow: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  label: { fontSize: size.minor },
  choices: { flexDirection: 'row', gap: 16 },
  choice: { flex: 1, alignItems: 'center', gap: 10 },
  picture: { width: '100%', aspectRatio: 140 / 84, borderRadius: 8, overflow: 'hidden' },
});
