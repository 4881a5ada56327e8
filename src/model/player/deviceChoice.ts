/** A choice kept on the device: where it is kept, and how its text reads. */
import { localStore } from '../../core/util/localStore';
import { GlobalData } from './GlobalData';

export type Part = string | number;
type KeyOf<Args extends Part[]> = (...args: Args) => string;

/** A value that a setter stores after the parts of its key. */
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

/** Something that happened or didn't; `set` notes it with the given text. */
export function mark<Args extends Part[]>(keyOf: KeyOf<Args>, noted = '1') {
  return {
    get: (...args: Args) => !!localStore.get(keyOf(...args)),
    set: (...args: Args) => localStore.set(keyOf(...args), noted),
  };
}

/** Keys of the player who is in. */
export const own = (name: string) => GlobalData.player.playerId + name;
