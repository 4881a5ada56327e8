/** Pop-up after login with pictures of current timed activities (活动推荐). A tap on a picture opens its activity. */
import { eFnId } from '../../../core/defs/eFnId';
import { NotifyName } from '../../../core/defs/NotifyName';
import { NodeEvent, type PointerEvent } from '../../../engine';
import { EventCenter } from '../../../framework/EventCenter';
import type { Reactions } from '../../../framework/Mediator';
import { ActivityPumpDialogUI } from '../../../gen/ui/ui/activity/ActivityPumpDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import type { ActivityPumpRef } from '../../../model/activity/activityPump';
import { GetWayMgr } from '../../../model/jump/GetWayMgr';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { bindMute, showMute } from './muteBox';

declare global {
  interface ScreenArgs {
    ActivityPumpDialog: readonly [rows: readonly ActivityPumpRef[]];
  }
}

/** Height of the space below the picture, in layout pixels. */
const BELOW = 98;

export class ActivityPumpDialog extends BaseMediator<ActivityPumpDialogUI> {
  static override readonly NAME = 'ActivityPumpDialog';
  static override readonly fnId = eFnId.activityPump;
  override readonly layout = ActivityPumpDialogUI;

  private index = 0;

  private get rows() {
    return this.getArgs<'ActivityPumpDialog'>()?.[0] ?? [];
  }

  override onInitUI() {
    const { imgPicture } = this.view;
    imgPicture.on(NodeEvent.Loaded, this, () => {
      this.view.height = imgPicture.height + BELOW;
    });
    imgPicture.on(NodeEvent.Tap, this, this.follow);
    bindMute(this.view);
    this.show();
  }

  private show() {
    const row = this.rows[this.index];
    if (row) this.view.imgPicture.skin = row.imgHtml || `single/activityPump/${row.img}.png`;
    showMute(this.view);
  }

  private follow(event: PointerEvent) {
    const line = this.rows[this.index]?.line ?? 0;
    if (line > 0) GetWayMgr.it.pushMediatorOfIdWithoutArgs(line, event);
  }

  /**
   * Runs when the player closes the dialog. Shows the next picture instead, and only closes the dialog after the last
   * one.
   */
  override destroy() {
    if (this.index >= this.rows.length - 1) return super.destroy();
    this.index++;
    this.show();
  }

  override finalClose() {
    EventCenter.event(NotifyName.ACTIVITY_PUMP_CLOSE);
  }

  protected override readonly reactions: Reactions = { [CmdCode.PlayerSaveTempData]: () => showMute(this.view) };
}
