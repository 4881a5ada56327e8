/** Tests the guild war (商会争锋) with a new player, who forms a team, occupies a location and fights other players. */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { campOf } from '../../../../sandbox/game/camps';
import type { GameServer } from '../../../../sandbox/game/GameServer';
import { guildOf, memberOf } from '../../../../sandbox/game/guilds';
import type { OtherPlayer } from '../../../../sandbox/game/OtherPlayer';
import { type Post, postsIn, priceOf, refs, warOf } from '../../../../sandbox/game/war';
import { Day, Hour, Minute, Second } from '../../../core/defs/Constants';
import { EInvestLogType } from '../../../core/defs/EInvestLogType';
import { eItem } from '../../../core/defs/eItem';
import { NotifyName } from '../../../core/defs/NotifyName';
import type { List } from '../../../engine';
import { EventCenter } from '../../../framework/EventCenter';
import { RPMgr } from '../../../framework/RPMgr';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { EmailProxy } from '../../../model/email/EmailProxy';
import { GuildConst } from '../../../model/guild/GuildConst';
import { GuildProxy } from '../../../model/guild/GuildProxy';
import { InvestProxy } from '../../../model/invest/InvestProxy';
import { InvestRankMgr } from '../../../model/invest/InvestRankMgr';
import { InvestUtils } from '../../../model/invest/InvestUtils';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { CmdMemberType, InvestState } from '../../../runtime/net/protocol/enums';
import { SocketClient } from '../../../runtime/net/SocketClient';
import { SdkForTest } from '../../../sdk/SdkForTest';
import { SdkPlatform } from '../../../sdk/SdkPlatform';
import { game } from '../../../testing/game';
import type { TestPlayer } from '../../../testing/TestPlayer';
import { RPInvestPath } from './RPInvestPath';

/**
 * In the test of the weekly phases, the war is in fight on Sunday at 23:00, in show on Monday at
 * 1:00, in truce on Tuesday at 1:00, and in fight again at 9:00.
 */
const { show, truce, fight } = InvestState;
/**
 * Teams at the locations that plain() returns earn this item, and guild building 1 accepts it as a
 * donation. The donation test also uses the item with the id SILK + 2.
 */
const SILK = 200941;

/**
 * The setup before each test assigns both variables, and some tests assign them again to play with
 * another account. The helpers below read them when they are called, so they follow such a change.
 */
let player: TestPlayer;
let server: GameServer;

/**
 * Reads the locations that the player holds from the server's state, not from the client's copy.
 * The tests use its length to tell whether a team is still out.
 */
const own = () => Object.values(warOf(server).posts).filter(({ playerId }) => playerId === player.id);
/**
 * A team's id is its owner's id times 1000 plus the number of the team, so the first team of
 * player 7 would be 7001. Requests sent directly take it as a bigint, while the methods of
 * InvestProxy take a number.
 */
const teamId = (number = 1) => BigInt(player.id * 1000 + number);
/**
 * This is a running total, so a test has to read it before and after an action and compare the two
 * values.
 */
const spent = () => server.sum(player.record, 'spend', eItem.DOLLAR);
/** Returns the locations of the simplest type in the first city: the free ones or the occupied ones. */
const plain = (isFree: boolean) =>
  refs.getPointRefByType(1, 1).filter(({ refId }) => !warOf(server).posts[refId] === isFree);

/** The tests begin on a Thursday at noon, when teams can fight. */
beforeEach(async () => {
  // The level matters: the server refuses to save a team for a player of level 8 with code 103.
  // The coins pay for the teams that the tests send out.
  const beginner = { level: 16, items: { [eItem.DOLLAR]: 1500 } };
  // The parentheses are needed because a statement that starts with a brace would be read as a
  // block, not as an assignment to existing variables.
  ({ player, server } = await game({ open: 'MainCityView', player: beginner }));
  await SocketClient.it.send(CmdCode.GuildApply, {});
});
// Some tests fix Math.random or spy on UIHelper. Without this step, the fixed random number would
// also decide the battles of later tests.
afterEach(() => vi.restoreAllMocks());

it('shows badges for the guild war only while the player has a guild', async () => {
  const isCalled = () => [RPInvestPath.investAction(), GuildConst.GuildInvestPath].some((path) => RPMgr.isShow(path));
  // Starts a second account on the same server, because the player from the setup has already
  // joined a guild and the first reading needs one who hasn't.
  ({ player, server } = await game({ server, account: 'newcomer', open: 'MainCityView', player: { level: 16 } }));
  const seen: boolean[] = [];
  // The first step does nothing, so that the loop also records the badges before the player joins
  // a guild.
  const steps = [async () => {}, () => GuildProxy.re.sendGuildApplyReqMsg(), () => GuildProxy.re.sendGuildExitReqMsg()];
  for (const step of steps) {
    await step();
    await player.wait(1000);
    seen.push(isCalled());
  }
  expect(seen).toEqual([false, true, false]);
});

it("keeps the badge of the guild war's map off after the player has opened the map", async () => {
  const isCalled = () => RPMgr.isShow(RPInvestPath.actionLeaf());
  ({ player, server } = await game({ server, account: 'tester', open: 'MainCityView' }));
  await player.wait(1000);
  const seen = [isCalled()];
  await openMap();
  // Reports a change of level and lets ten seconds pass before the second reading, so the test
  // would notice if the badge came on again after the map was opened.
  EventCenter.eventAll(NotifyName.PlayerLevelUpdate);
  await player.wait(10_000);
  expect([...seen, isCalled()]).toEqual([true, false]);
});

it('opens the list of guilds for players without a guild, and shows them only the leaderboard of players', async () => {
  await GuildProxy.re.sendGuildExitReqMsg();
  await openMap();
  expect(player.screen).toBe('GuildListDialog');
  await player.open('InvestRankDialog');
  await player.wait(500);
  const rows = () => player.find<List>('list').array.length;
  // The number of rows is kept to show that choosing the other tab changes nothing. It must be
  // above 0, or two empty lists would also count as equal.
  const before = rows();
  await player.choose('listTab', 0);
  expect([player.tip(), before > 0, rows()]).toEqual(['未加入商会', true, before]);
});

/**
 * Which screen follows depends on the player: the list of guilds without a guild, InvestTips after
 * an attack by a rival, and otherwise the map, InvestCityMain.
 */
async function openMap() {
  await player.open('InvestMain');
  await player.tap('btnAction');
  await player.wait(500);
}

/**
 * Works through the controls of the map, so openMap has to run first. Tests that don't need the
 * screens use station instead, which saves a team by request.
 */
async function formTeam() {
  await player.tap('lblAdd');
  await player.tap('btn1');
  await player.tap('btn2');
  await player.wait(500);
}

/** Sends a team to a location without opening the map. */
async function station(pointId: number) {
  const { talentInfos } = await SocketClient.it.send(CmdCode.InvestInfo);
  const talentId = talentInfos.slice(0, 3).map((talent) => talent.talentId);
  await InvestProxy.re.sendInvestSaveTeam(Number(teamId()), talentId);
  // The team takes 160 coins along and pays for each minute from them. Later checks rely on this
  // amount, for example when they expect 160 minus the cost of two minutes to come back.
  await InvestProxy.re.sendInvestOccupy(pointId, Number(teamId()), 160);
  return warOf(server).posts[pointId];
}

/** Adds a player of another guild, who has formed a team. */
async function joinRival() {
  const friend = await server.join('friend', { level: 16, items: { [eItem.DOLLAR]: 300 } });
  await friend.ask(CmdCode.GuildApply, { guildId: 9 });
  const { talentInfos } = await friend.ask(CmdCode.InvestInfo);
  const talentId = talentInfos.slice(0, 3).map((talent) => talent.talentId);
  // Follows the same numbering as teamId, but with the friend's id, because teamId uses the id of
  // the tested player.
  const theirs = BigInt(friend.id * 1000 + 1);
  await friend.ask(CmdCode.InvestSaveTeam, { id: theirs, talentId });
  return { friend, theirs };
}

describe('on the map', () => {
  it("sends the player's first team to a free location, where a rival attacks it", async () => {
    await openMap();
    // Counts the different guilds that hold locations in each city. The set drops repeated ids, so
    // a guild with several locations counts once. Six cities with four guilds each are expected
    // before the player sends a team.
    const guilds = refs
      .getCityRefs()
      .map(({ refId }) => new Set(postsIn(server, refId).map((post) => post.guildId)).size);
    expect([player.screen, ...guilds]).toEqual(['InvestCityMain', 4, 4, 4, 4, 4, 4]);
    await formTeam();
    await player.tap('boxCity');
    await player.wait(500);
    await player.tap('btnEnter');
    const [{ refId }] = plain(true);
    // The screen lists free and occupied locations together, so the row is looked up in the
    // unfiltered list. If the first two locations were occupied, the first free one would be in
    // row 2, not row 0.
    await player.tap('btnGo', { row: refs.getPointRefByType(1, 1).findIndex((point) => point.refId === refId) });
    await player.tap('btnSelect');
    const before = spent();
    await player.tap('btnOccupy');
    expect([player.tip(), spent() - before, own().map(({ pointId }) => pointId)]).toEqual([
      '成功派驻队伍，开始生产资源',
      480,
      [refId],
    ]);
    // Within these ten minutes a simulated rival attacks. The personal log then holds one battle
    // with the player as defender, and the badge of the report is on.
    await player.wait(10 * Minute);
    const { personalLog } = await InvestProxy.re.sendInvestLog(EInvestLogType.My);
    const isLit = RPMgr.isShow(RPInvestPath.reportPath());
    expect([personalLog.map(({ defInfo }) => defInfo?.playerId), isLit]).toEqual([[player.id], true]);
    // Goes back to the main screen, since the map has to be opened anew to show InvestTips, the
    // notice about the rival who attacked.
    while (player.screen !== 'MainCityView') await player.close();
    await openMap();
    expect([player.screen, InvestProxy.re.getInvestInfoVO()?.getHostilityList().length]).toEqual(['InvestTips', 1]);
  });

  it('drives a rival out and occupies the location', async () => {
    await openMap();
    await formTeam();
    const rival = plain(false).find(({ refId }) => warOf(server).posts[refId].guildId > 9000);
    const refId = rival?.refId ?? 0;
    // The name has to be read before the battle, because the loser no longer holds the location
    // afterwards and the final message still mentions him.
    const name = InvestProxy.re.getPointInfoVO(refId)?.playerInfo?.playerName;
    // Tries to attack a free location first. The attack screen must not stay open: the player gets
    // a tip that the location is empty and remains on the map.
    ViewMgr.it.pushByName('InvestRepel', InvestProxy.re.getPointInfoVO(plain(true)[0].refId));
    await player.wait(500);
    expect([player.tip(), player.screen]).toEqual(['据点已空', 'InvestCityMain']);
    await player.open('InvestRepel', InvestProxy.re.getPointInfoVO(refId));
    await player.tap('btnSelect');
    await player.tap('btnRepel');
    // A turn of the replay takes 3 seconds: 1 second of waiting and four flights of half a second.
    // A battle of three turns lasts 9 seconds, so the replay is still running after 4 seconds, and
    // the result is on the screen after 12.
    await player.wait(4_000);
    const replay = player.screen;
    await player.wait(8_000);
    const result = player.screen;
    await player.tap('btnOK');
    await player.wait(500);
    expect([replay, result, player.screen]).toEqual(['InvestFightView', 'InvestFightResultView', 'InvestRepelOccupy']);
    expect(player.text('lblDesc')).toBe(`恭喜你成功将${name}的投资队伍清退`);
    await player.tap('btnOccupy');
    const [talent] = InvestProxy.re.getInvestInfoVO()?.getTeamInfos()[0].talents ?? [];
    // Here atkCount is the number of attacks that a talent has left, not the number it has made.
    // The test about resting teams sees it fall from 1 to 0.
    const attacks = InvestProxy.re.getInvestInfoVO()?.getTalentVO(talent.talentId)?.atkCount;
    expect([own().map(({ pointId }) => pointId), attacks]).toEqual([[refId], 4]);
  });

  it.each(['during the replay', 'after it'])(
    'offers to attack a third player who has occupied the won location %s',
    async (time) => {
      const [{ refId }] = plain(true);
      const { friend, theirs } = await joinRival();
      const occupy = () => friend.ask(CmdCode.InvestOccupy, { pointId: refId, teamId: theirs, coin: 160n });
      if (time === 'during the replay') await occupy();
      await player.wait(500);
      // Opens the screen that follows a won battle directly, without fighting. In one case the
      // friend already holds the location by now, and in the other he takes it while the screen is
      // open. Both must lead to the same question.
      await player.open('InvestRepelOccupy', [refId, 'loser', Number(teamId())]);
      if (time === 'after it') await occupy();
      await player.wait(500);
      expect([player.screen, player.text('btnConfirm')]).toEqual(['CommonAlertDialog', '清退']);
      await player.tap('btnConfirm');
      expect(player.screen).toBe('InvestRepel');
    },
  );
});

describe('a team at a location', () => {
  it('costs coins and earns items every minute, as the client shows, until the player calls the team back', async () => {
    await player.open('InvestMain');
    await InvestProxy.re.sendInvestCityPointInfo();
    // Stops simulated players from moving their teams during this test.
    warOf(server).seen = 0;
    const [{ refId }] = plain(true);
    const post = await station(refId);
    const [cost, output] = [InvestUtils.investCostCoin(refId), InvestUtils.investOutput(refId)];
    // The client works out the cost per minute by itself, so it is compared with the server's
    // price before the sums below rely on it.
    expect(cost).toBe(priceOf(server, post));
    await player.wait(2 * Minute);
    await player.open('InvestMyInvest');
    expect(player.text('lblReward', { row: 0 })).toBe(String(2 * output));
    // Both values are read just before the team is called back, because the unused coins and the
    // earned items arrive only then. If a minute cost 8 coins, 160 - 2 * 8 = 144 coins would
    // return.
    const [coins, silk] = [server.sum(player.record, 'gain', eItem.DOLLAR), player.owns(SILK)];
    await InvestProxy.re.sendInvestEvacuation(refId);
    expect([server.sum(player.record, 'gain', eItem.DOLLAR) - coins, player.owns(SILK) - silk]).toEqual([
      160 - 2 * cost,
      2 * output,
    ]);
  });

  it("loses the location if another player's team wins the battle", async () => {
    // With this fixed value simulated attackers are too weak to win, so the location is still the
    // player's when the friend attacks it.
    vi.spyOn(Math, 'random').mockReturnValue(0.001);
    await InvestProxy.re.sendInvestCityPointInfo();
    const { pointId } = await station(plain(true)[0].refId);
    const { friend, theirs } = await joinRival();
    const { battleLog } = await friend.ask(CmdCode.InvestRepel, { pointId, teamId: theirs, coin: 160n });
    await player.wait(500);
    const [talent] = InvestProxy.re.getInvestInfoVO()?.getTalentVOs() ?? [];
    // A talent whose pointId is 0 isn't at any location, so the player's team is back and can be
    // sent out again.
    expect([battleLog?.win, own().length, talent.pointId]).toEqual([true, 0, 0]);
    expect(InvestProxy.re.getInvestInfoVO()?.getHostility(friend.id)?.atkCount).toBe(1);
    // A team pays coins for its time at a location. The friend's team occupies the location half an hour after the
    // battle, and pays only from then on.
    await player.wait(30 * Minute);
    await friend.ask(CmdCode.InvestOccupy, { pointId, teamId: theirs, coin: 160n });
    await player.wait(500);
    const end = InvestProxy.re.getPointInfoVO(pointId)?.outputEndTime() ?? 0;
    // At 8 coins a minute, 160 coins would last 20 minutes from now. Counting from the battle
    // would put the end 30 minutes too early. Rounding absorbs the half second that has passed
    // since the friend occupied the location.
    expect(Math.round((end - server.now()) / Minute)).toBe(Math.floor(160 / InvestUtils.investCostCoin(pointId)));
  });

  it.each([
    ['keeps its location if it is strong', 1e6, 1],
    ['loses its location if it is weak', 1, 0],
  ])('%s, however lucky the attacker is', async (_, operate, left) => {
    await InvestProxy.re.sendInvestCityPointInfo();
    await station(plain(true)[0].refId);
    // Sets the strength of the player's troops on the server so high or so low that the random
    // strength of the attacker can't change the outcome. Exactly one battle is expected in the ten
    // minutes that follow.
    for (const troop of Object.values(campOf(server, player.record).troops)) troop.operate = operate;
    await player.wait(10 * Minute);
    expect([campOf(server, player.record).battles.length, own().length]).toEqual([1, left]);
  });

  it.each<[string, (president: OtherPlayer) => Promise<unknown>]>([
    ['leaves the guild', () => GuildProxy.re.sendGuildExitReqMsg()],
    ['is expelled', (president) => president.ask(CmdCode.GuildKickMember, { targetPlayerId: player.id })],
    ['loses the guild because the president dissolves it', (president) => president.ask(CmdCode.GuildExit)],
  ])('returns with its coins and items when its owner %s', async (_, part) => {
    const { pointId } = await station(plain(true)[0].refId);
    // The guild is looked up while the player is still a member, because the president needs its
    // id to join it.
    const guild = guildOf(server, player.record)!;
    const president = await server.join('president', { level: 16 });
    await president.ask(CmdCode.GuildApply, { guildId: guild.guildId });
    // Changes the member's type directly in the server's state. The rank matters for the last two
    // cases: the same GuildExit request that takes an ordinary member out of the guild dissolves
    // it when the president sends it.
    Object.assign(memberOf(guild, president.id)!, { type: CmdMemberType.PRESIDENT });
    await player.wait(2 * Minute);
    const [cost, coins] = [InvestUtils.investCostCoin(pointId), server.sum(player.record, 'gain', eItem.DOLLAR)];
    await part(president);
    await player.wait(500);
    expect([own().length, server.sum(player.record, 'gain', eItem.DOLLAR) - coins]).toEqual([0, 160 - 2 * cost]);
    const [talent] = InvestProxy.re.getInvestInfoVO()?.getTalentVOs() ?? [];
    expect([player.owns(SILK) > 0, talent.pointId]).toEqual([true, 0]);
  });

  it("leaves the location at midnight, or earlier if the team's coins run out", async () => {
    // Makes all attackers too weak to win.
    vi.spyOn(Math, 'random').mockReturnValue(0.001);
    await InvestProxy.re.sendInvestCityPointInfo();
    await station(plain(true)[0].refId);
    await player.wait(2 * Hour);
    // The first result is stored before the team goes out again. By then the 160 coins have been
    // used up, so the team has left by itself and delivered its items.
    const ended = [own().length, player.owns(SILK) > 200];
    await station(plain(true)[0].refId);
    // The test begins at noon and has already waited 2 hours, so 12 - 2 = 10 more hours bring the
    // clock to midnight.
    server.ahead(Day / 2 - 2 * Hour);
    expect([...ended, own().length]).toEqual([0, true, 0]);
  });
});

it('upgrades a guild building with donated items, and increases the scores of the player and the guild', async () => {
  await InvestProxy.re.sendInvestGuildInfo();
  const level = () => InvestProxy.re.getGuildPointVO(1)?.level ?? 0;
  const before = level();
  server.give(player.record, [
    [SILK, 9_000],
    [SILK + 2, 9_000],
  ]);
  // When the building reaches a new level, it uses up the donated items. The message about the score must still count
  // all of them.
  const tips = vi.spyOn(UIHelper, 'showTips');
  await InvestProxy.re.sendInvestDonate(1, SILK + 2, 5_000);
  // Each donated item gives 2 points, so these 5,000 items must be reported as 10,000 points. Only
  // the last message is checked.
  await InvestProxy.re.sendInvestDonate(1, SILK, 5_000);
  expect([level() > before, tips.mock.lastCall]).toEqual([true, ['投资分数+10000']]);
  await player.wait(5000);
  await player.open('InvestBuildingView');
  await player.wait(500);
  await player.tap('btnDonate');
  await player.wait(500);
  // The button donates the 4,000 items left of each kind. Together with the two earlier donations
  // that makes 18,000 items, or 36,000 points.
  expect([level() > before, player.owns(SILK), InvestRankMgr.it.myInfo?.score, player.tip()]).toEqual([
    true,
    0,
    36_000,
    '一键捐献成功',
  ]);
  await player.tap('btnDonate');
  expect(player.tip()).toBe('暂无可捐献材料');
});

it('sells packs: one is free each week, others cost real money', async () => {
  // Replaces the platform's SDK with the one for tests, so that the pack for real money can be
  // bought further down.
  SdkPlatform.instance = new SdkForTest();
  await player.wait(500);
  const isLit = () => RPMgr.isShow(RPInvestPath.giftPath());
  const before = isLit();
  await player.open('InvestShopView');
  // Opening the shop is enough to turn its badge off. Nothing has been bought at this point.
  expect([before, isLit()]).toEqual([true, false]);
  const silver = player.owns(eItem.GOLD);
  await player.tap('btnBuy');
  await player.wait(500);
  const taken = player.owns(eItem.GOLD) - silver;
  while (player.screen !== 'InvestShopView') await player.close();
  const diamonds = player.owns(eItem.DIAMONDS);
  await player.tap('btnBuy', { row: 3 });
  await player.wait(500);
  // Rows count from 0 and packs from 1, so the purchase in row 3 is counted for pack 4.
  expect([taken, player.owns(eItem.DIAMONDS) - diamonds, InvestProxy.re.getShopItemCount(4)]).toEqual([800, 60, 1]);
  // The free pack was already taken this week, so a second request for it is refused.
  await expect(SocketClient.it.send(CmdCode.InvestShopBuy, { refId: 1, count: 1 })).rejects.toBe(104);
});

it("changes the guild war's phase at fixed times of the week, and gives last week's rewards on Monday", async () => {
  await openMap();
  await station(plain(true)[0].refId);
  const state = () => InvestProxy.re.getInvestInfoVO()?.state;
  // The reward for the week before was claimed. This mustn't prevent the player from claiming the next one.
  player.record.features.invest.hasGuildReward = true;
  // Moves the clock to Sunday, an hour before midnight.
  server.ahead(3 * Day + 11 * Hour);
  await player.wait(500);
  while (player.screen !== 'MainCityView') await player.close();
  await openMap();
  const isOpen = () => !!ViewMgr.it.getMediator('InvestCityMain');
  const sunday = [state(), isOpen()];
  // Passes midnight and reaches Monday at 1:00. The map, still open on Sunday, must close by
  // itself when the phase changes, which is why isOpen was read before this step.
  await player.wait(2 * Hour);
  expect([...sunday, state(), isOpen()]).toEqual([fight, true, show, false]);
  // The player has items to donate, but no badge is on, because donations are closed on Mondays.
  expect([player.owns(SILK) > 0, RPMgr.isShow(RPInvestPath.investAction())]).toEqual([true, false]);
  await player.open('InvestRankRewardDialog');
  await player.wait(500);
  const place = InvestRankMgr.it.guildLastInfo?.rank ?? 0;
  const diamonds = player.owns(eItem.DIAMONDS);
  await player.tap('btnGet');
  await player.wait(500);
  const isTaken = InvestProxy.re.getInvestInfoVO()?.guildRankReward;
  expect([place > 0, player.owns(eItem.DIAMONDS) > diamonds, isTaken]).toEqual([true, true, true]);
  // The reward can be claimed once. The player's own client rejects with the bare code, whereas
  // requests of other joined players reject with an object that has a code, so the two kinds of
  // check differ.
  await expect(SocketClient.it.send(CmdCode.InvestGuildRankReward)).rejects.toBe(1403);
  // Players who join a guild on Monday get no reward for last week.
  const newcomer = await server.join('newcomer', { level: 16 });
  await newcomer.ask(CmdCode.GuildApply);
  const { myInfo } = await newcomer.ask(CmdCode.InvestLastWeekGuildRank);
  // A rank of -1 means that the guild has no place for this player, although the reply does
  // contain the guild.
  expect([!!myInfo?.guildInfo, myInfo?.rank]).toEqual([true, -1]);
  await expect(newcomer.ask(CmdCode.InvestGuildRankReward)).rejects.toMatchObject({ code: 1402 });
  await expect(SocketClient.it.send(CmdCode.InvestShopBuy, { refId: 1, count: 1 })).rejects.toBe(4412);
  // Moves on from Monday to Tuesday at 1:00. The 8 hours after that lead to 9:00, when fighting is
  // allowed again.
  await player.wait(Day);
  const tuesday = state();
  await player.wait(8 * Hour);
  expect([tuesday, state()]).toEqual([truce, fight]);
});

it.each([
  ['who have a team', async () => {}],
  [
    'who have disbanded all teams',
    async ({ pointId }: Post) => {
      // Calls the team back before disbanding it. The player then has no team left when the week
      // ends, but must still get the reward.
      await InvestProxy.re.sendInvestEvacuation(pointId);
      await InvestProxy.re.sendInvestBreakupTeam(Number(teamId()));
    },
  ],
])('sends unclaimed rewards by mail to players %s', async (_, leave) => {
  await openMap();
  await leave(await station(plain(true)[0].refId));
  const prizes: number[] = [];
  // Checks the mail on Monday, Tuesday and Wednesday.
  for (const days of [4, 1, 1]) {
    server.ahead(days * Day);
    await player.wait(Second);
    // Counts all matching mails in the mailbox, not only new ones. The expected 0, 1, 1 means that
    // nothing is sent on Monday, while the reward can still be claimed, that one mail comes by
    // Tuesday, and that no second one follows.
    prizes.push(EmailProxy.re.getEmailList().filter(({ vo }) => vo.title.startsWith('商会争锋')).length);
  }
  expect(prizes).toEqual([0, 1, 1]);
});

describe('the server', () => {
  const talents = async () => {
    const { talentInfos } = await SocketClient.it.send(CmdCode.InvestInfo);
    return talentInfos.map((talent) => talent.talentId);
  };
  // The given fields come last and replace the defaults, so each test names only what differs from
  // a normal request.
  const occupy = (request: object) =>
    SocketClient.it.send(CmdCode.InvestOccupy, { pointId: 1101, teamId: teamId(), coin: 160n, ...request });
  let free = 0;
  let held: Post;

  beforeEach(async () => {
    await InvestProxy.re.sendInvestCityPointInfo();
    free = plain(true)[0].refId;
    // This location belongs to someone else, so the requests below can try to occupy it, call its
    // team back or use its team.
    held = warOf(server).posts[plain(false)[0].refId];
    await SocketClient.it.send(CmdCode.InvestSaveTeam, { id: teamId(), talentId: (await talents()).slice(0, 3) });
  });

  it('refuses requests with a wrong location, team or item without charging coins', async () => {
    const before = [spent(), own().length];
    const mates = Object.values(warOf(server).posts).find(({ guildId }) => guildId === 2);
    // The requests are sent while this array is built, and the loop below only checks the answers
    // in order. Each is wrong in one respect, for example a team that was never saved, too few
    // coins, or an item that the player doesn't own.
    const refused: [Promise<unknown>, number][] = [
      [occupy({ pointId: held.pointId }), 4402],
      [occupy({ pointId: 99 }), 2],
      [occupy({ pointId: free, teamId: teamId(2) }), 4405],
      [occupy({ pointId: free, coin: 5n }), 4408],
      [occupy({ pointId: free, teamId: held.teamId ? BigInt(held.teamId) : 0n }), 4405],
      [SocketClient.it.send(CmdCode.InvestRepel, { pointId: free, teamId: teamId(), coin: 160n }), 4403],
      [SocketClient.it.send(CmdCode.InvestRepel, { pointId: mates?.pointId, teamId: teamId(), coin: 160n }), 4404],
      [SocketClient.it.send(CmdCode.InvestEvacuation, { pointId: held.pointId }), 4403],
      [SocketClient.it.send(CmdCode.InvestSaveTeam, { id: teamId(5), talentId: await talents() }), 4410],
      [SocketClient.it.send(CmdCode.InvestSaveTeam, { id: teamId(2), talentId: [1] }), 4405],
      [SocketClient.it.send(CmdCode.InvestDonate, { pointRefId: 1, itemRefId: SILK, count: 5 }), 102],
      [SocketClient.it.send(CmdCode.InvestDonate, { pointRefId: 1, itemRefId: eItem.DIAMONDS, count: 5 }), 2],
      [SocketClient.it.send(CmdCode.InvestRankReward), 4413],
    ];
    for (const [asked, code] of refused) await expect(asked).rejects.toBe(code);
    expect([spent(), own().length]).toEqual(before);
    // A correct request still works after the refused ones.
    await occupy({ pointId: free });
    expect(own()).toHaveLength(1);
  });

  it('sends out a team that has used all its attacks only after a rest', async () => {
    const info = () => InvestProxy.re.getInvestInfoVO();
    const [first] = await talents();
    // Leaves each troop a single attack on the server. The client has to load the information
    // again before it knows this.
    for (const troop of Object.values<{ atkCount: number }>(player.record.features.invest.troops)) troop.atkCount = 1;
    await InvestProxy.re.sendInvestInfo();
    await InvestProxy.re.sendInvestOccupy(free, Number(teamId()), 160);
    await InvestProxy.re.sendInvestEvacuation(free);
    // Occupying the location used up the last attack, even though no battle took place, so the
    // same team can't go out again yet.
    await expect(occupy({ pointId: free })).rejects.toBe(4407);
    const tired = info()?.getTalentVO(first)?.atkCount;
    await player.wait(31 * Minute);
    expect([tired, info()?.getTalentVO(first)?.atkCount]).toEqual([0, 1]);
    // Looks for a free location again, because simulated players may have taken the earlier one
    // during the 31 minutes.
    await occupy({ pointId: plain(true)[0].refId });
  });

  it('refuses players below the required level, but sends them the leaderboards', async () => {
    const friend = await server.join('friend', { level: 8 });
    await expect(friend.ask(CmdCode.InvestSaveTeam, { id: 1n, talentId: [1] })).rejects.toMatchObject({ code: 103 });
    // Pages count from 1. With 20 players on a page, the second page starts at rank (2 - 1) * 20 +
    // 1 = 21. The friend has no place on the leaderboard, so his own rank is -1.
    const { playerInfo, myInfo } = await friend.ask(CmdCode.InvestLastWeekRank, { index: 2, pageSize: 20 });
    expect([playerInfo.map(({ rank }) => rank)[0], playerInfo.length, myInfo?.rank]).toEqual([21, 20, -1]);
  });
});
