/**
 * Tests of the suit show (服饰展), where players put suits on show to earn items. Covers the income, and suits that
 * friends lend each other.
 */
import { beforeEach, expect, it } from 'vitest';
import { circleOf } from '../../../../sandbox/game/friendship';
import type { GameServer } from '../../../../sandbox/game/GameServer';
import { outfit } from '../../../../sandbox/game/outfit';
import type { Player } from '../../../../sandbox/game/Player';
import { type ClothingSuitRef, ClothingSuitRefMgr } from '../../../core/config/ClothingSuitRefMgr';
import { Day, Hour, Minute } from '../../../core/defs/Constants';
import { eItem } from '../../../core/defs/eItem';
import type { List } from '../../../engine';
import { RPMgr } from '../../../framework/RPMgr';
import { DestinyProxy } from '../../../model/destiny/DestinyProxy';
import { ClothingSuitShowProxy } from '../../../model/suitShow/ClothingSuitShowProxy';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { SocketClient } from '../../../runtime/net/SocketClient';
import { game } from '../../../testing/game';
import type { TestPlayer } from '../../../testing/TestPlayer';
import { fashionShowCtrl } from './fashionShowCtrl';

/**
 * Plays the suit show through the client's screens and requests, against a game server that the
 * tests can also change directly. Each test starts a new game at level 11 and reads the current
 * theme. It then gives suits or friends on the server, acts as the player or a friend, and
 * compares labels, badges and item counts. Income depends on time, so tests let hours or days pass
 * with `player.wait` and compute the expected amount per minute. Friends act through their own
 * connections, and short waits let their messages reach the player's screen.
 */
let player: TestPlayer;
let server: GameServer;
let theme: number;

beforeEach(async () => {
  ({ player, server } = await game({ open: 'MainCityView', player: { level: 11 } }));
  // Read once after the start, so it still names the old theme when a test waits until the next
  // one. It is also passed where the id of a theme is expected, so the tests rely on both ids
  // being equal.
  theme = show().getCurClothingSuitShowRef()?.suitTypeRefId ?? 0;
});

/**
 * Asks the proxy on each call, so that a test sees the current data and not an object from an
 * earlier moment.
 */
const show = () => ClothingSuitShowProxy.re.getClothingSuitShowBO();
/**
 * Finds the suit with the fewest stars, within the theme or outside it. `filter` makes a new
 * array, so sorting doesn't reorder the shared list of suits.
 */
const cheapest = (isOfTheme: boolean) => {
  const suits = ClothingSuitRefMgr.it.getAllRefs().filter((suit) => (suit.suitTypeRefId === theme) === isOfTheme);
  return suits.sort((a, b) => a.star - b.star)[0];
};
/** Gives a player all pieces of a suit. */
const gives = (who: Player, { clothingRefIds }: ClothingSuitRef) =>
  server.give(
    who,
    clothingRefIds.map((refId) => [refId, 1]),
  );

it('puts the best suits on show, and pays their income only once, for at most eight hours', async () => {
  // One suit fits the theme and the other can only go into a free slot, so both kinds of bonus
  // count.
  const [own, other] = [cheapest(true), cheapest(false)];
  gives(player.record, own);
  gives(player.record, other);
  await player.open('ClothingSuitShowView');
  // Has to be read before the tap, because putting on the best suits turns the badge off.
  const isBetter = player.hasBadge('btnGointobattle');
  await player.tap('btnGointobattle');
  // The income per minute. The bonuses are percentages of the base 100, so they can be added as
  // they are: 20 and 30 would give 150 per minute.
  const income = 100 + own.clothingSuitShowBuff + other.clothingSuitFreeShowBuff;
  // Joins the two labels, so that the check below covers the base and the bonus at once, such as
  // "100+50".
  const promised = player.text('labProfit') + player.text('labMinute');
  await player.wait(10 * Minute);
  const shown = Number(player.text('lbCount'));
  await player.tap('boxMain');
  const paid = player.owns(eItem.FASHION_SHOW_ITEM);
  // The second tap follows at once, when nothing has been earned yet, so it has to bring a tip and
  // no items.
  await player.tap('boxMain');
  expect([isBetter, player.hasBadge('btnGointobattle'), promised]).toEqual([true, false, `100+${income - 100}`]);
  expect([shown, paid, player.tip()]).toEqual([10 * income, 10 * income, '还没有可以领取的收益']);
  await player.wait(9 * Hour);
  await player.tap('boxMain');
  // Of the nine hours, only eight are paid: at 150 per minute that is 8 * 60 * 150 = 72000.
  // Subtracting `paid` leaves out the first payment.
  expect(player.owns(eItem.FASHION_SHOW_ITEM) - paid).toBe(8 * 60 * income);
});

it('shows empty slots for a theme without suits, even if suits of another theme are still loading', async () => {
  for (const suit of [cheapest(true), cheapest(false)]) gives(player.record, suit);
  await player.open('ClothingSuitShowView');
  await player.tap('btnGointobattle');
  // Lets the slots of the present theme fill, so that `before` proves there was something to
  // clear.
  await player.wait(1000);
  const themes = player.find<List>('listTheme');
  const { type } = show().getGlobalInfo();
  const present = themes.array.findIndex(({ clothingSuitShowRefId }) => clothingSuitShowRefId === type);
  // Takes the first of the indexes 0 and 1 that isn't the present theme: 1 if the present theme is
  // at 0, otherwise 0.
  const [other] = [0, 1].filter((index) => index !== present);
  const before = player.sees('boxProfit');
  // Switches three times without a pause, so that the earlier rounds of loading are still under
  // way. Only the last round may fill the slots, and it belongs to the theme without suits.
  for (const index of [other, present, other]) themes.selectedIndex = index;
  await player.wait(3000);
  expect([before, player.sees('boxProfit')]).toEqual([true, false]);
});

it('earns items even without suits, as soon as the player unlocks the suit show', async () => {
  const newcomer = await server.join('newcomer');
  const her = server.world.byId(newcomer.id) as Player;
  // Turns a rejected request into the word "refused", so that amounts and refusals can be compared
  // in one list.
  const collected = () =>
    newcomer.ask(CmdCode.ClothingSuitShowGainReward).then(
      ({ reward }) => Number(reward[0].count),
      () => 'refused',
    );
  // Asks for the show before the player has the level for it. The day that follows must not count
  // as earning time.
  await newcomer.ask(CmdCode.ClothingSuitShowInfo);
  await player.wait(Day);
  outfit(server as GameServer, 'newcomer', { level: 11 });
  // Comes right after the level is reached, so nothing has been earned since then, and the day
  // before must not be paid.
  const early = await collected();
  // An hour with empty slots earns the base alone: 60 * 100 = 6000.
  await player.wait(Hour);
  const own = cheapest(true);
  gives(her, own);
  // The reply reports what was earned up to this moment, still at the old rate. The suit counts
  // only from here on.
  const { profit } = await newcomer.ask(CmdCode.ClothingSuitShowOneKeyPutOn, { type: theme });
  await player.wait(Hour);
  const income = 100 + own.clothingSuitShowBuff;
  expect([early, Number(profit?.reward?.count)]).toEqual(['refused', 60 * 100]);
  // Adds both hours at their own rates: with a bonus of 20, that is 6000 + 60 * 120 = 13200. The
  // two calls run in order, so the second one finds nothing left to collect.
  expect([await collected(), await collected()]).toEqual([60 * 100 + 60 * income, 'refused']);
  await player.wait(Hour);
  // Checks that collecting starts a new period at the current rate, without the hours paid before.
  expect(await collected()).toBe(60 * income);
});

it('applies a bonus from the destiny feature only to income that is earned after its purchase', async () => {
  const own = cheapest(true);
  gives(player.record, own);
  player.record.level = 12;
  server.give(player.record, [[eItem.DIAMONDS, 3_000]]);
  await player.open('ClothingSuitShowView');
  await player.tap('btnGointobattle');
  await player.wait(10 * Minute);
  // Bought halfway, so that ten minutes lie before the bonus and ten after it.
  await DestinyProxy.re.sendDestinyPrivilegeBuyReqMsg(4);
  await player.wait(10 * Minute);
  const { reward } = await SocketClient.it.send(CmdCode.ClothingSuitShowGainReward, {});
  // The second ten minutes count as twelve because of the bonus of a fifth. With an income of 120
  // per minute, (10 + 12) * 120 = 2640. Rounding down happens once, on the sum.
  expect(Number(reward[0].count)).toBe(Math.floor((10 + 12) * (100 + own.clothingSuitShowBuff)));
});

it('offers to open the clothes shop if the player has no complete suit', async () => {
  await player.open('ClothingSuitShowView');
  // The player has been given no suits, so the tap opens a question, and confirming it leads to
  // the shop.
  await player.tap('btnGointobattle');
  await player.tap('btnConfirm');
  expect(player.screen).toBe('DressShopView2');
});

it('lets the player borrow one suit from a friend until the next theme begins', async () => {
  const friend = await server.join('friend');
  const her = server.world.byOpenId('friend') as Player;
  const suit = cheapest(true);
  gives(her, suit);
  // Friendship is stored separately for each player, so both sides need an entry.
  circleOf(server, player.record).friends[her.playerId] = { value: 0, gift: false };
  circleOf(server, her).friends[player.id] = { value: 0, gift: false };
  await player.open('ClothingSuitShowView');
  await player.open('ClothingSuitShowHelpDialog');
  const { length } = player.text('labMinute', { list: 'list', row: 0 });
  await player.tap('btnExchange', { list: 'list', row: 0 });
  const isAsked = player.text('labRequest', { list: 'list', row: 0 });
  // Expected to be false: a request that nobody has answered yet adds no suit that could raise the
  // income.
  const isUnlit = fashionShowCtrl.checkMaxprofitRedPoint();
  // The friend has to receive exactly one message for one request.
  expect(friend.heard(CmdCode.ClothingSuitShowReceiveBc)).toHaveLength(1);
  await friend.ask(CmdCode.ClothingSuitShowHelpOperate, { agree: true, askId: player.id, suitRefId: suit.refId });
  // Gives the friend's answer time to reach the open dialog, which has to change its text without
  // being reopened.
  await player.wait(100);
  const isLent = player.text('labRequest', { list: 'list', row: 0 });
  // Gives the player a suit of their own for a free slot, so the request below has both an own and
  // a borrowed suit to place.
  gives(player.record, cheapest(false));
  await ClothingSuitShowProxy.re.sendCmdClothingSuitShowOneKeyPutOnReqMsg(theme);
  // The slot has to carry the friend's nickname, which shows that the borrowed suit was used.
  const seated = show().getSuitRefIdClothingSuitShowSeatInfo(theme, suit.refId)?.playerName;
  // `length < 10` checks that the income is rounded: a number such as 1.3333333 would be longer.
  expect([isAsked, isUnlit, isLent, seated, length < 10]).toEqual(['已请求', false, '已借取', her.nickname, true]);
  await player.close();
  await player.wait(7 * Day);
  // A week later, the screen shows the next theme, and the borrowed suit is gone.
  const isOld = show().getGlobalInfo().type === theme;
  expect([isOld, player.sees('boxOpen'), player.hasBadge('btnGointobattle')]).toEqual([false, true, true]);
  // Checks the old theme, because `theme` keeps its value from the start of the test.
  expect(show().getSuitRefIdClothingSuitShowSeatInfo(theme, suit.refId)).toBeUndefined();
  // The suit also has to leave the list of suits to choose from, not just the slot.
  expect(
    show()
      .getThemeSuit(theme)
      .filter(({ tarPlayerId }) => tarPlayerId === her.playerId),
  ).toEqual([]);
});

it("lists a friend's request for a suit at once, and shows a badge for it after the next login", async () => {
  // The friend is the one who asks here, so she joins at level 11, like the player.
  const friend = await server.join('friend', { level: 11 });
  const suit = cheapest(true);
  gives(player.record, suit);
  const her = server.world.byOpenId('friend') as Player;
  circleOf(server, player.record).friends[her.playerId] = { value: 0, gift: false };
  circleOf(server, her).friends[player.id] = { value: 0, gift: false };
  await player.open('ClothingSuitShowHelpDialog');
  // The second tab lists the requests from friends. It is opened before the request arrives, so
  // the entry has to appear in the open list.
  await player.choose('listTab', 1);
  await friend.ask(CmdCode.ClothingSuitShowAskForHelp, { targetId: player.id, suitRefId: suit.refId });
  await player.wait(100);
  const { length } = player.find<List>('list').array;
  await player.close();
  // Stays off because the player already had the list open when the request came in.
  const seen = RPMgr.isShow(fashionShowCtrl.getBorrowPath());
  await player.leave();
  await player.enter('tester');
  // The request is still unanswered, so the badge has to come on some time after the new login.
  await player.wait(Minute / 4);
  expect([length, seen, RPMgr.isShow(fashionShowCtrl.getBorrowPath())]).toEqual([1, false, true]);
});

it('withdraws the requests to other friends once one of them lends a suit', async () => {
  const suit = cheapest(true);
  const [lender, other] = [await server.join('lender'), await server.join('other')];
  // Gives both friends the same suit and asks both before either answers, so that two requests are
  // open at once.
  for (const { id } of [lender, other]) {
    const friend = server.world.byId(id) as Player;
    gives(friend, suit);
    circleOf(server, player.record).friends[id] = { value: 0, gift: false };
    circleOf(server, friend).friends[player.id] = { value: 0, gift: false };
    await ClothingSuitShowProxy.re.sendCmdClothingSuitShowAskForHelpReqMsg(id, suit.refId);
  }
  // Lists the answer state of each request that a friend has received: `false` is open, `true` is
  // agreed, and an empty list means that no request is left.
  const requestsTo = async (friend: typeof other) =>
    (await friend.ask(CmdCode.ClothingSuitShowHelpInfo)).receiveInfo.map(({ isAgree }) => isAgree);
  const before = await requestsTo(other);
  await lender.ask(CmdCode.ClothingSuitShowHelpOperate, { agree: true, askId: player.id, suitRefId: suit.refId });
  // The friend who wasn't needed loses the request, while the lender keeps it as agreed.
  expect([before, await requestsTo(other), await requestsTo(lender)]).toEqual([[false], [], [true]]);
});

it("offers to fill empty slots in the player's own show only", async () => {
  const other = await server.join('other');
  const offers = async (screen: string, args?: unknown) => {
    await player.open(screen, args);
    // `ClothingSuitShowSeatItem` shows this box on an empty slot that can be tapped. Both shows
    // have empty slots here, so the difference comes from whose show it is.
    return player.sees('boxLock');
  };
  expect([await offers('ClothingSuitShowView'), await offers('ClothingSuitShowTarPlayerView', [other.id])]).toEqual([
    true,
    false,
  ]);
});

it("removes a friend's request from the open list when another player has lent them a suit", async () => {
  const suit = cheapest(true);
  const [asker, lender] = [await server.join('asker', { level: 11 }), await server.join('lender')];
  // Makes both the player and the lender friends of the asker, and sends each of them the same
  // request.
  for (const { id } of [player, lender]) {
    const friend = server.world.byId(id) as Player;
    gives(friend, suit);
    circleOf(server, friend).friends[asker.id] = { value: 0, gift: false };
    circleOf(server, server.world.byId(asker.id) as Player).friends[id] = { value: 0, gift: false };
    await asker.ask(CmdCode.ClothingSuitShowAskForHelp, { targetId: id, suitRefId: suit.refId });
  }
  await player.open('ClothingSuitShowHelpDialog');
  await player.choose('listTab', 1);
  // Proves that the request was on the list before the other friend agreed.
  const before = player.sees('btnAgree');
  await lender.ask(CmdCode.ClothingSuitShowHelpOperate, { agree: true, askId: asker.id, suitRefId: suit.refId });
  // The dialog stays open, so the entry has to vanish through a message from the server.
  await player.wait(100);
  expect([before, player.sees('btnAgree')]).toEqual([true, false]);
});

it("refuses suits that are incomplete or don't match the theme", async () => {
  const other = cheapest(false);
  // Returns the tip that the player sees after a refusal, so that the two reasons can be told
  // apart.
  const refusal = (suitRefId: number) =>
    ClothingSuitShowProxy.re.sendClothingSuitShowPutOnReqMsg(theme, 1, suitRefId).then(
      () => 'taken',
      () => player.tip(),
    );
  // Runs before any pieces are given, so the suit fits the theme but is incomplete.
  const lacking = await refusal(cheapest(true).refId);
  gives(player.record, other);
  // This suit is complete by now, so only the wrong theme can be the reason. Slot 1 takes only
  // suits of the theme.
  expect([lacking, await refusal(other.refId)]).toEqual(['这套服装还没有集齐', '此展台只收本期主题的服装']);
});
