/*
 * Plays a video in the browser through a `<video>` element. `useVideoLoading` hands over the
 * source, whose playable address becomes the element's `src`; once the metadata is there, `ready`
 * lets the effect apply `paused`. The element's events feed the app's callbacks, and its errors go
 * to `fail`, so that the next request to play loads again.
 */
import { useEffect, useImperativeHandle, useRef, useState } from 'react';
import { View } from 'react-native';
import { downloadBlob } from '../downloadBlob.web';
import type { VideoProps, VideoSource } from './types';
import { useVideoLoading } from './useVideoLoading';

/** A video element cannot send headers, so a source that needs them is fetched whole first. */
async function playableAddress({ uri, headers }: VideoSource, signal: AbortSignal) {
  if (!headers) return uri;
  const address = URL.createObjectURL(await downloadBlob(uri, { headers, signal }));
  // The blob's address holds its memory until the load is aborted by a new address, another
  // attempt or unmounting.
  signal.addEventListener('abort', () => URL.revokeObjectURL(address));
  return address;
}

export function Video(props: VideoProps) {
  const { paused = false, controls = false } = props;
  const video = useRef<HTMLVideoElement>(null);
  const [ready, setReady] = useState(false);
  const fail = useVideoLoading(props, async (source, signal) => {
    // Without this, `ready` would stay true across sources, and the effect would not run again to
    // start the new one.
    setReady(false);
    const address = await playableAddress(source, signal);
    // A download that ends after its load was given up must not replace a newer source.
    if (video.current && !signal.aborted) video.current.src = address;
  });

  useEffect(() => {
    if (!ready) return;
    if (paused) video.current?.pause();
    // A pause that interrupts the start rejects it; real failures arrive as error events.
    else video.current?.play().catch((error: unknown) => console.info('[video] not started', error));
  }, [ready, paused]);

  useImperativeHandle(props.ref, () => ({
    seek(seconds) {
      if (video.current) video.current.currentTime = seconds;
    },
  }));

  return (
    <View style={props.style}>
      {/* biome-ignore lint/a11y/useMediaCaption: the file service keeps no captions */}
      <video
        ref={video}
        controls={controls}
        playsInline
        style={{ position: 'absolute', width: '100%', height: '100%' }}
        onLoadedMetadata={({ currentTarget: { duration, currentTime } }) => {
          setReady(true);
          props.onLoad?.({ duration, currentTime });
        }}
        onTimeUpdate={({ currentTarget }) => {
          if (!paused || controls) props.onProgress?.(currentTarget.currentTime);
        }}
        onPause={({ currentTarget }) => {
          // Browsers also send a pause event when the video ends, and one may arrive after playing
          // has resumed; neither is the system's pause.
          if (!paused && currentTarget.paused && !currentTarget.ended) props.onPause?.();
        }}
        onPlay={({ currentTarget }) => {
          if (paused && !controls) currentTarget.pause();
        }}
        onEnded={({ currentTarget }) => {
          props.onProgress?.(currentTarget.currentTime);
          props.onEnd?.();
        }}
        onError={({ currentTarget }) => fail(currentTarget.error)}
      />
    </View>
  );
}
