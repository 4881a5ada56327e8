/** Base class of dialogs that sell the packs of a timed activity. Each opens from its own button on the city screen. */
import { Lang } from '../../../core/text/Lang';
import type { Label, Node } from '../../../engine';
import { BaseActivityMediator } from '../../../mg/view/common/BaseActivityMediator';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import type { ActivityState } from '../../../model/activity/ActivityState';
import type { PackActivityProxy } from '../../../model/activity/PackActivityProxy';

/** Part of a dialog or page that shows the packs of an activity. */
export interface Packs {
  show(): void;
}

export abstract class PackDialog<
  View extends Node & { lbTitle: Label },
  State extends ActivityState,
> extends BaseActivityMediator<View> {
  override readonly opensAnew = true;
  private state: State | null = null;
  private packs: Packs | null = null;

  protected abstract readonly proxy: PackActivityProxy<any>;
  protected abstract build(state: State): Packs;

  override getActivityId() {
    return this.state?.activityId ?? '';
  }

  protected showActivity(activityId: string) {
    this.state = this.proxy.activityMap.get(activityId) ?? null;
    if (!this.state?.info) {
      UIHelper.showTips(Lang.p510);
      this.destroy();
      return;
    }
    this.view.lbTitle.text = this.state.info.activityName;
    this.packs = this.build(this.state);
    this.packs.show();
    this.proxy.refresh(activityId);
  }

  override onClose() {
    super.onClose();
    this.state = this.packs = null;
  }

  protected refresh() {
    this.packs?.show();
  }
}
