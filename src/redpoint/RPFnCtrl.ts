/**
 * Base class of badge controllers that check all badges of a feature together: after the login, when the feature is
 * unlocked, and when its screen opens or closes.
 */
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
      // Checks again, because not everything that the player has done on the screen sends a notification.
      if (!open) this.fn.throttle();
    });
    return wishes;
  }

  override init(): unknown {
    return this.throttle();
  }

  /** Called when the feature is unlocked while the player is in the game. */
  protected onOpen() {
    this.init();
  }

  /** Runs the check some frames later. If more notifications arrive before then, the check still runs only once. */
  throttle() {
    this.fn.throttle();
  }
}
