/** A building of the player's guild. */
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

  /** What members have given towards the next level. */
  getItemCount(itemRefId: number) {
    return this.items.get(itemRefId) ?? 0;
  }
}
