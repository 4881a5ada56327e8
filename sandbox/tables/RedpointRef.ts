/**
 * Sample data table of limits for badges (red dots on buttons): a badge appears when this many attempts or rewards are
 * waiting. Many attempts refill with time, so their badges would otherwise show too often.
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
