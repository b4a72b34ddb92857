/*
 * Translates between the names callers use for bar code types, the formats the camera is told to
 * read, and the names reported back. Both directions use one table, so a new format needs a single
 * row there.
 */
import type { CodeFormat } from '@/platform/camera/types';

export const CameraBarCodeType = {
  qr: 'qr',
  code128: 'code-128',
  code39: 'code-39',
  code39mod43: 'code-39-mod-43',
  code93: 'code-93',
  ean13: 'ean-13',
  ean8: 'ean-8',
} as const;

export const ALL_CODE_TYPES = Object.values(CameraBarCodeType);

/** Callers may ask for a format by its own name, its reported name or one of the aliases. */
const CODE_TYPES: { format: CodeFormat; reported: string; aliases: string[] }[] = [
  { format: 'qr', reported: 'QR_CODE', aliases: [] },
  { format: 'code128', reported: 'CODE_128', aliases: ['code-128'] },
  { format: 'code39', reported: 'CODE_39', aliases: ['code-39', 'code39mod43', 'CODE_39_MOD_43', 'code-39-mod-43'] },
  { format: 'code93', reported: 'CODE_93', aliases: ['code-93'] },
  { format: 'ean13', reported: 'EAN_13', aliases: ['ean-13'] },
  { format: 'ean8', reported: 'EAN_8', aliases: ['ean-8'] },
];

/**
 * The result follows the table's order and has no duplicates: `['ean-13', 'QR_CODE', 'qr']` gives
 * `['qr', 'ean13']`. Unknown names are ignored, and if none is known, QR codes are read.
 */
export function formatsToRead(wanted: readonly string[] = []): CodeFormat[] {
  const known = CODE_TYPES.filter(({ format, reported, aliases }) =>
    [format, reported, ...aliases].some((name) => wanted.includes(name)),
  );
  return known.length > 0 ? known.map(({ format }) => format) : ['qr'];
}

/**
 * A type without a row is passed on unchanged.
 */
export const reportedType = (type: string) => CODE_TYPES.find(({ format }) => format === type)?.reported ?? type;
