/**
 * Tests the welcome feast (接风宴), where guild members find ingredients, lay tables, and bargain with suppliers and a
 * merchant.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { recordOf, rounds } from '../../../../sandbox/game/activities';
import { error } from '../../../../sandbox/game/GameError';
import type { GameServer } from '../../../../sandbox/game/GameServer';
import { allGuilds, guildOf } from '../../../../sandbox/game/guilds';
import type { Player } from '../../../../sandbox/game/Player';
import { ingredients, LOOT_TICKET } from '../../../../sandbox/tables/support/receptionRound';
import { Day, Hour, Minute } from '../../../core/defs/Constants';
import { eFnId } from '../../../core/defs/eFnId';
import { eItem } from '../../../core/defs/eItem';
import { TimerUtils } from '../../../core/util/TimerUtils';
import { RPMgr } from '../../../framework/RPMgr';
import { EmailProxy } from '../../../model/email/EmailProxy';
import { FeastProxy } from '../../../model/feast/FeastProxy';
import { GuildProxy } from '../../../model/guild/GuildProxy';
import { RechargeProxy } from '../../../model/recharge/RechargeProxy';
import { RPPathMgr } from '../../../redpoint/RPPathMgr';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { SdkForTest } from '../../../sdk/SdkForTest';
import { SdkPlatform } from '../../../sdk/SdkPlatform';
import { game } from '../../../testing/game';
import type { TestPlayer } from '../../../testing/TestPlayer';

/**
 * Plays the feast against a simulated game server and compares screens, texts, badges, item counts
 * and refusals with expected values. Each test starts its own game, mostly through `enter`, which
 * sets the shared `player` and `server`. The other helpers read these variables, so the game has
 * to be started before they are called. Tests act by tapping buttons, or send requests through
 * `FeastProxy` directly to see what the server itself refuses. `player.wait` lets game time pass,
 * and `tryLuck` fixes the outcome of chance.
 */
const SILVER = 100_005;
const GUILD = 2;
/**
 * The names depend on the order of `ingredients`. The gap skips the third one, which no test here
 * needs.
 */
const [greens, fish, , wine, spice] = ingredients.map(({ itemRefId }) => itemRefId);

let player: TestPlayer;
let server: GameServer;

/**
 * Reads `FeastProxy.re` again on each call, so nothing is evaluated while the module loads, before
 * a test has started its game.
 */
const re = () => FeastProxy.re;
/** Returns true if the badge with this path is visible. */
const lit = (...parts: string[]) => RPMgr.isShow([RPPathMgr.prePath(eFnId.Feast), ...parts].join('.'));
/**
 * The loop ends only at `FeastMain`, so that screen must already be open below the dialogs.
 */
const clear = async () => {
  while (player.screen !== 'FeastMain') await player.close();
};

/** Opens the welcome feast for a player who is a member of a guild. */
async function enter(items: Record<number, number> = {}) {
  // `items` is spread last so that a test can override the defaults, for example with 0 diamonds
  // instead of 5000.
  const start = { level: 14, items: { [eItem.DIAMONDS]: 5000, [SILVER]: 20_000, ...items } };
  ({ player, server } = await game({ open: 'MainCityView', player: start }));
  await GuildProxy.re.sendGuildApplyReqMsg(GUILD);
  await player.wait(1000);
  await player.open('FeastMain');
  await player.wait(500);
  expect(player.screen).toBe('FeastEnterDialog');
  await player.tap('btnOK');
}

/** Adds another player to the guild. */
async function befriend() {
  const friend = await server.join('friend', { level: 30 });
  await friend.ask(CmdCode.GuildApply, { guildId: GUILD });
  await player.wait(500);
  return friend;
}

/** Waits until the replay of the battle has ended. Returns the screen that opens after it. */
async function watch() {
  // Matches `FightView`, `FightSkillView` and `FightLoadingView`, so the wait covers each stage of
  // a battle and stops at the first other screen.
  while (/^Fight(Skill|Loading)?View$/.test(player.screen)) await player.wait(2000);
  return player.screen;
}

/** Taps a button while `Math.random` always returns `chance`. */
async function tryLuck(chance: number, button: string) {
  // The fixed value applies just to what happens during the tap. Anything drawn afterwards is
  // random again.
  const random = vi.spyOn(Math, 'random').mockReturnValue(chance);
  await player.tap(button);
  random.mockRestore();
}

/** Searches for ingredients. `chance` decides what the player finds. */
async function search(chance: number) {
  // In these tests, 0 leads to chests (`EventSelect`), 0.4 to a request for help (`EventHelp`) and
  // 0.99 to a supplier (`EventBattle`).
  await tryLuck(chance, 'btnSearch');
  await player.wait(1000);
  return player.screen;
}

// Vitest runs the function returned by a `beforeEach` callback after the test, so spies don't leak
// into the next test, even if an assertion fails first.
beforeEach(() => () => vi.restoreAllMocks());

it('lets the player find chests, help people and buy more searches', async () => {
  await enter();
  // Array elements are evaluated from left to right, so the counter and the badge are read before
  // the search uses up one of the ten attempts.
  expect([player.text('lbSearches'), lit('event', 'event'), await search(0)]).toEqual(['10/10', true, 'EventSelect']);
  await player.tap('btnConfirm');
  // The first confirmation happens with no chest chosen and just produces a tip, which is saved
  // before the following steps can replace it. The second chest then costs 20 diamonds (5000 to
  // 4980), and the search badge goes out because 9 of 10 is no longer full.
  const seen = [player.tip()];
  await player.choose('list', 1);
  await player.tap('btnConfirm');
  await clear();
  expect([...seen, player.owns(fish), player.owns(eItem.DIAMONDS), lit('item'), lit('event', 'event')]).toEqual([
    '嘿嘿，你还没选宝箱呢',
    6,
    4980,
    true,
    false,
  ]);
  expect(await search(0.4)).toBe('EventHelp');
  await player.tap('btnConfirm');
  // Helping costs 150 silver, from 20,000 to 19,850, and brings 12 greens.
  expect([player.screen, player.owns(greens), player.owns(SILVER)]).toEqual(['FeastHelpRewardDialog', 12, 19_850]);
  await clear();
  // If the player closes the screen without a decision, the next search opens it again.
  await search(0);
  await player.close();
  expect([await player.refusal(re().sendReceptionEventSearch()), await search(0)]).toEqual([
    '先把眼前的事办妥，再去寻找',
    'EventSelect',
  ]);
  await player.tap('btnCancel');
  // Three searches have been used: chests, help, and the chests now declined. Reopening the
  // pending event was free, so the counter shows 7, not 6.
  expect([player.screen, player.owns(SILVER), player.text('lbSearches')]).toEqual(['FeastMain', 19_850, '7/10']);
  await player.tap('btnAdd');
  await player.tap('btnConfirm');
  expect([player.text('lbSearches'), player.owns(eItem.DIAMONDS)]).toEqual(['10/10', 4960]);
});

it('lets guild members bargain with the same supplier until the deal is closed', async () => {
  await enter();
  // The friend has to be in the guild before the supplier is shared, or the broadcast checked
  // below wouldn't reach them.
  const friend = await befriend();
  expect([await search(0.99), player.text('lbName'), player.text('lbFree')]).toEqual([
    'EventBattle',
    '罗千帆',
    '首次免费',
  ]);
  await player.tap('btnTalk');
  await player.wait(500);
  const supplier = re().getNegotiave()!;
  expect([player.screen, supplier.joinCount, supplier.hp < supplier.hpMax, re().getTotalNegotiaveCount()]).toEqual([
    'FightView',
    1,
    true,
    1,
  ]);
  expect(await watch()).toBe('FeastWinBoss');
  await player.tap('btnOK');
  expect([player.screen, player.text('lbCost')]).toEqual(['EventBattle', '10']);
  await player.tap('btnShare');
  await player.wait(1500);
  expect([player.screen, friend.heard(CmdCode.ReceptionNegotiaveShareBc).length > 0]).toEqual(['FeastMain', true]);
  const { activityId } = re().info!;
  const { id } = supplier;
  let { hp } = supplier;
  // The friend bargains until the supplier has no hp left. If the server refuses a round, `helps`
  // is null: the friend buys another attempt, `hp` keeps its value and the loop tries again. The
  // diamonds given in each pass keep the friend able to pay.
  while (hp > 0) {
    server.give(server.world.byId(friend.id)!, [[eItem.DIAMONDS, 500]]);
    const helps = await friend.ask(CmdCode.ReceptionNegotiaveBattle, { activityId, id }).catch(() => null);
    if (!helps) await friend.ask(CmdCode.ReceptionBuyAidCount, { activityId });
    hp = helps?.negotiave?.hp ?? hp;
  }
  await player.wait(500);
  // The badge is lit although the player has already bargained, because a defeated supplier with
  // an unclaimed reward also counts as news.
  expect([
    re().getSelf()[0].hp,
    lit('event', 'info', 'self'),
    await player.refusal(re().sendReceptionNegotiaveBattle(id)),
    await player.refusal(re().sendReceptionNegotiaveClose(id)),
  ]).toEqual([0, true, '谈判已结束', '谈判已结束']);
  await player.tap('btnInfo');
  await player.tap('btnTake');
  await clear();
  expect([
    player.owns(wine),
    re().getSelf().length,
    await player.refusal(re().sendReceptionNegotiaveGetReward(id)),
  ]).toEqual([4, 0, '奖励已经领取过了']);
});

it('tells guild members when a player sends away a supplier whom they shared with the guild', async () => {
  await enter();
  const friend = await befriend();
  await search(0.99);
  const { id } = re().getNegotiave()!;
  await re().sendReceptionNegotiaveShare(id);
  // A function, so that it counts the broadcasts at the time of the call: one after sharing, two
  // after sending the supplier away.
  const news = () => friend.heard(CmdCode.ReceptionNegotiaveShareBc).length;
  const before = news();
  await re().sendReceptionNegotiaveClose(id);
  expect([before, news()]).toEqual([1, 2]);
});

it('lays tables with donated ingredients, and gives each guild member the reward for laid tables once', async () => {
  await enter({ [spice]: 30, [greens]: 1 });
  const friend = await befriend();
  const before = re().getLv();
  await player.tap('tabSubFeast');
  // Row 4 is spice, the fifth ingredient. Donating all 30 scores 1500, and the button then says
  // that the item is missing.
  await player.tap('btnDonate', { list: 'list', row: 4 });
  expect([
    re().getLv() >= before + 2,
    player.owns(spice),
    re().getLogs()[0].score,
    friend.heard(CmdCode.ReceptionFeastBc).length > 0,
    player.text('btnDonate', { list: 'list', row: 4 }),
    lit('item', 'feastReward'),
  ]).toEqual([true, 0, 1500, true, '道具不足', true]);
  const [diamonds] = [player.owns(eItem.DIAMONDS)];
  await player.tap('btnReward');
  await player.tap('btnTake', { list: 'list', row: 0 });
  await clear();
  expect([player.owns(eItem.DIAMONDS) - diamonds, await player.refusal(re().sendReceptionFeastCountReward(1))]).toEqual(
    [20, '奖励已经领取过了'],
  );
  expect(await player.refusal(re().sendReceptionFeastCountReward(6))).toBeTruthy();
  // The button for a missing ingredient opens the shop. After a purchase, the player can donate the ingredient.
  await player.tap('btnDonate', { list: 'list', row: 4 });
  expect([player.screen, player.sees('list2')]).toEqual(['FeastShop', true]);
  // The test SDK has to be in place before the order is requested, so that the purchase goes
  // through it.
  SdkPlatform.instance = new SdkForTest();
  const pack = re().getShopRefs(2)[2];
  RechargeProxy.re.requestGetGameOrderId(RechargeProxy.re.getRechargeVOByProductId(pack.productId), undefined, true);
  await player.wait(1000);
  await clear();
  expect([player.owns(spice), player.owns(LOOT_TICKET), player.text('btnDonate', { list: 'list', row: 4 })]).toEqual([
    12,
    5,
    '提交',
  ]);
});

it('lets players bargain with the merchant while he is there, and rob each other', async () => {
  await enter();
  await player.wait(20 * Minute);
  await player.tap('tabSubBoss');
  expect([player.sees('boxFight'), lit('boss', 'battle'), player.text('lbRank')]).toEqual([true, true, '未上榜']);
  await player.tap('btnTalk');
  await watch();
  await player.tap('btnOK');
  const score = re().getBoss()!.score;
  expect([score > 0, player.text('lbScore'), player.text('lbPrice')]).toEqual([
    true,
    String(score),
    expect.stringContaining('漫天要价'),
  ]);
  // The player has just bargained, so the tap and the direct request are both refused with the
  // same text until the waiting time is skipped or over.
  await player.tap('btnTalk');
  expect([player.tip(), await player.refusal(re().sendReceptionBossBattle(re().getBoss()!.refId))]).toEqual([
    '谈判冷却中',
    '谈判冷却中',
  ]);
  await player.tap('btnSkip');
  expect([player.sees('btnSkip'), lit('boss', 'battle')]).toEqual([false, true]);
  await player.tap('btnTalk');
  await watch();
  await player.tap('btnOK');
  // Copied because `sort` works in place and would reorder the proxy's own data. Sorted by rank,
  // an index in `rivals` equals the row in `listScore`.
  const rivals = [...re().getBoss()!.scores].sort((one, other) => one.rank - other.rank);
  // `filter` returns a new array, so sorting by power leaves `rivals` in rank order for the
  // `indexOf` below.
  const [weakest] = rivals
    .filter(({ playerId }) => playerId !== player.id)
    .sort((one, other) => one.power - other.power);
  await player.tap('btnLoot', { list: 'listScore', row: rivals.indexOf(weakest) });
  // Five boosts use up the count, add 25% power and cost 3000 silver in all. They last for one
  // robbery: afterwards `getStrengthCount` is 0.
  for (let count = 0; count < 5; count++) {
    await player.tap('btnStrength');
    await player.tap('btnConfirm');
  }
  expect([player.text('lblAddPower'), player.text('lblCount'), player.owns(SILVER)]).toEqual(['25%', '0', 17_000]);
  await tryLuck(0, 'btn');
  expect(await watch()).toBe('FeastWinPlunder');
  await player.tap('btnOK');
  expect([player.text('lbLoots'), re().getStrengthCount()]).toEqual(['1/3', 0]);
  // The player pays nothing if the waiting time ends while they are confirming the price for skipping it.
  const diamonds = player.owns(eItem.DIAMONDS);
  await player.tap('btnSkip');
  await player.wait(5 * Minute);
  await player.tap('btnConfirm');
  expect([player.text('lbCooldown'), player.owns(eItem.DIAMONDS)]).toEqual(['可挑战', diamonds]);
  // In the meantime, a simulated player has robbed the player, who takes revenge.
  expect([player.sees('boxRevenge'), lit('boss', 'revenge')]).toEqual([true, true]);
  const [robbery] = re().getBossLogs();
  await player.tap('btnRevenge');
  await player.tap('btnRevenge');
  expect([player.screen, player.text('lblName')]).toEqual(['PlunderDialog', robbery.atkName]);
  await player.tap('btn');
  await watch();
  await clear();
  // Revenge counts as a second robbery, and its log entry points to the avenged one through
  // `srcUuid`. `revengeOf` skips entries with a `srcUuid`, so an act of revenge can't be avenged
  // in turn.
  expect([re().getBoss()!.lootCount, re().getBossLogs()[0].srcUuid]).toEqual([2, robbery.uuid]);
  await player.wait(40 * Minute);
  expect([player.sees('boxWaiting'), await player.refusal(re().sendReceptionBossBattle(2))]).toEqual([
    true,
    '神秘商人不在',
  ]);
  expect(lit('boss')).toBe(false);
  await player.wait(5 * Hour);
  expect([player.sees('boxFight'), lit('boss', 'battle')]).toEqual([true, true]);
  await player.tap('btnTalk');
  await watch();
  await player.tap('btnOK');
  await player.wait(90 * Minute);
  expect(EmailProxy.re.getEmailList().some(({ vo }) => vo.title === '神秘商人')).toBe(true);
});

it('keeps the screen open until the new end if the feast is prolonged', async () => {
  await enter();
  await clear();
  const round = rounds(server).find(({ activityId }) => activityId === re().info?.activityId)!;
  // Pushes a copy of the round with a new end, then waits a minute.
  const endIn = async (time: number) => {
    const dynamicActivityInfo = recordOf({ ...round, endTime: TimerUtils.serverTime + time });
    server.push(player.id, CmdCode.DynamicActivityAddOrUpdate, { dynamicActivityInfo });
    await player.wait(Minute);
  };
  await endIn(5 * Minute);
  await endIn(10 * Minute);
  // Counted from the first push, the feast would end at minute 5, and the second push at minute 1
  // moves that to 11. This wait reaches minute 7, when the screen must still be open, and the next
  // one minute 12, when it must be closed.
  await player.wait(5 * Minute);
  const atFirstEnd = player.screen;
  await player.wait(5 * Minute);
  expect([atFirstEnd, player.screen]).toEqual(['FeastMain', 'GuildMainView']);
});

it('gives rewards for ranks once the feast has ended', async () => {
  await enter({ [spice]: 400 });
  await re().sendReceptionFeastDonate(spice, 400);
  expect(await player.refusal(re().sendReceptionRankReward())).toBeTruthy();
  await player.wait(4 * Day);
  // The search badge needs a running feast, while the badge for the rank reward depends on the
  // reward period and so appears after the end.
  expect([lit('event', 'event'), lit('event', 'rankReward', 'self')]).toEqual([false, true]);
  await player.open('FeastRankReward');
  const before = player.owns(eItem.DIAMONDS);
  await player.tap('btn');
  await player.close();
  expect([
    player.owns(eItem.DIAMONDS) > before,
    player.sees('btn'),
    await player.refusal(re().sendReceptionRankReward()),
  ]).toEqual([true, false, '奖励已经领取过了']);
  await player.wait(Day);
  expect([re().info, lit()]).toEqual([null, false]);
});

it("refuses a guild's rank reward to a member who donated to another guild", async () => {
  await enter();
  const friend = await befriend();
  const { activityId } = re().info!;
  const her = server.world.byId(friend.id) as Player;
  server.give(her, [[spice, 1]]);
  await friend.ask(CmdCode.ReceptionFeastDonate, { activityId, itemRefId: spice, count: 1 });
  await friend.ask(CmdCode.GuildExit, {});
  await player.wait(4 * Day);
  // The guild must accept applications automatically, because nobody there would approve this one.
  // The check of `guildOf` proves that the move worked, so the refusal can't come from having no
  // guild.
  const other = allGuilds(server).find(({ guildId, autoApply }) => autoApply && guildId !== GUILD);
  await friend.ask(CmdCode.GuildApply, { guildId: other?.guildId });
  expect(guildOf(server, her)).toBe(other);
  await expect(friend.ask(CmdCode.ReceptionGuildRankReward, { activityId })).rejects.toMatchObject({ code: 2149 });
});

it('takes no items if the player cannot pay, and keeps the request for help open', async () => {
  await enter({ [eItem.DIAMONDS]: 0, [SILVER]: 0 });
  await search(0.4);
  await player.tap('btnConfirm');
  expect([player.screen, re().getEventId(), player.tip()]).toEqual(['EventHelp', 12, expect.stringContaining('银两')]);
  // Exactly the price of helping, so the request that was kept open can now be completed.
  server.give(player.record, [[SILVER, 150]]);
  await player.tap('btnConfirm');
  await clear();
  expect([player.owns(greens), await player.refusal(re().sendReceptionBuySearchCount())]).toEqual([
    12,
    expect.any(String),
  ]);
  server.give(player.record, [[eItem.DIAMONDS, 40]]);
  await re().sendReceptionBuySearchCount();
  // The balance is read before and after the refused purchase, to show that the refusal costs
  // nothing. The 20 left are the 40 given minus the price of the searches.
  expect([
    player.owns(eItem.DIAMONDS),
    await player.refusal(re().sendReceptionShopBuy(3, 6)),
    player.owns(eItem.DIAMONDS),
  ]).toEqual([20, expect.any(String), 20]);
});

it('lets only guild members search for ingredients, and shows no badges to other players', async () => {
  // Doesn't use `enter`, which would join a guild. `lit()` without parts checks the feast's root
  // badge.
  ({ player, server } = await game({ open: 'MainCityView', player: { level: 14 } }));
  await player.wait(1000);
  expect(lit()).toBe(false);
  await player.open('FeastMain');
  await player.wait(500);
  expect(await player.refusal(re().sendReceptionEventSearch())).toBeTruthy();
});

it('does not ask for new searches every second if the server refuses', async () => {
  await enter();
  await re().sendReceptionEventSearch();
  await player.wait(3000);
  await clear();
  // The spy still calls the real method, so the request reaches the server and gets the error. It
  // is installed after the feast has opened, so earlier requests aren't counted.
  const ask = vi.spyOn(re(), 'sendReceptionInfo');
  server.answer(CmdCode.ReceptionInfo, error(1));
  await player.wait(Hour + Minute);
  expect(ask).toHaveBeenCalledOnce();
});
