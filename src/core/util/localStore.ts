/** Saves texts on the device. If this fails, for example in a private window, keeps the texts until the page closes. */
import { device } from '../../engine';

const ownTexts = new Map<string, string>();

export const localStore = {
  get(key: string): string | null {
    try {
      return ownTexts.get(key) ?? device.store.getItem(key);
    } catch {
      return null;
    }
  },

  set(key: string, text: string) {
    try {
      device.store.setItem(key, text);
      ownTexts.delete(key);
    } catch {
      ownTexts.set(key, text);
    }
  },

  remove(key: string) {
    ownTexts.delete(key);
    try {
      device.store.removeItem(key);
    } catch {
      // The device has no storage, so there is nothing to remove.
    }
  },

  /** Returns the fallback if the saved value is missing, isn't valid JSON, or has another type than the fallback. */
  getJson<T>(key: string, fallback: T): T {
    try {
      const value = JSON.parse(localStore.get(key) || 'null');
      return value !== null && (fallback === null || isAlike(value, fallback)) ? value : fallback;
    } catch {
      return fallback;
    }
  },

  setJson(key: string, value: unknown) {
    localStore.set(key, JSON.stringify(value));
  },
};

const isAlike = (one: unknown, other: unknown) =>
  typeof one === typeof other && Array.isArray(one) === Array.isArray(other);
