/** Somebody who has taken stalls of the player's, with her own teams that are out. */
import type { CmdKFStallEnemy, CmdKFStallTeamInfo } from '../../gen/proto/kfStall_pb';
import type { CmdStallBattleInfo } from '../../gen/proto/stall_pb';

export class KFStallEnemyVO {
  playerId = 0;
  serverId = 0;
  avatar = 0;
  vipLevel = 0;
  playerName = '';
  guildName = '';
  /** How often she won. */
  count = 0;
  kuafuTeams: readonly CmdKFStallTeamInfo[] = [];
  localTeams: readonly CmdStallBattleInfo[] = [];

  setData(enemy: CmdKFStallEnemy | undefined) {
    if (!enemy) return;
    const { playerId, serverId, avatar, vipLevel, playerName, guildName, count } = enemy;
    this.playerId = playerId;
    this.serverId = serverId;
    this.avatar = avatar;
    this.vipLevel = vipLevel;
    this.playerName = playerName;
    this.guildName = guildName;
    this.count = count;
  }
}
