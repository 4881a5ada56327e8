/**
 * Data tables of guild donations: what members can donate, chests with rewards for the day's donations, and hammers
 * (items that give guild experience).
 */
import type { GetAwayRef as Way } from '../../src/core/config/GetAwayRefMgr';
import type { ResultCodeRef as Result } from '../../src/core/config/ResultCodeRefMgr';
import { eEFFECT_TYPE } from '../../src/core/defs/eEFFECT_TYPE';
import { eFnId } from '../../src/core/defs/eFnId';
import { eGetWay } from '../../src/core/defs/eGetWay';
import { eItem } from '../../src/core/defs/eItem';
import { eUSE_TYPE } from '../../src/core/defs/eUSE_TYPE';
import type { GuildConstructionBoxRef as Box } from '../../src/model/guild/config/GuildConstructionBoxRefMgr';
import type { GuildConstructionRef as Option } from '../../src/model/guild/config/GuildConstructionRefMgr';
import { givenBy, item } from './support/itemRows';
import { stack, stacks } from './support/stacks';

/**
 * Maps short tuples for three donation options and five chests to table rows. A donation gives the
 * guild experience and the member contribution; the chests have targets in daily guild experience,
 * and two of them hand out hammers, which give both again. Row ids come from positions in the
 * lists, so reordering a list gives its entries other ids.
 */
const { GUILD_CONTRIBUTION, GUILD_GOLD, GOLD, DIAMONDS } = eItem;
/**
 * The item rows and the chest rewards share these two ids, so a changed number reaches both.
 */
const [HAMMER, GREAT_HAMMER] = [200110, 200111];

export const GetAwayRef: Way[] = [
  { id: eGetWay.Guild_Juanxian, name: '商会捐献', jumpClass: eFnId.guild, showJump: 1 },
];

/**
 * Returns the fields of a hammer, an item that players use up for their guild. `effectValue` contains the guild
 * experience and the guild contribution that a hammer gives.
 */
const hammer = (effectValue: string) => ({
  useType: eUSE_TYPE.directUse,
  effectType: eEFFECT_TYPE.guildExp,
  effectValue,
  obtainMethod: givenBy(eGetWay.Guild_Juanxian),
});

export const ItemRef = [
  item(GUILD_CONTRIBUTION, '商会贡献', '为商会出过的力，一分一毫都记着，可换货，也可学艺。', 4, {
    obtainMethod: givenBy(eGetWay.Guild_Juanxian),
  }),
  item(GUILD_GOLD, '商会资金', '商会公中的银钱，人人添一把柴。', 4, { obtainMethod: givenBy(eGetWay.Guild_Juanxian) }),
  item(HAMMER, '经验锤', '会馆修缮用的木锤，敲一下，商会便旺一分。', 3, hammer('30_30')),
  item(GREAT_HAMMER, '高级经验锤', '包了铜的大锤，一锤定音。', 4, hammer('100_100')),
];

/**
 * `guildExp` and `contribution` are both plain numbers side by side, so the compiler does not
 * notice when they are swapped.
 */
type Own = readonly [name: string, cost: string, guildExp: number, contribution: number, count: number, cd: number];

const options: readonly Own[] = [
  ['添一块砖', stack(GOLD, 200), 20, 20, 5, 30],
  ['架一根梁', stack(DIAMONDS, 20), 60, 60, 3, 0],
  ['铸一口钟', stack(DIAMONDS, 60), 200, 200, 2, 0],
];

/**
 * `monthlyCardId` is counted like `refId`, so moving an option also ties it to a different monthly
 * card.
 */
export const GuildConstructionRef: Option[] = options.map(([name, cost, guildExp, contribution, count, cd], index) => ({
  refId: index + 1,
  name,
  cost,
  guildExp,
  count,
  cd,
  reward: stack(GUILD_CONTRIBUTION, contribution),
  monthlyCardId: index + 1,
}));

/**
 * Targets rise from chest to chest. Someone who uses up every `count` once brings 5 * 20 + 3 * 60
 * + 2 * 200 = 680 experience, which passes the second target but falls just short of the third.
 */
const boxes: readonly (readonly [target: number, reward: string])[] = [
  [150, stacks([GUILD_CONTRIBUTION, 20], [GOLD, 200])],
  [400, stacks([GUILD_CONTRIBUTION, 30], [HAMMER, 1])],
  [700, stacks([GUILD_CONTRIBUTION, 40], [DIAMONDS, 10])],
  [1_100, stacks([GUILD_CONTRIBUTION, 50], [eItem.ZhaoMuQuan, 1])],
  [1_600, stacks([GUILD_CONTRIBUTION, 80], [GREAT_HAMMER, 1], [DIAMONDS, 20])],
];

export const GuildConstructionBoxRef: Box[] = boxes.map(([targetDailyGuildExp, reward], index) => ({
  refId: index + 1,
  targetDailyGuildExp,
  reward,
}));

/**
 * 2931 stands apart from the donation tips: it tells members that the guild's level is too low for
 * learning more.
 */
export const ResultCodeRef: Result[] = [
  { refId: 2921, tip: '本日商会捐献人数已达到上限' },
  { refId: 2922, tip: '稍歇一会儿再来捐献' },
  { refId: 2923, tip: '今日的建设还不够开启此箱' },
  { refId: 2924, tip: '今日已提醒过两次了' },
  { refId: 2931, tip: '商会等级不足，暂时学不了更多' },
];
