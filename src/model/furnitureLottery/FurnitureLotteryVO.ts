/** What runs in the furniture lottery: several activities may, each with pools, rewards and a shop of its own. */
import { TimerUtils } from '../../core/util/TimerUtils';
import type { CmdFurnitureLotteryBuyInfo, CmdFurnitureLotteryInfoRspMsg } from '../../gen/proto/furnitureLottery_pb';
import { DynamicActivityProxy } from '../activity/DynamicActivityProxy';
import type { DynamicActivityVO } from '../activity/DynamicActivityVO';
import { ItemUtils } from '../item/ItemUtils';
import type { ItemVO } from '../item/ItemVO';
import { forSale } from '../recharge/forSale';
import type { FurnitureLotteryTimeRef } from './furnitureLotteryTables';

/** Pools of different activities may have the same number. */
export interface FurniturePool extends FurnitureLotteryTimeRef {
  ActivityId: string;
}

/** Its gift shop may be empty. */
const needed = ['furnitureLotteryTimeRef', 'furnitureLotteryPoolRef', 'furnitureLotteryRewardRef'] as const;

const isWhole = (activity: DynamicActivityVO) => needed.every((table) => activity.rows(table).length > 0);

/** One that the server has taken from its list is over, whatever its times. */
function isRunning({ activityId, startTime, endTime }: DynamicActivityVO) {
  const now = TimerUtils.serverTime;
  return startTime <= now && now <= endTime && !!DynamicActivityProxy.re.getActivityVOById(activityId);
}

export class FurnitureLotteryVO {
  private activities: readonly DynamicActivityVO[] = [];
  /** By activity and row of its shop. */
  private readonly bought = new Map<string, Map<number, number>>();

  /** One that nothing could be drawn from is left out. */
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

  // ---- pools

  /** Those that can be drawn from now. */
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

  /** All that a pool holds, the finest first; what she has none of is masked. */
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

  // ---- prices

  /** What one draw or ten cost. */
  getPrice(activityId: string, refId: number, once: boolean): ItemVO | undefined {
    const row = this.getFurnitureLotteryTimeRef(activityId, refId);
    return ItemUtils.design2itemList(once ? row?.cost : row?.tenCost)[0];
  }

  /** She can pay for it. */
  getJackpotDrawRed(activityId: string, refId: number, once: boolean) {
    const price = this.getPrice(activityId, refId, once);
    return !!price && ItemUtils.getResItemNum(price.itemRefId) >= price.count;
  }

  /** She can draw somewhere. */
  getAllRed() {
    return this.getFurnitureLotteryTimeRefs().some((pool) => this.getJackpotDrawRed(pool.ActivityId, pool.refId, true));
  }

  // ---- the gift shops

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
