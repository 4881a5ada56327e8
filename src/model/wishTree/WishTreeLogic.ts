/**
 * Makes wishes at the wish tree (许愿树), a prize draw where players win clothes. Before each wish, checks whether the
 * player can pay. The player then writes the wish with a finger, or skips the writing. What they write doesn't change
 * the prize.
 */
import { NotifyName } from '../../core/defs/NotifyName';
import { Lang } from '../../core/text/Lang';
import { TimerUtils } from '../../core/util/TimerUtils';
import type { PointerEvent } from '../../engine';
import { EventCenter } from '../../framework/EventCenter';
import { UIHelper } from '../../mg/view/tips/UIHelper';
import { BeMgr } from '../../runtime/be/BeMgr';
import { CmdCode } from '../../runtime/net/CmdCode';
import { WishTreeCostType } from '../../runtime/net/protocol/enums';
import { ItemUtils } from '../item/ItemUtils';
import { ItemVO } from '../item/ItemVO';
import { wishPrice } from '../lottery/drawPrice';
import type { PoolInfoRef } from '../lottery/PoolInfoRefMgr';
import { GlobalData } from '../player/GlobalData';
import { UserLocalStore } from '../player/UserLocalStore';
import { WishTreeProxy } from './WishTreeProxy';
import { WishTreeUtils } from './WishTreeUtils';

const { FreeSummon, OnceSummon, TenSummon } = WishTreeCostType;

export class WishTreeLogic {
  private pool: PoolInfoRef | null = null;
  private freeTime = 0;

  setData(pool: PoolInfoRef | null | undefined, freeTime: number) {
    this.pool = pool ?? null;
    this.freeTime = freeTime;
  }

  get isFree() {
    return TimerUtils.serverTime >= this.freeTime;
  }

  /** Returns the price that the server will take for a wish. */
  costOf(costType: WishTreeCostType) {
    if (!this.pool) return [];
    return wishPrice(this.pool, costType, GlobalData.player.vipLevel, (id) => ItemUtils.getResItemNum(id));
  }

  wishOne(click?: PointerEvent) {
    record(click);
    if (!this.pool) return;
    if (this.isFree) return this.write(FreeSummon);
    const [cost] = this.costOf(OnceSummon);
    if (cost && WishTreeUtils.checkItemEnough(new ItemVO(cost.id, cost.count))) this.write(OnceSummon);
  }

  wishTen(click?: PointerEvent) {
    record(click);
    const costs = this.costOf(TenSummon).map(({ id, count }) => new ItemVO(id, count));
    if (costs.length && ItemUtils.checkAndShowConsumeEnoughWithLog(costs, click)) this.write(TenSummon);
  }

  private write(costType: WishTreeCostType) {
    if (UserLocalStore.getSkipWishAni()) this.send(costType);
    else EventCenter.event(NotifyName.Wish_Draw, costType, this.pool?.refId);
  }

  /**
   * Sends the request for a wish. Called after the player has written the wish with a finger, or at once if they skip
   * the writing.
   */
  send(costType: WishTreeCostType) {
    const { pool } = this;
    if (!pool) return;
    if (this.isOverCap(pool, costType)) UIHelper.showTips(Lang.x235);
    else WishTreeProxy.re.sendWishTreeReq(pool.refId, costType);
  }

  /** Returns true if the wish would exceed the daily limit. Free wishes and wishes that tickets pay for don't count. */
  private isOverCap({ refId, maxNum, callVoucher }: PoolInfoRef, costType: WishTreeCostType) {
    const isPaid = this.costOf(costType).some(({ id }) => id !== Number(callVoucher));
    const wishes = costType === TenSummon ? 10 : 1;
    return isPaid && maxNum > 0 && (WishTreeProxy.re.getWishTreeVO(refId)?.diamondNum ?? 0) + wishes > maxNum;
  }
}

function record(click?: PointerEvent) {
  if (click) BeMgr.it.bindCode(click.target, CmdCode.WishTree);
}
