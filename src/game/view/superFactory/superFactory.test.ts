/** Tests of the factories (百味坊): talents (staff members) make items there, and players rob each other's factories. */
import { beforeEach, expect, it, vi } from 'vitest';
import type { GameServer } from '../../../../sandbox/game/GameServer';
import type { Player } from '../../../../sandbox/game/Player';
import { raisedFigures } from '../../../../sandbox/game/talents';
import { Hour, Second } from '../../../core/defs/Constants';
import { eItem } from '../../../core/defs/eItem';
import { Lang } from '../../../core/text/Lang';
import { MathUtil } from '../../../core/util/MathUtil';
import { tapNode } from '../../../engine';
import { RPMgr } from '../../../framework/RPMgr';
import { boosted, boostOf } from '../../../model/superFactory/factoryYield';
import { RPSuperFactoryPath } from '../../../model/superFactory/RPSuperFactoryPath';
import { SuperFactoryProxy } from '../../../model/superFactory/SuperFactoryProxy';
import { plunderTeam, productionTeam } from '../../../model/superFactory/SuperFactoryUtil';
import { strongest } from '../../../model/talent/teams';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { SuperFactoryState } from '../../../runtime/net/protocol/enums';
import { SocketClient } from '../../../runtime/net/SocketClient';
import { game } from '../../../testing/game';
import type { TestPlayer } from '../../../testing/TestPlayer';
import { superFactoryCtrlFn } from './superFactoryCtrlFn';
import type { SuperFactoryPlayerItem } from './view/item/SuperFactoryPlayerItem';

/** Id of the first factory. */
const CAKES = 1;
/** How many items a factory makes if it starts at player level 13 and nobody robs it. */
const WHOLE = 920;
/** Talents (staff members) that players get in these tests: "1_900002_1" is one talent with the id 900002. */
const STAFF = '1_900002_1,1_900003_1,1_900004_1,1_900005_1,1_900006_1,1_900008_1,1_900009_1,1_900010_1';

let player: TestPlayer;
let server: GameServer;
/**
 * Read anew on each call, since the state changes while a test runs. Factories that are still
 * locked give null.
 */
const factory = () => SuperFactoryProxy.re.getSuperFactoryInfoVO(CAKES);
const targets = () => SuperFactoryProxy.re.getSuperFactoryPlunderInfos();
/** Makes `Math.random` return this value from now on. */
const luck = (value: number) => vi.spyOn(Math, 'random').mockReturnValue(value);

beforeEach(async () => {
  const started = await game({
    open: 'SuperFactoryNewView',
    player: { level: 13, items: { [eItem.DIAMONDS]: 500 } },
  });
  player = started.player;
  server = started.server as GameServer;
  server.give(player.record, STAFF);
  await player.wait(1_000);
  // New talents are announced in dialogs, which would cover the factory screen and take the taps
  // of the tests. The loop closes them one by one.
  while (player.screen === 'TalentGetDialog') await player.close();
  // Fetches the factories again, so that each test starts from the server's current state.
  await SuperFactoryProxy.re.sendSuperFactoryInfo();
});

/**
 * Opens the production dialog, fills the team with one tap and starts. It needs the factory screen
 * to be open and the first factory to be free.
 */
async function begin() {
  await player.tap('btnPurchase');
  await player.tap('btnOnekey');
  await player.tap('btnStart');
}

it('updates the open screen when a factory has finished, and gives all items', async () => {
  const isLit = () => RPMgr.isShow(RPSuperFactoryPath.itemPath(CAKES));
  // A free factory with free talents already lights the badge, before anything is produced.
  expect(isLit()).toBe(true);
  await player.tap('btnPurchase');
  // Starts without a team on purpose: the dialog has to stay open and show a tip.
  await player.tap('btnStart');
  expect([player.screen, player.tip()]).toEqual(['SuperFactoryProductionDialog', Lang.p746]);
  expect([player.text('labProductionTime'), player.text('labProductionNum')]).toEqual(['02:00:00', `${WHOLE}`]);
  await player.tap('btnOnekey');
  // With this value no rival robs the factory, so the full amount is left at the end. It is set
  // before production starts, so that it covers the whole run.
  luck(0);
  await player.tap('btnStart');
  expect([player.screen, player.text('labPurNum')]).toEqual(['SuperFactoryNewView', `${WHOLE}`]);
  expect([player.sees('btnTermination'), player.sees('imgReward')]).toEqual([true, false]);
  expect(RPMgr.isShow(RPSuperFactoryPath.otherPath())).toBe(false);
  // The same two hours that the dialog promised as 02:00:00.
  await player.wait(2 * Hour);
  expect([player.sees('btnTermination'), player.sees('imgReward')]).toEqual([false, true]);
  expect([factory()?.state, RPMgr.isShow(RPSuperFactoryPath.otherPath())]).toEqual([
    SuperFactoryState.canReceived,
    true,
  ]);
  // Finished items keep the badge on even if no talent is free.
  const nobody = vi.spyOn(productionTeam, 'free').mockReturnValue([]);
  // Runs the check again while no talent seems to be free. The finished items alone now have to
  // keep the badge lit.
  superFactoryCtrlFn.checkItemRp();
  nobody.mockRestore();
  expect(isLit()).toBe(true);
  const before = player.owns(eItem.GOLD);
  await player.tap('imgReward');
  // Collecting pays the full amount and makes the factory free for the next run.
  expect([player.owns(eItem.GOLD) - before, factory()?.state]).toEqual([WHOLE, SuperFactoryState.free]);
});

it('unlocks the next factory as soon as the player reaches the level for it', async () => {
  // At level 13 the second factory is still locked, so there is no info for it yet.
  expect(SuperFactoryProxy.re.getSuperFactoryInfoVO(2)).toBeNull();
  server.give(player.record, [[eItem.RENOWN, 10_000]]);
  await player.wait(500);
  expect(SuperFactoryProxy.re.getSuperFactoryInfoVO(2)?.state).toBe(SuperFactoryState.free);
  // A higher player level also lets the first factory make more items.
  const { level } = player.record;
  // Gives enough to rise by at least one more level. `level` was copied before, so the comparison
  // below can prove the rise.
  server.give(player.record, [[eItem.RENOWN, 50_000]]);
  await player.wait(500);
  expect([player.record.level > level, factory()?.level]).toEqual([true, player.record.level]);
});

it('ends production early for diamonds, and gives the items made so far', async () => {
  luck(0);
  await begin();
  // Half of the two hours, so half of the items are ready: 920 / 2 = 460.
  await player.wait(Hour);
  await player.tap('btnTermination');
  const shown = player.find<any>('uiItem').vo.count;
  expect(shown).toBe(WHOLE / 2);
  const before = player.owns(eItem.GOLD);
  await player.tap('btnConfirm');
  // Ending early costs 20 diamonds, which leaves 480 of the 500 from the start.
  expect([player.owns(eItem.GOLD) - before, player.owns(eItem.DIAMONDS), factory()?.isRunning]).toEqual([
    shown,
    480,
    false,
  ]);
});

it('updates the open dialog for ending production early when the factory is robbed', async () => {
  await begin();
  // With this value rivals do rob the factory, unlike with 0.
  luck(0.9);
  // Opens the dialog after six minutes, so that it is on the screen while the robberies happen.
  await player.wait(Hour / 10);
  await player.tap('btnTermination');
  // Makes 1.9 hours in total, just short of the two hours. Production is still running, so the
  // dialog isn't closed for being out of date.
  await player.wait(1.8 * Hour);
  expect(factory()?.plunderedCount).toBeGreaterThan(0);
  // Reads the count after the robberies. If the dialog still showed an old amount, it would differ
  // from what is paid below.
  const [shown, before] = [player.find<any>('uiItem').vo.count, player.owns(eItem.GOLD)];
  await player.tap('btnConfirm');
  expect(player.owns(eItem.GOLD) - before).toBe(shown);
});

it('closes the dialog for ending production early once the items are finished', async () => {
  await begin();
  await player.tap('btnTermination');
  const asked = player.screen;
  // Waits for exactly the remaining time plus one second, because `lastTime` is the moment when
  // production ends and not a duration.
  await player.wait((factory()?.lastTime ?? 0) - server.now() + Second);
  // `asked` proves that the dialog was open, so its absence later means that it closed by itself.
  expect([asked, player.screen]).toEqual(['SuperFactoryAlertDialog', 'SuperFactoryNewView']);
});

it('lets rivals rob the factory, and gives fewer items after each robbery', async () => {
  await begin();
  luck(0.9);
  await player.wait(2 * Hour);
  const raids = factory()?.plunderedCount ?? 0;
  // Needs at least two robberies, so that the check below covers losses that add up.
  expect(raids).toBeGreaterThan(1);
  expect(player.text('labPurPlunderNum')).toBe(`${raids}/5`);
  const shown = Number(player.text('labPurNum'));
  // Each robbery takes 5% of the full amount, not of what is left: after three, 920 * 85 / 100 =
  // 782 remain.
  expect(shown).toBe(Math.floor((WHOLE * (100 - 5 * raids)) / 100));
  const before = player.owns(eItem.GOLD);
  await player.tap('imgReward');
  expect(player.owns(eItem.GOLD) - before).toBe(shown);
});

it('lists rivals of each difficulty, lets the player pay to strengthen a team, and gives the promised loot', async () => {
  // Collects each difficulty once, however many rivals share it. The rivals have to cover all
  // four.
  const grades = new Set(targets().map(({ superFactoryPlunderRewardRef }) => superFactoryPlunderRewardRef?.refId));
  expect([...grades].sort()).toEqual([1, 2, 3, 4]);
  // Sorts a copy, because `sort` would reorder the proxy's list. The weakest rival is chosen so
  // that the fight is won.
  const weakest = [...targets()].sort((a, b) => a.power - b.power)[0];
  await player.open('SuperFactoryPlunderDialog', [weakest, CAKES]);
  await player.tap('btnOnekey');
  // Each tap costs 20 diamonds and adds 1%, so two taps give +2% and leave 460 of 500.
  await player.tap('btnPromote');
  await player.tap('btnPromote');
  const team = strongest(plunderTeam);
  // Takes the raised figures from the server's rules, so that the label in the client is checked
  // against what the server would use in the fight.
  const raised = raisedFigures(server, player.record, boostOf(2));
  const power = boosted(
    team.map((id) => raised.get(id)?.power ?? 0),
    2,
  );
  expect(player.text('txtThisSl')).toBe(`${Lang.x25}:${MathUtil.brief(power)}`);
  expect([player.text('labEffect'), player.owns(eItem.DIAMONDS)]).toEqual(['+2%', 460]);

  // Reads the promised loot before the fight, because the dialog is gone afterwards.
  const [loot, before] = [Number(player.text('labNum')), player.owns(eItem.GOLD)];
  await player.tap('btnPlunder');
  await player.wait(3_000);
  // Waits while a screen of the fight is open. The pattern matches FightView, FightLoadingView and
  // FightSkillView but not FightWinView, so the loop ends at the result.
  while (/^Fight(Loading|Skill)?View$/.test(player.screen)) await player.wait(500);
  await player.wait(500);
  expect([player.screen, player.owns(eItem.GOLD) - before]).toEqual(['FightWinView', loot]);
  await player.tap('btnOK');
  await player.wait(500);
  const { re } = SuperFactoryProxy;
  // The robbery uses up one attempt, and the paid strength is back to 0, so it doesn't carry over
  // to the next fight.
  expect([player.screen, player.text('lablueDuoNum'), re.getAddAtkCount()]).toEqual(['SuperFactoryNewView', '4次', 0]);
  // A talent can take part in two robberies, so one is left after this one.
  expect(re.getTalentPlunderInfo(team[0])?.surplusCount).toBe(1);
  // `weakest` still holds the count from before the fight, so the list has to show one more.
  expect(targets().find(({ playerId }) => playerId === weakest.playerId)?.plunderedCount).toBe(
    weakest.plunderedCount + 1,
  );
});

it('shows every rival on the street, never twice at a time, and opens a dialog to rob a tapped rival', async () => {
  // Leaves out hidden children, since they aren't on the street at that moment.
  const onTheWay = () => (player.find('panelPlayer').children as SuperFactoryPlayerItem[]).filter((one) => one.visible);
  const seen = new Set<number>();
  // Looks once per second for two minutes, long enough for each rival to come by.
  for (let second = 0; second < 120; second++) {
    await player.wait(Second);
    const ids = onTheWay().map(({ info }) => info.playerId);
    // A set drops repeated ids, so it would be smaller than the list if a rival appeared twice.
    expect(new Set(ids).size).toBe(ids.length);
    for (const id of ids) seen.add(id);
  }
  expect(seen).toEqual(new Set(targets().map(({ playerId }) => playerId)));
  // Takes the visible rival with the smallest `x` and taps that very node, because several entries
  // of the same kind are on the street.
  const [late] = onTheWay().sort((a, b) => a.x - b.x);
  tapNode(late);
  await player.wait(500);
  expect([player.screen, player.text('txtOtherName')]).toEqual(['SuperFactoryPlunderDialog', late.info.name]);
});

it("lets other players rob the player's factory", async () => {
  // Keeps the computer's rivals away, so that the one robbery counted below is the friend's.
  luck(0);
  await begin();
  const friend = await server.join('friend', { level: 13 });
  const other = server.world.byId(friend.id) as Player;
  server.give(other, STAFF);
  // Chosen from the player's talents but used by the friend, which works because both were given
  // the same ones.
  const talentRefId = strongest(plunderTeam);
  // With only one talent left to defend the factory, the attack always succeeds.
  player.record.features.superFactory.runs[CAKES].talents.length = 1;
  // Checks that the friend is offered the player as a target before the robbery is sent.
  const { info } = await friend.ask(CmdCode.SuperFactoryPlunderList, { refId: CAKES });
  expect(info.map(({ playerInfo }) => playerInfo?.playerId)).toContain(player.id);
  await friend.ask(CmdCode.SuperFactoryPlunder, { refId: CAKES, targetPlayerId: player.id, talentRefId });
  await player.wait(500);
  // The factory screen has stayed open, so the count and the robber's name have to arrive by
  // themselves.
  expect([player.text('labPurPlunderNum'), factory()?.plunderName]).toEqual(['1/5', [other.nickname]]);
});

it('removes a rival from the street when they end their production early', async () => {
  const friend = await server.join('friend', { level: 13 });
  const other = server.world.byId(friend.id) as Player;
  // The diamonds pay for ending production early.
  server.give(other, `${STAFF},1_${eItem.DIAMONDS}_500`);
  const talentRefId = strongest(productionTeam);
  await friend.ask(CmdCode.SuperFactoryStart, { refId: CAKES, productId: eItem.GOLD, talentRefId });
  // Fetches the list after the friend has started, so that the friend is on it. `before` confirms
  // this.
  await SuperFactoryProxy.re.sendSuperFactoryPlunderList(CAKES);
  const isThere = () => targets().some(({ playerId }) => playerId === friend.id);
  const before = isThere();
  await friend.ask(CmdCode.SuperFactoryComplete, { refId: CAKES, fastComplete: true });
  await player.wait(500);
  // No new list is requested in between, so the removal has to come from the server's message.
  expect([before, isThere()]).toEqual([true, false]);
});

it("counts the robberies of each of a rival's factories separately", async () => {
  // Level 16 gives both players the second factory, which is still locked at level 13.
  const [host, raider] = await Promise.all(['host', 'raider'].map((name) => server.join(name, { level: 16 })));
  for (const { id } of [host, raider]) server.give(server.world.byId(id) as Player, STAFF);
  const ids = server.world.byId(host.id)!.features.talent.talents.map((talent: any) => talent.talentRefId);
  for (const [refId, productId, first] of [
    [CAKES, eItem.GOLD, 0],
    [2, eItem.OLD_CITY_ITEM2, 5],
  ])
    await host.ask(CmdCode.SuperFactoryStart, { refId, productId, talentRefId: ids.slice(first, first + 5) });
  await SuperFactoryProxy.re.sendSuperFactoryPlunderList(CAKES);
  const seen = () => targets().find(({ playerId }) => playerId === host.id);
  const name = seen()?.name;
  // With only one talent left to defend the factory, the attack always succeeds.
  server.world.byId(host.id)!.features.superFactory.runs[2].talents.length = 1;
  // Uses ids of the host's talents for the raider, who was given the same ones.
  const plunder = { targetPlayerId: host.id, talentRefId: ids.slice(0, 5) };
  await raider.ask(CmdCode.SuperFactoryPlunder, { ...plunder, refId: 2 });
  await player.wait(500);
  // Proves that the robbery took place on the server. Otherwise the 0 below would also hold if it
  // had simply failed.
  expect(server.world.byId(host.id)!.features.superFactory.runs[2].raiders.length).toBe(1);
  // The client's list is for the first factory, so a robbery of the second one must not change the
  // count there.
  expect([seen()?.name, seen()?.plunderedCount]).toEqual([name, 0]);
});

it('refuses invalid requests without using up diamonds or attempts', async () => {
  const { it: socket } = SocketClient;
  const team = strongest(productionTeam);
  // The defaults form a valid request, so each check below changes just the part that has to be
  // refused.
  const start = (talentRefId: number[], refId = CAKES, productId: number = eItem.GOLD) =>
    socket.send(CmdCode.SuperFactoryStart, { refId, talentRefId, productId });
  const plunder = (targetPlayerId: number, talentRefId = team) =>
    socket.send(CmdCode.SuperFactoryPlunder, { refId: CAKES, targetPlayerId, talentRefId });
  const finish = (fastComplete: boolean) => socket.send(CmdCode.SuperFactoryComplete, { refId: CAKES, fastComplete });
  const [{ playerId }] = targets();

  // A team of four is too small. The next two teams have the full size, but one repeats a talent
  // and the other names a talent that the player wasn't given.
  await expect(start(team.slice(1))).rejects.toBe(4002);
  await expect(start([...team.slice(1), team[1]])).rejects.toBe(4002);
  await expect(start([...team.slice(1), 900040])).rejects.toBe(4002);
  await expect(start(team, 2)).rejects.toBe(2);
  await expect(start(team, CAKES, eItem.DIAMONDS)).rejects.toBe(2);
  // Nothing is being produced yet, so there is nothing to collect.
  await expect(finish(false)).rejects.toBe(2511);
  await expect(plunder(player.id)).rejects.toBe(4006);
  await expect(plunder(101)).rejects.toBe(4005);
  await expect(plunder(playerId, team.slice(1))).rejects.toBe(4002);
  await expect(socket.send(CmdCode.SuperFactoryPlunderBuyCount, {})).rejects.toBe(4008);
  // The first valid start. It succeeds only if none of the refused requests above has already
  // occupied the factory.
  await start(team);
  await expect(start(team)).rejects.toBe(4001);
  // Production has begun but isn't finished, so collecting without paying is still refused.
  await expect(finish(false)).rejects.toBe(2511);
  // The talents can rob twice, so these two succeed and the third request with the same team has
  // to fail.
  for (let trip = 0; trip < 2; trip++) await plunder(playerId);
  await expect(plunder(playerId)).rejects.toBeDefined();
  // All 500 diamonds are left, and just the two accepted robberies are counted.
  expect([player.owns(eItem.DIAMONDS), server.used(player.record, 'plunder')]).toEqual([500, 2]);
});
