/** Map that treats 5 and "5" as the same key. Keys stay in the order in which they were added. */
export type Key = string | number;

export class Dictionary<T = any> {
  private readonly map = new Map<Key, T>();

  static create<T = any>() {
    return new Dictionary<T>();
  }

  get count() {
    return this.map.size;
  }

  set(key: Key, value: T): this {
    this.map.set(canonical(key), value);
    return this;
  }

  get(key: Key): T | null {
    return this.map.get(canonical(key)) ?? null;
  }

  has(key: Key) {
    return this.map.has(canonical(key));
  }

  /** Removes an entry. Returns true if it existed. */
  remove(key: Key) {
    return this.map.delete(canonical(key));
  }

  clear() {
    this.map.clear();
  }

  keys(): string[] {
    return [...this.map.keys()].map(String);
  }

  values(): T[] {
    return [...this.map.values()];
  }

  each(fn: (value: T, key: string) => unknown, caller?: unknown) {
    for (const [key, value] of [...this.map]) fn.call(caller, value, String(key));
  }

  /** Adds a value to the array that is stored under a key. */
  set2Arr<Item>(this: Dictionary<Item[]>, key: Key, value: Item) {
    const list = this.get(key);
    if (list) list.push(value);
    else this.set(key, [value]);
  }
}

/** Converts a text such as "5" to a number, so that 5 and "5" are the same key. */
function canonical(key: Key): Key {
  if (typeof key === 'number') return key;
  const number = Number(key);
  return String(number) === String(key) ? number : String(key);
}

/** Other names for this class, used by some features. */
export { Dictionary as KeyedMap, Dictionary as ValueMap };
