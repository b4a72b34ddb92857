/*
 * Keeps values in the browser's `localStorage`; the `async` wrappers turn its synchronous throws
 * into rejections.
 */
import { heldInMemory } from './heldInMemory';

export const storage = heldInMemory({
  get: async (key) => localStorage.getItem(key),
  set: async (key, value) => localStorage.setItem(key, value),
  remove: async (key) => localStorage.removeItem(key),
});
