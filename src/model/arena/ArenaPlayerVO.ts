/** A player in the arena: herself, or one of her opponents. */
import type { CmdArenaPlayerVO } from '../../gen/proto/arena_pb';
import type { CmdItemVO } from '../../gen/proto/item_pb';
import { CmdPlayerPersonalityType } from '../../runtime/net/protocol/enums';
import type { Personality } from '../player/PlayerData';
import { PlayerProxy } from '../player/PlayerProxy';
import { type ArenaPartitionRef, ArenaRankRefMgr } from './ArenaRankRefMgr';

const UNRANKED = 9_999_999;

export class ArenaPlayerVO {
  /** 0 or less for a computer's. */
  playerId = 0;
  buyCountDaily = 0;
  arenaCoin?: number;
  /** When she last claimed the hourly reward, and up to when it is reckoned. */
  lastRewardTime?: number;
  autoRewardTime?: number;
  autoRewards?: readonly CmdItemVO[];
  nickname?: string;
  level?: number;
  vipLevel?: number;
  identityRefId?: number;
  power = 0;
  playerPersonality?: readonly Personality[];
  historyRank?: number;
  /** Her place within the partition. */
  floor?: number;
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

  /** What the record leaves empty stays as it is. */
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
