/** Data tables of the weekly guild feast: its days, dishes, rewards and messages. */
import type { GameServerMsgRef as Template } from '../../src/core/config/GameServerMsgRefMgr';
import type { GetAwayRef as Way } from '../../src/core/config/GetAwayRefMgr';
import type { ItemRef as Item } from '../../src/core/config/ItemRefMgr';
import type { ResultCodeRef as Result } from '../../src/core/config/ResultCodeRefMgr';
import { Day, Hour, Minute } from '../../src/core/defs/Constants';
import { eFnId } from '../../src/core/defs/eFnId';
import { eFUNCTION_TYPE } from '../../src/core/defs/eFUNCTION_TYPE';
import { eGameServerMsgRefId } from '../../src/core/defs/eGameServerMsgRefId';
import { eGetWay } from '../../src/core/defs/eGetWay';
import { eItem } from '../../src/core/defs/eItem';
import { eUSE_TYPE } from '../../src/core/defs/eUSE_TYPE';
import type {
  GuildFeastConfigRef as Config,
  GuildFeastTaskRef as Dish,
  GuildFeastDonateRef as Tier,
  GuildFeastTimeRef as Time,
} from '../../src/model/guild/config/GuildFeastRefMgr';
import { CmdGuildFeastStatus } from '../../src/runtime/net/protocol/enums';
import { feastDishes } from './support/feastDishes';
import { stands } from './support/functions';
import { givenBy, item } from './support/itemRows';
import { link, say } from './support/sayings';
import { stack, stacks } from './support/stacks';

/**
 * Describes a weekly event in four phases: applying, choosing a host, preparing dishes and the
 * feast itself. `feastDishes` is the common source of the dish items and the preparation tasks, so
 * a dish added there appears in both tables, and also in the guild shop. Durations are written
 * with the millisecond constants and pass through `seconds` before they enter a table. Phase ends
 * and the default opening time count from Monday at 0:00.
 */
const { GUILD_CONTRIBUTION, GOLD, DIAMONDS } = eItem;
/**
 * The tables expect seconds, while `Day`, `Hour` and `Minute` are milliseconds: `seconds(5 *
 * Minute)` is 300.
 */
const seconds = (ms: number) => ms / 1000;

export const FunctionOpenRef = [stands(eFnId.guildFeast)];

export const GetAwayRef: Way[] = [
  { id: eGetWay.GuildFeastUserItem, name: '花朝宴', jumpClass: eFnId.guildFeast, showJump: 1 },
];

/**
 * `effect` holds the id of the jump row above, which ties each dish to the feast screen. The items
 * themselves come from the guild shop.
 */
export const ItemRef: Item[] = feastDishes.map(({ itemId, name, desc }) =>
  item(itemId, name, desc, 3, {
    functionType: eFUNCTION_TYPE.Feast,
    useType: eUSE_TYPE.getItemUse,
    effect: eGetWay.GuildFeastUserItem,
    obtainMethod: givenBy(eGetWay.Guild_Shop),
  }),
);

/** Settings of the feast. If the host chooses no other time, it begins on Sunday at 20:00. */
export const GuildFeastConfigRef: Config[] = [
  {
    refId: 1,
    voteNum: 2,
    voteReward: stack(GUILD_CONTRIBUTION, 10),
    defaultOpenTime: seconds(6 * Day + 20 * Hour),
    feastSustainTime: seconds(Hour),
    displayFeastNum: 12,
    feastBaseReward: stack(GUILD_CONTRIBUTION, 15),
    feastBaseRewardInterval: seconds(5 * Minute),
    baseRewardCount: 10,
    foodIntervalTime: seconds(Minute),
    fireworkCost: stack(GOLD, 200),
    fireworkReward: stack(GUILD_CONTRIBUTION, 4),
    fireworkLimit: 20,
    fireworkWatchReward: stack(GUILD_CONTRIBUTION, 1),
  },
];

const { Guild_Feast_Apply, Guild_Feast_Vote, Guild_Feast_Task, Guild_Feast_Open } = CmdGuildFeastStatus;

/**
 * A row gives only the end of its phase, so a phase begins where the one before it ends, and the
 * ends must rise. The default opening time, 6 * 86,400 + 20 * 3,600 = 590,400, lies between the
 * last two ends, 518,400 and 604,800. With its length of one hour, such a feast finishes at
 * 594,000, still within the week.
 */
export const GuildFeastTimeRef: Time[] = [
  { refId: Guild_Feast_Apply, name: '报名', desc: '周一至周二', endTime: seconds(2 * Day) },
  { refId: Guild_Feast_Vote, name: '推选', desc: '周三', endTime: seconds(3 * Day) },
  { refId: Guild_Feast_Task, name: '备宴', desc: '周四至周六', endTime: seconds(6 * Day) },
  { refId: Guild_Feast_Open, name: '开宴', desc: '周日', endTime: seconds(7 * Day) },
];

/**
 * The place of a dish in `feastDishes` sets its reward, so reordering the dishes also changes what
 * they pay. The third dish, with `index` 2, gives 30 contribution, 400 gold and 5 diamonds.
 */
export const GuildFeastTaskRef: Dish[] = feastDishes.map(({ itemId, name, task }, index) => ({
  refId: index + 1,
  name,
  desc: task,
  count: 20,
  itemId,
  icon: String(itemId),
  reward: stacks([GUILD_CONTRIBUTION, 20 + 5 * index], [GOLD, 200 + 100 * index], [DIAMONDS, 5]),
}));

/**
 * Each number is the count that a tier requires, in rising order. The last tier, 40, gives 20 + 20
 * * 4 = 100 contribution and 5 + 5 * 4 = 25 diamonds.
 */
export const GuildFeastDonateRef: Tier[] = [3, 8, 15, 25, 40].map((count, index) => ({
  refId: index + 1,
  count,
  reward: stacks([GUILD_CONTRIBUTION, 20 + 20 * index], [DIAMONDS, 5 + 5 * index]),
}));

/**
 * The first two texts each have one `%s`, for what is still lacking and for the opening time. The
 * third has none and is complete as it stands.
 */
export const GameServerMsgRef: Template[] = [
  say(
    eGameServerMsgRefId.guildFeastRaise,
    `花朝宴还缺<font color="#b23a22">%s</font>，各位添一道！${link('[前往备宴]')}`,
  ),
  say(eGameServerMsgRefId.guildFeastSetOpen, '花朝宴定在周日<font color="#b23a22">%s</font>开席，各位莫要来迟。'),
  say(eGameServerMsgRefId.guildFeastOpen, '花朝宴开席了，快来入座！'),
];

/**
 * The text of 2994 is nothing but a placeholder, so its whole wording has to be supplied with the
 * result.
 */
export const ResultCodeRef: Result[] = [
  { refId: 2985, tip: '还没到这一步，请看花朝宴的日程' },
  { refId: 2986, tip: '您的家园还不能设宴' },
  { refId: 2987, tip: '您已经报过名了' },
  { refId: 2988, tip: '此人没有报名' },
  { refId: 2989, tip: '只有东道主才能定开席的时辰' },
  { refId: 2990, tip: '这个时辰不合适，请另选一个' },
  { refId: 2991, tip: '宴席还没有开，或是已经散了' },
  { refId: 2992, tip: '这道菜还没有上桌' },
  { refId: 2993, tip: '这道菜不在菜单上' },
  { refId: 2994, tip: '{0}' },
];
