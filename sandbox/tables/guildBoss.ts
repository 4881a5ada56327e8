/** Data tables of the guild trial. Each week, the members of a guild fight a series of bosses together. */
import type { ResultCodeRef as Result } from '../../src/core/config/ResultCodeRefMgr';
import type { SystemDescRef as Rules } from '../../src/core/config/SystemDescRefMgr';
import { eEFFECT_TYPE } from '../../src/core/defs/eEFFECT_TYPE';
import { eFnId } from '../../src/core/defs/eFnId';
import { eGetWay } from '../../src/core/defs/eGetWay';
import { eItem } from '../../src/core/defs/eItem';
import { eSysType } from '../../src/core/defs/eSysType';
import { eUSE_TYPE } from '../../src/core/defs/eUSE_TYPE';
import type { EnemyRef as Enemy } from '../../src/model/fight/config/EnemyRefMgr';
import type { GuildBossRankRewardRef as Tier } from '../../src/model/guild/config/GuildBossRankRewardRefMgr';
import type { GuildBossRef as Boss } from '../../src/model/guild/config/GuildBossRefMgr';
import { GuildLevelRef } from './guild';
import { fightValues } from './mainline';
import { stands } from './support/functions';
import { givenBy, item, resource } from './support/itemRows';
import { stack, stacks } from './support/stacks';
import { talentCalled } from './support/story/cast';

/**
 * Turns one list of eight bosses into two tables that must agree: each `GuildBossRef` row carries
 * in `enemyId` the `groupId` of the matching `EnemyRef` row. Both come from the position in the
 * list, so its order is the order of the trial, and inserting a boss renumbers those after it. The
 * ranking rewards are built apart from the bosses, as one set of tiers for each guild level in
 * `GuildLevelRef`.
 */
export const FunctionOpenRef = [stands(eFnId.guildTrial), stands(eFnId.guildTechnology)];

const { GUILD_CONTRIBUTION, GOLD, DIAMONDS, GUILD_TRIAL_CHALLENGE, GUILD_TRIAL_CARD } = eItem;
const { type, group, maxPile } = resource;

/**
 * The card does not stand for a trial itself. Using it yields one challenge token, the item of the
 * first row.
 */
export const ItemRef = [
  item(GUILD_TRIAL_CHALLENGE, '试炼令', '进试炼塔一回用去一枚，每日零点补足。', 3, { type, group, maxPile }),
  item(GUILD_TRIAL_CARD, '试炼帖', '凭此帖可多进一回试炼塔。', 4, {
    useType: eUSE_TYPE.directUse,
    effectType: eEFFECT_TYPE.treasure,
    effectValue: stack(GUILD_TRIAL_CHALLENGE, 1),
    obtainMethod: givenBy(eGetWay.Guild_Shop),
  }),
];

/**
 * Base for the ids of the bosses. The eight groups get 13,001 to 13,008 and their enemies 130,011
 * to 130,081, so other enemy rows must keep out of both ranges.
 */
const GROUPS = 13_000;

/** Bosses with their power and health. By Sunday, a guild of ten members should have reached the fifth boss. */
const bosses: readonly (readonly [stage: string, name: string, title: string, power: number, hp: number])[] = [
  ['一层·山门', '石敢言', '守门石将', 1_500, 6_000],
  ['二层·竹林', '黎锦娘', '竹林绣客', 2_400, 16_000],
  ['三层·寒潭', '秦霜降', '寒潭冰使', 3_800, 40_000],
  ['四层·铁桥', '独孤雁', '铁桥镖头', 6_000, 90_000],
  ['五层·雷台', '拓跋烈', '雷台关主', 9_500, 200_000],
  ['六层·云阁', '叶轻舟', '云阁舟子', 15_000, 420_000],
  ['七层·星宫', '东方既白', '星宫观主', 24_000, 900_000],
  ['八层·天阙', '李重楼', '天阙楼主', 38_000, 2_000_000],
];

/**
 * `reward` grows faster than `battleReward`. For the fifth boss, `index` is 4: a battle gives 60
 * contribution and 300 gold, while `reward` holds 220 contribution and 60 diamonds.
 */
export const GuildBossRef: Boss[] = bosses.map(([name], index) => ({
  refId: index + 1,
  name,
  enemyId: GROUPS + index + 1,
  battleReward: stacks([GUILD_CONTRIBUTION, 20 + 10 * index], [GOLD, 100 + 50 * index]),
  reward: stacks([GUILD_CONTRIBUTION, 60 + 40 * index], [DIAMONDS, 20 + 10 * index], [eItem.ZhaoMuQuan, 1]),
}));

/**
 * The name is also the key by which `talentCalled` finds the character, so a renamed boss needs a
 * character of that name in the cast. The level follows from the power: 9,500 / 50 = 190.
 */
export const EnemyRef: Enemy[] = bosses.map(([, name, title, power, hp], index) => ({
  refId: 10 * (GROUPS + index + 1) + 1,
  groupId: GROUPS + index + 1,
  talentId: talentCalled(name).talentId,
  title,
  hp,
  level: Math.round(power / 50),
  effect: fightValues(power),
}));

/**
 * Both ends of a tier are inclusive, and the tiers follow each other without gaps. Rank 40 is
 * enough, because the largest guild in `GuildLevelRef` has 10 + 2 * 9 = 28 members.
 */
const tiers: readonly (readonly [from: number, to: number, share: number])[] = [
  [1, 1, 5],
  [2, 2, 4],
  [3, 3, 3],
  [4, 10, 2],
  [11, 40, 1],
];

/**
 * The ids stay unique as long as there are at most ten tiers. For first place in a guild of level
 * 3, the id is 30 and the reward is 5 * 70 = 350 contribution and 5 * 8 = 40 diamonds.
 */
export const GuildBossRankRewardRef: Tier[] = GuildLevelRef.flatMap(({ refId: guildLevel }) =>
  tiers.map(([rank, rank2, share], index) => ({
    refId: 10 * guildLevel + index,
    guildLevel,
    rank,
    rank2,
    reward: stacks([GUILD_CONTRIBUTION, share * (40 + 10 * guildLevel)], [DIAMONDS, share * (5 + guildLevel)]),
  })),
);

export const SystemDescRef: Rules[] = [
  {
    refId: eSysType.guildTrial,
    desc: '合力试炼_全会共战一位守将，伤势一周不愈，倒下后便可挑战下一层。_胜负皆有犒赏，守将倒下时人人可领一份。<br><br>试炼令_每日补足3枚，可另行购买。本周交过手后可扫荡。<br><br>伤害排名_每周一零点按本周伤害发放奖励。',
  },
];

export const ResultCodeRef: Result[] = [
  { refId: 2941, tip: '商会等级不足，试炼塔尚未开启' },
  { refId: 2942, tip: '塔顶守将已经倒下，下周再来' },
  { refId: 2943, tip: '本周无该关卡挑战记录，无法扫荡' },
  { refId: 2944, tip: '守将尚未倒下' },
  { refId: 2945, tip: '还没有可以上阵的门客' },
];
