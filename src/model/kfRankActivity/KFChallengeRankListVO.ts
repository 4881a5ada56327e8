/** Leaderboards of a cross-server contest (跨服冲榜): one ranks the players, the other ranks their servers. */
import type { CmdMyRankInfoVO, CmdRankInfoVO } from '../../gen/proto/rank_pb';
import { AccountManager } from '../../login/account/AccountManager';
import { KFChallengeRankListPersonVO } from './KFChallengeRankListPersonVO';
import { KFChallengeRankListServerVO } from './KFChallengeRankListServerVO';

interface Board {
  activityId: string;
  rankType: number;
  serverIds: number[];
  rankInfos: CmdRankInfoVO[];
  myRank?: CmdMyRankInfoVO;
}

export class KFChallengeRankListVO {
  readonly activityId: string;
  readonly type: number;
  readonly serverIds: readonly number[];
  /** All players on the leaderboard, the best first. */
  readonly personList: readonly KFChallengeRankListPersonVO[];
  /** All servers in the contest, the best first. */
  readonly serverList: readonly KFChallengeRankListServerVO[];
  readonly selfPersonInfo: KFChallengeRankListPersonVO | null;
  readonly selfServerInfo: KFChallengeRankListServerVO | null;

  constructor({ activityId, rankType, serverIds, rankInfos, myRank }: Board) {
    this.activityId = activityId;
    this.type = rankType;
    this.serverIds = serverIds;
    // Sorts a copy because `sort` works in place and `rankInfos` belongs to the reply. Players
    // with equal scores keep the reply's order, and the position after sorting becomes the rank.
    const byScore = [...rankInfos].sort((a, b) => Number(b.playerScore - a.playerScore));
    this.personList = byScore.map((row, index) => KFChallengeRankListPersonVO.parse(index + 1, row, rankType));
    this.serverList = serversOf(serverIds, this.personList);
    // This is a separate object, not an element of `personList`. Its rank comes from `myRank` and
    // not from the sorting above.
    this.selfPersonInfo = myRank ? KFChallengeRankListPersonVO.parseMe(myRank, rankType) : null;
    const own = AccountManager.ins().getParentServerId();
    // Unlike `selfPersonInfo`, this is the same object as in `serverList`. It is null if the
    // player's parent server isn't among `serverIds`.
    this.selfServerInfo = this.serverList.find(({ serverId }) => serverId === own) ?? null;
  }

  get serverCount() {
    return this.serverIds.length;
  }
}

/**
 * Adds up the players' scores per server. A server without ranked players stays in the list with
 * 0, and players of servers outside `serverIds` are skipped.
 */
function serversOf(serverIds: readonly number[], people: readonly KFChallengeRankListPersonVO[]) {
  const servers = new Map(serverIds.map((id) => [id, new KFChallengeRankListServerVO(id)]));
  for (const person of people) {
    const server = servers.get(person.getServerId());
    if (!server) continue;
    server.value += person.value;
    server.history += person.history;
  }
  // Equal totals are ordered by the lower id: if servers 3, 5 and 8 have 40, 70 and 40, server 5
  // gets rank 1, 3 rank 2 and 8 rank 3.
  const list = [...servers.values()].sort((a, b) => b.value - a.value || a.serverId - b.serverId);
  for (const [index, server] of list.entries()) server.rank = index + 1;
  return list;
}
