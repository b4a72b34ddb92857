import {
  type CSSProperties,
  useEffect,
  useEffectEvent,
  useImperativeHandle,
  useRef,
  useSyncExternalStore,
} from 'react';
import { drawAsJpeg } from '../canvasJpeg.web';
import { openStream } from './cameraStream.web';
import { watchForCodes } from './codeReader.web';
import { scene } from './scene.web';
import { type CameraPreviewProps, type Code, JPEG_QUALITY } from './types';

const FILL: CSSProperties = { position: 'absolute', inset: 0, width: '100%', height: '100%', objectFit: 'cover' };

export function CameraPreview({ ref, lens, torch, formats, onCode, onReady, onError }: CameraPreviewProps) {
  const video = useRef<HTMLVideoElement>(null);
  const shown = useSyncExternalStore(scene.subscribe, scene.get);
  const fail = useEffectEvent(onError);
  const deliver = useEffectEvent((code: Code) => onCode?.(code));

  useEffect(() => {
    // The ref is already empty at unmount, and a video that keeps its stream is never collected.
    const element = video.current;
    if (!element) return;
    const closing = new AbortController();
    openStream(lens, shown, closing.signal).then(
      (stream) => {
        if (!closing.signal.aborted) element.srcObject = stream;
      },
      (error: Error) => closing.signal.aborted || fail(error),
    );
    return () => {
      closing.abort();
      element.srcObject = null;
    };
  }, [lens, shown]);

  const wantedFormats = onCode ? formats.join() : '';
  useEffect(() => {
    if (wantedFormats && video.current) return watchForCodes(video.current, wantedFormats.split(','), deliver, fail);
  }, [wantedFormats]);

  function applyTorch() {
    const stream = video.current?.srcObject;
    const light: MediaTrackConstraintSet & { torch: boolean } = { torch };
    // Few cameras behind a browser have a torch; the others refuse, which is no fault.
    if (stream instanceof MediaStream)
      stream
        .getVideoTracks()[0]
        ?.applyConstraints({ advanced: [light] })
        .catch(() => {});
  }
  useEffect(applyTorch, [torch]);

  useImperativeHandle(
    ref,
    () => ({
      async capture(priority) {
        if (!video.current?.videoWidth) return null;
        const size = { width: video.current.videoWidth, height: video.current.videoHeight };
        return { ...size, uri: URL.createObjectURL(await drawAsJpeg(video.current, size, JPEG_QUALITY[priority])) };
      },
    }),
    [],
  );

  return (
    <video
      ref={video}
      data-testid="camera-preview"
      data-torch={torch}
      style={FILL}
      autoPlay
      muted
      playsInline
      onLoadedData={() => {
        applyTorch();
        onReady();
      }}
    />
  );
}
