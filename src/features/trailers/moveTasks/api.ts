import { postJson } from '@/core/http/endpoints';

// For both checks only the data `false` means no.
export const checkMoveTrailerDriver = postJson<object, boolean>('/api/bindTrailer/checkMoveTrailerDriver');
export const checkMoveTrailerDriverWithLocation = postJson<object, boolean>(
  '/api/bindTrailer/checkMoveTrailerDriverWithLocation',
);
