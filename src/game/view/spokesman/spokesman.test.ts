/**
 * Tests the spokesman (代言人), a title for the wealthiest player: likes, red packets, bans, and the change of the title.
 */
import { beforeEach, expect, it } from 'vitest';
import { lookOf } from '../../../../sandbox/game/features/dress';
import { circleOf } from '../../../../sandbox/game/friendship';
import type { GameServer } from '../../../../sandbox/game/GameServer';
import type { Player } from '../../../../sandbox/game/Player';
import { nextSettlement, officeOf } from '../../../../sandbox/game/spokesmen';
import { ClothingBackgroundRef } from '../../../../sandbox/tables/dress';
import { Hour, Minute } from '../../../core/defs/Constants';
import { eFnId } from '../../../core/defs/eFnId';
import { eItem } from '../../../core/defs/eItem';
import { MainCityTab } from '../../../core/defs/MainCityTab';
import { loader, type Node, skeletonCache, stage, timer } from '../../../engine';
import { RPMgr } from '../../../framework/RPMgr';
import { TabArgs } from '../../../mg/view/common/TabArgs';
import { DressHelper } from '../../../model/dress/DressHelper';
import { OffLineUtils } from '../../../model/offLine/OffLineUtils';
import { PlayerProxy } from '../../../model/player/PlayerProxy';
import { rankHubTab } from '../../../model/rankActivity/rankHubPages';
import { Ban } from '../../../model/spokesman/SpokesmanInfoVO';
import { SpokesmanProxy } from '../../../model/spokesman/SpokesmanProxy';
import { RPPathMgr } from '../../../redpoint/RPPathMgr';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { ChatChannel, ChatType } from '../../../runtime/net/protocol/enums';
import { game } from '../../../testing/game';
import type { TestPlayer } from '../../../testing/TestPlayer';

/**
 * Tests that call `game` again replace this variable, since the earlier client no longer matters
 * to them. If they pass the same `server`, its clock and records carry over to the new client.
 */
let player: TestPlayer;
let server: GameServer;

beforeEach(async () => {
  ({ player, server } = await game({ open: 'MainCityView', player: { level: 14 } }));
});

const spokesman = () => SpokesmanProxy.re;
/**
 * Builds the path in the same way as `spokesmanPath` in the controller, so a badge name here must
 * be one that the controller sets. The result is the state at the moment of the call, so read it
 * before a tap that changes it.
 */
const isLit = (badge: string) => RPMgr.isShow(RPPathMgr.p2(RPPathMgr.prePath(eFnId.spokesman), badge));

/** Makes the player the spokesman, as if they had been the wealthiest in the last term. */
async function reign() {
  // Changes only the server's record, by putting the player in front of the other places of the
  // latest term. The client learns of it from the two requests below. The wait leaves time for the
  // badges, whose checks are throttled after those two replies.
  officeOf(server).terms.at(-1)?.places.unshift({ playerId: player.id, score: 1000 });
  await spokesman().sendSpokesmanInfo();
  await spokesman().sendSpokesmanHistory();
  await player.wait(500);
}

it('lets players like the spokesman once a day, and open a red packet from them', async () => {
  await player.open('SpokesmanCountView');
  // Read before the like and the red packet, because each of them turns off one of these two
  // badges.
  const news = [isLit('wish'), isLit('rp2')];
  await player.tap('btnWorship');
  await player.wait(2_000);
  // Sent through the proxy instead of the button, to see that the server itself refuses a second
  // like on the same day. The `catch` turns the rejection into a word that can be compared below.
  const again = await spokesman()
    .sendSpokesmanWish()
    .catch(() => 'refused');
  // Counted after the like and before the packet is opened, so the 30 diamonds expected below
  // can't include anything that the like gave.
  const diamonds = player.owns(eItem.DIAMONDS);
  await player.tap('btnMyRP');
  await player.tap('btnOpen');
  await player.tap('btnThank');
  expect([...news, again, player.screen]).toEqual([true, true, 'refused', 'ItemRewardDialog']);
  expect(player.owns(eItem.DIAMONDS) - diamonds).toBe(30);
  expect([player.sees('btnWorship'), isLit('wish'), isLit('rp2')]).toEqual([false, false, false]);
});

it('makes the wealthiest player the new spokesman some hours after a term has ended', async () => {
  // Makes the player win a ranking contest, which gives wealth.
  server.count(player.record, 'recruit', 1000);
  // Moves the clock to five hours after the end of the term. At this point the old term is over
  // and the next spokesman isn't known yet, which is the gap that `vacant` records.
  server.ahead(nextSettlement(server) - server.now() + 5 * Hour);
  const street = TabArgs.create({ tabIndex: MainCityTab.Building });
  // Starts a new client on the same server, so that it loads its data during the gap instead of
  // keeping what it knew before the clock moved.
  ({ player } = await game({ open: 'MainCityView', args: street, server }));
  OffLineUtils.init();
  const vacant = [spokesman().curVO, spokesman().isSettlementTime];
  // Brings the clock to six hours after the end of the term, when the new spokesman is chosen. The
  // two seconds after it leave room for the client to ask for the result and open the dialog.
  await player.wait(Hour);
  await player.wait(2_000);
  expect([...vacant, spokesman().isSpokesman]).toEqual([undefined, true, true]);
  expect(player.screen).toBe('SpokesmanGetPrivView');
  await player.tap('btnWear');
  await player.wait(1_000);
  expect([2, 3, 4].map((kind) => PlayerProxy.re.getMyPersonalityId(kind))).toEqual([1700015, 1800015, 1900119]);
  // Several screens may lie above the city by now, so this closes them one by one until the city
  // is in front.
  while (player.screen !== 'MainCityView') await player.close();
  expect(player.find('roleBox').children).toHaveLength(1);
});

it("lets a new spokesman who is online at six o'clock wear the title at once", async () => {
  server.count(player.record, 'recruit', 1000);
  // Lets the time pass with the client running, unlike `server.ahead` before a new start in the
  // test above. Seven hours go one hour beyond the choice of the new spokesman.
  await player.wait(nextSettlement(server) - server.now() + 7 * Hour);
  const title = PlayerProxy.re.getDesignationInfo(1900119);
  // Kind 4 is the title, the last of the three kinds that the test above reads. A refusal by the
  // server would reject here and fail the test.
  await PlayerProxy.re.requestChangePlayerPersonality(4, 1900119);
  expect([title?.active, PlayerProxy.re.getMyPersonalityId(4)]).toEqual([true, 1900119]);
});

it('rewards players for their terms as spokesman, and tells others what is missing', async () => {
  await player.open('SpokesmanRewardView');
  // Read before the tap, as the row's texts for a player who has never been spokesman.
  const before = ['lbDesc', 'btnTake'].map((name) => player.text(name, { row: 0 }));
  await player.tap('btnTake', { row: 0 });
  expect([...before, player.tip()]).toEqual(['初登高台，全城侧目', '未完成', '未达任届次数要求']);
  await player.close();
  // The screen is closed first and opened again afterwards, so its rows are drawn from the new
  // number of terms.
  await reign();
  const diamonds = player.owns(eItem.DIAMONDS);
  await player.open('SpokesmanRewardView');
  await player.tap('btnTake', { row: 0 });
  expect([player.owns(eItem.DIAMONDS) - diamonds, player.screen]).toEqual([200, 'ItemRewardDialog']);
});

it('makes the server refuse messages and flowers from banned players until the ban ends', async () => {
  const other = await server.join('other', { level: 14, items: { 200127: 5 } });
  // Turns each request into a number: 0 if the server accepts it, otherwise the code of the
  // refusal. This lets accepted and refused requests stand side by side in one list.
  const refusal = (code: Parameters<typeof other.ask>[0], request: object) =>
    other.ask(code, request).then(
      () => 0,
      (refused: { code: number }) => refused.code,
    );
  const say = () =>
    refusal(CmdCode.SendChat, { channel: ChatChannel.World, type: ChatType.NormalMsg, msg: '今日可好' });
  // Uses the look that the server has on record for this player, so that a refusal of the share
  // comes from the ban and not from clothes they don't own.
  const outfit = {
    bg: `ui/bg/${ClothingBackgroundRef[0].path}.jpg`,
    clothingRefIds: lookOf(server, server.world.byOpenId('other') as Player),
  };
  const share = () => refusal(CmdCode.ClothingShare, { ...outfit, channel: ChatChannel.World });
  const basket = () => refusal(CmdCode.BuildingFlowerSend, { playerId: player.id, buildingId: 1, count: 1 });
  // Tried before `reign`, while the player is still an ordinary citizen, to show that the right to
  // ban comes with the title.
  const asCitizen = await spokesman()
    .sendSpokesmanShutup(other.id)
    .catch(() => 'refused');
  await reign();
  await player.open('ChatSpokesmanDialog', { playerId: other.id, name: 'other' });
  // The two bans are separate: the first stops chat and shared outfits (code 9007), the second
  // stops flowers (code 3301). Each has to be confirmed in a dialog.
  for (const button of ['btnBanned', 'btnBidden']) {
    await player.tap(button);
    await player.tap('btnConfirm');
  }
  // The requests run one after another while both bans hold. The button's text has changed by then
  // to the offer to lift the chat ban.
  const punished = [await say(), await share(), await basket(), player.text('labChat'), player.text('lbBanned')];
  await player.tap('btnBanned');
  await player.tap('btnConfirm');
  // Asked before the clock moves, so a 0 proves that the second tap lifted the ban, and not that
  // its time ran out.
  const lifted = await say();
  // Goes past the end of the ban on contact, which nobody lifted, so the next basket of flowers is
  // accepted.
  server.ahead(8 * Hour);
  expect([asCitizen, ...punished, lifted]).toEqual(['refused', 9007, 9007, 3301, '解除禁言', '2', 0]);
  expect([await basket(), other.heard(CmdCode.SpokesmanPermissionBc)]).toEqual([0, expect.any(Array)]);
});

it('keeps the dialog about a new ban open when an earlier ban ends', async () => {
  await player.open('SpokesmanBanView', [Minute, Ban.Chat]);
  await player.open('SpokesmanBanView', [Hour, Ban.Contact]);
  // After two minutes the ban of one minute is over, while the ban of one hour has just under 58
  // minutes left. Rounded down, that gives the 57 minutes expected below.
  await player.wait(2 * Minute);
  expect([player.screen, player.text('lbBan2')]).toEqual(['SpokesmanBanView', expect.stringContaining('0小时57分')]);
});

it('lets the spokesman give out red packets, but only one to each friend', async () => {
  const friend = await server.join('friend', { level: 14 });
  // `friend` is the client that sends and hears messages, while `her` is the server's record of
  // the same player, needed for the ID.
  const her = server.world.byOpenId('friend') as Player;
  // The friendship is written on both sides, directly into the server's data. The client is
  // started again afterwards so that it loads the new friend.
  circleOf(server, player.record).friends[her.playerId] = { value: 5, gift: false };
  circleOf(server, her).friends[player.id] = { value: 5, gift: false };
  ({ player } = await game({ open: 'MainCityView', server }));
  await reign();
  const lit = [isLit('rp'), isLit('global'), isLit('wish')];
  await player.open('SpokesmanGiveRedBagView');
  await player.tap('btnGlobal');
  await player.tap('btnConfirm');
  while (player.screen !== 'SpokesmanGiveRedBagView') await player.close();
  await player.tap('btnFriends');
  await player.tap('btnGive', { row: 0 });
  // Skips the screen, which marks the friend as done, and asks the server for a second packet to
  // the same friend.
  const twice = await spokesman()
    .sendSpokesmanRedPackage(1, her.playerId)
    .catch(() => 'refused');
  const [{ rp }] = friend.heard(CmdCode.SpokesmanRedPacketBc);
  const { rewards = [] } = await friend.ask(CmdCode.SpokesmanRedPacketGet, { uuid: rp?.uuid });
  expect([...lit, twice, rewards.length, player.sees('imgGiven', { row: 0 })]).toEqual([
    true,
    true,
    false,
    'refused',
    2,
    true,
  ]);
  expect(friend.heard(CmdCode.RedPacketSendBc)).toHaveLength(1);
});

it('leaves nothing in memory if the tab page closes before its characters are drawn', async () => {
  // Counts the node itself and everything below it, so a node with two children that have none
  // gives 3.
  const nodes = (node: Node): number => node.children.reduce((sum, child) => sum + nodes(child as Node), 1);
  const visits = async (count: number) => {
    for (let visit = 0; visit < count; visit++) {
      await player.open('DyRankActivityNewView', TabArgs.create({ tabIndex: rankHubTab('SpokesmanShowView') }));
      // Closes the page without any wait after `open`, so that it goes away while its characters
      // may still be loading.
      while (player.screen !== 'MainCityView') await player.close();
    }
    // Unused files are removed from memory within two minutes.
    for (const _ of [1, 2, 3]) await player.wait(Minute);
    return [nodes(stage), timer.count, DressHelper.modelList.size, skeletonCache.size, loader.atlases.size];
  };
  // A first visit whose result is dropped. It loads what stays in memory after one use, which
  // would otherwise look like a leak in the comparison.
  await visits(1);
  // Evaluated from left to right, so `ten` is measured after ten more visits. If each visit cleans
  // up after itself, both lists agree.
  const [one, ten] = [await visits(1), await visits(10)];
  // The second value, `timer.count`, can differ a little, because the city screen's own timers depend on the time of
  // day. But a leak would add at least one timer for each of the ten visits.
  expect(ten.with(1, 0)).toEqual(one.with(1, 0));
  expect(ten[1] - one[1]).toBeLessThan(10);
});

it('shows a dialog with the new spokesman when the player opens the ranking contests', async () => {
  await reign();
  await player.open('DyRankActivityNewView', TabArgs.create({ tabIndex: rankHubTab('SpokesmanShowView') }));
  const first = player.screen;
  await player.close();
  expect([first, player.screen]).toEqual(['SpokesmanPunchDialog', 'DyRankActivityNewView']);
});

it("resets the player's rank and wealth on the open screen when a new term of the spokesman begins", async () => {
  // Stops one minute before the end of the term, so that the wait of two minutes below crosses it
  // while the screen is open.
  server.ahead(nextSettlement(server) - server.now() - Minute);
  ({ player } = await game({ open: 'MainCityView', server }));
  officeOf(server).wealth[player.id] = 5_000;
  await player.open('DyRankActivityNewView', TabArgs.create({ tabIndex: rankHubTab('SpokesmanShowView') }));
  // Closes dialogs that opened above the page, since the texts are read from the page itself.
  await player.closeUntil('DyRankActivityNewView');
  const place = () => [player.text('lbOwnRank'), player.text('lbOwnScore')];
  const before = place();
  await player.wait(2 * Minute);
  expect([before, place()]).toEqual([
    ['第1名', '5000'],
    [expect.stringContaining('未进前'), '0'],
  ]);
});

it('shows the spokesman on the main street only to players who have unlocked the feature', async () => {
  const isThere = [];
  // Each level gets its own account and a new game, so nothing from the first round can affect the
  // second.
  for (const level of [4, 14]) {
    const args = TabArgs.create({ tabIndex: MainCityTab.Building });
    ({ player, server } = await game({ account: `level${level}`, open: 'MainCityView', args, player: { level } }));
    // Loads the spokesman's data in both rounds, so that at level 4 the figure is absent because
    // of the level and not because the data hasn't arrived.
    await spokesman().sendSpokesmanInfo();
    await spokesman().sendSpokesmanHistory();
    await player.wait(500);
    isThere.push(player.sees('dyrImg'));
  }
  expect(isThere).toEqual([false, true]);
});
