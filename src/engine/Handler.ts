/** A callback with its receiver and first arguments, for one run or for many. */
export class Handler {
  private released = false;

  private constructor(
    readonly caller: unknown,
    readonly method: (...args: any[]) => unknown,
    readonly args: readonly unknown[],
    readonly once: boolean,
  ) {}

  /** A handler that runs once. */
  static create(caller: unknown, method: (...args: any[]) => unknown, args: readonly unknown[] = []) {
    return new Handler(caller, method, args, true);
  }

  /** A handler that may run any number of times. */
  static build(caller: unknown, method: (...args: any[]) => unknown, args: readonly unknown[] = []) {
    return new Handler(caller, method, args, false);
  }

  /** Runs with the bound arguments, then those given; a released handler does nothing. */
  run(...args: unknown[]): unknown {
    if (this.released) return undefined;
    if (this.once) this.released = true;
    return this.method.apply(this.caller, [...this.args, ...args]);
  }

  release() {
    this.released = true;
  }
}

/** Where a handler is taken, a plain function serves too. */
export type Callback = Handler | ((...args: any[]) => unknown);

export function runCallback(callback: Callback | null | undefined, ...args: unknown[]): unknown {
  if (!callback) return undefined;
  return callback instanceof Handler ? callback.run(...args) : callback(...args);
}
