/** Tests the observatory (观星), where players pass outfit contests, read the stars for guests, and hold feasts. */
import { beforeEach, expect, it, vi } from 'vitest';
import type { GameServer } from '../../../../sandbox/game/GameServer';
import { garments } from '../../../../sandbox/tables/support/garments';
import { skies } from '../../../../sandbox/tables/support/skies';
import { Day, Hour, Minute } from '../../../core/defs/Constants';
import { EObservatoryShopType } from '../../../core/defs/EObservatoryShopType';
import { eFnId } from '../../../core/defs/eFnId';
import { eItem } from '../../../core/defs/eItem';
import { Button, Image, Label, type Tab } from '../../../engine';
import { RPMgr } from '../../../framework/RPMgr';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { DressUtil } from '../../../model/dress/DressUtil';
import { ObservatoryProxy } from '../../../model/observatory/ObservatoryProxy';
import { ObservatoryUtils } from '../../../model/observatory/ObservatoryUtils';
import { PlotUtil } from '../../../model/plot/PlotUtil';
import { RechargeProxy } from '../../../model/recharge/RechargeProxy';
import { RPPathMgr } from '../../../redpoint/RPPathMgr';
import { SdkForTest } from '../../../sdk/SdkForTest';
import { SdkPlatform } from '../../../sdk/SdkPlatform';
import { game } from '../../../testing/game';
import type { TestPlayer } from '../../../testing/TestPlayer';

/**
 * Plays through whole days of the activity with the client's screens and a sandbox server, and
 * moves the time with `player.wait`. Tests that need a game call `enter` first, which fills
 * `player`, `server` and `id`. The helpers below read these variables, so they work only after
 * `enter`. The checks compare what the player sees and owns, which badges are lit, and which
 * requests the server refuses. The last two tests call `ObservatoryUtils` directly and need no
 * game.
 */
const [peach] = skies;
const STAR = peach.starId;
const pieces = peach.suit.garments.map(({ refId }) => refId);
/**
 * In the order in which they unlock.
 */
const contests = [102, 103, 104, 105, 106];

let player: TestPlayer;
let server: GameServer;
let id = '';

const re = () => ObservatoryProxy.re;
/**
 * A function, because each test starts a new game with its own state.
 */
const state = () => re().getObservatoryVO(id)!;
/**
 * Joins the parts with dots below the activity's own path: `path('Welfare', 0)` ends in
 * `.Welfare.0`. Without parts, it is the path of the whole activity.
 */
const path = (...parts: (string | number)[]) => [RPPathMgr.prePath(eFnId.Observatory1), id, ...parts].join('.');
const lit = (...parts: (string | number)[]) => RPMgr.isShow(path(...parts));
/**
 * Closes one screen at a time. `ObservatoryMain` must be open below the others, or the loop has no
 * end.
 */
const clear = async () => {
  while (player.screen !== 'ObservatoryMain') await player.close();
};

/**
 * `items` maps item ids to the numbers that the player owns at the start.
 */
async function enter(items: Record<number, number> = {}) {
  ({ player, server } = await game({ open: 'MainCityView', player: { level: 12, items } }));
  id = re().getActivityVO(eFnId.Observatory1)?.activityId ?? '';
  await player.open('ObservatoryMain', id);
}

// The function returned from the hook is Vitest's cleanup after the test, so a spy in one test
// can't affect the next.
beforeEach(() => () => vi.restoreAllMocks());

it('gives the reward for each level of the star track once, and paid rewards only after the purchase', async () => {
  await enter({ [STAR]: 370 });
  expect([player.text('titleName'), lit('EasyPass'), lit('Welfare', 0)]).toEqual(['观星·桃津', true, true]);
  await player.tap('btnWelfare');
  await player.tap('btnSign');
  await player.close();
  // The list of tasks is hidden, because it is on the other tab.
  expect([player.screen, player.sees('btnSign'), player.sees('listTask')]).toEqual(['ObservatoryWelfare', true, false]);
  await clear();
  // The sign-in adds 40 stars to the 370. It also turns off its badge, and a second one on the
  // same day is refused.
  expect([player.owns(STAR), lit('Welfare', 0), await player.refusal(re().sendObservatorySign(id))]).toEqual([
    410,
    false,
    '今日已经签到过了',
  ]);
  await player.tap('EasyPassItem1');
  await clear();
  // The three refusals have different reasons: level 1 is already claimed, level 2 needs the
  // purchase, and level 3 needs more than 410 stars.
  expect([
    player.owns(pieces[0]),
    lit('EasyPass'),
    await player.refusal(re().sendObservatoryEasyPassReward(id, 1)),
    await player.refusal(re().sendObservatoryEasyPassReward(id, 2)),
    await player.refusal(re().sendObservatoryEasyPassReward(id, 3)),
  ]).toEqual([1, false, '奖励已经领取过了', '珍藏星轨尚未解锁', '星芒还不够']);
  // Has to be in place before the products are requested and the order is made, since both steps
  // depend on the platform.
  SdkPlatform.instance = new SdkForTest();
  await RechargeProxy.re.requestRechargeProducts();
  RechargeProxy.re.requestGetGameOrderId(
    RechargeProxy.re.getRechargeVOByProductId(state().refMgr.getConfigRef()!.productId),
    undefined,
    true,
  );
  await player.wait(1000);
  // The badge is lit again, because the purchase makes level 2 claimable with the stars that the
  // player already has.
  expect([state().easyPassActive, lit('EasyPass'), player.sees('btnBuy')]).toEqual([true, true, false]);
  await re().sendObservatoryEasyPassReward(id, 2);
  expect([lit('EasyPass'), player.owns(eItem.ObservatoryTicket)]).toEqual([false, 5]);
});

it('unlocks stages one by one, allows quick clear, and gives more stars after a right answer to a guest', async () => {
  // With one of each garment, the player can wear the best outfit for any contest.
  await enter(Object.fromEntries(garments.map(({ refId }) => [refId, 1])));
  // Calls the third argument, the callback for the end of the dialogue, at once. Story stages are
  // then passed as soon as they are tapped.
  vi.spyOn(PlotUtil, 'openPlotDialogView').mockImplementation((_, __, ended) => (ended as () => void)());
  // `encore` is a repetition of an earlier observatory activity. Repetitions have no feasts.
  const encore = re().getActivityVO(skies[5].fnId)!.activityId;
  expect([id, encore].map((one) => re().isCanOpenFeast(re().getObservatoryVO(one)!))).toEqual([true, false]);
  // Ids of the best garments for the conditions of a stage.
  const look = (refId: number) =>
    DressUtil.getBestList(state().refMgr.getStageRef(refId)!.conditionRefId).map((garment) => garment.refId);
  // With 0 as the last argument, the outfit competes in the contest. A higher number asks for that
  // many quick clears, for which the outfit stays empty.
  expect(await player.refusal(re().sendObservatoryStageBattle(id, 102, look(102), 0))).toBe(
    '通关前置关卡后可解锁下一关卡',
  );
  await player.tap('btnSeek');
  await player.tap('node2');
  expect([player.screen, player.tip()]).toEqual(['ObservatorySeek', '通关前置关卡后可解锁下一关卡']);
  // Passing the first stage unlocks the second, so the same tap that was refused above now opens
  // the details.
  await player.tap('node1');
  await player.tap('node2');
  // The count is still 5, so neither the story stage nor the refused quick clear has used up an
  // attempt.
  expect([
    player.screen,
    state().stageCount,
    await player.refusal(re().sendObservatoryStageBattle(id, 102, [], 2)),
  ]).toEqual(['ObservatoryLevelDetails', 5, '赢得一颗星后才能扫荡']);
  for (const refId of contests.slice(0, 2)) await re().sendObservatoryStageBattle(id, refId, look(refId), 0);
  // Two contests lower the attempts from 5 to 3.
  expect([state().getStageInfo(103)?.starCount, state().stageCount, player.owns(STAR)]).toEqual([3, 3, 72]);
  // Removes the contest results, so that they don't cover the next screens.
  ViewMgr.it.popByName('DressResultView');
  await player.closeUntil('ObservatoryLevelDetails');
  // `1#1#1` means guest 1, direction 1 (east), time 1 (dawn). The direction and the time are right for this guest.
  const reading = re().sendObservatoryAstrology(id, '1#1#1');
  await player.open('AstrologyAni', '1#1#1');
  await reading;
  for (const ms of [1500, 500]) await player.wait(ms);
  await player.tap('lbGoOn');
  expect(player.screen).toBe('AstrologyGetBuff');
  await player.close();
  // The reading uses one of 3 attempts and gives 25 stars: 72 + 25 = 97.
  expect([state().addition, state().astrologyCount, player.owns(STAR)]).toEqual([3000, 2, 97]);
  await re().sendObservatoryStageBattle(id, 102, [], 3);
  // Three quick clears use up the last 3 attempts and give 47 stars each: 97 + 141 = 238. With no
  // attempts left, the badge goes out.
  expect([state().stageCount, player.owns(STAR), lit('Seek')]).toEqual([0, 97 + 3 * 47, false]);
  // The elements are evaluated in order, so the stars are counted after both refusals and show
  // that neither request gave any.
  expect([
    await player.refusal(re().sendObservatoryStageBattle(id, 102, [], 1)),
    await player.refusal(re().sendObservatoryAstrology(id, '1#4#1')),
    player.owns(STAR),
  ]).toEqual([expect.stringContaining('寻星帖'), expect.any(String), 238]);
  // The next day restores the 5 contest attempts and the 3 readings.
  await player.wait(Day);
  // `Rank` also has a badge, because the player has reached a milestone of the observatory's ranking contest.
  expect([state().stageCount, state().astrologyCount, lit('Seek'), lit('Rank')]).toEqual([5, 3, true, true]);
});

it("doesn't change the purchase counts if the player can't pay", async () => {
  await enter({ [eItem.DIAMONDS]: 0 });
  // Needs an offer with a cost in items, because a free one couldn't be refused for lack of means.
  const goods = state()
    .refMgr.getShopRefsByType(EObservatoryShopType.Star)
    .find((row) => row.cost)!;
  const before = state().astrologyCount;
  expect([
    await player.refusal(re().sendObservatoryAstrologyBuyCount(id, 1)),
    await player.refusal(re().sendObservatoryShopBuy(id, goods.refId, 1)),
  ]).toEqual([expect.any(String), expect.any(String)]);
  // Loads the state from the server again, so that the comparison doesn't rest on the client's
  // earlier copy.
  await re().sendObservatoryInfo(id);
  expect([state().astrologyCount, state().getShopInfo(goods.refId)?.count ?? 0]).toEqual([before, 0]);
});

it('offers a feast when the suit is complete, lets guests take gifts, and ends the feast on time', async () => {
  // Leaves out the first piece, so the suit is incomplete until the test gives it to the player
  // below.
  await enter(Object.fromEntries(pieces.slice(1).map((refId) => [refId, 1])));
  const [neighbour] = re().getFeastVOs(id, true);
  expect([re().getFeastVOs(id, true).length, lit('Building')]).toEqual([1, true]);
  // Saved as a number before the wait, because the feast object may be updated later.
  const guests = neighbour.giftCount;
  await player.wait(13 * Minute);
  await player.open('ObservatoryBuilding', id);
  // Two more guests have come within 13 minutes.
  expect(re().getFeastVO(neighbour.playerId, id)!.giftCount).toBe(guests + 2);
  await player.close();
  await re().sendObservatoryFeastGetGift(id, neighbour.playerId);
  // The gift of 12 stars can be taken once per feast, and the badge goes out with it. A feast of
  // one's own is refused while a piece is missing.
  expect([
    state().feastGiftCount,
    player.owns(STAR),
    lit('Building'),
    await player.refusal(re().sendObservatoryFeastGetGift(id, neighbour.playerId)),
    await player.refusal(re().sendObservatoryFeastStart(id, pieces)),
  ]).toEqual([1, 12, false, '这份彩头您已经领过了', '套装还未集齐']);
  await clear();
  // The last piece completes the suit, which brings up the offer of a feast and lights the badge.
  server.give(player.record, [[pieces[0], 1]]);
  await player.wait(500);
  expect([player.screen, lit('Building')]).toEqual(['CommonAlertDialog', true]);
  await player.tap('btnConfirm');
  expect(player.screen).toBe('DressMainView');
  // Has to join before the feast starts, or there would be nobody to hear the announcement that is
  // checked below.
  const friend = await server.join('friend', { level: 12 });
  await re().sendObservatoryFeastStart(id, pieces);
  await player.wait(500);
  expect([player.screen, state().feastOpen, friend.heard('3269').length]).toEqual(['ObservatoryFeast', true, 1]);
  await friend.ask('3264', { activityId: id, targetPlayerId: player.id });
  await player.wait(13 * Minute);
  // One guest is the friend. The other two match the growth in 13 minutes that was seen at the
  // neighbour's feast.
  expect([re().getFeastVO(player.id, id)?.giftCount, player.text('lbGuests')]).toEqual([3, '3']);
  await player.tap('btnAction');
  // The tap has already sent an invitation, so the button is gray and a direct request is refused
  // too.
  expect([player.find('btnAction').gray, await player.refusal(re().sendObservatoryFeastInvite(id))]).toEqual([
    true,
    '请帖刚刚发出，稍后再来',
  ]);
  await player.wait(2 * Hour);
  // The open screen shows the end by itself, and a second feast in the same activity is refused.
  expect([player.text('lbTime'), await player.refusal(re().sendObservatoryFeastStart(id, pieces))]).toEqual([
    '已结束',
    '庆功宴已经办过了',
  ]);
  await player.open('ObservatoryFeast', neighbour);
  await player.wait(1000);
  // Kept for the comparison after midnight, when the feast is no longer in the list but its screen
  // is still open.
  const taken = player.text('lbGuests');
  // At midnight, the client loads the list again. The server no longer lists the neighbour's old feast.
  await player.wait(Day);
  // The player's own feast stays available, although it is over as well.
  expect([neighbour.playerId, player.id].map((host) => !!re().getFeastVO(host, id))).toEqual([false, true]);
  expect([player.screen, player.text('lbGuests')]).toEqual(['ObservatoryFeast', taken]);
});

it('keeps rewards claimable for a day after the end, then sends them by mail, and starts the next observatory', async () => {
  await enter({ [STAR]: 188 });
  server.count(player.record, 'visitor', 20);
  await player.wait(7 * Day);
  await clear();
  // After the end, the star track still has a claimable level and keeps its badge, while the
  // badges for sign-in and readings are off.
  expect([lit('EasyPass'), lit('Welfare'), lit('Astrology'), player.text('lbDate')]).toEqual([
    true,
    false,
    false,
    '领奖中',
  ]);
  await player.tap('btnWelfare');
  expect([player.tip(), await player.refusal(re().sendObservatorySign(id))]).toEqual(['活动已结束', '活动已结束']);
  // If the dialog was opened before the activity ended, players can still claim task rewards in it.
  await player.open('ObservatoryWelfare', id);
  // The tasks are on the second tab, and their list is hidden until that tab is selected.
  player.find<Tab>('tab').selectedIndex = 1;
  await player.tap('btnTake', { list: 'listTask', row: 0 });
  await clear();
  // The task gives 60 stars: 188 + 60 = 248.
  expect(player.owns(STAR)).toBe(248);
  await player.wait(Day);
  // After the day for claiming, the stars are gone, no badge remains, and the next observatory
  // runs under another function id.
  expect([
    player.owns(STAR),
    lit(),
    re().getActivityVO(eFnId.Observatory1),
    re().getActivityVO(eFnId.Observatory2)?.activityName,
  ]).toEqual([0, false, null, '观星·荷渚']);
});

// Covers both forms of path: the theme number goes into the folder name if there is one, and a
// bare file name gets the theme's folder appended.
it.each([
  [3, 'ui/observatory/gxl_img_02.png', 'ui/observatory3/gxl_img_02.png', '518#947'],
  [9, 'gxl.png', 'gxl.png/observatory9', '511#924'],
])('uses the pictures and stage locations of theme %i', (theme, skin, themed, place) => {
  const image = new Image(skin);
  ObservatoryUtils.setViewSkin(theme, image);
  expect([image.skin, ObservatoryUtils.getLevelCoordinate(theme)[0]]).toEqual([themed, place]);
});

it("keeps a label's colour if the theme has none for it", () => {
  const label = Object.assign(new Label('星'), { color: '#123456', strokeColor: '#654321' });
  ObservatoryUtils.setLabelColor1(7, label);
  ObservatoryUtils.setLabelColor4(0, label);
  // Copies the values, because the next call changes the same label.
  const before = [label.color, label.strokeColor, label.stroke];
  ObservatoryUtils.setLabelColor4(1, label);
  const button = new Button('', '观星');
  ObservatoryUtils.setLabelColor12(1, button);
  expect([before, label.stroke, label.color === '#123456', button.labelColors]).toEqual([
    ['#123456', '#654321', 4],
    0,
    false,
    '#ffffff',
  ]);
});
