/** Dialog that shows how many coins the shops earned while the player was away. The player already has these coins. */
import { PlayerIdentityRefMgr } from '../../../core/config/PlayerIdentityRefMgr';
import { Day, Hour, Minute, Second } from '../../../core/defs/Constants';
import { eBUILDING_INDUSTRY_STATE } from '../../../core/defs/eBUILDING_INDUSTRY_STATE';
import { NotifyName } from '../../../core/defs/NotifyName';
import { Lang } from '../../../core/text/Lang';
import { MathUtil } from '../../../core/util/MathUtil';
import { TimerUtils } from '../../../core/util/TimerUtils';
import { NodeEvent, Tween, timer } from '../../../engine';
import { EventCenter } from '../../../framework/EventCenter';
import { OffLineMainDialogUI } from '../../../gen/ui/ui/offLine/OffLineMainDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { BuildingUtil } from '../../../model/building/BuildingUtil';
import { GlobalData } from '../../../model/player/GlobalData';
import { incomePerMinute } from '../../../model/player/incomePerMinute';
import { timeAway } from '../../../model/player/timeAway';

/**
 * Calculates its texts once, when the view is ready, and sends no request for the income.
 * `onInitUI` passes the time away and the player's limit to `showTime`, both in milliseconds, and
 * then adds the number of shops. The dialog closes itself if there is no identity data or no
 * income. `destroy` adds a fade to the closing, and `finalClose` notifies listeners.
 */
const FADE = 300;

export class OffLineMainDialog extends BaseMediator<OffLineMainDialogUI> {
  static override readonly NAME = 'OffLineMainDialog';
  override readonly layout = OffLineMainDialogUI;

  /**
   * Keeps a repeated `destroy` from starting a second fade.
   */
  private isFading = false;

  override onInitUI() {
    const identity = PlayerIdentityRefMgr.it.getPlayerIdentityRefById(GlobalData.player.identityRefId);
    if (!identity) return this.destroy();
    this.view.btnConfirm.on(NodeEvent.Tap, this, this.onBtnClose);
    // The table has the limit in seconds, so it is converted to milliseconds here.
    this.showTime(timeAway(), identity.lastOfflineTime * Second);
    this.showShops();
  }

  /**
   * Shows how long the player was away, and the income. Time beyond `limit`, which depends on the player's merchant
   * rank, earns nothing.
   */
  private showTime(away: number, limit: number) {
    const { labTime, proTimeValue, labTimeValue, lbRewardCount } = this.view;
    const clock = `hh${Lang.p149}mm${Lang.p150}ss${Lang.p155}`;
    // The part for days is added from 24 hours on, so shorter absences don't start with a zero.
    labTime.text = TimerUtils.leftTimer(away, away >= Day ? `dd${Lang.p71}${clock}` : clock);
    // Scales the width from the layout, so this may run only once per view. With 6 of 8 hours, the
    // bar has 75% of its width, and longer absences stop at the full width.
    proTimeValue.width *= Math.min(1, away / limit);
    // Only whole hours of the limit count: 8.5 hours give 8.
    const most = Math.floor(limit / Hour);
    const counted = Math.min(away, most * Hour);
    labTimeValue.text = `${hoursText(counted / Hour)}/${most}${Lang.p149}`;
    // Started minutes don't count, and the result is rounded down. At 2.5 coins per minute, 90
    // seconds give 2 coins.
    const income = Math.floor(incomePerMinute() * Math.floor(counted / Minute));
    lbRewardCount.text = MathUtil.brief(income);
    // Waits a frame, so that the view isn't destroyed in the middle of `onInitUI`.
    if (!income) timer.frameOnce(1, this, this.destroy);
  }

  private showShops() {
    const count = BuildingUtil.getBuildUnlockNum(eBUILDING_INDUSTRY_STATE.isUnlock);
    // An undefined count hides the whole box, so the text set below isn't seen.
    this.view.boxCount.visible = count !== undefined;
    this.view.lbCount.text = String(count);
  }

  override destroy() {
    if (!this.isFading && this.viewComponent) {
      this.isFading = true;
      Tween.to(this.view.boxContent, { alpha: 0 }, FADE);
    }
    // Runs on each call and doesn't wait here for the fade to end.
    super.destroy();
  }

  override finalClose() {
    EventCenter.event(NotifyName.OFFLINE_VIEW_CLOSE);
    EventCenter.eventAll(NotifyName.WEI_BO_VIEW_CLOSE);
  }
}

/** Returns whole hours without a decimal place, and others with one. */
function hoursText(hours: number) {
  // Compares tenths, so that 2.05 hours give `2` and not a decimal that adds nothing, while 2.5
  // hours give `2.5`.
  const isWhole = 10 * (hours - Math.floor(hours)) < 1;
  return isWhole ? String(Math.floor(hours)) : hours.toFixed(1);
}
