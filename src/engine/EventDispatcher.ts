/**
 * Sends named events to listeners. Each listener has an owner, so that all listeners of one owner can be removed
 * together.
 */
export type Listener = (...args: any[]) => unknown;

interface Entry {
  owner: unknown;
  fn: Listener;
  once: boolean;
  removed: boolean;
}

export class EventDispatcher {
  private readonly entries = new Map<string, Entry[]>();

  /** Adds a listener. If the same owner and function are added twice, the function is still called only once. */
  on(name: string, owner: unknown, fn: Listener): this {
    return this.add(name, owner, fn, false);
  }

  once(name: string, owner: unknown, fn: Listener): this {
    return this.add(name, owner, fn, true);
  }

  off(name: string, owner: unknown, fn: Listener): this {
    this.drop(name, (entry) => entry.owner === owner && entry.fn === fn);
    return this;
  }

  /** Removes all listeners of an owner. */
  offAllCaller(owner: unknown): this {
    for (const name of [...this.entries.keys()]) this.drop(name, (entry) => entry.owner === owner);
    return this;
  }

  /** Describes each listener, to find those that were never removed. */
  get listeners(): string[] {
    return [...this.entries].flatMap(([name, list]) => list.map(({ owner }) => `${nameOf(owner)} listens to ${name}`));
  }

  /**
   * Calls the listeners of an event, and returns true if there are any. If `data` is an array, its elements are passed
   * as separate arguments. If one listener throws an error, the others are still called.
   */
  event(name: string, data?: unknown): boolean {
    const list = this.entries.get(name);
    if (!list) return false;
    const args = Array.isArray(data) ? data : data === undefined ? [] : [data];
    for (const entry of [...list]) {
      if (entry.removed) continue;
      if (entry.once) this.drop(name, (other) => other === entry);
      try {
        entry.fn.apply(entry.owner, args);
      } catch (error) {
        reportLater(error);
      }
    }
    return true;
  }

  private add(name: string, owner: unknown, fn: Listener, once: boolean): this {
    const list = this.entries.get(name);
    if (!list) {
      this.entries.set(name, [{ owner, fn, once, removed: false }]);
      return this;
    }
    const same = list.find((entry) => entry.owner === owner && entry.fn === fn);
    if (same) same.once = once;
    else list.push({ owner, fn, once, removed: false });
    return this;
  }

  private drop(name: string, test: (entry: Entry) => boolean) {
    const list = this.entries.get(name);
    if (!list) return;
    const rest: Entry[] = [];
    for (const entry of list) {
      if (test(entry)) entry.removed = true;
      else rest.push(entry);
    }
    if (rest.length) this.entries.set(name, rest);
    else this.entries.delete(name);
  }
}

/** Returns the name of a function or class. For other objects, returns the name of their class. */
const nameOf = (owner: unknown) => (typeof owner === 'function' ? owner.name : owner?.constructor.name);

/** Throws an error outside the current call, so that it is reported as uncaught while the caller continues. */
export function reportLater(error: unknown) {
  queueMicrotask(() => {
    throw error;
  });
}
