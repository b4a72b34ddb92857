import type { Ref } from 'react';

export type Lens = 'front' | 'back';
export type CodeFormat = 'qr' | 'code128' | 'code39' | 'code93' | 'ean13' | 'ean8';
export type CameraPermission = 'granted' | 'denied' | 'undetermined';

export interface Code {
  data: string;
  /** A `CodeFormat`, or the reader's own name for another format. */
  type: string;
}

export interface Photo {
  uri: string;
  width: number;
  height: number;
}

export interface CameraHandle {
  capture(priority: 'speed' | 'balanced'): Promise<Photo | null>;
}

/** The live picture fills its parent. */
export interface CameraPreviewProps {
  ref?: Ref<CameraHandle>;
  lens: Lens;
  torch: boolean;
  audio: boolean;
  /** From 0 (none) to 1. */
  zoom?: number;
  formats: CodeFormat[];
  /** Called again and again while a code is in view. Without it no reader runs. */
  onCode?: (code: Code) => void;
  onReady: () => void;
  onError: (error: Error) => void;
}

export const JPEG_QUALITY = { speed: 0.6, balanced: 0.85 };
