import type { Outcome } from './MiniGameHost';

/** Turns one of the host's operations into a promise. */
export function ask<T, Options>(operation: (options: Options & Outcome<T>) => unknown, options: Options): Promise<T> {
  return new Promise((resolve, reject) => {
    operation({
      ...options,
      success: resolve,
      fail: (result) => reject(new Error(result?.errMsg ?? 'the host refuses')),
    });
  });
}
