/**
 * Data tables of famous talents: characters in four cities, whom players visit for rewards. The player's intimacy with
 * the soulmate of a city unlocks more talents there.
 */
import type { GetAwayRef as Way } from '../../src/core/config/GetAwayRefMgr';
import type { ResultCodeRef as Result } from '../../src/core/config/ResultCodeRefMgr';
import type { SystemDescRef as Rules } from '../../src/core/config/SystemDescRefMgr';
import { ESoulmateId } from '../../src/core/defs/ESoulmateId';
import { eFnId } from '../../src/core/defs/eFnId';
import { eGetWay } from '../../src/core/defs/eGetWay';
import { eItem } from '../../src/core/defs/eItem';
import type { GlobalTalentCityRef as City } from '../../src/model/globalTalent/config/GlobalTalentCityRefMgr';
import type { GlobalTalentLevelRef as Level } from '../../src/model/globalTalent/config/GlobalTalentLevelRefMgr';
import type { GlobalTalentRef as Row } from '../../src/model/globalTalent/config/GlobalTalentRefMgr';
import { stands } from './support/functions';
import { stack } from './support/stacks';

export const keys = { GlobalTalentRef: ['talentRefId'], GlobalTalentLevelRef: ['refId', 'talentRefId'] };

export const FunctionOpenRef = [
  stands(eFnId.globalTalent, { name: '君山会' }),
  stands(eFnId.GlobalTalentAuto, { name: '一键拜访' }),
  stands(eFnId.GlobalTalentDouble, { name: '，拜访所得的亲密翻倍' }),
];

export const GetAwayRef: Way[] = [
  { id: eGetWay.Global_Talent, name: '君山会', jumpClass: eFnId.globalTalent, showJump: 1 },
];

/**
 * Players can visit a city's four famous talents (characters) once they have this much intimacy with the city's
 * soulmate. New players own enough presents to reach the first two values.
 */
const DOORS = [0, 60, 300, 820];

const cities = [
  {
    name: '金陵',
    desc: '秦淮灯影，六朝旧梦。茶香从早飘到晚。',
    master: '金陵府尹',
    soulmate: ESoulmateId.MY,
    level: 9,
    talents: [900003, 900005, 900006, 900007],
  },
  {
    name: '雁门',
    desc: '关外风雪，关内热酒。来客不问姓名。',
    master: '雁门守将',
    soulmate: ESoulmateId.SGMY,
    level: 9,
    talents: [900017, 900013, 900015, 900016],
  },
  {
    name: '洛水',
    desc: '三十六桥明月，七十二窑炉火。',
    master: '洛水河伯',
    soulmate: ESoulmateId.STH,
    level: 13,
    talents: [900023, 900027, 900025, 900026],
  },
  {
    name: '越溪',
    desc: '山花照水，海船归港。歌声比人先到。',
    master: '越溪社首',
    soulmate: ESoulmateId.LY,
    level: 10,
    talents: [900034, 900036, 900035, 900037],
  },
];

export const GlobalTalentCityRef: City[] = cities.map(({ name, desc, master, soulmate, level }, index) => ({
  refId: index + 1,
  name,
  desc,
  master,
  soulMateRefId: soulmate,
  unlockLevelRefId: level,
}));

export const GlobalTalentRef: Row[] = cities.flatMap(({ talents }, index) =>
  talents.map((talentRefId, sort) => ({
    talentRefId,
    cityRefId: index + 1,
    soulMateIntimacy: DOORS[sort],
    sort: sort + 1,
  })),
);

/**
 * Intimacy levels of a famous talent, a character whom players visit. The rewards are items for recruiting this
 * character (`tokens`), and items that players exchange for other talents (`more`).
 */
const levels: readonly (readonly [target: number, visits: number, tokens: number, more: string, desc: string])[] = [
  [0, 3, 0, '', '初次登门，奉清茶一盏。'],
  [50, 3, 5, stack(eItem.BigFour1, 1), '已是熟客，门房见了便笑。'],
  [150, 4, 8, stack(eItem.BigFour2, 1), '书房对坐，每日可多访一次。'],
  [300, 4, 12, stack(eItem.BigFour1, 2), '以名帖相赠，引为知交。'],
  [500, 5, 20, stack(eItem.BigFour2, 2), '推心置腹，随时可来。'],
];

export const GlobalTalentLevelRef: Level[] = GlobalTalentRef.flatMap(({ talentRefId }) =>
  levels.map(([targetIntimacy, strengthLimit, tokens, more, desc], index) => ({
    refId: index + 1,
    talentRefId,
    targetIntimacy,
    strengthLimit,
    levelReward: tokens ? `${stack(talentRefId + 10000, tokens)},${more}` : '',
    desc,
  })),
);

export const ResultCodeRef: Result[] = [
  { refId: 3001, tip: '他还不肯见您' },
  { refId: 3002, tip: '拜访次数不足' },
  { refId: 3003, tip: '购买次数达到上限' },
  { refId: 3004, tip: '亲密度不足' },
  { refId: 3005, tip: '奖励已经领取过了' },
];

export const SystemDescRef: Rules[] = [
  {
    refId: 14,
    desc: '拜访名士_与城中知己的亲密度越高，愿意见您的名士越多。_每次拜访需一张拜帖，并用去一次拜访次数，次数每日零点恢复。<br><br>亲密奖励_与名士的亲密度每升一级，可领取一份谢礼，其中有他的碎片。<br><br>关注_关注的名士可在关注列表中一并拜访。',
  },
];
