/** One ranking contest (有奖冲榜): its leaderboard, its rewards, and the packs that the player has bought. */
import { CHALLENGE_RANK_TYPE } from '../../core/defs/CHALLENGE_RANK_TYPE';
import { ERankActivityType } from '../../core/defs/ERankActivityType';
import type { Sortable } from '../../core/util/CommonSortUtil';
import type { CmdRankActivityGiftInfo } from '../../gen/proto/rankActivity_pb';
import { ActivityState } from '../activity/ActivityState';
import { forSale } from '../recharge/forSale';
import { DyRankGiftVO } from './DyRankGiftVO';

/** Types of contests between guilds. */
const GUILD_TYPES: readonly number[] = [13, 14, 15];

export class DyRankActivityVO extends ActivityState implements Sortable {
  /** How many of each pack the player has bought, by pack id. */
  private readonly bought = new Map<number, number>();

  get activityRef() {
    return this.rows('rankActivityRef')[0];
  }

  get type() {
    return this.activityRef?.type ?? 0;
  }

  /** Leaderboard of the contest, one of `CmdRankType`. */
  get rankType() {
    return CHALLENGE_RANK_TYPE[this.type] ?? 0;
  }

  get isGuild() {
    return GUILD_TYPES.includes(this.type);
  }

  /**
   * True if the contest is in the list of ranking contests. The observatory's contest isn't, because players open it
   * from the observatory.
   */
  get isShow() {
    return !!this.activityRef && this.type !== ERankActivityType.type24 && !!this.info?.isShow;
  }

  // ---- packs that the player can buy

  addGifts(infos: readonly CmdRankActivityGiftInfo[]) {
    this.bought.clear();
    this.updateGift(infos);
  }

  updateGift(infos: readonly CmdRankActivityGiftInfo[]) {
    for (const { refId, buyCount } of infos) this.bought.set(refId, buyCount);
  }

  getBuyCount(refId: number) {
    return this.bought.get(refId) ?? 0;
  }

  getGifts() {
    return forSale(this.rows('rankActivityGiftRef')).map((ref) => new DyRankGiftVO(this, ref));
  }

  // ---- rewards for ranks and milestones

  getRankRewardList() {
    return this.rows('rankActivityRewardRef');
  }

  getGuildRewardList() {
    return this.rows('rankActivityGuildRewardRef');
  }

  get guildRewardMaxRank() {
    return Math.max(0, ...this.getGuildRewardList().map(({ rank2 }) => rank2));
  }

  /** Returns the milestones of the contest, or null if it has none. */
  getRankStageRef() {
    const stages = this.rows('rankStageRef');
    return stages.length ? stages : null;
  }

  // ---- order in lists: running contests first, then by the server's order, then by the start time

  getSortKey() {
    return this.isGoing ? 0 : 1;
  }

  getSortKey1() {
    return this.info?.order ?? 0;
  }

  getSortKey2() {
    return this.info?.startTime ?? 0;
  }
}
