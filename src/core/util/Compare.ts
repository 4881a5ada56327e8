/** Builds comparators that order lists by several keys in turn: `Compare.start(byQuality).reverse().then(byId).end()`. */
type KeyFunction<T> = (element: T) => number;

interface Chain<T> {
  /** The next key, ascending; without one the elements' own values. */
  then(key?: KeyFunction<T>): Chain<T>;
  /** Turns the direction of the last key. */
  reverse(): Chain<T>;
  end(): (a: T, b: T) => number;
}

interface Key {
  of: KeyFunction<any>;
  sign: 1 | -1;
}

export const identityKey = (element: any): any => element;

export class Compare {
  private static keys: Key[] = [];

  /** Begins a new chain; there is one at a time. */
  static start<T = any>(key: KeyFunction<T>): Chain<T> {
    Compare.keys = [];
    return Compare.then(key);
  }

  // biome-ignore lint/suspicious/noThenProperty: the chain reads as a sentence, and nobody awaits it.
  static then<T = any>(key: KeyFunction<T> = identityKey): Chain<T> {
    Compare.keys.push({ of: key, sign: 1 });
    return Compare;
  }

  static reverse<T = any>(): Chain<T> {
    const last = Compare.keys[Compare.keys.length - 1];
    if (last) last.sign = last.sign === 1 ? -1 : 1;
    return Compare;
  }

  static end<T = any>(): (a: T, b: T) => number {
    const { keys } = Compare;
    return (a, b) => {
      for (const { of, sign } of keys) {
        const left = of(a);
        const right = of(b);
        if (left !== right) return sign * (left - right);
      }
      return 0;
    };
  }
}
