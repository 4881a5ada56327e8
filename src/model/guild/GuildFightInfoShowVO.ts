/**
 * Result of the player's last battle in the guild trial (试炼塔): the boss, the damage and the rewards. In this trial, all
 * members of a guild fight the same bosses.
 */
import type { CmdGuildBossInfo } from '../../gen/proto/guild_pb';
import type { ItemVO } from '../item/ItemVO';

export class GuildFightInfoShowVO {
  private bossInfo: CmdGuildBossInfo | undefined;
  private damage = 0;
  private reward: ItemVO[] = [];

  setData(bossInfo: CmdGuildBossInfo | undefined) {
    this.bossInfo = bossInfo;
  }

  setDamage(damage: number) {
    this.damage = damage;
  }

  setReward(reward: ItemVO[]) {
    this.reward = reward;
  }

  getBossInfo() {
    return this.bossInfo;
  }

  getDamage() {
    return this.damage;
  }

  getReward() {
    return this.reward;
  }
}
