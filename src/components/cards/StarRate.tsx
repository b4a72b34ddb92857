/*
 * Shows five pressable stars and keeps the number reached in its own state. A press fills the
 * stars at once, before the holder hears of it, and a later change of `rating` can replace the
 * pressed value.
 */
import { useEffect, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { selectedStarIcon, unSelectedStarIcon } from '@/icons/controls';
import { Icons } from '../Icons';
import { Pressable } from '../kit/Pressable';

interface Props {
  /** 0 or none leaves the stars as they are. A star that is only partly reached is drawn empty. */
  rating?: number | null;
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
  /** Receives the star's position, counted from 0. */
  onPress?: (index: number) => void;
}

const STARS = [1, 2, 3, 4, 5];
/**
 * Half of the gap goes to each neighbour as hit area, 3 and 3, so the touch areas meet without
 * overlapping.
 */
const GAP = 6;

export function StarRate({ rating, disabled, style, onPress }: Props) {
  const [reached, setReached] = useState(rating ?? 0);
  useEffect(() => {
    // Runs only when `rating` changes: if the holder passes 3 again after a press on the fifth
    // star, five stay filled.
    if (rating) setReached(rating);
  }, [rating]);

  return (
    <View style={[styles.row, style]}>
      {STARS.map((star) => (
        <Pressable
          key={star}
          role="button"
          aria-label={`${star}星`}
          aria-selected={star <= reached}
          disabled={disabled}
          hitSlop={{ left: GAP / 2, right: GAP / 2 }}
          onPress={() => {
            setReached(star);
            onPress?.(star - 1);
          }}
        >
          <Icons xml={star <= reached ? selectedStarIcon : unSelectedStarIcon} size={30} />
        </Pressable>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: GAP },
});
