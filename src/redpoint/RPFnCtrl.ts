/** The base of badge controllers with one main check: it runs at the login, when its function opens, and whenever one asks. */
import { RPBaseCtrl } from './RPBaseCtrl';
import type { RPBaseFn } from './RPBaseFn';
import { RPCtrlCollectVO } from './RPCtrlCollectVO';

export abstract class RPFnCtrl extends RPBaseCtrl {
  protected abstract readonly fn: RPBaseFn<any>;

  override collect() {
    const { fnId } = this.fn;
    const wishes = new RPCtrlCollectVO(true);
    wishes.uiFnOpen?.set(fnId, () => this.onOpen());
    wishes.uiSwitch?.set(fnId, (open) => {
      this.fn.checkByUI(open);
      // Not all that she does there is news.
      if (!open) this.fn.throttle();
    });
    return wishes;
  }

  override init(): unknown {
    return this.throttle();
  }

  /** The function has opened while she plays. */
  protected onOpen() {
    this.init();
  }

  /** Checks soon, once for all news that come meanwhile. */
  throttle() {
    this.fn.throttle();
  }
}
