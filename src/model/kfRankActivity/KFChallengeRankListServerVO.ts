/** A server's place in a contest: what its players in the list have brought together. */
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
