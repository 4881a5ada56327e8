/** Tests ranking contests (有奖冲榜), from the button in the city to the reward for the player's rank. */
import { beforeEach, expect, it } from 'vitest';
import { recordOf, roundsOf } from '../../../../sandbox/game/activities';
import type { GameServer } from '../../../../sandbox/game/GameServer';
import { Day, Hour, Minute } from '../../../core/defs/Constants';
import { eFnId } from '../../../core/defs/eFnId';
import { eGetWay } from '../../../core/defs/eGetWay';
import { eItem } from '../../../core/defs/eItem';
import { MainCityTab } from '../../../core/defs/MainCityTab';
import { NotifyName } from '../../../core/defs/NotifyName';
import { type List, type Panel, stage, type Tab, tapNode } from '../../../engine';
import { AppFacade } from '../../../framework/AppFacade';
import { RPMgr } from '../../../framework/RPMgr';
import { ScreenAdapter } from '../../../framework/ScreenAdapter';
import { EmailProxy } from '../../../model/email/EmailProxy';
import { GuildProxy } from '../../../model/guild/GuildProxy';
import { GetWayMgr } from '../../../model/jump/GetWayMgr';
import { RankProxy } from '../../../model/rank/RankProxy';
import { DyRankActivityNewVO } from '../../../model/rankActivity/DyRankActivityNewVO';
import { DyRankActivityProxy } from '../../../model/rankActivity/DyRankActivityProxy';
import type { DyRankActivityVO } from '../../../model/rankActivity/DyRankActivityVO';
import { RechargeProxy } from '../../../model/recharge/RechargeProxy';
import { RPPathMgr } from '../../../redpoint/RPPathMgr';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { CmdEnumActivityType } from '../../../runtime/net/protocol/enums';
import { SocketClient } from '../../../runtime/net/SocketClient';
import { SdkForTest } from '../../../sdk/SdkForTest';
import { SdkPlatform } from '../../../sdk/SdkPlatform';
import { showsBadge } from '../../../testing/controls';
import { game } from '../../../testing/game';
import { leavings } from '../../../testing/leavings';
import type { TestPlayer } from '../../../testing/TestPlayer';
import { dyRankActivityCtrl } from './dyRankActivityCtrl';
import type { DyRankActivityGiftItem } from './item/DyRankActivityGiftItem';
import { DyRankActivityItem } from './item/DyRankActivityItem';

/**
 * Plays contests through the real screens against a sandbox server. Before each test a new game
 * opens in the city, and `race` is set to the running contest of type 2, which most steps use.
 * `gain` raises the player's score on the server, and `backTo` closes reward dialogs between
 * steps. Tests let hours of game time pass to reach the end of a contest, so the order of waits,
 * taps and checks matters: what can be bought or claimed depends on the time.
 */
const [HUB, DETAIL, SHOP] = ['DyRankActivityNewView', 'DyRankActivityDetailDialog', 'DyRankActivityShopView'];

let player: TestPlayer;
let server: GameServer;
let race: DyRankActivityVO;

// The 500 diamonds are the base for the exact balances checked in the shop test. `race` can be
// read only after `game` has resolved, because the proxy gets its contests from the running game.
beforeEach(async () => {
  const her = { level: 9, items: { [eItem.DIAMONDS]: 500, [eItem.SOUL_JADE]: 0 } };
  ({ player, server } = await game({ open: 'MainCityView', player: her }));
  race = DyRankActivityProxy.re.getDyRankActivityVOByType(2)!;
});

/**
 * Sets the figure to its present sum plus `power`, so repeated calls add up. The wait gives the
 * client time to receive the new score before a test looks at the screen.
 */
async function gain(power: number) {
  const her = player.record;
  server.figure(her, 'power', server.sum(her, 'power') + power);
  await player.wait(800);
}

/** Closes dialogs, such as those with rewards, until the given screen is on top. */
async function backTo(screen: string) {
  // The limit of five keeps a screen that never appears from looping forever. The check below then
  // fails and names the screen that is on top instead.
  for (let count = 0; player.screen !== screen && count < 5; count++) await player.close();
  expect(player.screen).toBe(screen);
}

it('opens from the button and the banner in the city, and at the tab that a link asks for', async () => {
  AppFacade.it.sendNotification(NotifyName.MAIN_CITY_CHANGE_TAB, [MainCityTab.Building]);
  await player.wait(500);
  await player.tap('btnChongb');
  expect([player.screen, player.text('titleName')]).toEqual([HUB, '有奖冲榜']);
  await player.close();
  // The first way in was the button; this is the banner, which must lead to the same screen and
  // tab.
  await player.choose('listData', 0);
  expect([player.screen, player.text('titleName')]).toEqual([HUB, '有奖冲榜']);
  await player.close();
  // The screen can be opened for another contest while it still shows the first one.
  await player.open(DETAIL, [race]);
  // The dialog is still open for `race` here, so the title must change to that of the second
  // contest.
  await player.open(DETAIL, [DyRankActivityProxy.re.getDyRankActivityVOByType(17)]);
  expect(player.text('titleName')).toBe('招贤冲榜');
  await player.close();
  // A link can ask for another tab of the same screen. That tab has its own title and no help
  // button.
  GetWayMgr.it.pushMediatorOfId(eGetWay.BigFour2, '', null);
  await player.wait(300);
  expect([player.screen, player.text('titleName'), player.sees('btnHelp')]).toEqual([HUB, '名人雅士', false]);
});

it("keeps the player's own rank at the bottom when the window is resized", async () => {
  // The dialog is laid out for a small window first. Going back to the default size while it is
  // open must move the box, so that its lower edge meets the new `contentH` and its height stays
  // 148.
  ScreenAdapter.init(390, 844);
  stage.hooks.event('resize');
  await player.open(DETAIL, [race]);
  ScreenAdapter.init();
  stage.hooks.event('resize');
  const { y, height } = player.find('boxList');
  expect([y + height, height]).toEqual([ScreenAdapter.contentH, 148]);
});

it('keeps the buttons usable after the list of ranks was opened and closed', async () => {
  await gain(5_000);
  await player.open(DETAIL, [race]);
  // The first tap opens the list and the second closes it. If anything of the list stayed on top,
  // it would catch the tap on `btnStage`.
  await player.tap('btnArrow');
  await player.tap('btnArrow');
  await player.tap('btnStage');
  expect(player.screen).toBe('KFChallengeRankStageRewardView');
});

it("gives the rewards for milestones and for the player's rank once each", async () => {
  await player.wait(10 * Minute);
  await player.open(HUB);
  tapNode(player.find<Panel>('panel').content.children.find((card) => card instanceof DyRankActivityItem)!);
  await player.wait(400);
  // The player has no score yet, so the dialog shows the text for a player without a rank.
  expect([player.screen, player.text('titleName'), player.text('lbRank')]).toEqual([DETAIL, '势力冲刺', '未上榜']);
  await gain(5_000);
  // The score shows the 5000 gained, not the player's total power. The name in first place equals
  // the player's own.
  expect([player.text('lbName1'), player.text('lbScore')]).toEqual([player.text('lbName'), '势力增长:5000']);
  // The list of contests requests only the leader of each contest. That must not shorten the full leaderboard.
  new DyRankActivityNewVO().setDyRankActivityVO();
  await player.wait(100);
  expect(RankProxy.re.getRanks(race.rankType)?.length).toBeGreaterThan(3);
  expect(player.hasBadge('btnStage')).toBe(true);

  // Claims one milestone by its own button and the rest with `btnAll`. Afterwards `btnAll` is
  // disabled, the first row has no button, and the badge on `btnStage` is gone.
  await player.tap('btnStage');
  await player.tap('btnGet', { row: 0, list: 'list' });
  await backTo('KFChallengeRankStageRewardView');
  await player.tap('btnAll');
  await backTo('KFChallengeRankStageRewardView');
  expect([player.find('btnAll').disabled, player.sees('btnGet', { row: 0, list: 'list' })]).toEqual([true, false]);
  await player.close();
  expect(player.hasBadge('btnStage')).toBe(false);

  // The contest is still running, so the reward for the rank is listed but can't be claimed.
  await player.tap('btnReward');
  expect(player.sees('btnClaim')).toBe(false);
  await player.close();
  await player.wait(8 * Hour);
  expect(player.hasBadge('btnReward')).toBe(true);
  // Read after the milestones were claimed, so that the difference of 300 comes from the rank
  // reward alone.
  const before = player.owns(eItem.DIAMONDS);
  await player.tap('btnReward');
  await player.tap('btnClaim');
  await backTo(DETAIL);
  expect([player.owns(eItem.DIAMONDS) - before, player.hasBadge('btnReward')]).toEqual([300, false]);
  await player.tap('btnReward');
  expect([player.sees('btnClaim'), player.sees('imgDone'), player.text('lbRank')]).toEqual([false, true, '第1名']);
  // Together with the 8 hours above, the time for claiming is over, and the proxy no longer knows
  // the contest.
  await player.wait(5 * Hour);
  expect(DyRankActivityProxy.re.getDyRankActivityVO(race.activityId)).toBeNull();
});

it("doesn't count the score of the last contest for the milestones of the next one", async () => {
  await gain(5_000);
  const isLit = ({ activityId }: DyRankActivityVO) => RPMgr.isShow(dyRankActivityCtrl.getRPPathRankStage(activityId));
  // Must be read now, as `race` will be over after the loop. It proves that the badge does light
  // up for this score.
  const seen = [isLit(race)];
  const next = () => DyRankActivityProxy.re.getDyRankActivityVOByType(2);
  // Moves on hour by hour until a contest of type 2 with another id is there. A gap between two
  // contests counts as the old one still lasting, and 96 hours is the limit.
  for (let hour = 0; hour < 96 && (next() ?? race).activityId === race.activityId; hour++) await player.wait(Hour);
  await player.wait(Minute);
  const following = next()!;
  expect([...seen, following.activityId !== race.activityId, isLit(following)]).toEqual([true, true, false]);
});

it('sends the reward by mail if the player was offline while it could be claimed', async () => {
  await player.wait(10 * Minute);
  await gain(5_000);
  // Called before the player leaves. It returns a function, which is read after the player has
  // come back.
  const left = leavings(race.activityId.split('_')[0]);
  await player.leave();
  // As long as the 8 and 5 hours in the test of claiming: the contest ends and the time for
  // claiming passes while the player is away.
  await player.wait(13 * Hour);
  await player.enter('tester');
  const letter = EmailProxy.re.getEmailList().find(({ vo }) => vo.content?.includes('势力冲刺'));
  expect(left()).toContain('1_100002_300,1_200118_10,1_1900003_1');
  expect(letter?.vo.attachment).toContain('1_1900003_');
});

it('lists the other contests if one has no data, and ignores the badges of other tabs', async () => {
  const [broken] = roundsOf(server, CmdEnumActivityType.RankActivity);
  // A copy of a real contest with its `extJsons` emptied. The screen must leave this contest out
  // and still show the card of the other one.
  const dynamicActivityInfo = { ...recordOf(broken), extJsons: '' };
  server.push(player.id, CmdCode.DynamicActivityAddOrUpdate, { dynamicActivityInfo });
  // Lights a badge below the same path, but for a page that isn't the first tab. That tab must
  // stay without a badge.
  RPMgr.show(RPPathMgr.p2(RPPathMgr.prePath(eFnId.dyRankActivity), 'anotherPage'));
  await player.open(HUB);
  const { children } = player.find<Panel>('panel').content;
  const own = children.filter((card) => card instanceof DyRankActivityItem);
  expect([own.length, showsBadge(player.find<Tab>('tab').items[0])]).toEqual([1, false]);
});

it('sells packs for free, for diamonds and for real money until the contest ends', async () => {
  // Looks the entry up on each call, so a check after a purchase reads what the panel holds at
  // that moment.
  const cell = (index: number) => player.find<Panel>('panel').content.children[index] as DyRankActivityGiftItem;
  const buy = async (index: number) => {
    tapNode(cell(index).btnBuy);
    await player.wait(1000);
  };
  // The products must be loaded before the shop opens, as the third pack shows its price from
  // them.
  SdkPlatform.instance = new SdkForTest();
  await RechargeProxy.re.requestRechargeProducts();
  await player.open(DETAIL, [race]);
  const marks = [player.hasBadge('btnGift')];
  await player.tap('btnGift');
  expect([cell(2).lbBuy.text, cell(0).imgRed.visible]).toEqual(['￥12', true]);
  await buy(0);
  await backTo(SHOP);
  expect([cell(0).txtName.text, cell(0).imgSoldOut.visible]).toEqual(['助力小包(0/1)', true]);
  // One tap on plus raises the count from 1 to 2. Two packs leave 3 of 5 and cost 160 diamonds:
  // 500 becomes 340.
  await buy(1);
  await player.tap('btnPlus');
  await player.tap('btnConfirm');
  await backTo(SHOP);
  expect([cell(1).txtName.text, player.owns(eItem.DIAMONDS)]).toEqual(['助力银包(3/5)', 340]);
  await buy(2);
  await backTo(SHOP);
  expect(cell(2).txtName.text).toBe('助力金包(2/3)');
  await player.close();
  // The badge on `btnGift` stood for the free pack, so it is gone once that is bought, though
  // other packs are left.
  expect([...marks, player.hasBadge('btnGift')]).toEqual([true, false]);
  await player.tap('btnGift');
  // The shop stays open while the contest ends. The pack still has 3 left, so its button can be
  // tapped, but the tap only shows a tip and the balance stays at 340.
  await player.wait(9 * Hour);
  await buy(1);
  expect([player.tip(), player.owns(eItem.DIAMONDS)]).toEqual(['活动已结束', 340]);
});

it("adds up the scores of guild members, and rewards both the guild's rank and the rank within it", async () => {
  await SocketClient.it.send(CmdCode.GuildApply, {});
  server.ahead(Day);
  await player.wait(40_000);
  const guilds = DyRankActivityProxy.re.getDyRankActivityVOByType(13)!;
  await player.open(DETAIL, [guilds]);
  // The player gains this after joining, so it counts for the guild, which takes first place. The
  // first place shows the guild's name, with its president below.
  await gain(90_000);
  const { name, presidentName } = GuildProxy.re.guildInfoData!.baseInfo!;
  expect([
    player.text('titleName'),
    player.text('lbGuildName1'),
    player.text('lbName1'),
    player.text('lbName'),
  ]).toEqual(['商会争强', name, `会长:${presidentName}`, name]);
  expect(player.hasBadge('btnStage')).toBe(true);
  await player.tap('btnStage');
  await player.tap('btnAll');
  await backTo('KFChallengeRankStageRewardView');
  await player.close();
  expect(player.hasBadge('btnStage')).toBe(false);
  await player.tap('btnMember');
  const members = player.find<List>('list').array.length;
  // A reply about another contest must not change this list.
  await DyRankActivityProxy.re.sendGuildMemberRank(
    DyRankActivityProxy.re.getDyRankActivityVOByType(17)!.activityId,
    44,
  );
  expect([player.find<List>('list').array.length, members > 1]).toEqual([members, true]);
  await player.close();
  // Ends the contest. The screens that may have opened meanwhile are closed before the balance is
  // read.
  server.ahead(9 * Hour);
  await player.wait(40_000);
  await backTo(DETAIL);
  const before = player.owns(eItem.DIAMONDS);
  expect(player.hasBadge('btnReward')).toBe(true);
  // Each page of the reward dialog has its own claim, and claiming leads away from the dialog, so
  // it is opened again for the second page.
  for (const page of [0, 1]) {
    await player.tap('btnReward');
    player.find<Tab>('tab').selectedIndex = page;
    await player.wait(500);
    await player.tap('btnClaim');
    await backTo(DETAIL);
  }
  // One reward is for the rank of the guild, the other for the player's rank within it.
  expect([player.owns(eItem.DIAMONDS) - before, player.hasBadge('btnReward')]).toEqual([150 + 80, false]);
});
