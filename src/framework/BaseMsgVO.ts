/** Base class of records that are created from one server message: `DynamicActivityVO.create(message)`. */
import { BaseVO } from './BaseVO';

export abstract class BaseMsgVO extends BaseVO {
  static override create<T extends BaseVO>(this: new () => T, message?: object | null): T {
    const record = new this() as T & BaseMsgVO;
    if (message) record.copy(message);
    record.init();
    return record;
  }

  static msgsToVOs<T>(type: (new () => T) & { create(message: object): unknown }, messages: readonly object[]): T[] {
    return messages.map((message) => type.create(message) as T);
  }

  /** Copies the fields of the message. Override this if the record has other field names than the message. */
  copy(message: object) {
    this.copySrc(message);
  }

  /** Runs after the fields are copied. Override this to calculate other fields from them. */
  override init() {}
}
