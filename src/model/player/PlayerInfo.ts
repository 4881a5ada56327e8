/** Public data about another player. */
import { longToNumber } from '../../core/util/longToNumber';
import type { CmdClothingLook, CmdPlayerDescVO } from '../../gen/proto/player_pb';
import type { Personality } from './PlayerData';

/** Fields that the server sends about a friend. About other players, it sends more. */
type FriendRecord = Pick<PlayerInfo, 'playerId' | 'identityId' | 'nickname' | 'vipLevel' | 'level' | 'personality'>;

export class PlayerInfo {
  declare readonly playerId: number;
  declare readonly nickname: string;
  declare readonly level: number;
  declare readonly vipLevel: number;
  declare readonly identityId: number;
  declare readonly personality: readonly Personality[];
  /** Clothes that this player wears, or null if they are unknown. */
  readonly lookInfo: CmdClothingLook | null = null;
  /** 0 if this player isn't in a guild. */
  readonly guildId: number = 0;
  readonly guildName: string = '';
  readonly declaration: string = '';
  readonly isFriend: boolean = false;
  readonly fashionShowOpen: boolean = false;
  /** 0 if this player is on the same server as the logged-in player. */
  readonly serverId: number = 0;

  private constructor(fields: FriendRecord & Partial<PlayerInfo>) {
    Object.assign(this, fields);
  }

  static parse(record: CmdPlayerDescVO) {
    const { playerId, nickname, level, vipLevel, guildName, declaration, fashionShowOpen, serverId } = record;
    return new PlayerInfo({
      playerId,
      nickname,
      level,
      vipLevel,
      guildName,
      declaration,
      fashionShowOpen,
      serverId,
      identityId: record.identityRefId,
      personality: record.playerPersonality,
      lookInfo: record.look ?? null,
      guildId: longToNumber(record.guildId),
      isFriend: record.friend,
    });
  }

  static parseFriendInfo({ playerId, identityId, nickname, vipLevel, level, personality }: FriendRecord) {
    return new PlayerInfo({ playerId, identityId, nickname, vipLevel, level, personality, isFriend: true });
  }
}
