/** The base of badge controllers with a single check: it runs at the login, when its function opens, and whenever one asks. */
import { RPBaseCtrl } from './RPBaseCtrl';
import type { RPBaseFn } from './RPBaseFn';
import { RPCtrlCollectVO } from './RPCtrlCollectVO';

export abstract class RPFnCtrl extends RPBaseCtrl {
  protected abstract readonly fn: RPBaseFn<any>;

  override collect() {
    const { fnId } = this.fn;
    const wishes = new RPCtrlCollectVO(true);
    wishes.uiFnOpen?.set(fnId, () => this.throttle());
    wishes.uiSwitch?.set(fnId, (open) => this.fn.checkByUI(open));
    return wishes;
  }

  override init(): unknown {
    return this.throttle();
  }

  throttle() {
    this.fn.throttle();
  }
}
