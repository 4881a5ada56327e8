/** Tests the arena: battles between players change their ranks, and each rank earns an hourly reward. */
import { beforeEach, expect, it, vi } from 'vitest';
import type { GameServer } from '../../../../sandbox/game/GameServer';
import { staffOf } from '../../../../sandbox/game/talents';
import { CGuideUid } from '../../../core/defs/CGuideUid';
import { Hour } from '../../../core/defs/Constants';
import { eArenaType } from '../../../core/defs/eArenaType';
import { eItem } from '../../../core/defs/eItem';
import { eShopId } from '../../../core/defs/eShopId';
import { MainCityTab } from '../../../core/defs/MainCityTab';
import type { List } from '../../../engine';
import { tap } from '../../../engine/testing/pointer';
import { RPMgr } from '../../../framework/RPMgr';
import { GuideUIMgr } from '../../../mg/guide/GuideUIMgr';
import { TabArgs } from '../../../mg/view/common/TabArgs';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { ArenaProxy } from '../../../model/arena/ArenaProxy';
import { ArenaRankRefMgr } from '../../../model/arena/ArenaRankRefMgr';
import { FightProxy } from '../../../model/fight/FightProxy';
import { type ShopItemRef, ShopItemRefMgr } from '../../../model/shop/ShopItemRefMgr';
import { isUnlocked } from '../../../model/shop/unlockRules';
import { SysLog } from '../../../runtime/log/loggers';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { SocketClient } from '../../../runtime/net/SocketClient';
import { game } from '../../../testing/game';
import type { TestPlayer } from '../../../testing/TestPlayer';
import type { ArenaLoseDialog } from './ArenaLoseDialog';
import type { ArenaMainDialog } from './ArenaMainDialog';
import { arenaCtrl } from './arenaCtrl';

/** Id of a simulated player who takes part in the arena. */
const RIVAL = 103;

/**
 * Both variables are assigned again before each test, and the helpers below read them at the time
 * of the call.
 */
let player: TestPlayer;
let server: GameServer;

// Each test starts on the arena screen with a level 8 player whose talents win their battles.
// Tests that need a defeat call `train(1)` themselves.
beforeEach(async () => {
  const started = await game({
    open: 'MainCityView',
    args: TabArgs.create({ tabIndex: MainCityTab.Building }),
    player: { level: 8 },
  });
  player = started.player;
  server = started.server as GameServer;
  train(300);
  await player.tap('boxArena');
});

const rank = () => Number(player.text('lbRank'));
/**
 * The label holds the amount, a slash and a unit; `parseInt` stops at the slash and returns just
 * the amount.
 */
const hourly = () => Number.parseInt(player.text('lbHourly'), 10);
const opponents = () => ArenaProxy.re.arenaPlayerVOs;
const at = (row: number) => ({ list: 'list', row });

/**
 * Sets the level of the player's talents (staff members). With level 300 the player wins every battle, with level 1
 * they lose every battle.
 */
function train(level: number) {
  // Writes to the simulated server's own data, so the next battle uses the new level without any
  // request from the client.
  for (const talent of staffOf(server, player.record).talents) talent.level = level;
}

/** Waits until the replay of the battle has ended. */
async function watch() {
  await player.wait(3_000);
  // Checks every half second whether the battle screen has gone. `FightLoseView` also starts with
  // `Fight` but is already a result, so it has to end the loop too.
  while (player.screen.startsWith('Fight') && player.screen !== 'FightLoseView') await player.wait(500);
  await player.wait(500);
}

it('gives the player the rank of a beaten opponent', async () => {
  // Both values are read before the battle, because afterwards the label and the proxy hold the
  // new state.
  const [before, [first]] = [rank(), opponents()];
  await player.tap('btnFight', at(0));
  await watch();
  expect([player.screen, player.text('lbRise')]).toEqual(['ArenaSucDialog', String(before - first.currRank)]);
  // Uses the plain `tap`, which waits for nothing, so the checks below see the moment right after
  // the tap. The wait of 400 ms comes only after them.
  tap(player.find('btnOK'));
  // While the result disappears, the player sees the arena: neither the battle nor the old opponents.
  const isVisible = (name: string) => ViewMgr.it.getMediator(name)?.isVisible();
  const { list } = (ViewMgr.it.getMediator('ArenaMainDialog') as ArenaMainDialog).view;
  expect([isVisible('FightView'), isVisible('ArenaMainDialog'), list.visible]).toEqual([false, true, false]);
  await player.wait(400);
  expect([ViewMgr.it.getMediator('FightView'), list.visible]).toEqual([null, true]);
  // The battle has used one of the five tickets.
  expect([player.screen, rank(), player.owns(eItem.HOUSE_CONTRACT)]).toEqual(['ArenaMainDialog', first.currRank, 4]);
  expect([player.owns(eItem.ARENA_CURR) > 0, FightProxy.re.isRequestFight]).toEqual([true, false]);
});

it('keeps the opponents if another screen covers the arena while automatic play fights a story battle', async () => {
  // The flag is set only while the ranking opens over the arena, and is cleared before the arena
  // returns. No arena battle has taken place, so the opponents must still be there.
  FightProxy.re.isRequestFight = true;
  await player.tap('btnRank');
  FightProxy.re.isRequestFight = false;
  await player.close();
  expect([player.screen, player.sees('btnFight', at(0))]).toEqual(['ArenaMainDialog', true]);
});

it('shows the unchanged ranks of both players after a lost battle', async () => {
  // The server keeps the ranking as an array of player ids, in which the rank is the index plus 1.
  // Changing the array moves players without a battle.
  const { ids } = server.world.state('arena', () => ({ ids: [] as number[] }));
  const { rankUpperLimit = 0, buildingName } = ArenaRankRefMgr.it.layerNumber(rank())?.ref ?? {};
  // Gives the player the best rank in a rank group (a named range of ranks). The first opponent has an even better
  // rank, and so belongs to another group.
  ids.splice(ids.indexOf(player.id), 1);
  // The index is the rank minus 1: for a limit of 101, the id goes to index 100.
  ids.splice(rankUpperLimit - 1, 0, player.id);
  train(1);
  // The client knows nothing of the edited ranking, so opponents that fit the new rank have to be
  // loaded first.
  await ArenaProxy.re.send2105(0, true);
  await player.wait(1_000);
  const [rival] = opponents();
  await player.tap('btnFight', at(0));
  await watch();
  const { viewSelf, viewEnemy } = (ViewMgr.it.getMediator('ArenaLoseDialog') as ArenaLoseDialog).view;
  expect([viewSelf, viewEnemy].map((side) => [side.lbRank.text, side.lbPartition.text])).toEqual([
    [String(rankUpperLimit), buildingName],
    [String(rival.currRank), rival.ref?.buildingName],
  ]);
  // Makes sure that the setup worked. If both players were in the same group, the check above
  // would also pass with the two names swapped.
  expect(rival.ref?.buildingName).not.toBe(buildingName);
});

it("lets rivals attack the player, and replays the battle from the player's side", async () => {
  const { ids } = server.world.state('arena', () => ({ ids: [] as number[] }));
  ids.splice(ids.indexOf(player.id), 1);
  // Puts the player directly ahead of the rival, so a defeat costs exactly one rank.
  ids.splice(ids.indexOf(RIVAL), 0, player.id);
  const before = ids.indexOf(player.id) + 1;
  train(1);
  // The first attack takes place and the second is refused, so a single battle changes the ranks.
  expect([server.neighbours.act(RIVAL, 'arena'), server.neighbours.act(RIVAL, 'arena')]).toEqual([true, false]);
  await player.wait(500);
  // The badge and the new rank must appear without any action by the player.
  expect([player.hasBadge('btnReport'), rank()]).toEqual([true, before + 1]);
  await player.tap('btnReport');
  const [report] = ArenaProxy.re.arenaChallengeHistoryVOs;
  expect([report.type, report.oldRank, report.newRank]).toEqual([eArenaType.defenseFail, before, before + 1]);
  await player.tap('btnReplay', at(0));
  // The rival was the attacker, yet the replay must treat the player as its own side, and the
  // result must be a defeat from that point of view.
  const { selfLineup, isVictory, reportInfo } = FightProxy.re.fightReport ?? {};
  const own = selfLineup?.talent.map(({ id }) => id);
  expect([selfLineup?.player?.playerId, isVictory]).toEqual([player.id, false]);
  // Where an entry has a first element in `atkInfo`, its id must belong to one of the player's
  // talents. Entries without one pass.
  expect(reportInfo?.every(({ atkInfo: [struck] }) => !struck || own?.includes(struck.atkId))).toBe(true);
  await watch();
  await player.tap('btnOK');
  await player.close();
  // Closing the report list stores the time of the look, so the badge must be gone.
  expect([player.screen, player.hasBadge('btnReport')]).toEqual(['ArenaMainDialog', false]);
});

it('pays the hourly reward once for each full hour, but stops after some hours without a claim', async () => {
  // Two full hours count, and the half hour adds nothing to the amount yet.
  await player.wait(2.5 * Hour);
  const shown = player.text('lbPending');
  const reward = arenaCtrl.path('reward');
  expect([RPMgr.isShow(reward), player.sees('imgReady')]).toEqual([true, true]);
  await player.tap('boxReward');
  // The second tap must have no effect, because nothing is left to claim after the first.
  await player.tap('boxReward');
  expect([RPMgr.isShow(reward), player.sees('imgReady')]).toEqual([false, false]);
  expect([shown, player.owns(eItem.ARENA_CURR)]).toEqual([String(2 * hourly()), 2 * hourly()]);
  // Nine hours exceed the limit of eight, so the amount stops at 8 times the hourly reward. With
  // the 2 claimed before, the player ends up with 10.
  await player.wait(9 * Hour);
  expect([player.text('lbPending'), player.text('lbTime')]).toEqual([String(8 * hourly()), '00:00:00']);
  await player.tap('boxReward');
  expect([player.owns(eItem.ARENA_CURR), player.text('lbPending')]).toEqual([10 * hourly(), '0']);
});

it('fights as many quick battles as the player has tickets, then offers more tickets', async () => {
  // Looks for an opponent with a larger rank number, which means one who stands below the player.
  const row = opponents().findIndex(({ currRank }) => currRank > rank());
  // Leaves 3 of the 5 tickets, so the dialog must report 3 battles and 0 tickets left.
  server.stack(player.record, eItem.HOUSE_CONTRACT, -2);
  // The row can lie outside the visible part of the list, so it is scrolled into view before the
  // tap.
  player.find<List>('list').scrollTo(row);
  await player.wait(500);
  await player.tap('btnSweep', at(row));
  expect([player.screen, player.text('lbCount'), player.text('lbLeft')]).toEqual(['ArenaFastRewardDialog', '3', '0']);
  // Rows 0 to 2 belong to the three battles, and row 3 is the total.
  expect([player.text('lbTitle', at(3)), player.owns(eItem.ARENA_CURR)]).toEqual(['总计', 60]);
  await player.tap('btnAgain');
  expect(player.screen).toBe('CommonVipBuyCountDialog');
});

it('sells the best items of the arena shop only to players who have reached a certain rank', async () => {
  const good = ShopItemRefMgr.it.getShopItemByItemId(eShopId.ArenaShop, eItem.ZhangPu) as ShopItemRef;
  // Sends the purchase directly instead of through the shop screen, so the test reaches the
  // server's own check of the rank.
  const buy = () =>
    SocketClient.it.send(CmdCode.ShopPurchaseItem, { shopId: good.shopId, shopItemRefId: good.id, count: 1 });
  // Gives the player plenty of currency first, so that the refusal below tests the rank and not
  // the price.
  server.stack(player.record, eItem.ARENA_CURR, 1_000);
  await expect(buy()).rejects.toBeDefined();
  // Sets the best rank to exactly the required one, which must already be enough.
  server.stateOf(player.record, 'arena', () => ({ best: 0 })).best = Number(good.parameter);
  await buy();
  expect([isUnlocked(good), player.owns(eItem.ARENA_CURR) < 1_000]).toEqual([true, true]);
});

it('takes no ticket if the server refuses a battle', async () => {
  await expect(ArenaProxy.re.send2106(999)).rejects.toBeDefined();
  await player.wait(100);
  expect([player.tip(), player.owns(eItem.HOUSE_CONTRACT)]).toEqual(['没有这位对手，请换一批', 5]);
  // A flag that stayed set would make the arena screen ignore later attacks by other players,
  // since `onMoved` returns early while it is set.
  expect(FightProxy.re.isRequestFight).toBe(false);
});

it("takes no ticket if the opponent's rank has dropped since the list was loaded, and shows the new rank", async () => {
  const [first] = opponents();
  const { ids } = server.world.state('arena', () => ({ ids: [] as number[] }));
  ids.splice(ids.indexOf(first.playerId), 1);
  // Moves the opponent to the last rank on the server only, so the client's list still shows the
  // old rank when the player taps. Afterwards the rank must equal the length of the array.
  ids.push(first.playerId);
  await player.tap('btnFight', at(0));
  await player.wait(500);
  expect([player.screen, player.owns(eItem.HOUSE_CONTRACT)]).toEqual(['ArenaMainDialog', 5]);
  expect(opponents().find(({ playerId }) => playerId === first.playerId)?.currRank).toBe(ids.length);
});

it('logs no error if the new-player guide looks for a button of the arena after the screen has closed', async () => {
  const search = vi.spyOn(SysLog, 'error');
  await player.close();
  // Fetches the function that the arena registered and calls it after the screen has closed, when
  // it must return null and log nothing.
  const find = GuideUIMgr.it.get(CGuideUid.uid68) as () => unknown;
  expect([find(), search.mock.calls]).toEqual([null, []]);
});
