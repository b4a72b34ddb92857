import type { Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export interface VideoSource {
  uri: string;
  headers?: Record<string, string>;
}

/** Both in seconds. */
export interface VideoLoadEvent {
  duration: number;
  currentTime: number;
}

export interface VideoHandle {
  seek(seconds: number): void;
}

export interface VideoProps {
  source: VideoSource;
  paused?: boolean;
  /** Shows the platform's own controls. */
  controls?: boolean;
  style?: StyleProp<ViewStyle>;
  onLoadStart?: () => void;
  onLoad?: (event: VideoLoadEvent) => void;
  onProgress?: (currentTime: number) => void;
  /** The system has paused the video: for a call, a locked screen, a headset's button. */
  onPause?: () => void;
  onEnd?: () => void;
  /** After an error the video loads again when it is next asked to play. */
  onError?: (error: { message: string }) => void;
  ref?: Ref<VideoHandle>;
}
