/** Data tables of guild promotion. Each day, members promote the guild in another street, alone or in pairs. */
import type { GameServerMsgRef as Template } from '../../src/core/config/GameServerMsgRefMgr';
import type { ResultCodeRef as Result } from '../../src/core/config/ResultCodeRefMgr';
import { eFnId } from '../../src/core/defs/eFnId';
import { eGameServerMsgRefId } from '../../src/core/defs/eGameServerMsgRefId';
import { eItem } from '../../src/core/defs/eItem';
import type { GuildPublicityConfigRef as Config } from '../../src/model/guild/config/GuildPublicityConfigRefMgr';
import type { GuildPublicityRef as Street } from '../../src/model/guild/config/GuildPublicityRefMgr';
import { stands } from './support/functions';
import { item, resource } from './support/itemRows';
import { say } from './support/sayings';
import { stack, stacks } from './support/stacks';

/**
 * Derives the rows of seven streets from a name, a text and one number, `order`, which scales the
 * count, the costs and the reward together. The remaining tables define the item that pays for a
 * round, the settings, the invitation and the tips.
 */
export const FunctionOpenRef = [stands(eFnId.guildPublicity), stands(eFnId.guildPublicityOneKey)];

const { GUILD_CONTRIBUTION, GOLD, DIAMONDS, GUILD_PUBLICITY_COUNT } = eItem;
/**
 * Only these three fields are taken over from `resource`; the item row gets no others from it.
 */
const { type, group, maxPile } = resource;

export const ItemRef = [
  item(GUILD_PUBLICITY_COUNT, '宣传帖', '上街为商会吆喝一回用去一张，过些时候又有。', 3, { type, group, maxPile }),
];

/**
 * `order` is not an id: two streets share 2 and two share 3. The position in the list identifies a
 * street.
 */
const streets: readonly (readonly [name: string, desc: string, order: number])[] = [
  ['花市', '卖花的姑娘嗓门亮，得比她们更亮。', 1],
  ['茶楼前', '说书先生歇口气的工夫，正好插一句。', 2],
  ['渡口', '南来北往的客人，听一句便带走一句。', 2],
  ['书院外', '读书人爱听好词，先把吆喝写成诗。', 3],
  ['灯市', '灯谜的谜底，都写成咱们商会的名字。', 3],
  ['绣坊街', '一条街的绣娘，都是将来的主顾。', 4],
  ['朱雀大街', '满城最宽的街，最响的锣鼓。', 5],
];

/**
 * A pair pays 60 gold per step of `order` instead of 100. For `order` 5 that is 300 against 500,
 * with a count of 40 and a reward of 35 contribution, 350 gold and 7 diamonds. `img` follows the
 * position, so moving a street also changes its picture.
 */
export const GuildPublicityRef: Street[] = streets.map(([name, desc, order], index) => ({
  refId: index + 1,
  name,
  desc,
  order,
  img: `street_${index + 1}`,
  count: 20 + 4 * order,
  singleCost: stack(GOLD, 100 * order),
  coopCost: stack(GOLD, 60 * order),
  publicityReward: stacks([GUILD_CONTRIBUTION, 10 + 5 * order], [GOLD, 100 + 50 * order], [DIAMONDS, 2 + order]),
}));

/**
 * `costItemId` must stay the id of the item defined above. The descriptions promise that pairs pay
 * less, which holds only while `coopCost` is below `singleCost`.
 */
export const GuildPublicityConfigRef: Config[] = [
  {
    refId: 1,
    inviteCD: 30,
    freeCount: 3,
    costItemId: GUILD_PUBLICITY_COUNT,
    costCount: 5,
    singleDesc: '一人一锣，想走哪条街便走哪条街。',
    coopDesc: '两人一唱一和，所得加倍，花费更省。',
  },
];

export const GameServerMsgRef: Template[] = [
  say(eGameServerMsgRefId.guildPublicity, '长街宣传缺一位同伴，谁与我同去吆喝几声？'),
];

export const ResultCodeRef: Result[] = [
  { refId: 2971, tip: '今日的宣传已经圆满' },
  { refId: 2972, tip: '今日的宣传已经开始了' },
  { refId: 2973, tip: '这份邀请已经有人应下了' },
  { refId: 2974, tip: '请先选择宣传的方式' },
];
