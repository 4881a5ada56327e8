/** A player in the arena: the logged-in player, or an opponent. */
import type { CmdArenaPlayerVO } from '../../gen/proto/arena_pb';
import type { CmdItemVO } from '../../gen/proto/item_pb';
import { CmdPlayerPersonalityType } from '../../runtime/net/protocol/enums';
import type { Personality } from '../player/PlayerData';
import { PlayerProxy } from '../player/PlayerProxy';
import { type ArenaPartitionRef, ArenaRankRefMgr } from './ArenaRankRefMgr';

const UNRANKED = 9_999_999;

export class ArenaPlayerVO {
  /** 0 or less if the opponent isn't a real player. */
  playerId = 0;
  buyCountDaily = 0;
  arenaCoin?: number;
  /** When the player last claimed the hourly reward. */
  lastRewardTime?: number;
  /** When the server last added the hourly reward to `autoRewards`. */
  autoRewardTime?: number;
  autoRewards?: readonly CmdItemVO[];
  nickname?: string;
  level?: number;
  vipLevel?: number;
  identityRefId?: number;
  power = 0;
  playerPersonality?: readonly Personality[];
  historyRank?: number;
  /** Position within the rank group, 1 for the best. */
  floor?: number;
  /** Rank group that contains the player's rank. */
  ref?: ArenaPartitionRef;
  private rank = UNRANKED;

  get currRank() {
    return this.rank;
  }

  set currRank(rank: number) {
    this.rank = rank;
    const partition = ArenaRankRefMgr.it.layerNumber(rank);
    this.floor = partition?.layer;
    this.ref = partition?.ref;
  }

  get autoRewardsCount() {
    return (this.autoRewards ?? []).reduce((sum, { count }) => sum + Number(count), 0);
  }

  get avatarRefId() {
    return PlayerProxy.re.getPersonalityId(this.playerPersonality, CmdPlayerPersonalityType.avatar);
  }

  /** Updates the data from the server. Values that the server doesn't send stay as they are. */
  setArenaPlayerVO(record: CmdArenaPlayerVO) {
    const { playerId, currRank, $typeName: _, $unknown, ...fields } = record;
    this.playerId = playerId;
    for (const [name, value] of Object.entries(fields)) {
      if (value) Object.assign(this, { [name]: typeof value === 'bigint' ? Number(value) : value });
    }
    this.currRank = currRank || this.rank;
    return this;
  }
}
