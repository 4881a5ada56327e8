/**
 * Data of the furniture draw (家具赏), a lottery where players win furniture. Several rounds of it can take place at once,
 * each with its own prize pools.
 */
import { TimerUtils } from '../../core/util/TimerUtils';
import type { CmdFurnitureLotteryBuyInfo, CmdFurnitureLotteryInfoRspMsg } from '../../gen/proto/furnitureLottery_pb';
import { DynamicActivityProxy } from '../activity/DynamicActivityProxy';
import type { DynamicActivityVO } from '../activity/DynamicActivityVO';
import { ItemUtils } from '../item/ItemUtils';
import type { ItemVO } from '../item/ItemVO';
import { forSale } from '../recharge/forSale';
import type { FurnitureLotteryTimeRef } from './furnitureLotteryTables';

/** Prize pool with the ID of its activity round. Pools of different rounds can have the same `refId`. */
export interface FurniturePool extends FurnitureLotteryTimeRef {
  ActivityId: string;
}

/** Data tables that this lottery needs. The table of its gift shop is optional. */
const needed = ['furnitureLotteryTimeRef', 'furnitureLotteryPoolRef', 'furnitureLotteryRewardRef'] as const;

const isWhole = (activity: DynamicActivityVO) => needed.every((table) => activity.rows(table).length > 0);

/** Returns true while the activity round takes place. The server can end a round early, before its `endTime`. */
function isRunning({ activityId, startTime, endTime }: DynamicActivityVO) {
  const now = TimerUtils.serverTime;
  return startTime <= now && now <= endTime && !!DynamicActivityProxy.re.getActivityVOById(activityId);
}

export class FurnitureLotteryVO {
  private activities: readonly DynamicActivityVO[] = [];
  /**
   * How many times the player has bought each entry of the gift shop, by activity ID and then by `refId` of the entry.
   */
  private readonly bought = new Map<string, Map<number, number>>();

  /** Sets the current activity rounds, without those whose data tables aren't complete. */
  setDynamicActivityVO(activities: readonly DynamicActivityVO[]) {
    this.activities = activities.filter(isWhole);
  }

  clear() {
    this.activities = [];
    this.bought.clear();
  }

  private rows<Table extends keyof ActivityTables>(activityId: string, table: Table) {
    return this.activities.find((activity) => activity.activityId === activityId)?.rows(table) ?? [];
  }

  // ---- prize pools

  /** Returns the prize pools of all activity rounds that take place at the moment. */
  getFurnitureLotteryTimeRefs(): FurniturePool[] {
    return this.activities
      .filter(isRunning)
      .flatMap((activity) =>
        activity.rows('furnitureLotteryTimeRef').map((row) => ({ ...row, ActivityId: activity.activityId })),
      );
  }

  getFurnitureLotteryTimeRef(activityId: string, refId: number) {
    return this.rows(activityId, 'furnitureLotteryTimeRef').findLast((row) => row.refId === refId);
  }

  /** Returns all rewards in a pool, the best quality first. Marks those that the player doesn't own yet. */
  getAllReward(activityId: string, refId: number): ItemVO[] {
    const rewards = this.rows(activityId, 'furnitureLotteryRewardRef');
    const items = this.rows(activityId, 'furnitureLotteryPoolRef')
      .filter(({ timeRefId }) => timeRefId === refId)
      .flatMap(({ classRefId }) => rewards.filter((row) => row.classRefId === classRefId))
      .flatMap(({ reward }) => ItemUtils.design2itemList(reward, undefined, true));
    const merged: ItemVO[] = [];
    ItemUtils.addItem(merged, items);
    return merged.sort((a, b) => b.order - a.order);
  }

  // ---- prices of draws

  /** Returns the price of one draw, or of ten draws if `once` is false. */
  getPrice(activityId: string, refId: number, once: boolean): ItemVO | undefined {
    const row = this.getFurnitureLotteryTimeRef(activityId, refId);
    return ItemUtils.design2itemList(once ? row?.cost : row?.tenCost)[0];
  }

  /** Returns true if the player can pay for one draw, or for ten draws if `once` is false. */
  getJackpotDrawRed(activityId: string, refId: number, once: boolean) {
    const price = this.getPrice(activityId, refId, once);
    return !!price && ItemUtils.getResItemNum(price.itemRefId) >= price.count;
  }

  /** Returns true if there is a pool from which the player can afford a draw. */
  getAllRed() {
    return this.getFurnitureLotteryTimeRefs().some((pool) => this.getJackpotDrawRed(pool.ActivityId, pool.refId, true));
  }

  // ---- gift shops, and data from the server

  getFurnitureLotteryShopS(activityId: string, refId: number, type: number) {
    const rows = this.rows(activityId, 'furnitureLotteryShopRef');
    return forSale(rows.filter((row) => row.furnitureLotteryTimeRefId === refId && row.type === type));
  }

  setCmdFurnitureLotteryInfo({ infos }: Pick<CmdFurnitureLotteryInfoRspMsg, 'infos'>) {
    this.bought.clear();
    for (const { activityId, buyInfos } of infos)
      for (const info of buyInfos) this.setCmdFurnitureLotteryBuyReq(activityId, info);
  }

  setCmdFurnitureLotteryBuyReq(
    activityId: string,
    { refId, count }: Pick<CmdFurnitureLotteryBuyInfo, 'refId' | 'count'>,
  ) {
    const counts = this.bought.get(activityId) ?? new Map<number, number>();
    this.bought.set(activityId, counts.set(refId, count));
  }

  getBuyCount(activityId: string, refId: number) {
    return this.bought.get(activityId)?.get(refId) ?? 0;
  }
}
