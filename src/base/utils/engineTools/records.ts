import { engine } from '../../../engine/index.ts';
import { error } from '../log.ts';

/** Stores the object as JSON; false when the device does not take it. */
export function saveRecord(object: object, key: string): boolean {
  try {
    engine.platform.storage.set(key, JSON.stringify(object));
    return true;
  } catch (failure) {
    error(`saveRecord ${key}`, failure);
    return false;
  }
}

/**
 * The object stored under the key; null when there is none. A text that cannot be read is kept under a second key, so
 * that the next save does not destroy what may still be rescued.
 */
export function loadRecord<T extends object>(key: string): Partial<T> | null {
  const { storage } = engine.platform;
  let text: string | null = null;
  try {
    text = storage.get(key);
    return text ? JSON.parse(text) : null;
  } catch (failure) {
    error('存档解析json 失败！', failure);
    if (text) keepUnreadable(key, text);
    return null;
  }
}

function keepUnreadable(key: string, text: string): void {
  try {
    engine.platform.storage.set(`${key}_unreadable`, text);
  } catch (failure) {
    error(`${key}_unreadable`, failure);
  }
}

export function removeRecord(key: string): void {
  try {
    engine.platform.storage.remove(key);
  } catch (failure) {
    error(`removeRecord ${key}`, failure);
  }
}
