import { createEmitter } from './emitter';

// A page cannot turn its window, so it only tells its listeners that it has.
const changes = createEmitter<boolean>();

export const lockPortrait = () => changes.emit(false);

export const lockLandscape = () => changes.emit(true);

export const onOrientationChange = changes.listen;
