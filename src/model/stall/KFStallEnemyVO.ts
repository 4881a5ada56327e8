/** Opponent who has taken market stalls (摆摊) from the player, with the teams that this opponent has at stalls now. */
import type { CmdKFStallEnemy, CmdKFStallTeamInfo } from '../../gen/proto/kfStall_pb';
import type { CmdStallBattleInfo } from '../../gen/proto/stall_pb';

export class KFStallEnemyVO {
  playerId = 0;
  serverId = 0;
  avatar = 0;
  vipLevel = 0;
  playerName = '';
  guildName = '';
  /** How many times the opponent has beaten the player. */
  count = 0;
  /** The opponent's teams in the cross-server market. */
  kuafuTeams: readonly CmdKFStallTeamInfo[] = [];
  /** The opponent's teams at stalls on the player's own server. */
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
