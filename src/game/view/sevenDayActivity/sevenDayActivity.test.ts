/**
 * Tests of the seven-day festival (七日庆典), where players get points for each day's tasks and packs, and a suit for
 * enough points.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import type { GameServer } from '../../../../sandbox/game/GameServer';
import { festivals } from '../../../../sandbox/tables/support/sevenDays';
import { Day } from '../../../core/defs/Constants';
import { eFnId } from '../../../core/defs/eFnId';
import { eItem } from '../../../core/defs/eItem';
import { MainCityTab } from '../../../core/defs/MainCityTab';
import { RPMgr } from '../../../framework/RPMgr';
import { TabArgs } from '../../../mg/view/common/TabArgs';
import { DynamicActivityProxy } from '../../../model/activity/DynamicActivityProxy';
import { DressHelper } from '../../../model/dress/DressHelper';
import { ItemUtils } from '../../../model/item/ItemUtils';
import { SevenDayActivityDyProxy } from '../../../model/sevenDayActivity/SevenDayActivityDyProxy';
import { RPPathMgr } from '../../../redpoint/RPPathMgr';
import { RPProxy } from '../../../redpoint/RPProxy';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { game } from '../../../testing/game';
import type { TestPlayer } from '../../../testing/TestPlayer';

/**
 * Plays the festival through its screens against a sandbox server, and moves the clock with
 * `player.wait`. The three tests cover points and clothes, the sale of packs, and the change of
 * days and rounds. They share `player` and `server`, which are replaced before each test, so no
 * test depends on the progress of another. Some checks read the screen and others read the model,
 * to show that both agree with the server.
 */
const SCREEN = 'SevenDayActivityView';
let player: TestPlayer;
let server: GameServer;

const isLit = () => RPMgr.isShow(RPPathMgr.prePath(eFnId.sevenDayActivity));
/**
 * The festival's screen must be open underneath, because the loop ends just when that screen is on
 * top.
 */
const backToScreen = async () => {
  while (player.screen !== SCREEN) await player.close();
};

beforeEach(async () => {
  ({ player, server } = await game({ player: { level: 7, items: { [eItem.DIAMONDS]: 500 } } }));
});

it('gives points for tasks, and clothes for points', async () => {
  await player.open('MainCityView', TabArgs.create({ tabIndex: MainCityTab.Building }));
  // Asks for the badges before the festival's screen is opened, so the check below covers what the
  // player sees in the city.
  await RPProxy.re.sendRedPointList();
  expect(isLit()).toBe(true);
  await player.tap(`MainCityIconItem${eFnId.WeekendFrenzy}`);
  await player.tap(`MainCitySmallIconItem${eFnId.sevenDayActivity}`);
  // The first task is to log in, so it is already done.
  expect([player.screen, player.text('lbName'), player.text('btnTake')]).toEqual([SCREEN, '累计登录1天', '领 奖']);
  await player.tap('btnTake');
  // The first task gives 10 points. That is below the 50 needed for the first reward, so nothing
  // is left to claim and the badge goes out.
  expect([player.owns(eItem.SEVEN_DAY_ACTIVITY_SCORE), isLit(), player.text('lbScore')]).toEqual([10, false, '10/50']);
  // With 10 of 50 points, this tap must not open another screen.
  await player.tap('btnClaim');
  expect(player.screen).toBe(SCREEN);
  // 10 + 45 = 55 points, which passes the first step of 50 but not the next one of 120.
  server.give(player.record, [[eItem.SEVEN_DAY_ACTIVITY_SCORE, 45]]);
  await player.wait(1000);
  await player.tap('btnClaim');
  await backToScreen();
  expect([player.text('lbScore'), isLit()]).toEqual(['55/120', false]);
  // Reads the expected piece from the table of the first reward, and checks that the player now
  // owns it.
  const [piece] = ItemUtils.design2itemList(festivals[0].tables.sevenDayActiveRewardRef[0].reward);
  expect(piece.isEnough).toBe(true);
});

it('sells packs up to their limit, and keeps later days closed', async () => {
  await player.open(SCREEN);
  // Indexes begin with 0, so this is the second day, which is still closed on day one.
  await player.choose('listDay', 1);
  expect(player.tip()).toBe('活动第二天开启');
  await player.choose('listTab', 2);
  const buy = async () => {
    await player.tap('btnTake');
    await player.tap('btnConfirm');
    await backToScreen();
  };
  // Makes the purchase fail once it reaches the server, to show that a failed request costs no
  // diamonds.
  server.answer(CmdCode.SevenDayActivityPurchaseGift, () => {
    throw new Error('busy');
  });
  vi.spyOn(console, 'error').mockImplementation(() => {});
  await buy();
  expect(player.owns(eItem.DIAMONDS)).toBe(500);
  // Ends the forced failure, so the same purchase now goes through: 500 - 60 = 440 diamonds, and
  // the pack is sold out after one.
  server.answer(CmdCode.SevenDayActivityPurchaseGift, null);
  await buy();
  expect([player.owns(eItem.DIAMONDS), player.text('btnTake')]).toEqual([440, '已售罄']);
  const { re } = SevenDayActivityDyProxy;
  const activityId = re.getSevenDayVO().getActivityId();
  // Direct requests go around the disabled button and the dialog, so the refusal has to come from
  // below the screen.
  await expect(re.sendCmdSevenDayActivityPurchaseGiftReqMsg(activityId, 101)).rejects.toBeTruthy();
  await expect(re.sendCmdSevenDayActivityPurchaseGiftReqMsg(activityId, 201)).rejects.toBeTruthy();
});

it('opens the next day at midnight, stops counting tasks after day seven, and restarts two days later', async () => {
  await player.open(SCREEN);
  await player.wait(Day);
  const state = () => SevenDayActivityDyProxy.re.getSevenDayVO();
  expect([state().getDayNum(), player.text('lbName'), isLit()]).toEqual([2, '累计登录1天', true]);
  // Looks at the second row, because the first one holds the login task, which is already done.
  const leadsOn = () => player.sees('btnGo', { list: 'listTask', row: 1 });
  expect(leadsOn()).toBe(true);
  // Seven days have now passed, but the day number stops at 7 instead of reaching 8. The time for
  // tasks is over while the festival itself is still open for claims.
  await player.wait(6 * Day);
  expect([state().getDayNum(), state().getActivityTaskEndTime() <= 0, state().activityOpen()]).toEqual([7, true, true]);
  // These hires come after the time for tasks, so the progress of the task must stay at 0.
  server.count(player.record, 'hire', 500);
  await player.wait(1000);
  expect(Number(state().getCmdCommonTaskInfo(112)?.progress)).toBe(0);
  // After day seven, tasks have no button to other screens, because their progress doesn't count any more.
  expect(leadsOn()).toBe(false);
  const old = state().getActivityId();
  // Looks up the current activity on each call, so the same function gives the old round's reward
  // now and the new round's reward later.
  const dress = () =>
    DynamicActivityProxy.re.getActivityVOById(state().getActivityId())?.rows('sevenDayActiveRewardRef')[0].reward;
  const worn = dress();
  server.give(player.record, [[eItem.SEVEN_DAY_ACTIVITY_SCORE, 45]]);
  // Nine days after the start, a new round has another activity id, begins at day 1, and has
  // dropped the 45 points given just before.
  await player.wait(2 * Day);
  expect([state().getActivityId() === old, state().getDayNum(), player.owns(eItem.SEVEN_DAY_ACTIVITY_SCORE)]).toEqual([
    false,
    1,
    0,
  ]);
  expect(dress()).not.toBe(worn);
  // The festival's screen stayed open when the new round began. It now shows the new round's suit.
  const [piece] = ItemUtils.design2itemList(dress());
  // The textures on the model are labelled with item ids, so the labels tell which suit it wears.
  const pictures = DressHelper.modelFemale?.skeleton.quads.map(({ texture }) => texture.label);
  expect(pictures).toContain(String(piece.itemRefId));
  while (player.screen !== SCREEN) await player.close();
  await player.tap('btnTake', { list: 'listTask', row: 0 });
  // Claiming the login task again gives 10 points from 0, so the new round doesn't remember claims
  // of the old one.
  expect(player.owns(eItem.SEVEN_DAY_ACTIVITY_SCORE)).toBe(10);
});
