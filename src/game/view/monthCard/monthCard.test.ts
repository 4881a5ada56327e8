/** Tests monthly cards (月卡): buying them, their rewards and bonuses, and how they end. */
import { beforeEach, expect, it } from 'vitest';
import type { GameServer } from '../../../../sandbox/game/GameServer';
import { MonthlyCardRefMgr } from '../../../core/config/MonthlyCardRefMgr';
import { Day } from '../../../core/defs/Constants';
import { eFnId } from '../../../core/defs/eFnId';
import { eGetWay } from '../../../core/defs/eGetWay';
import { eItem } from '../../../core/defs/eItem';
import { eMonthCardType } from '../../../core/defs/eMonthCardType';
import { NotifyName } from '../../../core/defs/NotifyName';
import { EventCenter } from '../../../framework/EventCenter';
import { ActivityProxy } from '../../../model/activity/ActivityProxy';
import { BuildingProfit } from '../../../model/building/BuildingProfit';
import { OpenMgr } from '../../../model/funcOpen/OpenMgr';
import { GetWayMgr } from '../../../model/jump/GetWayMgr';
import { StageRefMgr } from '../../../model/mainline/config/StageRefMgr';
import { MainlineProxy } from '../../../model/mainline/MainlineProxy';
import { GlobalData } from '../../../model/player/GlobalData';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { CmdPayType } from '../../../runtime/net/protocol/enums';
import { SocketClient } from '../../../runtime/net/SocketClient';
import { SdkForTest } from '../../../sdk/SdkForTest';
import { SdkPlatform } from '../../../sdk/SdkPlatform';
import { game } from '../../../testing/game';
import type { TestPlayer } from '../../../testing/TestPlayer';

/**
 * Plays monthly-card scenarios through the real dialogs against a sandbox server, then compares
 * what the screens show with what the models and the server hold. Before each test, the setup logs
 * in a new level 10 player with no diamonds on the city screen, and replaces the payment platform
 * with a test one, so purchases need no real payment. To reach the end of a card, tests edit the
 * server's stored terms and then let a day pass. Helpers close whatever popups a purchase or claim
 * leaves behind.
 */
const SCREEN = 'MonthCardDialog';
const { silver, gold } = eMonthCardType;

let player: TestPlayer;
let server: GameServer;

beforeEach(async () => {
  ({ player, server } = await game({ player: { level: 10, items: { [eItem.DIAMONDS]: 0 } }, open: 'MainCityView' }));
  SdkPlatform.instance = new SdkForTest();
});

/**
 * Closes one screen after another until the named one is on top. That screen must still be open
 * underneath, because only a match or a failing close ends the loop.
 */
const backTo = async (screen: string) => {
  while (player.screen !== screen) await player.close();
};
/**
 * Pairs the income computed from the buildings with the speed held in the player's data, so tests
 * can check that a card changes both and that they agree.
 */
const earns = () => [BuildingProfit.total(), GlobalData.player.makeMoneySpeed];

it("opens the tab of the monthly card to which a main task links, even if the card isn't on sale yet", async () => {
  GetWayMgr.it.pushMediatorOfId(eGetWay.Monthly_Card, [0, 3]);
  await player.wait(500);
  await player.tap('btnBuy');
  expect([player.text('lbName'), player.tip()]).toEqual(['金钻卡', '开服3天解锁']);
  // Sends the order past the button, straight to the server, to check that the server refuses it
  // too and doesn't rely on the dialog.
  const order = SocketClient.it.send(CmdCode.GetGameOrderId, { payType: CmdPayType.MonthlyCard, productId: 1215 });
  await expect(order).rejects.toBeTruthy();
});

it('gives daily rewards and a higher income until the monthly card ends, and lets the player renew it', async () => {
  const [before] = earns();
  await player.open(SCREEN, 0);
  expect([player.text('btnBuy'), player.text('lbDay')]).toEqual(['￥30', '30天']);
  await player.tap('btnBuy');
  await player.wait(500);
  await backTo(SCREEN);
  const [shown, paid] = earns();
  expect([shown > before, shown, player.text('lbDay')]).toEqual([true, paid, '30天']);
  // The player began with 0 diamonds, so the 400 expected below is what the purchase and this
  // claim gave together.
  await player.tap('btnGet');
  await backTo(SCREEN);
  expect([player.owns(eItem.DIAMONDS), player.text('btnGet')]).toEqual([400, '今日已领']);

  // The card is about to end.
  const terms = server.stateOf(player.record, 'monthCardTerms', () => ({
    days: {} as Record<number, number>,
  }));
  // Works as the day on which the term ends, not as a count of days left: with 2, the first wait
  // of a day leaves 1 day, and after the second wait the same 2 leaves none.
  terms.days[silver] = 2;
  await player.wait(Day);
  await backTo(SCREEN);
  expect(['lbRenewDay', 'btnRenewGet', 'btnBuy'].map((name) => player.text(name))).toEqual(['1天', '领取', '￥30续费']);
  await player.tap('btnBuy');
  await player.wait(500);
  await backTo(SCREEN);
  // Renewing extends the running term instead of restarting it: 1 day left plus 30 bought makes
  // 31.
  expect(player.text('lbDay')).toBe('31天');
  terms.days[silver] = 2;
  await player.wait(Day);
  await backTo(SCREEN);
  // After the end, the button offers a first purchase again, without the suffix for renewal, and
  // both income figures are back at the value from before the purchase.
  expect([player.text('btnBuy'), ActivityProxy.re.isMonthCardEnable(silver), earns()]).toEqual([
    '￥30',
    false,
    [before, before],
  ]);
});

it('ends early access to features when the monthly card ends', async () => {
  await player.open(SCREEN, 0);
  await player.tap('btnBuy');
  await player.wait(500);
  await backTo(SCREEN);
  await player.close();
  await player.open(SCREEN, 1);
  await player.tap('btnBuy');
  await player.wait(500);
  await backTo(SCREEN);
  // Requested while the cards are active, so that there is something to lose when they end.
  await MainlineProxy.re.requestAutoForward();
  // A function, because the same two values are read before and after the cards end.
  const opened = () => [OpenMgr.checkOpenId(eFnId.mainlineSpeed3), GlobalData.player.autoForward];
  expect(opened()).toEqual([true, true]);
  // Changes the stored object in place, so the server sees the new terms. Both cards end on day 1,
  // which the wait below reaches.
  Object.assign(server.stateOf(player.record, 'monthCardTerms', Object), { days: { [silver]: 1, [gold]: 1 } });
  await player.wait(Day);
  expect(opened()).toEqual([false, false]);
});

it("shows only the first line of a monthly card's description in the story, with its markup", async () => {
  const card = MonthlyCardRefMgr.it.getMonthlyCardRefById(silver)!;
  // The text has both a font tag and a second line. The dialog must apply the tag instead of
  // printing it, and drop what follows the line break.
  card.desc1 = '多得<font color="#3c7a58">两成</font>银两<br>每日六十钻石';
  await player.open('MainlineMonthCardDialog');
  expect(player.text('lbDesc')).toBe('多得两成银两');
});

it('offers a monthly card after a certain story stage', async () => {
  // Forces the check that could hold an offer back, so the test depends only on the stage that is
  // passed.
  Object.assign(ActivityProxy.re, { canPushMonthCard: () => true });
  const offers = MonthlyCardRefMgr.it.getMonthlyCardPushRef();
  // Lists the offers whose stage isn't in the stage table, so a failure shows the wrong rows
  // instead of a bare false.
  expect(offers.filter(({ passStage }) => !StageRefMgr.it.getStageRefById(passStage))).toEqual([]);
  EventCenter.eventAll(NotifyName.MAINLINE_ON_PASS_LEVEL, false, offers[0].passStage);
  await player.wait(1000);
  expect([player.screen, player.text('lbTitle')]).toEqual(['MonthCardPushDialog', '银月卡']);
  // Each card counts its own offers: showing the silver one must leave the gold count at 0.
  expect(ActivityProxy.re.getMonthCard(silver)?.dailyPushCount).toBe(1);
  expect(ActivityProxy.re.getMonthCard(gold)?.dailyPushCount).toBe(0);
});

it("doesn't offer a monthly card that the player has bought while the offer was waiting", async () => {
  Object.assign(ActivityProxy.re, { canPushMonthCard: () => true });
  await player.open(SCREEN, 0);
  // The offer is requested while the shop of cards is open, so it has to wait, and the tap below
  // still buys in the shop.
  await ActivityProxy.re.openMonthCardPush(silver, true);
  await player.tap('btnBuy');
  await player.wait(500);
  await backTo(SCREEN);
  await player.close();
  // An empty list means that no dialog stood between the player and the city, so the waiting offer
  // was dropped.
  expect(await player.closeUntil('MainCityView')).toEqual([]);
});
