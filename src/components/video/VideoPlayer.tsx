/*
 * Draws a video stage whose state lives in `usePlayerState`. Events of the platform `Video` (load,
 * progress, pause, end, error) go into that state through `update` and the hook's handlers, and
 * the state comes back as the `paused` prop, the stage's size and the controls. Seeking is the
 * exception: it calls the video directly through its ref and then records the new position. A tap
 * on the stage shows or hides the controls, and a parent can read the state and the play time
 * through its own ref.
 */
import { type Ref, useImperativeHandle, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { showDetailAlert } from '@/core/alerts';
import type { Identity } from '@/core/http/credentials';
import { fileSource } from '@/core/http/files';
import { FullscreenClose, FullscreenOpen } from '@/icons/player';
import type { VideoHandle, VideoLoadEvent } from '@/platform/video/types';
import { Video } from '@/platform/video/Video';
import { Icons } from '../Icons';
import { Pressable } from '../kit/Pressable';
import { TouchableOpacityEm } from '../TouchableOpacityEm';
import { PlayerControls } from './PlayerControls';
import { ProgressBar } from './ProgressBar';
import { clamp, finiteOrZero } from './playerTime';
import { type PlayerNavigation, type PlayerState, usePlayerState } from './usePlayerState';

export interface VideoPlayerHandle {
  /** The seconds for which this player has been playing. */
  getPlayTime(): number;
  /**
   * A snapshot: each update builds a new object, so one that was kept does not change afterwards.
   */
  getState(): PlayerState;
}

interface Props {
  videoFileId?: string | null;
  navigation: PlayerNavigation;
  token?: string | null;
  identity?: Identity;
  /** Lets `videoFileId` be a web address, which is played without the sign-in headers. */
  isHuaWei?: boolean;
  /** In seconds. */
  initialTime?: number | string | null;
  /**
   * Reaches only the progress bar; the start at `initialTime` still seeks.
   */
  disableSeek?: boolean;
  /**
   * Runs when the video ends, but not after a playback error.
   */
  handleEnd?: () => void;
  onLoad?: (event: VideoLoadEvent) => void;
  ref?: Ref<VideoPlayerHandle>;
}

/**
 * Without an id there is no source, and no `Video` is mounted. A web address is played as it
 * stands only when `isHuaWei` is set; otherwise the same text is passed to `fileSource` as a file
 * id.
 */
function sourceOf({ videoFileId, isHuaWei, identity = '', token = null }: Props) {
  if (!videoFileId) return undefined;
  return isHuaWei && /^https?:\/\//i.test(videoFileId)
    ? { uri: videoFileId }
    : fileSource(videoFileId, identity, token);
}

export function VideoPlayer(props: Props) {
  const {
    state,
    update,
    handlePlayPause,
    handleInterruption,
    handleProgress,
    handleFullscreen,
    getState,
    getPlayTime,
  } = usePlayerState(props.navigation);
  const video = useRef<VideoHandle>(null);
  // Limits the start position to one jump per mounted player: a later load, of another source for
  // instance, does not seek to `initialTime` again.
  const initialSeekDone = useRef(false);
  const source = sourceOf(props);
  // Both getters read refs, so a handle obtained on an earlier render still gives the present
  // values.
  useImperativeHandle(props.ref, () => ({ getState, getPlayTime }));

  function seek(seconds: number) {
    // The duration is 0 until the video has loaded, and `||` then lifts the upper limit instead of
    // forcing each seek to 0. With a duration of 90, 100 becomes 90 and -5 becomes 0.
    const currentTime = clamp(seconds, getState().duration || Number.POSITIVE_INFINITY);
    video.current?.seek(currentTime);
    // Recorded at once so that the next progress report is measured from the target. After a seek
    // from 10 to 50, a report of 50.2 adds 0.2 to the advanced seconds, not the full second
    // allowed for a jump.
    update({ currentTime });
  }

  function onLoadEnd(event: VideoLoadEvent) {
    const duration = finiteOrZero(event.duration);
    // Has to come before the seek below, which reads the duration back through `getState` to limit
    // its target.
    update({ duration, currentTime: finiteOrZero(event.currentTime), loading: false });
    // Text such as "30" becomes 30, null becomes 0 and undefined becomes NaN; the last two fail
    // the test below. So does a start at or past the end: 90 in a video of 90 seconds plays from
    // the beginning.
    const initialTime = Number(props.initialTime);
    if (initialTime > 0 && initialTime < duration && !initialSeekDone.current) {
      initialSeekDone.current = true;
      seek(initialTime);
    }
    props.onLoad?.(event);
  }

  return (
    <View style={[styles.stage, { width: state.videoWidth, height: state.videoHeight }]}>
      {source ? (
        <Video
          ref={video}
          source={source}
          paused={!state.play}
          style={StyleSheet.absoluteFill}
          onLoadStart={() => update({ loading: true })}
          onLoad={onLoadEnd}
          onProgress={(currentTime) => handleProgress(finiteOrZero(currentTime))}
          onPause={handleInterruption}
          onEnd={() => {
            // Set before the parent is told, so that `getState` already reports a stopped player
            // inside `handleEnd`.
            update({ play: false });
            props.handleEnd?.();
          }}
          onError={(error) => {
            // An error can come before `onLoad`, which would otherwise have cleared `loading`.
            update({ play: false, loading: false });
            showDetailAlert('亲，播放错误啦！', JSON.stringify(error));
          }}
        />
      ) : null}
      <Pressable
        role="button"
        aria-label="视频"
        onPress={() => update({ showControls: !state.showControls })}
        style={[StyleSheet.absoluteFill, state.showControls && styles.shade]}
      />
      {state.showControls ? (
        <View style={styles.controls}>
          <TouchableOpacityEm
            aria-label={state.fullscreen ? '退出全屏' : '全屏'}
            onPress={handleFullscreen}
            style={styles.fullscreen}
          >
            <Icons xml={state.fullscreen ? FullscreenClose : FullscreenOpen} size={24} />
          </TouchableOpacityEm>
          <PlayerControls
            playing={state.play}
            loading={state.loading}
            onPlay={handlePlayPause}
            onPause={handlePlayPause}
          />
          <ProgressBar
            currentTime={state.currentTime}
            duration={state.duration}
            fullscreen={state.fullscreen}
            disableSeek={props.disableSeek ?? false}
            onSlideStart={handlePlayPause}
            onSlideComplete={handlePlayPause}
            onSlideCapture={({ seekTime }) => seek(seekTime)}
          />
        </View>
      ) : null}
    </View>
  );
}

/**
 * `box-none` lets a tap between the buttons fall through to the full-size `Pressable` underneath,
 * which hides the controls again.
 */
const styles = StyleSheet.create({
  stage: { maxWidth: '100%', maxHeight: '100%', backgroundColor: '#000' },
  shade: { backgroundColor: '#000000c4' },
  controls: { flex: 1, pointerEvents: 'box-none' },
  fullscreen: { alignSelf: 'flex-end', marginTop: 14, marginRight: 14 },
});
