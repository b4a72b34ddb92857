import { toast } from './toast';

export interface KeyValueStorage {
  get(key: string): Promise<string | null>;
  set(key: string, value: string): Promise<void>;
  remove(key: string): Promise<void>;
}

let isTold = false;

function tellOnce(isSignIn: boolean) {
  if (isTold) return;
  isTold = true;
  const text = isSignIn
    ? '本机无法保存登录状态，下次打开时请重新登录'
    : '手机存储空间不足，请及时清理，否则下次打开时可能需要重新登录';
  toast.warning(text, 5);
}

function warn(deed: 'read' | 'store', key: string, error: unknown) {
  console.warn(`The phone does not ${deed} "${key}":`, error);
  return null;
}

/**
 * A phone without free storage, or with a broken keystore, stores nothing. Its user can work all the same: what it refuses
 * is held for this run, so no call here ever rejects, and he is told once. What `isAlwaysHeld` is read from it only once.
 */
export function heldInMemory(phone: KeyValueStorage, isAlwaysHeld = (_key: string) => false): KeyValueStorage {
  const held = new Map<string, string | null>();

  async function change(key: string, value: string | null) {
    const isNew = value !== null;
    // The next start then finds the one before it, which still serves.
    const isRenewal = isNew && Boolean(held.get(key));
    held.set(key, value);
    try {
      await (value === null ? phone.remove(key) : phone.set(key, value));
      if (held.get(key) === value && !isAlwaysHeld(key)) held.delete(key);
    } catch (error) {
      warn('store', key, error);
      if (!isRenewal) tellOnce(isNew && key === 'token');
    }
  }

  async function read(key: string) {
    const stored = await phone.get(key);
    if (isAlwaysHeld(key) && !held.has(key)) held.set(key, stored);
    return stored;
  }

  async function get(key: string) {
    const stored = held.has(key) ? null : await read(key).catch((error) => warn('read', key, error));
    // It may have been set meanwhile.
    return held.get(key) ?? (held.has(key) ? null : stored);
  }

  return { get, set: change, remove: (key) => change(key, null) };
}
