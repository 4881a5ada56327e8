/** Base class of pages on the top-up screen that sell the packs of a timed activity. */
import { Lang } from '../../../core/text/Lang';
import type { Node } from '../../../engine';
import { BaseActivitySubMediator } from '../../../mg/view/common/BaseActivitySubMediator';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import type { ActivityState } from '../../../model/activity/ActivityState';
import type { PackActivityProxy } from '../../../model/activity/PackActivityProxy';
import type { Packs } from './PackDialog';

export abstract class PackPage<View extends Node, State extends ActivityState> extends BaseActivitySubMediator<View> {
  private state: State | null = null;
  private packs: Packs | null = null;

  protected abstract readonly proxy: PackActivityProxy<any>;
  /**
   * Called once the activity is found, so `state` is never null here.
   */
  protected abstract build(state: State): Packs;

  override getActivityId() {
    return this.state?.activityId ?? '';
  }

  override onInitUI() {
    const { proxy } = this;
    const activityId = this.getArgs<string | null>();
    // An id that was passed in but isn't known gives null. It doesn't fall back to the first open
    // activity.
    this.state = activityId ? (proxy.activityMap.get(activityId) ?? null) : proxy.findFirstOpenActivity();
    if (!this.state) {
      UIHelper.showTips(Lang.p510);
      // Closes the whole screen that holds this page, not just the page.
      this.owner.destroy();
      return;
    }
    this.packs = this.build(this.state);
    // This class calls `show` only from `refresh`, so a subclass must call `refresh` when the data
    // arrives.
    proxy.refresh(this.state.activityId);
  }

  override onClose() {
    // From here on `getActivityId` returns an empty string and a late `refresh` does nothing.
    this.state = this.packs = null;
  }

  protected refresh() {
    this.packs?.show();
  }
}
