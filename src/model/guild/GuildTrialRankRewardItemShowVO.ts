/**
 * Weekly rewards in the guild trial (试炼塔) for members with certain ranks, such as 4 to 10. The members of a guild are
 * ranked by their damage to bosses.
 */
import { ItemUtils } from '../item/ItemUtils';
import type { GuildBossRankRewardRef } from './config/GuildBossRankRewardRefMgr';

export class GuildTrialRankRewardItemShowVO {
  private ref!: GuildBossRankRewardRef;

  setRef(ref: GuildBossRankRewardRef) {
    this.ref = ref;
    return this;
  }

  getRank() {
    return this.ref.rank;
  }

  getRankDesc() {
    const { rank, rank2 } = this.ref;
    return rank === rank2 ? String(rank) : `${rank}~${rank2}`;
  }

  getItemVo() {
    return ItemUtils.design2itemList(this.ref.reward);
  }
}
