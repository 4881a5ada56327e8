/** Tests contests between players or guilds of several servers (跨服冲榜): ranks, milestones, packs and chat. */
import { beforeEach, expect, it } from 'vitest';
import { recordOf, roundsOf } from '../../../../sandbox/game/activities';
import type { GameServer } from '../../../../sandbox/game/GameServer';
import { Day, Hour, Minute } from '../../../core/defs/Constants';
import { eItem } from '../../../core/defs/eItem';
import { Lang } from '../../../core/text/Lang';
import { type Panel, type Tab, tapNode } from '../../../engine';
import { DynamicActivityProxy } from '../../../model/activity/DynamicActivityProxy';
import { EmailProxy } from '../../../model/email/EmailProxy';
import { KFChallengeRankProxy } from '../../../model/kfRankActivity/KFChallengeRankProxy';
import { GlobalData } from '../../../model/player/GlobalData';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { CmdEnumActivityType, CmdKfRankType } from '../../../runtime/net/protocol/enums';
import { SocketClient } from '../../../runtime/net/SocketClient';
import { game } from '../../../testing/game';
import type { TestPlayer } from '../../../testing/TestPlayer';
import type { KFChallengeRankSelfView } from './item/KFChallengeRankSelfView';

/**
 * Plays through contests on the client's screens against a sandbox server, and checks texts,
 * badges, tips and the items that the player owns. `beforeEach` starts a new game for each test,
 * so scores and claimed rewards don't carry over. Tests raise scores directly in the server's
 * records, and let time pass with `player.wait` or `server.ahead`. Where other players or guild
 * membership matter, they send commands without going through a screen.
 */
const [HUB, DETAIL, GIFTS, SHOP] = [
  'DyRankActivityNewView',
  'KFChallengeRankDetailView',
  'KFChallengeRankGiftView',
  'KFChallengeRankShopView',
];

let player: TestPlayer;
let server: GameServer;

beforeEach(async () => {
  const her = { level: 9, items: { [eItem.DIAMONDS]: 500 } };
  ({ player, server } = await game({ open: 'MainCityView', player: her }));
});

/**
 * Adds to the present total, so the score grows by exactly this amount. The wait gives the client
 * time to take up the change.
 */
async function gain(power: number) {
  const her = player.record;
  server.figure(her, 'power', server.sum(her, 'power') + power);
  await player.wait(1_000);
}

/** Closes dialogs, such as those with rewards, until the given screen is on top. */
async function backTo(screen: string) {
  // Stops after five dialogs, so that a wrong screen fails in the check below instead of looping
  // forever.
  for (let count = 0; player.screen !== screen && count < 5; count++) await player.close();
  expect(player.screen).toBe(screen);
}

it('sells packs, and rewards milestones, the rank of the player and the rank of their server', async () => {
  await player.wait(10 * Minute);
  await player.open(HUB);
  // The contest under test is the second entry of the hub, which the title checked below confirms.
  tapNode(player.find<Panel>('panel').content.children[1]);
  await player.wait(500);
  // Without any gain in power, the player has no rank yet, and the label shows `Lang.p174` instead
  // of a number.
  expect([player.screen, player.text('titleName'), player.text('lbRank')]).toEqual([DETAIL, '三城势力榜', Lang.p174]);
  await gain(10_000);
  // The gain puts the player's name in first place and also reaches a milestone, which turns on
  // the badge.
  expect([player.text('lbName1'), player.hasBadge('btnStage')]).toEqual([player.text('lbName'), true]);

  await player.tap('btnStage');
  await player.tap('btnAll');
  await backTo('KFChallengeRankStageRewardView');
  await player.close();
  // The two badges are independent: claiming the milestones clears one, while the other stays on
  // for the packs.
  expect([player.hasBadge('btnStage'), player.hasBadge('btnGift')]).toEqual([false, true]);

  await player.tap('btnGift');
  await player.tap('btnBuy', { row: 0, list: 'list' });
  await backTo(SHOP);
  // One purchase uses up the limit of one. The pack then counts 0 of 1 left, and its button is
  // gone.
  expect([player.sees('btnBuy', { row: 0, list: 'list' }), player.text('txtName', { row: 0, list: 'list' })]).toEqual([
    false,
    '助力小包(0/1)',
  ]);
  await player.close();
  expect(player.hasBadge('btnGift')).toBe(false);

  // Here `btnGift` is tapped on the screen behind `btnRank`, so it opens the rewards and not the
  // shop. While the contest is running, they have no claim button.
  await player.tap('btnRank');
  await player.tap('btnGift');
  expect([player.screen, player.sees('btnClaim')]).toEqual([GIFTS, false]);
  await player.close();
  await player.close();

  await player.tap('btnGift');
  // Looks the button up again on each call, so the result reflects the list as it is at that
  // moment.
  const isPale = () => player.find('btnBuy', { row: 1, list: 'list' }).gray;
  expect(isPale()).toBe(false);
  // The shop stays open while the contest ends, which checks that its buttons turn gray without
  // the screen being opened again.
  await player.wait(8 * Hour);
  expect(isPale()).toBe(true);
  await player.close();
  expect(player.hasBadge('btnReward')).toBe(true);
  await player.tap('btnReward');
  const before = player.owns(eItem.DIAMONDS);
  await player.tap('btnClaim');
  await backTo(GIFTS);
  await player.tap('btnClaim');
  // The second tap on the claim button only brings up a tip. The difference of 400 therefore comes
  // from a single claim.
  expect([player.owns(eItem.DIAMONDS) - before, player.tip()]).toEqual([400, Lang.p196]);
  // The second tab has the reward for the rank of the server.
  tapNode(player.find<Tab>('tab').items[1]);
  await player.tap('btnClaim');
  await backTo(GIFTS);
  // `before` is still the amount from before the first claim, so more than 20 diamonds must have
  // come on top of the 400.
  expect(player.owns(eItem.DIAMONDS) - before).toBeGreaterThan(420);
  await player.close();
  expect(player.hasBadge('btnReward')).toBe(false);

  // The shop can still be opened after the end, but an attempt to buy gives just a tip.
  await player.tap('btnGift');
  await player.tap('btnBuy', { row: 1, list: 'list' });
  expect(player.tip()).toBe(Lang.p510);

  // The contest's screen closes together with the contest.
  await backTo(DETAIL);
  await player.wait(5 * Hour);
  expect(player.screen).toBe(HUB);
});

it('hides the badge for packs as soon as the contest has ended', async () => {
  await player.open(DETAIL, KFChallengeRankProxy.re.getDynamicActivityRank(CmdKfRankType.kfActivityPower)!);
  await player.wait(500);
  expect(player.hasBadge('btnGift')).toBe(true);
  // Nine hours are enough to end the contest but not to close its screen, so a missing badge can't
  // be due to a closed screen.
  await player.wait(9 * Hour);
  expect([player.screen, player.hasBadge('btnGift')]).toEqual([DETAIL, false]);
});

it('sends unclaimed rewards by mail only to players who took part', async () => {
  // Counts only mails that mention the contest by name, so other mails don't affect the result.
  const letters = () => EmailProxy.re.getEmailList().filter(({ vo }) => vo.content.includes('三城势力榜')).length;
  // Skips two days in which the player gains nothing, so no mail may arrive. The later gain,
  // followed by 13 hours, must bring exactly one.
  server.ahead(2 * Day);
  await player.wait(3_000);
  expect(letters()).toBe(0);
  await gain(10_000);
  server.ahead(13 * Hour);
  await player.wait(3_000);
  expect(letters()).toBe(1);
});

it('shows only those chat messages that belong to the contest', async () => {
  const contest = KFChallengeRankProxy.re.getDynamicActivityRank(CmdKfRankType.kfActivityPower)!;
  await player.open(DETAIL, contest);
  const friend = await server.join('friend');
  // Both messages go to the same channel and differ in `extParam`, which names the contest that
  // they belong to.
  const say = (msg: string, extParam: string) => friend.ask(CmdCode.SendChat, { channel: 9, type: 1, msg, extParam });
  await say('势力榜见', contest.activityId);
  // Carries the id of another activity, so it must be missing from both the screen and the stored
  // messages.
  await say('别处的话', 'serversIncome_0');
  await player.wait(1_200);
  expect(player.text('lbLine')).toContain('势力榜见');
  expect(KFChallengeRankProxy.re.getChatMsg(contest.activityId)).toHaveLength(1);
});

it('ranks guilds by the income of their members, and shows the ranks to players without a guild', async () => {
  const [contest] = DynamicActivityProxy.re.getActivityVOs(CmdEnumActivityType.kfGuildRankActivity);
  await player.wait(60 * Minute);
  await player.open('KFChallengeRankGuildDetailView', contest);
  // The player has no guild and so no rank, yet the leaderboard already lists a guild in first
  // place.
  expect([player.text('lbRank'), player.text('lbGuildName1').length > 0]).toEqual([Lang.p174, true]);
  await player.tap('btnRank');
  // Reads the labels from the player's own line below the list, because names such as `lbName` can
  // occur elsewhere on the screen too.
  const { lbName, lbPlace } = player.find<KFChallengeRankSelfView>('own');
  expect([lbName.text, lbPlace.text]).toEqual(['暂无公会', Lang.p174]);
  await player.close();
  await player.close();
  // Sent without a guild id, the request still gets the player into a guild, as the check of
  // `guildId` below shows.
  await SocketClient.it.send(CmdCode.GuildApply, {});
  await player.wait(500);
  expect(GlobalData.player.guildId).toBeGreaterThan(0);
  await player.open('KFChallengeRankGuildDetailView', contest);
  // The rank can be a number or a medal. With a medal the label may be empty, which gives 0, so
  // the visibility of the image decides.
  expect(Number(player.text('lbRank')) || player.find('imgRank').visible).toBeTruthy();
  // The score depends on the other members of the guild too, so the test only checks that it
  // changes.
  const before = player.text('lbScore');
  server.figure(player.record, 'income', server.sum(player.record, 'income') + 1e6);
  await player.wait(1_000);
  expect(player.text('lbScore')).not.toBe(before);
  expect(player.hasBadge('btnGift')).toBe(true);
  await player.tap('btnGift');
  await player.tap('btnBuy', { row: 0, list: 'list' });
  await backTo('KFChallengeRankGuildShopView');
  expect(player.text('txtName', { row: 0, list: 'list' })).toBe('助力小包(0/1)');
  await player.close();
  expect(player.hasBadge('btnGift')).toBe(false);
});

it("tells players without a guild that they can't claim a reward", async () => {
  // Goes past the end of the contest while the player still has no guild.
  server.ahead(32 * Hour);
  await player.wait(40_000);
  await player.open('KFChallengeRankGiftGuildView', ['guildsIncome_0', undefined, 1]);
  await player.tap('btnClaim');
  expect(player.tip()).toBe(Lang.p176);
});

it('rewards guilds and members by their ranks at the end, even if members leave or join later', async () => {
  const activityId = 'guildsIncome_0';
  // Keeps the id so that the other players can apply to the same guild.
  const { guildId } = await SocketClient.it.send(CmdCode.GuildApply, {});
  const friend = await server.join('friend', { level: 12 });
  await friend.ask(CmdCode.GuildApply, { guildId });
  const her = server.world.byId(friend.id)!;
  // The friend gains a million in income, which should make them the first among the members.
  server.figure(her, 'income', server.sum(her, 'income') + 1e6);
  server.ahead(32 * Hour);
  // Returns the id of the best member and the rank of the player's guild, so that both can be
  // compared before and after the changes in membership.
  const places = async () => {
    const { rankInfos } = await SocketClient.it.send(CmdCode.KfGuildRankActivityGuildMemberRank, { activityId });
    const { myRankInfo } = await SocketClient.it.send(CmdCode.KfGuildRankActivityRankList, { activityId });
    return [rankInfos[0].playerId, myRankInfo?.myRank];
  };
  const atTheEnd = await places();
  // Both changes come after the end: the best member leaves, and someone new joins. Neither may
  // alter the ranks.
  await friend.ask(CmdCode.GuildExit);
  const late = await server.join('late', { level: 12 });
  await late.ask(CmdCode.GuildApply, { guildId });
  expect([atTheEnd, await places()]).toEqual([
    [friend.id, 1],
    [friend.id, 1],
  ]);
  const claim = { activityId, isSelfGuild: true };
  // A member who has left since the end still gets the reward, while the request of the one who
  // joined late is refused with code 2901.
  expect((await friend.ask(CmdCode.KfGuildRankActivityRankReward, claim)).reward.length).toBeGreaterThan(0);
  await expect(late.ask(CmdCode.KfGuildRankActivityRankReward, claim)).rejects.toMatchObject({ code: 2901 });
  // The reward counts as claimed for players who joined late, so that they see no badge.
  const { rewardInfo } = await late.ask(CmdCode.KfGuildRankActivityInfo, { activityId });
  expect(rewardInfo[0].memberRankReward).toBe(true);
});

it("uses the contest's data row with `open` 1 for rewards, even if another row comes first", async () => {
  const round = roundsOf(server, CmdEnumActivityType.kfRankActivity).find(({ activityId }) =>
    activityId.startsWith('serversPower'),
  )!;
  const { kfRankActivityConfigRef: [row] = [], ...tables } = round.activity.tables;
  // Puts a copy of the row with `open` 0 first, and the usable one second under an id raised by
  // 500. Code that simply takes the first row would pick the wrong one.
  const kfRankActivityConfigRef = [
    { ...row, open: 0 },
    { ...row, refId: row.refId + 500 },
  ];
  const entries = Object.entries({ ...tables, kfRankActivityConfigRef }).map(([name, rows]) => [`${name}.json`, rows]);
  // Each table is turned into a JSON string of its own, and the object that maps file names to
  // these strings is then turned into JSON again.
  const extJsons = JSON.stringify(Object.fromEntries(entries.map(([name, rows]) => [name, JSON.stringify(rows)])));
  const dynamicActivityInfo = { ...recordOf(round), extJsons };
  server.push(player.id, CmdCode.DynamicActivityAddOrUpdate, { dynamicActivityInfo });
  await gain(10_000);
  await player.wait(8 * Hour);
  await player.open(DETAIL, KFChallengeRankProxy.re.getDynamicActivityRank(row.refId)!);
  await player.tap('btnReward');
  const before = player.owns(eItem.DIAMONDS);
  await player.tap('btnClaim');
  await backTo(GIFTS);
  // The amount equals the one for first place in the first test, so the additional row has changed
  // nothing for the player.
  expect(player.owns(eItem.DIAMONDS) - before).toBe(400);
});
