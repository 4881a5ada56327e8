/** Tests of the farm (农场): trees grow while the player is away, and plots are unlocked in a fixed order. */
import { expect, it } from 'vitest';
import { Minute } from '../../../core/defs/Constants';
import { eFnId } from '../../../core/defs/eFnId';
import { eItem } from '../../../core/defs/eItem';
import { Lang } from '../../../core/text/Lang';
import { TimerUtils } from '../../../core/util/TimerUtils';
import { RPMgr } from '../../../framework/RPMgr';
import { FarmProxy } from '../../../model/farm/FarmProxy';
import { nextPlot } from '../../../model/farm/plotRules';
import { RPPathMgr } from '../../../redpoint/RPPathMgr';
import { game } from '../../../testing/game';

/**
 * The same number identifies a seedling as an item and as the tree on a plot: the tests compare it
 * with both the player's items and seedRefId.
 */
const [WILLOW, PEACH, CAMPHOR] = [205101, 205102, 205103];
const { FARM_TREE: WOOD, Fertilizer: FOOD, GOLD } = eItem;
/**
 * Points to a control inside one row of listItems, counted from 0. FarmView shows fertilisers in
 * the same list, so seed(0) is the first fertiliser while that list is open.
 */
const seed = (row: number) => ({ list: 'listItems', row });
/**
 * Level 8 is enough for the farm, but one short of the level 9 that plot 4 and the manor need in
 * the tests below.
 */
const farmer = { level: 8 };

it('lets the player get free seedlings, plant one, and harvest its wood', async () => {
  const { player } = await game({ open: 'FarmView', player: farmer });
  const seeds = player.owns(WILLOW);
  await player.tap('imgPlant');
  // Opening the list selects the first empty plot, which is plot 1.
  expect([FarmProxy.re.select, player.sees('lblFree', seed(0))]).toEqual([1, true]);
  await player.tap('btnAction', seed(0));
  await player.tap('btnConfirm');
  // Closes whatever screens have opened on top of the farm, however many there are.
  while (player.screen !== 'FarmView') await player.close();
  // The first tap on the button got a pack of 5 seedlings and planted nothing. Now that the player
  // owns some, the next tap plants one.
  expect(player.owns(WILLOW)).toBe(seeds + 5);

  await player.tap('btnAction', seed(0));
  // The next empty plot is selected at once.
  expect([FarmProxy.re.farmLands[1].seedRefId, FarmProxy.re.select, player.owns(WILLOW)]).toEqual([
    WILLOW,
    2,
    seeds + 4,
  ]);
  await player.tap('btnAction', seed(0));
  // Both plots that the player starts with are planted now, so the screen shows the notice that no
  // plot is empty and selects none.
  expect([player.tip(), FarmProxy.re.select]).toEqual([Lang.p376, 0]);
  // The list has stayed open behind the notice, and this second tap on its button closes it.
  await player.tap('imgPlant');

  // The client shows the tree as ripe one second early, and the server accepts the harvest.
  await player.wait(59_000);
  await player.tap('boxReward');
  await player.wait(500);
  while (player.screen !== 'FarmView') await player.close();
  expect([player.owns(WOOD), FarmProxy.re.farmLands[1].isEmpty]).toEqual([2, true]);
});

it("uses the player's own seedlings when their list entry is tapped, even if the shop has free ones", async () => {
  const { player } = await game({ open: 'FarmView', player: { ...farmer, items: { [WILLOW]: 2 } } });
  await player.tap('imgPlant');
  const isFree = player.sees('lblFree', seed(0));
  await player.tap('boxItem', seed(0));
  await player.choose('listItems', 0);
  const planted = [1, 2].map((plot) => FarmProxy.re.farmLands[plot].seedRefId);
  // Both seedlings end up in plots 1 and 2, which leaves 0. Taking the free pack from the shop
  // would have left some over.
  expect([isFree, planted, player.owns(WILLOW)]).toEqual([true, [WILLOW, WILLOW], 0]);
});

it('grows trees while the player is away, shows a badge when they are ripe, and harvests all with one tap', async () => {
  const start = { ...farmer, items: { [CAMPHOR]: 2, [FOOD]: 3 } };
  const { player } = await game({ open: 'MainCityView', player: start });
  const badge = () => RPMgr.isShow(FarmProxy.re.getRewardRPPath());
  // Sends the requests directly, without the farm screen, to show that the badge does not depend
  // on it.
  for (const index of [1, 2]) await FarmProxy.re.cmdFarmPlantTreeReqMsg(index, CAMPHOR);
  await player.wait(500);
  expect(badge()).toBe(false);
  // Long enough for both camphor trees to ripen. The check before this made sure that the badge is
  // off while they still grow.
  await player.wait(61 * Minute);
  expect([badge(), RPMgr.isShow(RPPathMgr.fnId(eFnId.leaf))]).toEqual([true, true]);
  // After a new login the client has to load the farm again, so the harvest below relies on what
  // the server has kept.
  await player.leave();
  await player.enter('tester');
  await player.open('FarmView');
  await player.tap('imgOnceReward');
  await player.wait(500);
  while (player.screen !== 'FarmView') await player.close();
  // The 50 wood are the yield of both trees together, and the badge goes out because no ripe tree
  // is left.
  expect([player.owns(WOOD), badge()]).toEqual([50, false]);
  await player.tap('imgOnceReward');
  expect(player.tip()).toBe(Lang.p375);
});

it('ripens a tree earlier with fertiliser, and then selects the next tree', async () => {
  const start = { ...farmer, items: { [CAMPHOR]: 2, [FOOD]: 3 } };
  const { player } = await game({ player: start });
  for (const index of [1, 2]) await FarmProxy.re.cmdFarmPlantTreeReqMsg(index, CAMPHOR);
  const before = FarmProxy.re.farmLands[1].harvestTime;
  await player.open('FarmView');
  await player.tap('imgFertilize');
  await player.tap('btnAction', seed(0));
  // One fertiliser takes off 30 minutes. The extra second comes from the client, which shows
  // fertilised trees as ripe two seconds early instead of one. The tree is not ripe yet, so plot 1
  // stays selected.
  expect([before - FarmProxy.re.farmLands[1].harvestTime, FarmProxy.re.select]).toEqual([30 * Minute + 1_000, 1]);
  await player.tap('btnAction', seed(0));
  // The second fertiliser ripens the tree, which leaves 1 of 3, and the selection moves on to plot
  // 2, where a tree still grows.
  expect([FarmProxy.re.farmLands[1].isRipe, FarmProxy.re.select, player.owns(FOOD)]).toEqual([true, 2, 1]);

  // Fertilises the second tree, and harvests it shortly before it is ripe. The server has to allow this, because the
  // client shows fertilised trees as ripe two seconds early.
  await player.tap('btnAction', seed(0));
  await player.wait(FarmProxy.re.farmLands[2].harvestTime - TimerUtils.serverTime - 500);
  await FarmProxy.re.cmdFarmHarvestReqMsg(false, 2);
  expect(FarmProxy.re.farmLands[2].isEmpty).toBe(true);
});

it('enables the button for harvesting all ripe trees as soon as one tree is ripe', async () => {
  const { player } = await game({ open: 'FarmView', player: farmer });
  await FarmProxy.re.cmdFarmPlantTreeReqMsg(1, WILLOW);
  const isGrey = () => player.find('imgOnceReward').gray;
  expect(isGrey()).toBe(true);
  // Nothing is tapped in this time, so the button can only change because the screen reacts to the
  // ripening itself.
  await player.wait(Minute + 1_000);
  expect(isGrey()).toBe(false);
});

it('unlocks plots in their order and for their price, and refuses all invalid requests', async () => {
  const { player } = await game({
    open: 'FarmView',
    player: { ...farmer, items: { [GOLD]: 800, [PEACH]: 5 } },
  });
  const { re } = FarmProxy;
  const her = player.record;
  // Controls of plots are named by their number, so this taps plot 3, the first one that is still
  // locked.
  await player.tap('v3');
  expect([player.screen, player.text('lbPrice')]).toEqual(['FarmUnlockView', '500']);
  await player.tap('btnConfirm');
  await player.wait(300);
  // The player started with two plots and 800 gold, and paid 500.
  expect([Object.keys(re.farmLands).length, player.owns(GOLD)]).toEqual([3, 300]);
  await player.tap('v4');
  expect(player.tip()).toBe(`${Lang.p368}9${Lang.p39}`);
  // Plot 1 now holds a growing tree and plot 2 stays empty. Several of the refusals below depend
  // on this.
  await re.cmdFarmPlantTreeReqMsg(1, PEACH);
  // Each pair holds the expected error code and the request. In order: plot 4 needs a higher
  // level, plot 3 is already unlocked, plot 7 is locked, plot 1 is occupied, gold is no seedling,
  // the player has no camphor, the tree is not ripe, and plot 2 has no tree to fertilise.
  const refusals: [code: number, ask: () => Promise<unknown>][] = [
    [4316, () => re.cmdFarmUnlockIndexReqMsg(4)],
    [4316, () => re.cmdFarmUnlockIndexReqMsg(3)],
    [4311, () => re.cmdFarmPlantTreeReqMsg(7, PEACH)],
    [4312, () => re.cmdFarmPlantTreeReqMsg(1, PEACH)],
    [4313, () => re.cmdFarmPlantTreeReqMsg(2, GOLD)],
    [102, () => re.cmdFarmPlantTreeReqMsg(2, CAMPHOR)],
    [4314, () => re.cmdFarmHarvestReqMsg(false, 1)],
    [4315, () => re.cmdFarmUseFoodReqMsg(2, FOOD)],
  ];
  // Taken after the valid requests and compared after every refusal, so a request that takes an
  // item before it fails would be noticed.
  const before = JSON.stringify([her.items, her.features.farm]);
  for (const [code, ask] of refusals) {
    await expect(ask()).rejects.toBe(code);
    expect(JSON.stringify([her.items, her.features.farm])).toBe(before);
  }
});

it('opens the manor only for players who have unlocked it', async () => {
  const { player } = await game({ open: 'FarmView', player: farmer });
  await player.tap('imgHome');
  expect([player.tip(), player.screen]).toEqual(['角色等级9级开启', 'FarmView']);
});

it("keeps the player's own farm when the farm of another player is loaded", async () => {
  const { server } = await game({ player: farmer });
  const other = await server.join('other', farmer);
  // Copies the record of plots, because comparing farmLands with itself would pass whatever
  // happened.
  const before = { ...FarmProxy.re.farmLands };
  await FarmProxy.re.cmdFarmInfoReqMsg(other.id);
  expect(FarmProxy.re.farmLands).toEqual(before);
});

it('offers the plots in the order of their required levels, and lets VIPs unlock them earlier', () => {
  // The IDs are deliberately not in the order of unlocking. Plots 2 and 3 need the same level, so
  // their VIP levels decide between them.
  const plots = [
    { refId: 1, level: 30, vip: 3 },
    { refId: 2, level: 10, vip: 2 },
    { refId: 3, level: 10, vip: 1 },
  ];
  // The arguments after the VIP level are the plots that are already unlocked. A result of 0 means
  // that no plot is on offer.
  const next = (level: number, vipLevel: number, ...unlocked: number[]) =>
    nextPlot(plots, { level, vipLevel }, (refId) => unlocked.includes(refId));
  // Level 9 is too low for any plot. At level 10, plot 3 comes before plot 2 because it needs VIP
  // 1 instead of 2. With both unlocked, plot 1 is left, and it needs level 30.
  expect([next(9, 0), next(10, 0), next(10, 0, 3), next(10, 0, 2, 3)]).toEqual([0, 3, 2, 0]);
  // Either condition is enough for plot 1: VIP 3 at level 9, or level 30 without VIP. Level 29
  // with VIP 2 meets neither.
  expect([next(9, 3, 2, 3), next(30, 0, 2, 3), next(29, 2, 2, 3)]).toEqual([1, 1, 0]);
});
