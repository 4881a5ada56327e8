/** A promise that can be given up from outside: those who wait for it are rejected at once. */
export class PromiseRich<T = unknown> {
  readonly promise: Promise<T>;
  /** Given up, it is no fault that nobody waits. */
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
