/**
 * Tab page of the rewards screen with the gifts of the day (名士速递). Players can claim each gift during certain hours.
 * Between them, a countdown shows when the next gift can be claimed.
 */
import { Day } from '../../../core/defs/Constants';
import { eFnId } from '../../../core/defs/eFnId';
import { NotifyName } from '../../../core/defs/NotifyName';
import { Lang } from '../../../core/text/Lang';
import { GameUtil } from '../../../core/util/GameUtil';
import { TimerUtils } from '../../../core/util/TimerUtils';
import { NodeEvent } from '../../../engine';
import { drawsAt } from '../../../framework/Mediator';
import { WelfareGiftExpressViewUI } from '../../../gen/ui/ui/welfare/WelfareGiftExpressViewUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { ItemUtils } from '../../../model/item/ItemUtils';
import { type GlobalTalentGiftRef, GlobalTalentGiftRefMgr } from '../../../model/welfare/GlobalTalentGiftRefMgr';
import { isInWindow, windowOf } from '../../../model/welfare/rewardTimes';
import { WelfareProxy } from '../../../model/welfare/WelfareProxy';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { countDown } from '../common/countDown';
import { WelfareGiftExpressItem } from './item/WelfareGiftExpressItem';

/**
 * Works out from the server's time which gift can be claimed now and which comes next, and draws
 * the whole page from that. `refresh` does this on opening and after each notification listed in
 * `reactions`. It leaves the gift of the present hours in `current`, which is undefined between
 * these hours and on which claiming depends. When the countdown ends, the page asks the server for
 * its state again, and the answer causes the next refresh.
 */
export class WelfareGiftExpressView extends BaseMediator<WelfareGiftExpressViewUI> {
  static override readonly NAME = 'WelfareGiftExpressView';
  static override readonly fnId = eFnId.giftExpress;
  override readonly layout = WelfareGiftExpressViewUI;

  protected override _isEventSwitch = true;
  private current: GlobalTalentGiftRef | undefined;

  /**
   * Draws the data that the client already has, then asks the server for the latest.
   */
  override onInitUI() {
    // A tap on the large picture or anywhere on the list claims the gift that is available now.
    for (const gift of [this.view.boxGift, this.view.list]) gift.on(NodeEvent.Tap, this, this.sign);
    this.refresh();
    WelfareProxy.re.sendGlobalTalentSignForInfo();
  }

  /**
   * The shake of the picture runs in a loop, so it has to be stopped when the page closes.
   */
  override onClose() {
    GameUtil.clearShake(this.view.imgGift);
    super.onClose();
  }

  protected override readonly reactions = drawsAt(
    [CmdCode.GlobalTalentSignForInfo, CmdCode.GlobalTalentSignFor, NotifyName.GlobalTalentSignForTime],
    () => this.refresh(),
  );

  // ---- gifts of the day

  private refresh() {
    // The order by starting time matters below: the first row that starts later is the next gift,
    // and `rows[0]` is the first gift of a day.
    const rows = GlobalTalentGiftRefMgr.it.getAllRefs().sort((a, b) => windowOf(a)[0] - windowOf(b)[0]);
    const midnight = TimerUtils.getNowZeroPoint();
    const timeOfDay = TimerUtils.getLackTimeToServerTime(midnight);
    GameUtil.setList(this.view.list, rows, WelfareGiftExpressItem);
    // If the hours of two gifts overlap, the one that starts later wins.
    this.current = rows.findLast((row) => isInWindow(row, timeOfDay));
    const ahead = rows.find((row) => windowOf(row)[0] > timeOfDay);
    // After the last start of the day, the next gift is the first one of tomorrow.
    const next = ahead ?? rows[0];
    if (!next) return;
    this.showGift(this.current ?? next);
    // The countdown stays hidden during a gift's hours, even if the player has already claimed
    // that gift.
    this.view.boxTime.visible = !this.current;
    // Suppose gifts start at 12:00 and 18:00. At 14:00 the next start is today at 18:00. At 19:00
    // nothing is ahead, so it is midnight plus 12 hours plus a day, which is tomorrow at 12:00.
    const opening = midnight + windowOf(next)[0] + (ahead ? 0 : Day);
    countDown(this.view.lbTime, opening, () => WelfareProxy.re.sendGlobalTalentSignForInfo());
  }

  /**
   * Shows the first item of the reward on the large picture, which shakes only while the gift can
   * be claimed.
   */
  private showGift({ reward }: GlobalTalentGiftRef) {
    const { imgGift, lbGift } = this.view;
    const [item] = ItemUtils.design2itemList(reward);
    imgGift.skin = item.getItemIcon();
    lbGift.text = `${item.itemName} x${item.count}`;
    // Each refresh comes through here, so the old shake is stopped before a new one may start.
    // This also ends the shake after a claim.
    GameUtil.clearShake(imgGift);
    if (this.canSign) GameUtil.shakeSpriteLoop(imgGift);
  }

  // ---- claiming the gift

  private get canSign() {
    // True during a gift's hours until its id is among the claimed ones.
    return !!this.current && !WelfareProxy.re.signForRefIds.includes(this.current.refId);
  }

  private sign() {
    // `canSign` already covers a missing gift. The first check is there for the type checker,
    // which needs it to accept `refId` below.
    if (!this.current || !this.canSign) return UIHelper.showTips(Lang.p844);
    WelfareProxy.re.sendGlobalTalentSignFor(this.current.refId);
  }
}
