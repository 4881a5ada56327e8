/** Builds getters and setters for values that are saved on the device. */
import { localStore } from '../../core/util/localStore';
import { GlobalData } from './GlobalData';

export type Part = string | number;
type KeyOf<Args extends Part[]> = (...args: Args) => string;

/**
 * Builds a getter and a setter for a saved value. Both take the parts of the key. The setter's last argument is the
 * value.
 */
function choice<T, Args extends Part[]>(keyOf: KeyOf<Args>, read: (text: string | null) => T) {
  return {
    get: (...args: Args): T => read(localStore.get(keyOf(...args))),
    set: (...values: [...Args, T]) => {
      const value = values.pop();
      localStore.set(keyOf(...(values as unknown as Args)), String(value));
    },
  };
}

export function flag<Args extends Part[]>(keyOf: KeyOf<Args>) {
  return choice(keyOf, (text) => text === 'true');
}

export function number<Args extends Part[]>(keyOf: KeyOf<Args>, fallback = 0) {
  return choice(keyOf, (text) => {
    const value = text ? Number(text) : fallback;
    return Number.isNaN(value) ? fallback : value;
  });
}

/** Returns a setter that saves the text `noted`, and a getter that returns true if any text has been saved. */
export function mark<Args extends Part[]>(keyOf: KeyOf<Args>, noted = '1') {
  return {
    get: (...args: Args) => !!localStore.get(keyOf(...args)),
    set: (...args: Args) => localStore.set(keyOf(...args), noted),
  };
}

/** Returns a key for the logged-in player, so that players on the same device have separate values. */
export const own = (name: string) => GlobalData.player.playerId + name;
