/** Tests what happens to rewards, tickets and players' data when a timed activity ends. */
import { mkdtempSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { beforeEach, expect, it } from 'vitest';
import { Day } from '../../src/core/defs/Constants';
import { eItem } from '../../src/core/defs/eItem';
import { CmdCode } from '../../src/runtime/net/CmdCode';
import { CmdBuyType, CmdEnumActivityType, CmdPayType, TreasureCostType } from '../../src/runtime/net/protocol/enums';
import { type Sky, skies } from '../tables/support/skies';
import { stack } from '../tables/support/stacks';
import { type Calendar, OVER, type Round, rounds, roundsOf } from './activities';
import { joined } from './allFeatures';
import { pay } from './features/recharge';
import { GameServer } from './GameServer';
import type { Player } from './Player';
import { BAD_REQUEST, NOT_DONE } from './refusals';
import { weeks } from './turns';

let server: GameServer;
let ning: Awaited<ReturnType<GameServer['join']>>;
// Every test gets a new server without a file and a player who has just joined, so clock changes
// and payments don't carry over to the next test.
beforeEach(async () => {
  server = new GameServer();
  ning = await server.join('ning', { level: 8 });
});

it('sends unclaimed daily rewards by mail', async () => {
  const [{ activityId }] = roundsOf(server, CmdEnumActivityType.LimitBuyGiftActivity);
  await ning.ask(CmdCode.LimitBuyGiftActivityBuy, { activityId, refId: 1, buyCount: 1 });
  await ning.ask(CmdCode.LimitBuyGiftActivityDayReward, { activityId, refId: 1 });
  server.ahead(28 * Day);
  await ning.ask(CmdCode.HeartBeat);
  // Collects the attachments of all mails that the player has received so far. The check below
  // compares whole attachments, so one mail must contain exactly this reward, while other mails
  // are allowed.
  const letters = ning.heard(CmdCode.EmailAddBc).map(({ email }) => email?.attachment);
  expect(letters).toContain('1_100005_600');
});

it('sends the rewards for the day’s payments by mail at midnight, unless they were claimed', async () => {
  const [{ activityId }] = roundsOf(server, CmdEnumActivityType.DailyRecharge);
  const { gameOrderId } = await ning.ask(CmdCode.GetGameOrderId, {
    payType: CmdPayType.DoubleDiamond,
    productId: 1002,
  });
  pay(server, gameOrderId, 3_000);
  // Claims one of the rewards that the payment has earned. The mail must contain only the others.
  await ning.ask(CmdCode.DailyRechargeReward, { activityId, refId: 1 });
  server.ahead(2 * Day);
  await ning.ask(CmdCode.HeartBeat);
  // Other activities may send mail for the same payment, so only mails that mention the daily
  // recharge count.
  const letters = ning.heard(CmdCode.EmailAddBc).filter(({ email }) => email?.content.includes('每日充值'));
  // The clock moved by two days, but there must be exactly one mail: the second day had no
  // payment.
  expect(letters.map(({ email }) => email?.attachment)).toEqual(['1_200118_1,1_100005_1500']);
});

it.each([
  ['妙手翻牌', eItem.FlopCost],
  ['琉璃宝塔', eItem.XiangNang],
])('mails the payment reward of the activity %s, with tickets except on the last day', async (name, ticket) => {
  const lan = await server.join('lan', { level: 12 });
  const attachments: string[] = [];
  // Pays the same amount on each of three days and moves past midnight each time, so the
  // attachments differ only because of the day.
  for (let day = 1; day <= 3; day++) {
    const { gameOrderId } = await lan.ask(CmdCode.GetGameOrderId, {
      payType: CmdPayType.DoubleDiamond,
      productId: 1001,
    });
    pay(server, gameOrderId, 600);
    server.ahead(Day);
    await lan.ask(CmdCode.HeartBeat);
    // `heard` also returns the mails of earlier days, so the newest one with this title is taken.
    // If the third day brought no mail, this would find the second day's again, and its tickets
    // would make the check fail.
    const letter = lan.heard(CmdCode.EmailAddBc).findLast(({ email }) => email?.title === `${name}·每日奖励`);
    attachments.push(letter?.email?.attachment ?? '');
  }
  expect(attachments.map((goods) => goods.includes(`1_${ticket}_10`))).toEqual([true, true, false]);
  // The last day must still bring a reward, just without tickets. The empty string that stands for
  // a missing mail doesn't match.
  expect(attachments[2]).toMatch(/^1_/);
});

it('mails the free items that a payment earns in the item contest, but only until the contest ends', async () => {
  const lan = await server.join('lan', { level: 13 });
  const letters = () => lan.heard(CmdCode.EmailAddBc).filter(({ email }) => email?.title === '三城品茗·每日奖励');
  const sent: (string | undefined)[][] = [];
  // Makes the same payment on two days in a row. Only the first is early enough to earn free items
  // that can still be used in the contest.
  for (const _ of [1, 2]) {
    const payment = { payType: CmdPayType.DoubleDiamond, productId: 1002 };
    pay(server, (await lan.ask(CmdCode.GetGameOrderId, payment)).gameOrderId, 3_000);
    server.ahead(Day);
    await lan.ask(CmdCode.HeartBeat);
    // Records all mails up to this day, not just the new ones. Two equal lists therefore mean that
    // the second payment brought no further mail.
    sent.push(letters().map(({ email }) => email?.attachment));
  }
  expect(sent).toEqual([['1_201323_2'], ['1_201323_2']]);
});

it('lets players claim rewards for a series of days with payments even after the series has ended', async () => {
  const [{ activityId }] = roundsOf(server, CmdEnumActivityType.SkyGift);
  for (let day = 0; day < 3; day++) {
    // Counts the payment directly, without an order, because only the number of days in a row
    // matters here.
    server.count(server.world.byOpenId('ning') as Player, 'pay', 600);
    server.ahead(Day);
  }
  // The loop has already moved to the day after the last payment. This step lets that day pass
  // without one, so the series is really over.
  server.ahead(Day);
  const claim = async (taskId: number) =>
    (await ning.ask(CmdCode.SkyGiftRechargeCounttaskReward, { activityId, taskId })).rechargeCountTaskInfo;
  expect(await claim(11)).toMatchObject({ continuityDays: 3 });
  // The finished series stays at 3 after the first claim and falls to 0 only with this one. The
  // next claim is then refused because no days are left.
  expect(await claim(13)).toMatchObject({ continuityDays: 0, rewardedCountIds: [11, 13] });
  await expect(claim(15)).rejects.toMatchObject({ code: NOT_DONE });
});

it('sends the unclaimed rewards of every activity by mail', async () => {
  const lan = await server.join('lan', { level: 16 });
  await lan.ask(CmdCode.GetDynamicActivityInfo);
  // `lan` sends requests like a client, while `her` is the same player in the server's data, which
  // `give` and `count` need.
  const her = server.world.byOpenId('lan') as Player;
  server.give(her, [
    [eItem.TREASURE, 9],
    [eItem.DIAMONDS, 5_000],
  ]);
  const [hunt, wheel] = [CmdEnumActivityType.Treasure, CmdEnumActivityType.LuckyTurn].map(
    (type) => roundsOf(server, type)[0].activityId,
  );
  // Draws prizes in two activities so that they have progress to reward. Nothing is claimed
  // afterwards, so everything earned must arrive by mail.
  await lan.ask(CmdCode.DynamicTreasure, { activityId: hunt, costType: TreasureCostType.TenTreasure });
  for (const buyType of [CmdBuyType.One_Times, CmdBuyType.Ten_Times])
    await lan.ask(CmdCode.LuckyTurnDigs, { activityId: wheel, buyType });
  // Reports a high number of each deed at once, instead of sending a hundred requests for each.
  for (const deed of ['hire', 'visitor', 'extend', 'recruit'] as const) server.count(her, deed, 100);
  server.count(her, 'spend', 50_000, eItem.DOLLAR);
  server.ahead(10 * Day);
  await lan.ask(CmdCode.HeartBeat);
  // This ending matches both the daily mails and those sent when an activity ends.
  const letters = lan.heard(CmdCode.EmailAddBc).flatMap(({ email }) => (email?.title?.endsWith('奖励') ? email : []));
  // Finds the names that the text puts in quotation marks. One mail can name several activities,
  // so each mail can give several names.
  const names = letters.flatMap(({ content }) => content?.match(/[^“”]+(?=”)/g) ?? []);
  expect(names).toEqual(
    expect.arrayContaining([
      '寻宝',
      '幸运转盘',
      '妙手翻牌',
      '鹊桥许愿',
      '节气华裳',
      '白露重逢',
      '七日庆典',
      '铜钱花费',
    ]),
  );
  // Activities that end at the same time share one mail.
  const ends = letters.flatMap(({ title, sendTime }) => (title?.endsWith('活动奖励') ? sendTime : []));
  // If two of these mails had the same time, the set would be smaller than the list.
  expect(new Set(ends).size).toBe(ends.length);
  // The mails contain no points of the finished activity round, because these would count in the next round.
  const goods = lan.heard(CmdCode.EmailAddBc).map(({ email }) => email?.attachment);
  // The underscores on both sides make sure that the whole item id is compared, not a part of a
  // longer number.
  expect(goods.join()).not.toContain(`1_${eItem.SEVEN_DAY_ACTIVITY_SCORE}_`);
  // The mails contain no tickets of activities that alternate week by week: players could use them only weeks later.
  const tickets = weeks.flat().flatMap((name) => joined.activities[name].currency ?? []);
  // An attachment lists its goods separated by commas, with the item id in second place:
  // `1_100005_600` gives 100005.
  const sent = goods.flatMap((text) => text?.split(',') ?? []).map((entry) => Number(entry.split('_')[1]));
  expect(sent.filter((refId) => tickets.includes(refId))).toEqual([]);
  // Each item is listed only once in a mail, even if several rewards contain it.
  const items = goods.map((text) => text?.split(',').map((entry) => entry.split('_')[1]) ?? []);
  expect(items.map((all) => new Set(all).size)).toEqual(items.map((all) => all.length));
  // The player's data for the finished activity rounds is deleted.
  const listed = rounds(server).map(({ activityId }) => activityId);
  const { limits, contestNews = {}, activities } = her.features;
  // A key can consist of several words separated by spaces, with the id of a round among them. So
  // all keys are split into single words first.
  const named = [limits, contestNews, activities].flatMap((kept) => Object.keys(kept).join(' ').split(' '));
  // Words made of letters, an underscore and a number, such as `skyGift_0`, are taken as ids of
  // rounds. Any that isn't listed now is left over from a finished round.
  expect(named.filter((word) => /^[a-zA-Z]+_\d+$/.test(word) && !listed.includes(word))).toEqual([]);
});

it('mails the battle pass and observatory rewards that finished but unclaimed tasks would have unlocked', async () => {
  // The last day of the battle pass, a timed activity with levels. The observatory is open on this day, too.
  server.ahead(27 * Day);
  // Joins only after the clock has moved, so she has just this last day to earn something in the
  // battle pass.
  const lan = await server.join('lan', { level: 16 });
  const her = server.world.byOpenId('lan') as Player;
  // Looks up which observatory is open on this day, because its star item and its first garment
  // are needed below.
  const sky = skies.find(({ fnId }) =>
    roundsOf(server, CmdEnumActivityType.observatory).some(
      ({ activity }) => activity.tables.observatoryConfigRef?.[0].fnId === fnId,
    ),
  ) as Sky;
  for (const activityId of ['easyPass_0', undefined]) await lan.ask(CmdCode.DynamicEasyPassInfo, { activityId });
  await lan.ask(CmdCode.ObservatoryInfo);
  server.count(her, 'visitor', 60);
  // Gives 100 of the 160 star splinters directly. The other 60 must come from tasks that are
  // finished but not claimed, so the reward depends on them being counted.
  server.give(her, [[sky.starId, 100]]);
  server.ahead(6 * Day);
  await lan.ask(CmdCode.HeartBeat);
  const goods = lan.heard(CmdCode.EmailAddBc).map(({ email }) => email?.attachment);
  // The player earned 160 star splinters and 140 experience: enough for the first reward of the observatory, and for
  // three levels of the battle pass.
  expect(goods.join()).toContain(stack(sky.suit.garments[0].refId, 1));
  expect(goods.join()).toContain(stack(eItem.EASY_PASS_EXCHANGE, 40));
});

it('refuses a guild member’s rank reward if the player added nothing to the guild’s score', async () => {
  await ning.ask(CmdCode.GuildApply);
  server.ahead(Day);
  const contests = roundsOf(server, CmdEnumActivityType.RankActivity);
  const { activityId, endTime } = contests.find(({ activity }) => activity.contest?.ofGuilds) as Round;
  // Moves the clock exactly to the end of the contest. `Math.max` keeps it from being set back if
  // the contest is already over.
  server.ahead(Math.max(0, endTime - server.now()));
  const claim = { activityId, guildReward: true };
  // The rank -1 means that the player isn't ranked. The same request data is then used to claim,
  // which must be refused.
  expect((await ning.ask(CmdCode.DynamicGuildMemberRank, claim)).curRank).toBe(-1);
  await expect(ning.ask(CmdCode.DynamicRankActivityReward, claim)).rejects.toMatchObject({ code: NOT_DONE });
});

/**
 * Requests that the client never sends. Its screens offer only one or ten prize draws at a time. In the card flip
 * (`Flop`), the only negative index is -1, for a random card.
 */
it.each([
  ['LuckyDraw', 'LuckyDraw', { buyType: 3 }],
  ['LuckyTurnDigs', 'LuckyTurn', { buyType: 3 }],
  ['SkyGiftDraw', 'SkyGift', { buyType: 0 }],
  ['EggMachineBuy', 'EggMachine', { type: 3 }],
  ['FlopTakeReward', 'Flop', { index: -2 }],
] as const)('refuses %s with a value that no screen sends', async (name, type, asked) => {
  // Uses the id of a round that is listed now, so that the refusal is about the value and not
  // about an unknown activity.
  const [{ activityId }] = roundsOf(server, CmdEnumActivityType[type]);
  await expect(ning.ask(CmdCode[name], { activityId, ...asked })).rejects.toMatchObject({ code: BAD_REQUEST });
});

it('refuses rewards for battle pass levels below the first, and for milestones if the activity has no milestones', async () => {
  const lan = await server.join('lan', { level: 16 });
  const [pass, season] = ['EasyPassActivity', 'normalClothing'] as const;
  const idOf = (type: keyof typeof CmdEnumActivityType) => roundsOf(server, CmdEnumActivityType[type])[0].activityId;
  // A check that only compares the reached level with the requested one would accept this, because
  // even level 0 is higher than -1.
  const level = lan.ask(CmdCode.DynamicEasyPassTakeLevelReward, { activityId: idOf(pass), level: -1 });
  await expect(level).rejects.toMatchObject({ code: NOT_DONE });
  const stages = lan.ask(CmdCode.RankStageAllReward, { activityId: idOf(season) });
  // The code differs from the one above: an activity without milestones answers as if it were
  // over, not as if something were still to be done.
  await expect(stages).rejects.toMatchObject({ code: OVER });
});

it('sends absent players mail only about activities that began before they left', async () => {
  // A week has 168 hours, so an activity that begins again every hour could otherwise send far
  // more than a hundred mails to a player who was away.
  server.ahead(7 * Day);
  await ning.ask(CmdCode.HeartBeat);
  const letters = ning.heard(CmdCode.EmailAddBc).filter(({ email }) => email?.title?.endsWith('活动奖励'));
  // Some activities began again every hour, but each of them sends at most one mail, so there are only a few.
  expect(letters.length).toBeLessThan(12);
});

/**
 * When an activity ends at midnight, clients still send these requests. Players would see an error reply, so the server
 * must not refuse them.
 */
it.each([
  'ClimbingInfo',
  'DailyRechargeInfo',
  'DyCumulativeChargeInfo',
  'DyLimitRewardActivityInfo',
  'DynamicFirstChargeInfoList',
  'DynamicOneYuanBuyInfoList',
  'DynamicRankActivityBuyInfo',
  'DyRechargeEggInfo',
  'LimitBuyGiftActivityInfo',
  'RankStageInfo',
  'SignInRechargeInfo',
  'TreasurePotInfo',
] as const)('answers %s for an activity that is over', async (name) => {
  // No activity has this id, so the server finds no round for it. An error reply would reject the
  // promise. Any other reply is enough, since its contents aren't checked.
  await expect(ning.ask(CmdCode[name], { activityId: 'gone_1' })).resolves.toBeTruthy();
});

it('lets similar activities alternate week by week if `takesTurns` is set', () => {
  const town = new GameServer({ takesTurns: true });
  const all = weeks.flat();
  // Adds the first week once more at the end, to check that the series starts again after its last
  // week.
  const seen = [...weeks, weeks[0]].map(() => {
    // Removes the number at the end, which differs between rounds: `skyGift_0` and `skyGift_7`
    // both become `skyGift`.
    const listed = rounds(town).map(({ activityId }) => activityId.replace(/_\d+$/, ''));
    town.ahead(7 * Day);
    // Filters the names from `weeks` instead of the listed ids. This leaves out activities that
    // don't alternate, and keeps the order of `weeks`, which the comparison needs.
    return all.filter((name) => listed.includes(name));
  });
  expect(seen).toEqual([...weeks, weeks[0]]);
});

it('keeps activities open until their end if they began before `takesTurns` was set', async () => {
  const file = join(mkdtempSync(join(tmpdir(), 'world-')), 'world.json');
  const before = new GameServer({ file });
  before.ahead(8 * Day);
  await (await before.join('ning')).ask(CmdCode.GetDynamicActivityInfo);
  const town = new GameServer({ file, takesTurns: true });
  const listed = (server: GameServer) => rounds(server).map(({ activityId }) => activityId);
  // The new server may list further activities, but none of those that were already open may be
  // missing.
  expect(listed(town)).toEqual(expect.arrayContaining(listed(before)));
  town.ahead(7 * Day);
  // A week later, the rounds that were kept open are over, and the activities of the first week
  // must no longer be listed.
  expect(listed(town).filter((id) => weeks[0].includes(id.replace(/_\d+$/, '')))).toEqual([]);
});

it('keeps a running activity open until its end, even if the activity was moved to another week', async () => {
  const file = join(mkdtempSync(join(tmpdir(), 'world-')), 'world.json');
  const before = new GameServer({ file, takesTurns: true });
  await (await before.join('ning')).ask(CmdCode.GetDynamicActivityInfo);
  // Enters the round in the saved calendar by hand, as if this activity had belonged to the
  // current week when the round began.
  before.world.known<Calendar>('calendar')?.listed.push('skyGift_0');
  // The calendar was changed outside a request, so it must be saved explicitly before the next
  // server reads the file.
  before.world.keep();
  const town = new GameServer({ file, takesTurns: true });
  const listed = () => rounds(town).flatMap(({ activityId: id }) => (id.startsWith('skyGift_') ? [id] : []));
  // Must be read before the clock moves, because `listed` returns the rounds of the current
  // moment.
  const first = listed();
  town.ahead(7 * Day);
  // The next activity round follows immediately, but has another id.
  expect([first, listed()]).toEqual([['skyGift_0'], ['skyGift_7']]);
});
