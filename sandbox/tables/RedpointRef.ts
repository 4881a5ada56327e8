/**
 * Data table that sets when badges (red dots on buttons) appear. In most rows, `count` is how many attempts the player
 * must have left. For `ArenaReward` and `FashionShow`, it is how many minutes must have passed since the player last
 * claimed the reward.
 */
import { EnumRp } from '../../src/core/defs/EnumRp';
import type { RedpointRef as Row } from '../../src/redpoint/RpRefMgr';

export const keys = { RedpointRef: ['type'] };

export const RedpointRef: Row[] = [
  { type: EnumRp.Investment, count: 1 },
  { type: EnumRp.Bargain, count: 3 },
  { type: EnumRp.LeafEvent, count: 4 },
  { type: EnumRp.Arena, count: 5 },
  { type: EnumRp.ArenaReward, count: 60 },
  { type: EnumRp.GlobalTalent, count: 5 },
  { type: EnumRp.FashionShow, count: 60 },
  { type: EnumRp.GuildFeast, count: 1 },
  { type: EnumRp.KfInvest, count: 1 },
  { type: EnumRp.Yytd, count: 5 },
  { type: EnumRp.GuildPublicity, count: 1 },
];
