/*
 * Draws the sliding captcha and connects it to a `Puzzle`, which holds the state and makes the
 * decisions. The view subscribes to the puzzle's state and passes drags, releases and reload taps
 * back to it. Mounting starts the first load, and unmounting or a change of `host` stops the
 * puzzle in use. The parent learns of passes and resets through `onVerification` and can ask for a
 * new puzzle through the ref.
 */
import { type Ref, useEffect, useImperativeHandle, useMemo, useSyncExternalStore } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { Glyph } from '@/components/kit/Glyph';
import { Pressable } from '@/components/kit/Pressable';
import { Text } from '@/components/Text';
import { color } from '@/components/theme';
import { useEvent } from '@/core/hooks/useEvent';
import { captchaService } from './api';
import { CaptchaSlider, THUMB_SIZE } from './CaptchaSlider';
import { Puzzle, type PuzzleState } from './Puzzle';

/**
 * Shared by the picture and the slider, so that the same value from 0 to 1 can place both the
 * piece and the thumb.
 */
const WIDTH = 300;
const PIECE_WIDTH = 57;

export interface CaptchaHandle {
  /** Loads a new puzzle. */
  getImageSrc(): void;
}

interface Props {
  host: string;
  /** Told of each pass and each reset. The `id` of a passed puzzle goes with the protected request. */
  onVerification(passed: boolean, state: PuzzleState): void;
  /**
   * Gives the parent a way to start over, for instance once a passed id has been used up.
   */
  ref?: Ref<CaptchaHandle>;
}

export function SlidingVerification({ host, onVerification, ref }: Props) {
  const report = useEvent(onVerification);
  // A new `host` or `report` makes a new `Puzzle` and loses the one being solved, so `report` has
  // to keep its identity between draws.
  const puzzle = useMemo(() => new Puzzle(captchaService(host), report), [host, report]);
  const { pictures, value, refreshing, verification, errMessage } = useSyncExternalStore(
    puzzle.state.subscribe,
    puzzle.state.get,
  );

  // Hands out the puzzle itself, though its type shows the parent only `getImageSrc`.
  useImperativeHandle(ref, () => puzzle, [puzzle]);
  useEffect(() => {
    puzzle.getImageSrc();
    // Without this a waiting timer could still start a load, or report a reset to the parent,
    // after the captcha has gone.
    return () => puzzle.stop();
  }, [puzzle]);

  // The piece moves over the full 300 while the thumb has only 260, so 0.5 puts the piece at 150
  // and the thumb at 130. At exactly 1 it stands at 300 - 57 = 243, against the right edge,
  // instead of outside the clipped picture.
  const pieceLeft = value === 1 ? WIDTH - PIECE_WIDTH : value * WIDTH;
  // A message takes the slider's place, so nothing can be dragged while it shows; after a pass it
  // stays until the next reset. The reload button comes after the pictures, so it is drawn over
  // them.
  return (
    <View style={styles.captcha}>
      <View style={styles.pictureArea}>
        {pictures ? (
          <>
            <Image source={{ uri: pictures.imgSrc }} resizeMode="stretch" style={StyleSheet.absoluteFill} />
            <Image
              source={{ uri: pictures.validateBlockSrc }}
              resizeMode="stretch"
              style={[styles.piece, { left: pieceLeft }]}
            />
          </>
        ) : null}
        <Pressable
          role="button"
          aria-label="刷新验证码"
          onPress={puzzle.getImageSrc}
          style={[styles.centred, styles.refresh]}
        >
          <Glyph name="reload" size={24} color="#fff" />
        </Pressable>
        {refreshing ? (
          <View style={[StyleSheet.absoluteFill, styles.centred, styles.cover]}>
            <Text style={styles.loading}>加载中，请稍后...</Text>
          </View>
        ) : null}
      </View>

      {errMessage ? (
        <View style={[styles.bar, styles.centred, verification ? styles.passedBar : styles.failedBar]}>
          <Text style={verification ? styles.passed : styles.failed}>{errMessage}</Text>
        </View>
      ) : (
        <View style={[styles.bar, styles.centred]}>
          {value === 0 ? <Text style={styles.hint}>向右滑动滑块填充拼图</Text> : null}
          <CaptchaSlider width={WIDTH} value={value} onDrag={puzzle.drag} onRelease={puzzle.release} />
        </View>
      )}
    </View>
  );
}

/**
 * The piece is as tall as the picture area, so only its `left` changes. The bar has the height of
 * the thumb, which is positioned absolutely and adds no height of its own.
 */
const styles = StyleSheet.create({
  captcha: { width: WIDTH, alignSelf: 'center', userSelect: 'none' },
  centred: { alignItems: 'center', justifyContent: 'center' },
  pictureArea: { height: 150, overflow: 'hidden', backgroundColor: '#fff' },
  piece: { position: 'absolute', width: PIECE_WIDTH, height: '100%' },
  // The shade keeps the white icon visible when there is no picture.
  refresh: { position: 'absolute', top: 0, right: 0, width: 40, height: 40, backgroundColor: 'rgba(0,0,0,0.25)' },
  cover: { backgroundColor: '#fff' },
  loading: { fontSize: 18 },
  bar: { height: THUMB_SIZE, marginTop: 10, backgroundColor: '#f7f9fa' },
  hint: { fontSize: 14, color: color.font.textTips },
  passedBar: { backgroundColor: '#afecbd' },
  passed: { color: '#28a745' },
  failedBar: { backgroundColor: '#fae3e5' },
  failed: { color: '#dc3545' },
});
