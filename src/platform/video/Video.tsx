import { useEventListener } from 'expo';
import { useVideoPlayer, VideoView } from 'expo-video';
import { useEffect, useImperativeHandle, useRef } from 'react';
import type { VideoProps } from './types';
import { useVideoLoading } from './useVideoLoading';

const PROGRESS_INTERVAL_SECONDS = 0.25;

export function Video(props: VideoProps) {
  const { paused = false, controls = false } = props;
  const ended = useRef(false);
  // The player says only that it has stopped. Unless it ran out of data or was told to, the system has paused it.
  const stop = useRef({ starved: false, asked: false });
  const player = useVideoPlayer(null, (created) => {
    created.timeUpdateEventInterval = PROGRESS_INTERVAL_SECONDS;
  });
  const fail = useVideoLoading(props, (source) => player.replaceAsync(source));

  useEventListener(player, 'sourceLoad', ({ duration }) =>
    props.onLoad?.({ duration, currentTime: player.currentTime }),
  );
  useEventListener(player, 'timeUpdate', ({ currentTime }) => {
    if (player.playing) props.onProgress?.(currentTime);
  });
  useEventListener(player, 'playToEnd', () => {
    // A player that has no source yet also reports an end.
    if (player.duration <= 0) return;
    ended.current = true;
    props.onEnd?.();
  });
  useEventListener(player, 'statusChange', ({ status, error }) => {
    stop.current.starved = status !== 'readyToPlay';
    if (status === 'error') fail(error);
  });
  useEventListener(player, 'playingChange', ({ isPlaying }) => {
    if (!isPlaying) {
      if (!stop.current.starved && !stop.current.asked) props.onPause?.();
      return;
    }
    stop.current.asked = paused;
    // A headset or a cab's radio can start it behind the back of the app's own controls.
    if (paused && !controls) player.pause();
  });

  useEffect(() => {
    if (paused) {
      stop.current.asked = true;
      return player.pause();
    }
    if (ended.current) player.replay();
    ended.current = false;
    player.play();
  }, [player, paused]);

  useImperativeHandle(props.ref, () => ({
    seek(seconds) {
      ended.current = false;
      player.currentTime = seconds;
    },
  }));

  // A texture, unlike the default surface, can lie under other views.
  return (
    <VideoView
      player={player}
      nativeControls={controls}
      contentFit="contain"
      surfaceType="textureView"
      style={props.style}
    />
  );
}
