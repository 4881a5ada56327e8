import type { Outcome } from './MiniGameHost';

/** Calls a function of the host app, and returns its result as a promise. */
export function ask<T, Options>(operation: (options: Options & Outcome<T>) => unknown, options: Options): Promise<T> {
  return new Promise((resolve, reject) => {
    operation({
      ...options,
      success: resolve,
      fail: (result) => reject(new Error(result?.errMsg ?? 'the host app refused the request')),
    });
  });
}
