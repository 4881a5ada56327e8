/** Promise that other code can reject before it is settled. */
export class PromiseRich<T = unknown> {
  readonly promise: Promise<T>;
  /** Rejects the promise. This doesn't count as an unhandled rejection if nobody is waiting. */
  readonly reject: (reason?: unknown) => void;

  constructor(promise: Promise<T>) {
    let fail!: (reason?: unknown) => void;
    this.promise = new Promise((resolve, reject) => {
      fail = reject;
      promise.then(resolve, reject);
    });
    this.reject = (reason) => {
      this.promise.catch(() => {});
      fail(reason);
    };
  }
}
