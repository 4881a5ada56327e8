/** The city's spokesman: what the wealth is made of that decides who it is. */
import type { SpokesmanRankRef as Wealth } from '../../src/model/spokesman/SpokesmanRankRefMgr';
import { CmdKfRankType } from '../../src/runtime/net/protocol/enums';

/** Of one city, by `CHALLENGE_RANK_TYPE`: power and recruits. */
const ownContests = [2, 17];
const contestsAcross = [CmdKfRankType.kfActivityMakeMoney, CmdKfRankType.kfActivityPower];

type Tier = readonly [rank1: number, rank2: number, wealth: number];
const podium: readonly Tier[] = [
  [1, 1, 1000],
  [2, 2, 700],
  [3, 3, 500],
  [4, 10, 300],
];
const ownTiers: readonly Tier[] = [...podium, [11, 30, 120], [31, 100, 40]];
const tiersAcross: readonly Tier[] = [...podium, [11, 50, 120], [51, 200, 40]];

export const SpokesmanRankRef: Wealth[] = [
  ...ownContests.flatMap((newType) => ownTiers.map((tier) => ({ newType, tier }))),
  ...contestsAcross.flatMap((newType) => tiersAcross.map((tier) => ({ newType, tier }))),
].map(({ newType, tier: [rank1, rank2, sc] }, index) => ({ refId: index + 1, newType, type: 0, rank1, rank2, sc }));
