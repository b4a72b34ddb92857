import { useEventListener } from 'expo';
import { useVideoPlayer, VideoView } from 'expo-video';
import { useEffect, useImperativeHandle, useRef } from 'react';
import type { VideoProps } from './types';
import { useVideoLoading } from './useVideoLoading';

const PROGRESS_INTERVAL_SECONDS = 0.25;

export function Video(props: VideoProps) {
  const { paused = false, controls = false } = props;
  const ended = useRef(false);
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
    if (!player.duration) return;
    ended.current = true;
    props.onEnd?.();
  });
  useEventListener(player, 'statusChange', ({ status, error }) => {
    if (status === 'error') fail(error);
  });

  useEffect(() => {
    if (paused) return player.pause();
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
