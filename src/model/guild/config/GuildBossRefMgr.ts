/** The chain of bosses that a guild wears down in a week. */
import { RefLoader } from '../../../core/config/RefLoader';
import { eItem } from '../../../core/defs/eItem';
import { single } from '../../../framework/single';
import { ItemProxy } from '../../item/ItemProxy';
import { GuildProxy } from '../GuildProxy';

export interface GuildBossRef {
  refId: number;
  /** The stage's. */
  name: string;
  /** A group of enemies. */
  enemyId: number;
  /** For each battle, as an item string. */
  battleReward: string;
  /** For every member, once it is dead. */
  reward: string;
}

export class GuildBossRefMgr {
  static get it() {
    return single(this);
  }

  private readonly rows = RefLoader.it.gainDict<GuildBossRef>('GuildBossRef');

  /** In the order of the chain. */
  get bossRefList() {
    return this.rows.values();
  }

  getGuildBossRefById(refId: number) {
    return this.rows.get(refId);
  }

  /** A reward waits, or she can strike a boss that lives. */
  get isShowRp() {
    const { guildTrialInfoData: boss, bossRewardIds } = GuildProxy.re;
    if (!boss) return false;
    const isDead = boss.guildBossDeadIds.includes(boss.refId);
    const waits = boss.guildBossDeadIds.some((refId) => !bossRewardIds.includes(refId));
    return waits || (!isDead && ItemProxy.re.getCount(eItem.GUILD_TRIAL_CHALLENGE) > 0);
  }
}
