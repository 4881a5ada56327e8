/** A screen that is asked for again while it is open, as by "前往" on a card over it: it shows what it is asked for now. */
import { beforeAll, expect, it } from 'vitest';
import { eGetWay } from '../../../core/defs/eGetWay';
import { eItem } from '../../../core/defs/eItem';
import { eShopId } from '../../../core/defs/eShopId';
import { eShopType } from '../../../core/defs/eShopType';
import { Label } from '../../../engine';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { DynamicActivityProxy } from '../../../model/activity/DynamicActivityProxy';
import { DressType } from '../../../model/dress/DressType';
import { GetWayMgr } from '../../../model/jump/GetWayMgr';
import { ManorRefMgr } from '../../../model/manor/config/ManorRefMgr';
import { SoulmateProxy } from '../../../model/soulmate/SoulmateProxy';
import { TempleRefMgr } from '../../../model/temple/TempleRefMgr';
import { CmdEnumActivityType as Kind } from '../../../runtime/net/protocol/enums';
import { within } from '../../../testing/controls';
import { game } from '../../../testing/game';

/**
 * Opens screens twice in one running game, without closing them in between, and compares what they
 * show or which mediator serves them. The first table demands that the second arguments change the
 * texts, the other that the open mediator is kept. All tests share one player, so those of both
 * tables close their screens at the end.
 */
let player: Awaited<ReturnType<typeof game>>['player'];

beforeAll(async () => {
  const start = { level: 17, items: { [eItem.DIAMONDS]: 5000, [eItem.FlopCost]: 0 } };
  ({ player } = await game({ player: start, open: 'MainCityView' }));
  await player.wait(3000);
});

const texts = () => {
  // A hidden label counts as an empty text and keeps its place, so showing or hiding a label
  // changes the result too.
  const labels = [...within(ViewMgr.it.getTop()!.view)].filter((node) => node instanceof Label);
  // Countdowns go on.
  return labels.map(({ text, visible }) => (visible ? text.replace(/[\d:]+:\d\d/, '') : ''));
};

const stageOf = async (stageRefId: number) => {
  // The request takes the stage's refId without its last digit: 112 and 113 both give 11. It is
  // awaited so that the getter below is read after the answer.
  await SoulmateProxy.re.sendSoulmateInfoStageList(1, Math.floor(stageRefId / 10));
  return SoulmateProxy.re.getSoulmateInfoStageList(stageRefId);
};
const goods = (shopItemRefId: number) => [{ shopItemRefId, purchaseTimes: 0 }, eShopId.HundredGoodsShop];
const wheel = (index: number) => DynamicActivityProxy.re.getActivityVOs(Kind.LuckyTurn)[index].activityId;
const god = (index: number) => TempleRefMgr.it.getRefs()[index];
const piece = (index: number) => ManorRefMgr.it.getCanMakeFurnitureRefs()[index].refId;

// The arguments are functions because the table is built before `beforeAll` has started the game,
// and some of them read its configs or send requests.
it.each<[screen: string, first: () => unknown, then: () => unknown]>([
  ['ShopConfirmBuySingleView', () => goods(4002), () => goods(4003)],
  ['SoulmateFlowerDialog', () => stageOf(112), () => stageOf(113)],
  ['LuckyTurnMain', () => wheel(0), () => wheel(1)],
  ['ShopExchangeView', () => [eShopId.HundredGoodsShop], () => [eShopId.ArenaShop]],
  ['ShopView', () => [eShopType.Talent], () => [eShopType.GiftShop]],
  ['SoulmateHoneyClubDialog', () => 1, () => 2],
  ['TempleMain', () => god(0), () => god(2)],
  ['MakeView', () => piece(0), () => piece(3)],
  ['ItemFlowerUseDialog', () => [102, '温小炉'], () => [103, '祝灯儿']],
])('%s shows the other one', async (screen, first, then) => {
  // Opened on its own first, the screen gives the texts that the repeated opening below has to
  // match.
  await player.open(screen, await then());
  await player.wait(1000);
  const expected = texts();
  // Without this, the next opening would already be a repeated one.
  ViewMgr.it.popAllWithoutMainUI();
  await player.open(screen, await first());
  await player.wait(1000);
  const before = texts();
  await player.open(screen, await then());
  await player.wait(1000);
  const now = texts();
  ViewMgr.it.popAllWithoutMainUI();
  // If both arguments gave the same texts, the last check would pass even for a screen that
  // ignores the second request.
  expect(before).not.toEqual(expected);
  expect(now).toEqual(expected);
});

it.each<[screen: string, first: () => unknown, then: () => unknown]>([
  ['ShopExchangeView', () => [eShopId.HundredGoodsShop], () => [eShopId.HundredGoodsShop]],
  ['ShopView', () => [eShopType.Talent], () => [eShopType.Talent, undefined, 'ShopView', '']],
  ['DressMainView', () => [DressType.Level, 1, () => {}], () => [DressType.Normal, undefined, null, 'BagView']],
  ['MainlineChapterView', () => undefined, () => ['MainTaskDialogView']],
  ['SoulmateHoneyClubDialog', () => 1, () => 1],
  ['BagView', () => 1, () => 'ItemInfoDialog'],
])('%s is not built anew under her finger', async (screen, first, then) => {
  await player.open(screen, await first());
  const open = ViewMgr.it.getMediator(screen);
  await player.open(screen, await then());
  // Compares the mediator objects themselves, because a rebuilt screen could show the same texts
  // and still have lost its state.
  expect([ViewMgr.it.getMediator(screen) === open, player.screen]).toEqual([true, screen]);
  ViewMgr.it.popAllWithoutMainUI();
});

it('leads on from the card flip to its tasks and gifts', async () => {
  await player.open('FlopMainView');
  const seen: string[] = [];
  // The tasks come twice, so the last step asks for a screen that was opened before, with the
  // gifts opened since.
  for (const way of [eGetWay.FLOP_TASK, eGetWay.FLOP_GIFT, eGetWay.FLOP_TASK]) {
    GetWayMgr.it.pushMediatorOfId(way);
    await player.wait(1000);
    seen.push(player.screen);
  }
  expect(seen).toEqual(['FlopTaskView', 'FlopGiftView', 'FlopTaskView']);
});
