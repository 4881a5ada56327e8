/**
 * Server on the leaderboard of a cross-server contest (跨服冲榜). Its score is the total of all its players on the
 * leaderboard.
 */
import { serverName } from './serverName';

export class KFChallengeRankListServerVO {
  value = 0;
  history = 0;
  rank = 0;

  constructor(readonly serverId: number) {}

  getNickname() {
    return serverName(this.serverId);
  }

  getValue() {
    return this.value;
  }
}
