/**
 * Base class of the tab pages of the sky gift, a timed activity with prize draws. The pages close when the activity
 * ends.
 */
import { TimerUtils } from '../../../core/util/TimerUtils';
import type { Label, Node } from '../../../engine';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import type { SkyGiftActivityVO } from '../../../model/skyGift/SkyGiftActivityVO';
import { SkyGiftProxy } from '../../../model/skyGift/SkyGiftProxy';
import { countDown } from '../common/countDown';

export abstract class SkyGiftPage<View extends Node & { lbTime: Label }> extends BaseMediator<View> {
  protected get activityId() {
    return this.getArgs<string>();
  }

  /** Data of the activity. Don't store it, because the server's next reply may replace it. */
  protected get state() {
    return SkyGiftProxy.re.getSkyGiftActivityVO(this.activityId);
  }

  /** Sets up what stays the same while the tab page is open. */
  protected build(_state: SkyGiftActivityVO) {}

  /** Fills the parts that can change. Runs again after each change of the activity's data. */
  protected abstract show(state: SkyGiftActivityVO): void;

  override onInitUI() {
    const { state } = this;
    this.view.visible = !!state?.info;
    if (!state?.info) return;
    this.build(state);
    this.show(state);
    const end = () => this.state?.info?.endTime ?? 0;
    countDown(this.view.lbTime, end, () => this.onBtnClose(), TimerUtils.leftTime1);
  }

  protected refresh() {
    const { state } = this;
    if (state?.info) this.show(state);
  }
}
