/** Data table of the guild trial (试炼塔): bosses that all members of a guild fight, one after another. */
import { RefLoader } from '../../../core/config/RefLoader';
import { eItem } from '../../../core/defs/eItem';
import { single } from '../../../framework/single';
import { ItemProxy } from '../../item/ItemProxy';
import { GuildProxy } from '../GuildProxy';

export interface GuildBossRef {
  refId: number;
  /** Name of the place where guilds fight this boss, such as 一层·山门 (first floor, mountain gate). */
  name: string;
  /** Id of a group of enemies. */
  enemyId: number;
  /** Reward for each battle, as an item string such as "1_100002_50". */
  battleReward: string;
  /** Reward for each member of the guild once the boss is dead. */
  reward: string;
}

export class GuildBossRefMgr {
  static get it() {
    return single(this);
  }

  private readonly rows = RefLoader.it.gainDict<GuildBossRef>('GuildBossRef', undefined, (a, b) => a.refId - b.refId);

  /** All bosses, in the order in which guilds fight them. */
  get bossRefList() {
    return this.rows.values();
  }

  getGuildBossRefById(refId: number) {
    return this.rows.get(refId);
  }

  /** True if the player can claim the reward for a dead boss, or fight the current one. */
  get isShowRp() {
    const { guildTrialInfoData: boss, bossRewardIds } = GuildProxy.re;
    if (!boss) return false;
    const isDead = boss.guildBossDeadIds.includes(boss.refId);
    const waits = boss.guildBossDeadIds.some((refId) => !bossRewardIds.includes(refId));
    return waits || (!isDead && ItemProxy.re.getCount(eItem.GUILD_TRIAL_CHALLENGE) > 0);
  }
}
