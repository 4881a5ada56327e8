/** The base of records that are made from one message and know no other state: `OneYuanVO.create(message)`. */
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

  /** Takes the message's fields; a class that names them otherwise overrides it. */
  copy(message: object) {
    this.copySrc(message);
  }

  /** Runs when the fields are in, to index lists and the like. */
  override init() {}
}
