/** Attribute of an item, as the server sends it. */
import type { CmdItemAttrVO } from '../../gen/proto/item_pb';

export class AttrVO {
  type = 0;
  value = 0;

  setAttrVO({ type, value }: CmdItemAttrVO) {
    this.type = type;
    this.value = value;
    return this;
  }
}
