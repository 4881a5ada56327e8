/** Data of the logged-in player. The login reply fills it, and the server's pushes keep it up to date. */
import { PlayerLevelRefMgr } from '../../core/config/PlayerLevelRefMgr';
import type { CmdPlayerAttrVO, CmdPlayerPersonality, CmdPlayerVO, CmdPrankInfo } from '../../gen/proto/player_pb';
import { CmdPlayerPersonalityType } from '../../runtime/net/protocol/enums';
import { attrValue } from './attrValue';

/** Portrait, portrait frame, speech bubble or title of a player. `refId` is 0 if the player has chosen none. */
export type Personality = Pick<CmdPlayerPersonality, 'type' | 'refId'>;

/** Maps player attributes to item types. For example, `avatarId` holds the ID of an item of the type `avatar`. */
const wornIds = new Map<string, CmdPlayerPersonalityType>([
  ['avatarId', CmdPlayerPersonalityType.avatar],
  ['avatarFrameId', CmdPlayerPersonalityType.avatarFrame],
  ['chatBubbleId', CmdPlayerPersonalityType.chatBubble],
  ['titleId', CmdPlayerPersonalityType.designation],
]);

/** Has the fields of the login reply, with 64-bit integers converted to plain numbers. */
export class PlayerData {
  declare playerId: number;
  declare nickname: string;
  declare declaration: string;
  declare level: number;
  declare identityRefId: number;
  declare vipLevel: number;
  declare vipExp: number;
  /** All payments of the player, in yuan. */
  declare accCharge: number;
  /** All payments of the player, in hundredths of a yuan. */
  declare cumulativeCharge: number;
  /** Payments of today, converted to diamonds. */
  declare cumulativeChargeDaily: number;
  declare cumulativeChargeVipExp: number;
  /** 0 if the player isn't in a guild. */
  declare guildId: number;
  declare guildLevel: number;
  declare nextCanCreateGuildTime: number;
  declare personality: Personality[];
  declare autoForward: boolean;
  declare sweepTaskFlag: boolean;
  declare buildingTenCount: boolean;
  declare activityNoticeSwitch: boolean;
  declare dailyReward: boolean;
  /** When the next visitor comes to the council hall, or to one of the player's shops if the hall is full. */
  declare nextFixedTime: number;
  /**
   * Seconds that the player was away before this login. Some servers send the time of the logout instead: see
   * `timeAway`.
   */
  declare lastOfflineTime: number;
  declare lastLoginTime: number;
  declare registerTime: number;
  /** Seconds that the player spent in the game today before this login. */
  declare dailyOnlineTime: number;
  declare makeMoneySpeed: number;
  declare arenaMaxRank: number;
  /** True on servers where the reviewers of an app store test the game. */
  declare isAuditServer: boolean;
  declare prank: CmdPrankInfo | undefined;

  /** `vo` is the login reply. It stays available for fields that this class doesn't declare. */
  constructor(readonly vo: CmdPlayerVO) {
    // `for…in` also finds fields that the server left out: the message inherits their default values.
    for (const name in vo) if (!name.startsWith('$')) this.set(name, vo[name as keyof CmdPlayerVO]);
  }

  get avatarId() {
    return this.worn(CmdPlayerPersonalityType.avatar);
  }

  get avatarFrameId() {
    return this.worn(CmdPlayerPersonalityType.avatarFrame);
  }

  get chatBubbleId() {
    return this.worn(CmdPlayerPersonalityType.chatBubble);
  }

  get titleId() {
    return this.worn(CmdPlayerPersonalityType.designation);
  }

  get playerLevelRef() {
    return PlayerLevelRefMgr.it.getPlayerLevelRefById(this.level);
  }

  /** Returns how many more times the player can play this prank. */
  getPrankCount(interactionId: number) {
    return this.prank?.counts[interactionId - 1] ?? 0;
  }

  /** Applies changed attributes. Skips attributes that this class doesn't have, and values whose type doesn't match. */
  update(attrs: readonly CmdPlayerAttrVO[]) {
    for (const attr of attrs) {
      const value = attrValue(attr);
      const type = wornIds.get(attr.key);
      if (value === null) continue;
      if (type) this.setPersonality({ type, refId: Number(value) });
      else if (this.holds(attr.key, typeof value)) this.set(attr.key, value);
    }
  }

  setPersonality({ type, refId }: Personality) {
    this.personality = [...this.personality.filter((worn) => worn.type !== type), { type, refId }];
  }

  private worn(type: CmdPlayerPersonalityType) {
    return this.personality.find((worn) => worn.type === type)?.refId ?? 0;
  }

  private holds(name: string, type: string) {
    return Object.hasOwn(this, name) && typeof this[name as keyof this] === type;
  }

  private set(name: string, value: unknown) {
    (this as Record<string, unknown>)[name] = typeof value === 'bigint' ? Number(value) : value;
  }
}
