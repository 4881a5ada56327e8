/** Named events with arguments, kept by owner so that everything an owner listens to can go in one call. */
export type Listener = (...args: any[]) => unknown;

interface Entry {
  owner: unknown;
  fn: Listener;
  once: boolean;
  removed: boolean;
}

export class EventDispatcher {
  private readonly entries = new Map<string, Entry[]>();

  /** Listens for a name; the same owner and function registered twice count once. */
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

  /** Removes all that an owner listens to. */
  offAllCaller(owner: unknown): this {
    for (const name of [...this.entries.keys()]) this.drop(name, (entry) => entry.owner === owner);
    return this;
  }

  /** Who listens for what, for leak checks. */
  get listeners(): string[] {
    return [...this.entries].flatMap(([name, list]) => list.map(({ owner }) => `${nameOf(owner)} hears ${name}`));
  }

  /**
   * Raises a name: a list is spread into the listeners' arguments, any other value is the one argument.
   * Listeners removed by an earlier one are skipped; one that throws does not keep the rest from hearing.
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

/** Classes and functions go by their own names, all else by its class. */
const nameOf = (owner: unknown) => (typeof owner === 'function' ? owner.name : owner?.constructor.name);

/** Hands an error to the host's uncaught-error path without stopping the caller. */
export function reportLater(error: unknown) {
  queueMicrotask(() => {
    throw error;
  });
}
