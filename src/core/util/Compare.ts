/**
 * Builds functions that compare elements by several keys, for sorting:
 * `Compare.start(byQuality).reverse().then(byId).end()`.
 */

type KeyFunction<T> = (element: T) => number;

interface Chain<T> {
  /**
   * Adds a sort key for elements whose earlier keys are equal. Without an argument, compares the elements themselves.
   */
  then(key?: KeyFunction<T>): Chain<T>;
  /** Reverses the order for the most recently added key. Without this call, the order is ascending. */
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

  /**
   * Starts a comparison. Call `end` before you start another one, because all comparisons use the same list of keys.
   */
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
