/**
 * Tests of the sky gift's prize draws, tasks, packs and payment rewards. In this activity, players choose a reward and
 * draw until they get it.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { recordOf, roundsOf } from '../../../../sandbox/game/activities';
import type { GameServer } from '../../../../sandbox/game/GameServer';
import type { Player } from '../../../../sandbox/game/Player';
import { PETAL } from '../../../../sandbox/tables/support/skyGiftRound';
import { Day } from '../../../core/defs/Constants';
import { eFnId } from '../../../core/defs/eFnId';
import { eItem } from '../../../core/defs/eItem';
import { eSkyGiftType } from '../../../core/defs/eSkyGiftType';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { EmailProxy } from '../../../model/email/EmailProxy';
import { SkyGiftProxy } from '../../../model/skyGift/SkyGiftProxy';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { CmdEnumActivityType } from '../../../runtime/net/protocol/enums';
import { game } from '../../../testing/game';
import { leavings } from '../../../testing/leavings';
import type { TestPlayer } from '../../../testing/TestPlayer';

/**
 * Plays the activity against a sandbox game server, with a new game for each test. `beforeEach`
 * fills the shared variables, so helpers and tests can use them without passing them on. Progress
 * is made with `server.count`, time passes with `player.wait`, and claims are made by taps or by
 * direct requests through the proxy. The results are read from the screen, the bag, the mail or a
 * rejected request.
 */
let player: TestPlayer;
let server: GameServer;
let her: Player;
let activityId: string;

const re = () => SkyGiftProxy.re;
/**
 * Opens the activity on one tab. Screens on top, such as one left by a claim, are closed one by
 * one until the activity or the main city is in front, so that later taps reach the new screen.
 * The wait gives it time to draw.
 */
const show = async (type: eSkyGiftType) => {
  while (player.screen !== 'SkyGiftMainView' && player.screen !== 'MainCityView') await player.close();
  ViewMgr.it.pushByName('SkyGiftMainView', [activityId, type]);
  await player.wait(500);
};

beforeEach(async () => {
  const items = { [eItem.SKY_DRAW_ITEM]: 60, [eItem.DIAMONDS]: 1_000 };
  ({ player, server } = await game({ player: { level: 9, items }, open: 'MainCityView' }));
  her = player.record;
  // Can be read only after `game` has started the client, because the id comes from the proxy's
  // data.
  activityId = re().getAcviyityVo(eFnId.SkyGift)?.activityId ?? '';
});

it('gives the chosen reward after enough prize draws, and petals to exchange for other rewards', async () => {
  await show(eSkyGiftType.SkyGiftType8);
  await re().sendSkyGiftWishAdd(activityId, 2);
  for (let time = 0; time < 4; time++) await re().sendSkyGiftDraw(activityId, 10);
  await show(eSkyGiftType.SkyGiftType8);
  // The player had 60 tickets, got 3 more for free, and used 40. Each prize draw gave a petal.
  expect([player.text('lbLeft'), [eItem.SKY_DRAW_ITEM, PETAL].map(player.owns)]).toEqual(['10', [23, 40]]);
  // The label showed 10 draws left after 40, so these ten complete the 50 needed for the chosen
  // reward. The count before the tap is subtracted to measure just what this tap brought.
  const letters = player.owns(eItem.WISH_DIAMOND_COIN);
  await player.tap('btnTen');
  expect(player.owns(eItem.WISH_DIAMOND_COIN) - letters).toBeGreaterThanOrEqual(15);
  await show(eSkyGiftType.SkyGiftType9);
  // The fifth set of ten draws raised the petals from 40 to 50. This exchange takes 40 of them and
  // leaves 10, too few for the larger one below, which must be refused without taking any petals.
  await re().sendSkyGiftExchange(activityId, 2, 2);
  expect(player.owns(PETAL)).toBe(10);
  await expect(re().sendSkyGiftExchange(activityId, 2, 4)).rejects.toBeTruthy();
  expect(player.owns(PETAL)).toBe(10);
});

it('gives points for tasks, and the rewards of each chest only once', async () => {
  // These deeds finish more than one task, so there is a reward to claim in row 0 both times. The
  // points of the first are still too few for the first chest, which is why the tap on it brings
  // up a message. The second claim supplies the rest.
  server.count(her, 'visitor', 5);
  server.count(her, 'purchase', 3);
  await player.wait(100);
  await show(eSkyGiftType.SkyGiftType4);
  await player.tap('btnTake', { row: 0 });
  await show(eSkyGiftType.SkyGiftType4);
  await player.tap('uiItem1');
  expect(player.tip()).toBe('活跃度未达到');
  await player.tap('btnTake', { row: 0 });
  await show(eSkyGiftType.SkyGiftType4);
  expect(player.text('lbValue')).toBe('40');
  await re().sendSkyGiftActiveReward(activityId, 1);
  await expect(re().sendSkyGiftActiveReward(activityId, 1)).rejects.toBeTruthy();
  await expect(re().sendSkyGiftActiveTaskReward(activityId, 10)).rejects.toBeTruthy();
});

it('unlocks the tasks of each day by the start of the activity on the screen, if two sky gifts run at once', async () => {
  const [round] = roundsOf(server, CmdEnumActivityType.SkyGift);
  // Moving both times back by six days makes a copy of the running activity that is six days
  // further on.
  const [openTime, startTime] = [round.openTime - 6 * Day, round.startTime - 6 * Day];
  const dynamicActivityInfo = recordOf({ ...round, activityId: 'older', openTime, startTime });
  // The reply is set before the push, so it is ready if the client asks for the details of the new
  // activity as soon as it hears of it.
  server.answer(CmdCode.SkyGiftInfo, { skyGiftInitInfos: [{ activityId: 'older' }] });
  server.push(player.id, CmdCode.DynamicActivityAddOrUpdate, { dynamicActivityInfo });
  await player.wait(100);
  // A tab is locked while its day is later than the current day of its activity. Row 2 shows the
  // difference: its day is still to come in the first activity and has been reached in the older
  // one. Using the day of the wrong activity would give the same answer twice.
  const isLocked = async (id: string) => {
    await player.open('SkyGiftMainView', [id, eSkyGiftType.SkyGiftType4]);
    const seen = player.sees('imgLock', { row: 2 });
    await player.close();
    return seen;
  };
  expect([await isLocked(activityId), await isLocked('older')]).toEqual([true, false]);
});

it('shows the price of a pack once the price list has loaded', async () => {
  await show(eSkyGiftType.SkyGiftType7);
  expect(player.text('btnTake', { row: 2 })).toMatch(/^￥\d/);
});

it('sells the daily pack once a day, and counts days with payments', async () => {
  await show(eSkyGiftType.SkyGiftType7);
  await re().sendSkyGiftBuy(activityId, 1);
  await expect(re().sendSkyGiftBuy(activityId, 1)).rejects.toBeTruthy();
  // One payment falls before the wait of a day and one after it, which makes two days with
  // payments. That is enough for reward 11 but not for reward 13.
  server.count(her, 'pay', 600);
  await player.wait(Day);
  await re().sendSkyGiftBuy(activityId, 1);
  server.count(her, 'pay', 600);
  await player.wait(100);
  expect(re().getSkyGiftActivityVO(activityId)?.getRechargeCountTaskInfoProgress(1)).toBe(2);
  await re().sendSkyGiftRechargeCount(activityId, 11);
  await expect(re().sendSkyGiftRechargeCount(activityId, 13)).rejects.toBeTruthy();
});

it('sends unclaimed rewards by mail, including those of chests for which the player has enough points', async () => {
  // Progress is made but nothing is claimed, so that all of it is left over at the end.
  for (const deed of ['visitor', 'purchase', 'skyDraw'] as const) server.count(her, deed, 5);
  // When the activity ends, unclaimed tickets are replaced by random prizes. Here, each ticket gets the first prize.
  vi.spyOn(Math, 'random').mockReturnValue(0);
  // Has to start before the wait, because the activity ends during it.
  const left = leavings('skyGift');
  await player.wait(7 * Day);
  const letter = EmailProxy.re.getEmailList().find(({ vo }) => vo.content.includes('天赐福礼'));
  // Three tasks give 600 silver (`eItem.GOLD`), and another task gives 11 diamonds. When the activity ends, an
  // unclaimed petal becomes 100 silver, and each of three unclaimed tickets becomes 300 diamonds.
  const [silver, diamonds] = [`1_${eItem.GOLD}_700`, `1_${eItem.DIAMONDS}_${3 * 300 + 11}`];
  // Silver is 600 + 100 = 700, and diamonds are 3 * 300 + 11 = 911. `arrayContaining` allows
  // further rewards in any order.
  expect(left().split(',')).toEqual(expect.arrayContaining([silver, diamonds]));
  expect(letter?.vo.attachment).toContain(`1_${eItem.DIAMONDS}_`);
});
