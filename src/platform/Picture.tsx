import { Image, type ImageErrorEventData } from 'expo-image';
import { useEffect, useMemo, useState } from 'react';
import type { ImageStyle, StyleProp } from 'react-native';

export interface PictureProps {
  source: { uri: string; headers?: Record<string, string> };
  fit?: 'cover' | 'contain' | 'scale-down';
  label?: string;
  style?: StyleProp<ImageStyle>;
  onLoad?: () => void;
  onError?: () => void;
}

/** Android names the Java errors; a browser never says why. A refused or unreadable picture would be the same again. */
const LOST = /javax?\.net\.|unexpected end of stream|^Failed to load image from url: http/;
const FIRST_PAUSE_MS = 5000;
const LONGEST_PAUSE_MS = 30_000;

/** A picture that may need request headers, which a browser's own image element cannot send. */
export const Picture = (props: PictureProps) => <PictureAt key={props.source.uri} {...props} />;

/** One that was lost on the way is loaded again until it is there. */
function PictureAt({ source, fit = 'cover', label, onError, ...props }: PictureProps) {
  // In a browser every new source object fetches the picture again.
  const content = JSON.stringify(source);
  const steadySource = useMemo<PictureProps['source']>(() => JSON.parse(content), [content]);

  const [load, setLoad] = useState({ attempt: 0, isLost: false });
  useEffect(() => {
    if (!load.isLost) return;
    const pause = Math.min(FIRST_PAUSE_MS * 2 ** load.attempt, LONGEST_PAUSE_MS);
    const timer = setTimeout(() => setLoad({ attempt: load.attempt + 1, isLost: false }), pause);
    return () => clearTimeout(timer);
  }, [load]);

  function fail({ error }: ImageErrorEventData) {
    setLoad({ ...load, isLost: LOST.test(error) });
    onError?.();
  }

  return (
    <Image
      key={load.attempt}
      source={steadySource}
      contentFit={fit}
      accessibilityLabel={label}
      draggable={false}
      onError={fail}
      {...props}
    />
  );
}
