/**
 * The base of a feature's records that take their fields from the server's messages. Fields that only a message
 * fills are declared (`declare buyCount: number`); a list or record that needs more gets a setter of its name.
 */
export abstract class BaseVO {
  /** Makes a record and, where there is a message already, copies it. Constructors don't: a class's own fields would undo it. */
  static create<T extends BaseVO>(this: new () => T, message?: object | null): T {
    const record = new this();
    record.init();
    return message ? record.copySrc(message) : record;
  }

  /** Sets up what no message tells. */
  init() {}

  clear() {}

  /** Copies every field, unset ones with their defaults; 64-bit values become plain numbers. */
  copySrc(message: object): this {
    // A message inherits its defaults.
    for (const name in message) {
      if (name.startsWith('$')) continue;
      const value = message[name as keyof typeof message] as unknown;
      (this as Record<string, unknown>)[name] = typeof value === 'bigint' ? Number(value) : value;
    }
    return this;
  }
}
