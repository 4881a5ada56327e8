/** Building of the player's guild in the guild war (商会争锋), with the items that members have donated to it. */
import type { CmdInvestGuildPointVO } from '../../gen/proto/invest_pb';

export class InvestGuildPointVO {
  pointRefId = 0;
  level = 0;
  private items = new Map<number, number>();

  setData({ pointRefId, level, items }: CmdInvestGuildPointVO): this {
    this.items = new Map(items.map(({ itemRefId, count }) => [itemRefId, count]));
    this.pointRefId = pointRefId;
    this.level = level;
    return this;
  }

  /** Returns how many pieces of an item have been donated towards the building's next level. */
  getItemCount(itemRefId: number) {
    return this.items.get(itemRefId) ?? 0;
  }
}
