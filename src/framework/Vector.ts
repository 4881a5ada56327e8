/** Map whose keys and values can be read as arrays. */
import { Dictionary, type Key } from './Dictionary';

export class Vector<T = any> {
  private readonly entries = new Dictionary<T>();

  private constructor() {}

  static create<T = any>() {
    return new Vector<T>();
  }

  get keys() {
    return this.entries.keys();
  }

  get values() {
    return this.entries.values();
  }

  set(key: Key, value: T): this {
    this.entries.set(key, value);
    return this;
  }

  /**
   * A missing key gives null, and 5 finds a value that was stored under "5".
   */
  get(key: Key) {
    return this.entries.get(key);
  }

  clear() {
    this.entries.clear();
  }

  /**
   * Tests the values without their keys and returns a plain array. The map itself keeps all its
   * entries.
   */
  filter(test: (value: T) => boolean): T[] {
    return this.values.filter(test);
  }
}
