/**
 * Screen where players share the game for rewards (每日分享), a few times a day. A countdown shows when they can share
 * again.
 */
import { eFnId } from '../../../core/defs/eFnId';
import { Lang } from '../../../core/text/Lang';
import { TimerUtils } from '../../../core/util/TimerUtils';
import { NodeEvent } from '../../../engine';
import { drawsAt } from '../../../framework/Mediator';
import { WxShareViewUI } from '../../../gen/ui/ui/wxShare/WxShareViewUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { ItemUtils } from '../../../model/item/ItemUtils';
import { WxShareMgr } from '../../../model/wxShare/WxShareMgr';
import { WxShareProxy } from '../../../model/wxShare/WxShareProxy';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { CmdShareType } from '../../../runtime/net/protocol/enums';
import { countDown } from '../common/countDown';
import { showItems } from '../luckyCat/showItems';

/**
 * Draws the number of shares, the limit and the waiting time for one share type, and starts the
 * share. `refresh` is the centre: it runs on opening, without waiting for the requested data, and
 * again after each of the three messages. It leaves the result in the gray state of the button,
 * which `share` reads to choose between sharing and a tip.
 */
const { DailyShare } = CmdShareType;

export class WxShareView extends BaseMediator<WxShareViewUI> {
  static override readonly NAME = 'WxShareView';
  static override readonly fnId = eFnId.WxDayShare;
  override readonly layout = WxShareViewUI;

  protected override _isEventSwitch = true;

  override onInitUI() {
    const { lbTotal, listReward, btnShare } = this.view;
    lbTotal.text = String(this.limit);
    showItems(listReward, ItemUtils.design2itemList(WxShareMgr.it.getShareConfigRef(DailyShare)?.reward ?? ''));
    btnShare.on(NodeEvent.Tap, this, this.share);
    // If this request fails, the screen shows the data that the client already has.
    WxShareProxy.re.sendCmdShareInfo();
    this.refresh();
  }

  protected override readonly reactions = drawsAt([CmdCode.ShareInfo, CmdCode.Share, CmdCode.ShareUpdateBc], () =>
    this.refresh(),
  );

  /**
   * Without a config row the limit is 0. As 0 shares are then already enough for `isUsedUp`, the
   * button stays gray.
   */
  private get limit() {
    return WxShareMgr.it.getShareConfigRef(DailyShare)?.shareCount ?? 0;
  }

  private get isUsedUp() {
    return (WxShareMgr.it.getShareVO(DailyShare)?.count ?? 0) >= this.limit;
  }

  private refresh() {
    const { lbCount, imgFull, boxTime, lbTime, btnShare } = this.view;
    // Ends with the slash because the limit has its own label, filled in `onInitUI`: with 2 of 5
    // shares, this one ends in "2/" and `lbTotal` shows "5".
    lbCount.text = `${Lang.c50}${WxShareMgr.it.getShareVO(DailyShare)?.count ?? 0}/`;
    imgFull.visible = this.isUsedUp;
    // The waiting state is set before the countdown starts, so `ended` has the last word even if
    // it is called at once.
    boxTime.visible = btnShare.gray = true;
    const ended = () => {
      boxTime.visible = false;
      // The end of the waiting time doesn't help once the limit is reached: the time disappears,
      // but the button stays gray.
      btnShare.gray = this.isUsedUp;
    };
    // `left` is a duration, while `countDown` takes a moment in server time, hence the sum.
    countDown(lbTime, TimerUtils.serverTime + this.left, ended, (left) => TimerUtils.leftTime(left, 'hh:mm:ss'));
  }

  /** Milliseconds until the player can share again, or 0 if the daily limit is reached. */
  private get left() {
    return this.isUsedUp ? 0 : WxShareProxy.re.cooldown(DailyShare);
  }

  private share() {
    // The button is only grayed and not disabled, so that a tap can still explain why sharing
    // isn't possible.
    if (!this.view.btnShare.gray) return WxShareProxy.re.doShare(DailyShare);
    const { left } = this;
    // On a gray button, time left means that the player has to wait. With 0 left, the tip for the
    // used-up limit is shown.
    UIHelper.showTips(left > 0 ? TimerUtils.leftTime(left, 'hh:mm:ss') + Lang.c56 : Lang.c59);
  }
}
