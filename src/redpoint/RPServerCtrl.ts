/** Badge controller for features with a single badge (red dot), which the server turns on and off. */
import type { eFnId } from '../core/defs/eFnId';
import type { CmdRedPointVO } from '../gen/proto/redPoint_pb';
import type { CmdRedPointType } from '../runtime/net/protocol/enums';
import { type Follows, serverBadge } from './follows';
import { RPBaseFn } from './RPBaseFn';
import { RPFnCtrl } from './RPFnCtrl';

/** Check that does nothing, because only the server's messages change the badge. */
class Told extends RPBaseFn {
  protected override onCheck() {
    return true;
  }
}

export class RPServerCtrl extends RPFnCtrl {
  override readonly follows: Follows<RPServerCtrl>;
  protected readonly fn: RPBaseFn;

  constructor(fnId: eFnId, type: CmdRedPointType) {
    super();
    this.fn = new Told(this, fnId);
    this.follows = { checkFromServer: [serverBadge(type)] };
  }

  checkFromServer({ show }: CmdRedPointVO) {
    this.fn.toggle(show, this.fn.prePath());
  }
}
