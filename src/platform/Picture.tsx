import { Image } from 'expo-image';
import { useMemo } from 'react';
import type { ImageStyle, StyleProp } from 'react-native';

export interface PictureProps {
  source: { uri: string; headers?: Record<string, string> };
  fit?: 'cover' | 'contain' | 'scale-down';
  label?: string;
  style?: StyleProp<ImageStyle>;
  onLoad?: () => void;
  onError?: () => void;
}

/** A picture that may need request headers, which a browser's own image element cannot send. */
export function Picture({ source, fit = 'cover', label, ...props }: PictureProps) {
  // In a browser every new source object fetches the picture again.
  const content = JSON.stringify(source);
  const steadySource = useMemo<PictureProps['source']>(() => JSON.parse(content), [content]);
  return (
    <Image
      key={source.uri}
      source={steadySource}
      contentFit={fit}
      accessibilityLabel={label}
      draggable={false}
      {...props}
    />
  );
}
