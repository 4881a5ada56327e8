/** Tests of the fashion competition: players enter an outfit, vote for others' outfits, and give likes to friends. */
import { beforeEach, expect, it, vi } from 'vitest';
import { circleOf } from '../../../../sandbox/game/friendship';
import type { GameServer } from '../../../../sandbox/game/GameServer';
import type { Player } from '../../../../sandbox/game/Player';
import { Day, Second } from '../../../core/defs/Constants';
import { eItem } from '../../../core/defs/eItem';
import { NotifyName } from '../../../core/defs/NotifyName';
import { stage } from '../../../engine';
import { AppFacade } from '../../../framework/AppFacade';
import { ScreenAdapter } from '../../../framework/ScreenAdapter';
import { DressHelper } from '../../../model/dress/DressHelper';
import { DressType } from '../../../model/dress/DressType';
import { EmailProxy } from '../../../model/email/EmailProxy';
import { FashionCompetitionProxy, LikeType } from '../../../model/fashionCompetition/FashionCompetitionProxy';
import { RankProxy } from '../../../model/rank/RankProxy';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { CmdRankType } from '../../../runtime/net/protocol/enums';
import { game } from '../../../testing/game';
import type { TestPlayer } from '../../../testing/TestPlayer';

/**
 * Runs the competition's screens and proxy against a simulated game server. `beforeEach` fills
 * both variables with a new game, so tests don't pass votes, outfits or friendships on to each
 * other. A test acts through taps, proxy requests or other players who join the server, moves time
 * forward where a day or week matters, and then compares what the screen, the proxy or the
 * server's record says. Values that a later step changes are read into constants before that step.
 */
let player: TestPlayer;
let server: GameServer;

beforeEach(async () => {
  ({ player, server } = await game({ open: 'MainCityView', player: { level: 14 } }));
});

/** Garments that new players own. */
const [DRESS, TOP, SKIRT] = [506004, 504002, 505002];

/**
 * A function rather than a constant, so the proxy is looked up when a test runs, after
 * `beforeEach` has started the game.
 */
const fc = () => FashionCompetitionProxy.re;
it('enters an outfit in the competition, and asks before another outfit replaces it', async () => {
  const putOn = (...ids: number[]) => AppFacade.it.sendNotification(NotifyName.DRESS_PUT_ON_CLOTHES, ids);
  await player.open('FashionCompetitionView');
  // Must be read before the tap, because tapping btnJoin clears the login flag that the badge
  // depends on.
  const isAsked = player.hasBadge('btnJoin');
  await player.tap('btnJoin');
  putOn(TOP, SKIRT);
  await player.tap('btnSave');
  // Kept now, because the second save below replaces this outfit.
  const entered = fc().getFcDressClothes();
  // The dialog after saving offers to go back to the competition.
  const offers = player.text('btnConfirm');
  await player.tap('btnConfirm');
  expect([offers, player.screen]).toEqual(['返回大赛', 'FashionCompetitionView']);
  await player.tap('btnJoin');
  putOn(DRESS);
  await player.tap('btnSave');
  // Read before the confirming tap, while the question about replacing the outfit is still on top.
  const asks = player.screen;
  await player.tap('btnConfirm');
  // Reduces an outfit to the three garments used here, in a fixed order, so other pieces in it
  // don't affect the comparison.
  const pieces = (look: readonly number[]) => [TOP, SKIRT, DRESS].filter((refId) => look.includes(refId));
  expect([isAsked, pieces(entered), asks]).toEqual([true, [TOP, SKIRT], 'CommonAlertDialog']);
  expect(pieces(fc().getFcDressClothes())).toEqual([DRESS]);
});

// DressMainView is opened in its normal mode first, so tapping btnJoin has to turn an already open
// screen over to the competition before the save can count as an entry.
it('lets the player enter an outfit even if the dress-up screen was already open', async () => {
  await player.open('DressMainView', [DressType.Normal]);
  await player.open('FashionCompetitionView');
  await player.tap('btnJoin');
  await player.tap('btnSave');
  expect(fc().getFcDressClothes().length).toBeGreaterThan(0);
});

it('shows what the theme asks for, and lets each simulated player vote once for an outfit', async () => {
  await player.open('FashionCompetitionView');
  const tags = player.find('boxTag').children.length;
  await player.tap('btnJoin');
  await player.tap('btnSave');
  // A fixed random number makes the simulated player's choices the same on every run.
  vi.spyOn(Math, 'random').mockReturnValue(0);
  // The numbers 1 and 2 aren't used; they only make the same neighbour act twice. The first try
  // votes and the second is refused, so the score ends at 1.
  const votes = [1, 2].map(() => server.neighbours.act(103, 'fashionCompetition'));
  expect([tags, fc().getFcDressClothes().length > 1, votes]).toEqual([3, true, [true, false]]);
  expect(player.record.features.competition.entry.score).toBe(1);
});

it('counts one vote for each pair of outfits, and gives a reward after ten votes', async () => {
  await player.open('FashionCompetitionLikeView', [fc().getFcInfo()?.round]);
  const before = player.owns(eItem.FASHION_COMPETITION_LIKE_COUNT);
  for (let vote = 0; vote < 10; vote++) {
    // The next two outfits appear a moment after the vote.
    while (!player.sees('btnLike1')) await player.wait(200);
    // Alternates between the two outfits: vote 0 taps btnLike2, vote 1 taps btnLike1, and so on.
    await player.tap(vote % 2 ? 'btnLike1' : 'btnLike2');
    await player.wait(2 * Second);
  }
  const given = before - player.owns(eItem.FASHION_COMPETITION_LIKE_COUNT);
  // Checked before the tap on imgReward, since taking the reward sets the count back to 0 and
  // `canTakeLikeReward` then turns false.
  const isReady = fc().canTakeLikeReward();
  await player.tap('imgReward');
  expect([given, isReady, fc().canTakeLikeReward()]).toEqual([10, true, false]);
  expect(fc().getFcInfo()?.countInfo?.totalLikeCount).toBe(0);
});

it('keeps a character at the bottom of its box when the window is resized', async () => {
  await player.open('FashionCompetitionLikeView', [fc().getFcInfo()?.round]);
  await player.wait(Second);
  ScreenAdapter.init(390, 844);
  stage.hooks.event('resize');
  ScreenAdapter.init();
  const box = player.find('boxAvatar1');
  // Finds the model that sits inside the first box. If there is none, `figure?.y` is undefined and
  // the comparison with the box's height fails, so a missing figure can't pass unnoticed.
  const figure = [...DressHelper.modelList.keys()].find((model) => model.isWithin(box));
  expect(figure?.y).toBe(box.height);
});

it('shows the next theme if a new week begins while the player votes', async () => {
  await player.open('FashionCompetitionLikeView', [fc().getFcInfo()?.round]);
  const before = player.text('lbTitle');
  server.ahead(7 * Day);
  await player.wait(Second);
  // Checks both that the title changed and that it matches the proxy. The second check alone would
  // also pass if neither had moved on to the new week.
  expect([player.text('lbTitle') === before, player.text('lbTitle')]).toEqual([false, fc().theme?.title]);
});

it('never shows a pair of similar outfits', async () => {
  const voter = await server.join('voter', { level: 14 });
  const shared: number[] = [];
  for (let second = 0; second < 60; second++) {
    server.ahead(Second);
    const { clothingRefId1, clothingRefId2 } = await voter.ask(CmdCode.FashionCompetitionQuery);
    // The share of the first outfit's pieces that are also in the second: 2 common pieces out of 8
    // give 0.25. Taking the maximum over 60 queries makes a single pair at 0.5 or above fail the
    // test.
    shared.push(clothingRefId1.filter((refId) => clothingRefId2.includes(refId)).length / clothingRefId1.length);
  }
  expect(Math.max(...shared)).toBeLessThan(0.5);
});

it("updates the player's score on the leaderboard when somebody votes for their outfit", async () => {
  const friend = await server.join('friend', { level: 14 });
  // Writes the friendship straight into the voter's circle. A like of type Friend is refused for
  // strangers, and it is the circle of the player who gives the like that counts.
  circleOf(server, server.world.byOpenId('friend') as Player).friends[player.id] = { value: 0, gift: false };
  await fc().sendCmdFashionCompetitionDressReqMsg([DRESS]);
  await player.open('FashionCompetitionView');
  await player.tap('btnRank');
  await player.wait(Second);
  // A function, because the score is read before and after the vote. The expected 0 also shows
  // that the player is on the leaderboard before anyone votes; a missing entry would give
  // undefined.
  const own = () => RankProxy.re.myRankVO(CmdRankType.fashionCompetition)?.myScore();
  const before = own();
  await friend.ask(CmdCode.FashionCompetitionLike, { type: LikeType.Friend, targetId: player.id });
  await player.wait(Second);
  expect([before, own()]).toEqual([0, 1]);
});

it('lets the player like each friend once a day, and refuses likes for strangers', async () => {
  const friend = await server.join('friend');
  const her = server.world.byOpenId('friend') as Player;
  // She isn't a friend yet, so this request is expected to fail. The empty catch lets the test go
  // on, and `asStranger` then shows that no like was recorded.
  await fc()
    .sendCmdFashionCompetitionLikeReqMsg(LikeType.Friend, her.playerId)
    .catch(() => {});
  const asStranger = fc().targetIsLike(her.playerId);
  circleOf(server, player.record).friends[her.playerId] = { value: 0, gift: false };
  await fc().sendCmdFashionCompetitionLikeReqMsg(LikeType.Friend, her.playerId);
  expect([asStranger, fc().targetIsLike(her.playerId), fc().getFriendLikeCount()]).toEqual([false, true, 1]);
  // One message for two requests: the refused like didn't notify her.
  expect(friend.heard(CmdCode.FashionCompetitionFriendLikeBc)).toHaveLength(1);
  // Likes for friends are counted by day, so after a day she can be liked again.
  await player.wait(Day);
  expect(fc().targetIsLike(her.playerId)).toBe(false);
});

it('mails the player their result on Monday, and still shows the leaderboard of the past week', async () => {
  await fc().sendCmdFashionCompetitionDressReqMsg([DRESS]);
  // Round and theme are saved before the week passes, because the proxy reports those of the new
  // week afterwards.
  const round = fc().getFcInfo()?.round ?? 0;
  const theme = fc().theme?.title ?? '';
  await player.wait(7 * Day);
  const letter = EmailProxy.re.getEmailList().find(({ vo }) => vo.title.includes('时装大赛'));
  await player.open('FashionCompetitionView');
  const week = player.text('lbTime');
  await player.tap('btnRank');
  const now = [player.text('lbTitle'), player.text('lbTime')];
  // Index 1 is the tab for last week, so title and dates must now be those of the round that the
  // player entered.
  await player.choose('listTime', 1);
  const past = [player.text('lbTitle'), player.text('lbTime')];
  expect([fc().getFcInfo()?.round, now[1], past[0], past[1] < week]).toEqual([round + 1, week, theme, true]);
  expect(letter?.vo.content).toContain(theme);
});
