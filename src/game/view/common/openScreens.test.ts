/** Tests that a screen shows current data when it is opened a second time, and after another screen has covered it. */
import { beforeAll, expect, it } from 'vitest';
import { eGetWay } from '../../../core/defs/eGetWay';
import { eItem } from '../../../core/defs/eItem';
import { eShopId } from '../../../core/defs/eShopId';
import { eShopType } from '../../../core/defs/eShopType';
import { VehicleDetailViewType } from '../../../core/defs/VehicleDetailViewType';
import { Label } from '../../../engine';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { DynamicActivityProxy } from '../../../model/activity/DynamicActivityProxy';
import { BuildingProxy } from '../../../model/building/BuildingProxy';
import { LuckyCatProxy } from '../../../model/building/LuckyCatProxy';
import { BuildingStarNewProxy } from '../../../model/buildingStar/BuildingStarNewProxy';
import { DressType } from '../../../model/dress/DressType';
import { GetWayMgr } from '../../../model/jump/GetWayMgr';
import { ManorRefMgr } from '../../../model/manor/config/ManorRefMgr';
import { SoulmateProxy } from '../../../model/soulmate/SoulmateProxy';
import { TempleRefMgr } from '../../../model/temple/TempleRefMgr';
import { VehicleRefMgr } from '../../../model/vehicle/config/VehicleRefMgr';
import { VehicleProxy } from '../../../model/vehicle/VehicleProxy';
import { CmdEnumActivityType as Kind } from '../../../runtime/net/protocol/enums';
import { within } from '../../../testing/controls';
import { game } from '../../../testing/game';
import type { TestPlayer } from '../../../testing/TestPlayer';

/**
 * One game serves all tests in the file, so what a test changes in the player's data stays for the
 * tests after it. That is why the tests close their screens themselves.
 */
let player: TestPlayer;

beforeAll(async () => {
  const items = { [eItem.DIAMONDS]: 5000, [eItem.RefitItem]: 50, [eItem.ALUMINIUM]: 9000, [eItem.ZI_MING]: 9000 };
  ({ player } = await game({ player: { level: 17, items }, open: 'MainCityView' }));
  await player.wait(3000);
});

/**
 * Returns all visible texts of the front screen, and which parts are grey. Leaves out countdowns, because they change.
 */
const look = () =>
  [...within(ViewMgr.it.getTop()!.view)]
    .map((node) => (node instanceof Label && node.visible ? node.text.replace(/[\d:]+:\d\d/, '') : node.gray && 'grey'))
    .filter(Boolean);

/**
 * The id of a chapter is the stage id without its last digit: 112 and 113 both belong to chapter
 * 11. The chapter must be requested first, because the second call only reads the list that the
 * proxy holds.
 */
const stageOf = async (stageRefId: number) => {
  await SoulmateProxy.re.sendSoulmateInfoStageList(1, Math.floor(stageRefId / 10));
  return SoulmateProxy.re.getSoulmateInfoStageList(stageRefId);
};
const goods = (shopItemRefId: number) => [{ shopItemRefId, purchaseTimes: 0 }, eShopId.HundredGoodsShop];
const wheel = (index: number) => DynamicActivityProxy.re.getActivityVOs(Kind.LuckyTurn)[index].activityId;
const god = (index: number) => TempleRefMgr.it.getRefs()[index];
const SHOP = 2;
/**
 * Reads the seat at the time of the call, so it reflects the current state of the shop. The result
 * is undefined if the player does not have the shop.
 */
const seat = (index: number) => BuildingProxy.re.getIndustryInfoVO(SHOP)?.talentInfo[index];
const piece = (index: number) => ManorRefMgr.it.getCanMakeFurnitureRefs()[index].refId;

// The arguments are wrapped in functions because Vitest reads this table before `beforeAll` has
// started the game. Activities, stages and data tables can be looked up only after that.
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
])('%s shows other content when it is opened again with other arguments', async (screen, first, then) => {
  // The second content is opened alone first, to record how it looks without any earlier screen.
  // That is the reference for the later comparison.
  await player.open(screen, await then());
  await player.wait(1000);
  const expected = look();
  ViewMgr.it.popAllWithoutMainUI();
  await player.open(screen, await first());
  await player.wait(1000);
  const before = look();
  // The screen is opened again without closing it first. Closing it here would test a fresh screen
  // instead of one that has to replace its content.
  await player.open(screen, await then());
  await player.wait(1000);
  const now = look();
  ViewMgr.it.popAllWithoutMainUI();
  // Makes sure that the two sets of arguments look different. Otherwise the next check would pass
  // even if the screen ignored its new arguments.
  expect(before).not.toEqual(expected);
  expect(now).toEqual(expected);
});

// Here the arguments may differ in details, such as the screen to return to or the selected seat,
// but the open screen has to be reused.
it.each<[screen: string, first: () => unknown, then: () => unknown]>([
  ['ShopExchangeView', () => [eShopId.HundredGoodsShop], () => [eShopId.HundredGoodsShop]],
  ['ShopView', () => [eShopType.Talent], () => [eShopType.Talent, undefined, 'ShopView', '']],
  ['DressMainView', () => [DressType.Level, 1, () => {}], () => [DressType.Normal, undefined, null, 'BagView']],
  ['MainlineChapterView', () => undefined, () => ['MainTaskDialogView']],
  ['SoulmateHoneyClubDialog', () => 1, () => 1],
  ['BagView', () => 1, () => 'ItemInfoDialog'],
  ['TalentAppointmentDialog', () => [SHOP, 0, seat(0)], () => [SHOP, 1, seat(1)]],
])('%s keeps its view when it is opened again for the same content', async (screen, first, then) => {
  await player.open(screen, await first());
  // Keeps the mediator object itself, because a closed and rebuilt screen would have the same name
  // but another object.
  const open = ViewMgr.it.getMediator(screen);
  await player.open(screen, await then());
  expect([ViewMgr.it.getMediator(screen) === open, player.screen]).toEqual([true, screen]);
  ViewMgr.it.popAllWithoutMainUI();
});

it('links open the screens with the tasks and packs of the card flip activity (妙手翻牌)', async () => {
  await player.open('FlopMainView');
  const seen: string[] = [];
  // The task screen comes twice, so that the last link leads to a screen that was already opened
  // before the pack screen.
  for (const way of [eGetWay.FLOP_TASK, eGetWay.FLOP_GIFT, eGetWay.FLOP_TASK]) {
    GetWayMgr.it.pushMediatorOfId(way);
    await player.wait(1000);
    seen.push(player.screen);
  }
  expect(seen).toEqual(['FlopTaskView', 'FlopGiftView', 'FlopTaskView']);
});

const REFITTED = 600401;
const vehicle = () => VehicleProxy.re.getAllVehicle().find(({ itemRefId }) => itemRefId === REFITTED)!;

/**
 * The first request draws random changes and the second accepts them, so both need the same
 * `uniqueId` and this order.
 */
async function refit() {
  const { uniqueId } = vehicle();
  await VehicleProxy.re.requestVehicleRefinementRandom(uniqueId, 10);
  // Players look at the changes to their vehicle for a moment before they accept them.
  await player.wait(1000);
  await VehicleProxy.re.requestVehicleRefinementConfirm(uniqueId);
}

/**
 * Collects the rewards of places 1 to 3 one after another, and asks for the level-up only when all
 * three requests are done.
 */
async function feedCat() {
  for (const place of [1, 2, 3]) await LuckyCatProxy.re.sendBuildingBellReward(1, place);
  await LuckyCatProxy.re.sendBuildingCatLevelUp(1);
}

// This hook belongs to the whole file, so it also runs before the tests above. It needs the game
// from the first `beforeAll`, because `vehicle()` searches the player's vehicles.
beforeAll(() => VehicleProxy.re.requestVehicleLevelUp(vehicle().uniqueId, 10));

// `args` is called once for each opening, so the second opening gets the vehicle as it is after
// the change. `change` runs while the settings screen is in front.
it.each<[screen: string, args: () => unknown, change: () => unknown]>([
  [
    'VehicleDetailView',
    () => [VehicleDetailViewType.ENHANCE, VehicleRefMgr.it.getVehicleRefById(REFITTED), vehicle()],
    refit,
  ],
  // Upgrades the vehicle instead of refitting it, because a refit may change nothing that this screen shows.
  ['VehicleGarageView', () => [], () => VehicleProxy.re.requestVehicleLevelUp(vehicle().uniqueId, 20)],
  ['IdentityInfoView', () => undefined, () => BuildingStarNewProxy.re.sendBuildingStarLevelUpReq()],
  ['BuildingMakeMoneyDialog', () => undefined, feedCat],
  // Loads the stages of another chapter. The screen must not switch to that chapter.
  ['SoulmateHoneyClubDialog', () => 1, () => SoulmateProxy.re.sendSoulmateInfoStageList(1, 12)],
])('%s shows what has changed while another screen covered it', async (screen, args, change) => {
  await player.open(screen, args());
  await player.wait(1000);
  const before = look();
  await player.open('SetUpView');
  await change();
  await player.wait(1000);
  // A change may put further screens on top of the settings screen, so one `close` may not be
  // enough. The loop ends when the tested screen is in front again.
  while (player.screen !== screen) await player.close();
  await player.wait(1000);
  const now = look();
  ViewMgr.it.popAllWithoutMainUI();
  // A newly opened screen reads the current data, so it shows what the uncovered screen should
  // have shown.
  await player.open(screen, args());
  await player.wait(1000);
  const afresh = look();
  ViewMgr.it.popAllWithoutMainUI();
  expect(now).toEqual(afresh);
  // Guards against a change that leaves no visible trace, which would make the comparison above
  // meaningless. The dialog named here is the exception: loading another chapter must leave its
  // texts as they were.
  expect(before.join() === now.join()).toBe(screen === 'SoulmateHoneyClubDialog');
});
