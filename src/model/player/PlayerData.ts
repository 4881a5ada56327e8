/** The logged-in player's record as every feature reads it: made from the login's answer, kept current by the server's broadcast. */
import { PlayerLevelRefMgr } from '../../core/config/PlayerLevelRefMgr';
import type { CmdPlayerAttrVO, CmdPlayerPersonality, CmdPlayerVO, CmdPrankInfo } from '../../gen/proto/player_pb';
import { CmdPlayerPersonalityType } from '../../runtime/net/protocol/enums';
import { attrValue } from './attrValue';

/** One thing worn of each kind; 0 for nothing. */
export type Personality = Pick<CmdPlayerPersonality, 'type' | 'refId'>;

const wornIds = new Map<string, CmdPlayerPersonalityType>([
  ['avatarId', CmdPlayerPersonalityType.avatar],
  ['avatarFrameId', CmdPlayerPersonalityType.avatarFrame],
  ['chatBubbleId', CmdPlayerPersonalityType.chatBubble],
  ['titleId', CmdPlayerPersonalityType.designation],
]);

/** Under the names of the login record; 64-bit values are plain numbers here. */
export class PlayerData {
  declare playerId: number;
  declare nickname: string;
  declare declaration: string;
  declare level: number;
  declare identityRefId: number;
  declare vipLevel: number;
  declare vipExp: number;
  /** What was ever paid. */
  declare accCharge: number;
  /** In hundredths. */
  declare cumulativeCharge: number;
  declare cumulativeChargeDaily: number;
  declare cumulativeChargeVipExp: number;
  /** 0 without a guild. */
  declare guildId: number;
  declare guildLevel: number;
  declare nextCanCreateGuildTime: number;
  declare personality: Personality[];
  declare autoForward: boolean;
  declare sweepTaskFlag: boolean;
  declare buildingTenCount: boolean;
  declare activityNoticeSwitch: boolean;
  declare dailyReward: boolean;
  /** When the next building event comes that is sure to come. */
  declare nextFixedTime: number;
  /** How many seconds the player was away before this login. */
  declare lastOfflineTime: number;
  declare lastLoginTime: number;
  declare registerTime: number;
  /** Today's seconds before this login. */
  declare dailyOnlineTime: number;
  declare makeMoneySpeed: number;
  declare arenaMaxRank: number;
  /** The server is for a store's reviewers. */
  declare isAuditServer: boolean;
  declare prank: CmdPrankInfo | undefined;

  /** Keeps the login record, as it came, for what it alone tells. */
  constructor(readonly vo: CmdPlayerVO) {
    // Messages hold what nobody set as a default further up.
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

  /** How often an interaction may still be played on somebody. */
  getPrankCount(interactionId: number) {
    return this.prank?.counts[interactionId - 1] ?? 0;
  }

  /** Takes the attributes that changed; those that are no plain value of the record are passed over. */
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
