/** Callback that also stores its `this` object and its first arguments. */
export class Handler {
  private released = false;

  private constructor(
    readonly caller: unknown,
    readonly method: (...args: any[]) => unknown,
    readonly args: readonly unknown[],
    readonly once: boolean,
  ) {}

  /** Creates a handler that can run only once. */
  static create(caller: unknown, method: (...args: any[]) => unknown, args: readonly unknown[] = []) {
    return new Handler(caller, method, args, true);
  }

  /** Creates a handler that can run any number of times. */
  static build(caller: unknown, method: (...args: any[]) => unknown, args: readonly unknown[] = []) {
    return new Handler(caller, method, args, false);
  }

  /** Calls the method with the stored arguments, followed by the given ones. Does nothing after `release`. */
  run(...args: unknown[]): unknown {
    if (this.released) return undefined;
    if (this.once) this.released = true;
    return this.method.apply(this.caller, [...this.args, ...args]);
  }

  release() {
    this.released = true;
  }
}

/** Type for parameters that accept either a handler or a plain function. */
export type Callback = Handler | ((...args: any[]) => unknown);

export function runCallback(callback: Callback | null | undefined, ...args: unknown[]): unknown {
  if (!callback) return undefined;
  return callback instanceof Handler ? callback.run(...args) : callback(...args);
}
