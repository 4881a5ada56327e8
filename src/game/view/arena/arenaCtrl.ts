/**
 * Badges (red dots) of the arena, shown while the player has enough tickets, can claim the hourly reward, or hasn't
 * seen a new battle report.
 */
import { Minute } from '../../../core/defs/Constants';
import { EnumRp } from '../../../core/defs/EnumRp';
import { eFnId } from '../../../core/defs/eFnId';
import { eItem } from '../../../core/defs/eItem';
import { TimerUtils } from '../../../core/util/TimerUtils';
import { eRpSkinType } from '../../../framework/RPFactory';
import { ArenaProxy } from '../../../model/arena/ArenaProxy';
import { lastLook } from '../../../model/arena/lastLook';
import { CommonName } from '../../../model/common/CommonName';
import { ItemUtils } from '../../../model/item/ItemUtils';
import { type Follows, itemCount, savedKey } from '../../../redpoint/follows';
import { RPBaseFn } from '../../../redpoint/RPBaseFn';
import { RPFnCtrl } from '../../../redpoint/RPFnCtrl';
import { RPPathMgr } from '../../../redpoint/RPPathMgr';
import { RpRefMgr } from '../../../redpoint/RpRefMgr';

/**
 * Decides when the arena's badges show. TicketsAndReward compares the ticket count and the minutes
 * since the last reward with thresholds from RpRefMgr, while checkReport on the controller
 * compares the latest battle report with the player's last look. The events in `follows` are
 * grouped by the method that they concern, and `init` runs both checks once at the start.
 */
class TicketsAndReward extends RPBaseFn<ArenaCtrl> {
  protected override onCheck() {
    const { vo } = ArenaProxy.re;
    const tickets = ItemUtils.getResItemNum(eItem.HOUSE_CONTRACT);
    // A missing lastRewardTime counts as 0, so the elapsed time becomes huge and the reward badge
    // can show. Without `vo` there is nothing to measure, and the test of `vo` below keeps the
    // badge off whatever the threshold is.
    const minutes = vo ? (TimerUtils.serverTime - (vo.lastRewardTime ?? 0)) / Minute : 0;
    this.toggle(RpRefMgr.it.greaterEqual(tickets, EnumRp.Arena), this.owner.path('imgCost'));
    this.toggle(!!vo && RpRefMgr.it.greaterEqual(minutes, EnumRp.ArenaReward), this.owner.path('reward'));
    return true;
  }
}

class ArenaCtrl extends RPFnCtrl {
  override readonly follows: Follows<ArenaCtrl> = {
    throttle: ['ArenaTakeReward', 'ArenaRewardTime', itemCount(eItem.HOUSE_CONTRACT)],
    checkReport: ['ArenaInfo', 'ArenaRankBc', savedKey(CommonName.ArenaReport)],
  };
  protected readonly fn = new TicketsAndReward(this, eFnId.arena);

  protected override onOpen() {
    ArenaProxy.re.send2101();
    super.onOpen();
  }

  override init() {
    this.throttle();
    this.checkReport();
  }

  checkReport() {
    // This check doesn't pass through `fn`, so it has to ask for itself whether the arena is in
    // use.
    if (!this.isUse(eFnId.arena)) return;
    this.toggle(ArenaProxy.re.lastHistory > lastLook(), this.path('report'), { skinType: eRpSkinType.newType });
  }

  /**
   * The three badges share the arena's path as their parent and differ only in the last part.
   */
  path(badge: 'imgCost' | 'reward' | 'report') {
    return RPPathMgr.p2(RPPathMgr.prePath(eFnId.arena), badge);
  }
}

export const arenaCtrl = new ArenaCtrl();
