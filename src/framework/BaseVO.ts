/**
 * Base class of records that copy their fields from server messages.
 * Declare such fields without a value: `declare buyCount: number`. To convert a field, write a setter with its name.
 */
export abstract class BaseVO {
  /**
   * Creates a record, and copies the message if there is one. A constructor can't copy it, because the initial values
   * of the class's fields would then overwrite the copied ones.
   */
  static create<T extends BaseVO>(this: new () => T, message?: object | null): T {
    const record = new this();
    record.init();
    return message ? record.copySrc(message) : record;
  }

  /** Runs before the server's message is copied. Override this to set fields that the message doesn't contain. */
  init() {}

  clear() {}

  /** Copies all fields of a message, including default values of unset fields. 64-bit integers become numbers. */
  copySrc(message: object): this {
    // `for … in` also finds inherited fields, which hold the default values.
    for (const name in message) {
      if (name.startsWith('$')) continue;
      const value = message[name as keyof typeof message] as unknown;
      (this as Record<string, unknown>)[name] = typeof value === 'bigint' ? Number(value) : value;
    }
    return this;
  }
}
