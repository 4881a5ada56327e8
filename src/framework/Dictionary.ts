/** A map in the order in which keys were first set, in which 5 and "5" are one key. */
export type Key = string | number;

export class Dictionary<T = any> {
  private readonly map = new Map<string, T>();

  static create<T = any>() {
    return new Dictionary<T>();
  }

  get count() {
    return this.map.size;
  }

  set(key: Key, value: T): this {
    this.map.set(String(key), value);
    return this;
  }

  get(key: Key): T | null {
    return this.map.get(String(key)) ?? null;
  }

  has(key: Key) {
    return this.map.has(String(key));
  }

  /** Removes an entry and answers whether there was one. */
  remove(key: Key) {
    return this.map.delete(String(key));
  }

  clear() {
    this.map.clear();
  }

  keys(): string[] {
    return [...this.map.keys()];
  }

  values(): T[] {
    return [...this.map.values()];
  }

  each(fn: (value: T, key: string) => unknown, caller?: unknown) {
    for (const [key, value] of [...this.map]) fn.call(caller, value, key);
  }

  /** Appends a value to the list held under a key. */
  set2Arr<Item>(this: Dictionary<Item[]>, key: Key, value: Item) {
    const list = this.get(key);
    if (list) list.push(value);
    else this.set(key, [value]);
  }
}

/** The same container under the names that features know it by. */
export { Dictionary as KeyedMap, Dictionary as ValueMap };
